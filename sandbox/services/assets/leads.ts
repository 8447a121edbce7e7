/*
 * Ties a chat to a buyer and a listing, and shows it to either side. A lead is made once, with its
 * chat thread, and found again by that thread's id. `findLead` settles which side the person is
 * on, and `leadView` relies on those sides to mark messages as read and as their own. Lists of
 * leads work out the sides afresh for each lead.
 */
import { type AssetLead, assetLeadsIn } from '../../records/assetLead';
import type { AssetListing } from '../../records/assetListing';
import type { ChatMessage } from '../../records/chatThread';
import type { Shopper } from '../../records/shopper';
import type { Call, SignedIn } from '../../server/Family';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { type ChatSides, chatSides, visibleMessages } from '../chat/chatSides';
import { sendMessage } from '../chat/sendMessage';
import { startChat } from '../chat/startChat';
import { pageOf } from '../pageOf';
import { listingOf } from './listings';
import { type Side, sideOf } from './sides';

type Person = Pick<Shopper, 'customerId' | 'name'>;

/** The one conversation of a buyer about a listing. */
export function leadOf(world: World, listing: AssetListing, buyer: Person): AssetLead {
  const known = assetLeadsIn(world).find(
    ({ listingId, buyerId }) => listingId === listing.id && buyerId === buyer.customerId,
  );
  // Asking again returns the existing lead before a second chat could be started for the same
  // buyer and listing.
  if (known) return known;
  const { id, name } = listing.seller;
  const thread = startChat(
    world,
    [
      { id: buyer.customerId, name: buyer.name, kind: 'CUSTOMER' },
      { id, name, kind: 'ASSET_SELLER' },
    ],
    { kind: 'ASSET', guarded: true },
  );
  const lead = { listingId: listing.id, buyerId: buyer.customerId, thread };
  assetLeadsIn(world).unshift(lead);
  return lead;
}

/** A conversation in which this person takes part. */
export function findLead(world: World, personId: string, id: unknown): AssetLead & { sides: ChatSides } {
  const lead = assetLeadsIn(world).find(({ thread }) => thread.id === id);
  const sides = lead && chatSides(lead.thread, personId);
  // Somebody outside the conversation gets the same 404 as for an unknown id, so the answer does
  // not reveal that it exists.
  if (!sides) throw new Refusal(404, 'This conversation does not exist.');
  return { ...lead, sides };
}

/** Sends what somebody wrote. The other side answers after a while. */
export function writeInLead(call: Call, who: SignedIn, { thread }: AssetLead, personId: string): ChatMessage {
  const sides = chatSides(thread, personId);
  if (!sides) throw new Refusal(404, 'This conversation does not exist.');
  // The client sends the text as `message`, while `sendMessage` is given it as `body`; the rest of
  // the call passes through unchanged.
  return sendMessage({ ...call, body: { body: text(call.body.message) } }, who.account, { thread, ...sides });
}

/**
 * Matches whole words in upper or lower case: "Cash" gives a warning, "cashier" does not.
 */
const PAYS_OUTSIDE = /\b(deposit|cash|send money|mobile money)\b/i;

/** One page of a conversation, its newest messages or those before the cursor. */
export function leadView(world: World, lead: ReturnType<typeof findLead>, { before, limit }: Call['query']) {
  const { sides, thread, buyerId } = lead;
  const { id, title, vertical, negotiable } = listingOf(world, lead);
  // Only opening the newest page marks the conversation as read; paging back with a cursor leaves
  // the mark where it was.
  if (!before) sides.self.readThrough = world.timeIn(0);
  // Paging runs from the newest message backwards, so the list is reversed here and the finished
  // page is reversed again, to read from oldest to newest.
  const newestFirst = visibleMessages(world, thread, sides.self).reverse();
  // A missing, zero or unreadable limit gives 50, a limit of 20 gives 20, and 200 is cut to 50.
  const size = Math.min(Number(limit) || 50, 50);
  const { page, next } = pageOf(newestFirst, { after: before, size, key: (one) => one.id });
  return {
    listing: { listingId: id, title, vertical, negotiable },
    you_are: buyerId === sides.self.id ? 'BUYER' : 'SELLER',
    messages: page.reverse().map(({ id: message_id, body, from, createdAt }) => ({
      message_id,
      body,
      mine: from === sides.self.id,
      created_at: createdAt,
      warning: PAYS_OUTSIDE.test(body) ? 'Pay only through Marevo. Never send a deposit to the other side.' : null,
    })),
    older_cursor: next ?? null,
  };
}

interface Wanted {
  vertical?: string;
  role: Side;
}

/** A person's conversations about vehicles or property, on one side, with the newest message of each. */
export function leadsOf(world: World, personId: string, { vertical, role }: Wanted) {
  return assetLeadsIn(world).flatMap((lead) => {
    const listing = listingOf(world, lead);
    const sides = chatSides(lead.thread, personId);
    // An empty array makes `flatMap` drop the lead: the person must take part, on the wanted side,
    // in the wanted vertical.
    if (!sides || listing.vertical !== vertical || sideOf({ ...lead, listing }, personId) !== role) return [];
    const messages = visibleMessages(world, lead.thread, sides.self);
    // Any visible message from the seller counts as an answer, even if the buyer wrote last.
    const isAnswered = messages.some(({ from }) => from === listing.seller.id);
    return [
      {
        lead_id: lead.thread.id,
        listing: { title: listing.title },
        state: isAnswered ? 'IN_CONVERSATION' : 'NEW',
        messages: messages.slice(-1).map(({ body }) => ({ body })),
      },
    ];
  });
}
