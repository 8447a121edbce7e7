/*
 * Holds the conversations between buyers and sellers of second-hand things, and who has blocked
 * whom. A conversation is found by its listing and buyer when it is opened, and by its thread id
 * afterwards. talkOf then adds the two sides as the asking person sees them, and blocking and the
 * view work from these. Blocks name people and not threads, so one block covers all conversations
 * between the same two.
 */
import type { ChatThread } from '../../records/chatThread';
import type { Shopper } from '../../records/shopper';
import { Refusal } from '../../server/Refusal';
import { stateOf, type World } from '../../server/World';
import { type ChatSides, chatSides, visibleMessages } from '../chat/chatSides';
import { inboxEntry, matchesSearch } from '../chat/chatView';
import { customerParty } from '../chat/shopChat';
import { startChat } from '../chat/startChat';
import { pageOf } from '../pageOf';
import { listingCard, sellerOf } from './market';
import { listingForBuyers } from './personalListings';

const PAGE = 20;

/** What a buyer and a seller write about one thing. */
interface UsedTalk {
  listingId: string;
  /**
   * Together with the listing this identifies the conversation. It also settles the roles: the
   * side that isn't the buyer is shown as the seller.
   */
  buyerId: string;
  thread: ChatThread;
}

const talksIn = stateOf<UsedTalk[]>(() => []);

/** Who has blocked messages from whom. */
const blocksIn = stateOf<{ by: string; of: string }[]>(() => []);

/** The one conversation of a buyer about a listing. */
export function talkAbout(world: World, listingId: string, buyer: Shopper): ChatThread {
  // Reserved and sold listings pass this check too, so their conversations can still be opened.
  const listing = listingForBuyers(world, listingId);
  if (listing.sellerId === buyer.customerId) throw new Refusal(409, 'This is your own item.');
  // Asking again returns the thread that exists, which keeps it to one for each buyer and listing.
  const known = talksIn(world).find((one) => one.listingId === listingId && one.buyerId === buyer.customerId);
  if (known) return known.thread;
  const { id, name } = sellerOf(world, listing);
  const seller = { id, name, kind: 'CUSTOMER' } as const;
  const thread = startChat(world, [customerParty(buyer), seller], { kind: 'C2C', guarded: true });
  talksIn(world).push({ listingId, buyerId: buyer.customerId, thread });
  return thread;
}

type OwnTalk = UsedTalk & ChatSides;

/** A conversation in which this person takes part. */
export function talkOf(world: World, { customerId }: Shopper, threadId: unknown): OwnTalk {
  const talk = talksIn(world).find(({ thread }) => thread.id === threadId);
  // A thread that doesn't exist and one in which this customer has no side get the same refusal,
  // so outsiders can't tell the two apart.
  const sides = talk && chatSides(talk.thread, customerId);
  if (!sides) throw new Refusal(404, 'This conversation does not exist.');
  return { ...talk, ...sides };
}

const isBlocked = (world: World, by: string, of: string) =>
  blocksIn(world).some((block) => block.by === by && block.of === of);

/** Stops or allows messages with the other person, about all things. */
export function block(world: World, { self, other }: OwnTalk, isWanted: boolean): void {
  const blocks = blocksIn(world);
  // Looks for this person's own block only. Blocking twice adds one entry, unblocking without a
  // block does nothing, and a block set by the other person stays.
  const known = blocks.findIndex(({ by, of }) => by === self.id && of === other.id);
  if (isWanted && known < 0) blocks.push({ by: self.id, of: other.id });
  if (!isWanted && known >= 0) blocks.splice(known, 1);
}

/**
 * A block in either direction stops messages both ways.
 */
export const canWrite = (world: World, { self, other }: OwnTalk) =>
  !isBlocked(world, self.id, other.id) && !isBlocked(world, other.id, self.id);

/** The newest messages, or those before the cursor. */
export function talkView(world: World, talk: OwnTalk, before: string | undefined) {
  const { thread, self, other, buyerId } = talk;
  const listing = listingForBuyers(world, talk.listingId);
  const { listing_id, title, price, photo, category_id } = listingCard(world, listing);
  // Only opening the newest messages marks the conversation as read. Loading older ones leaves the
  // mark where it is.
  if (!before) self.readThrough = world.timeIn(0);
  // Paging has to start from the latest message, so the list is reversed here and each page is
  // turned back below. Of 45 messages, the first view holds 26 to 45, in that order.
  const newestFirst = visibleMessages(world, thread, self).reverse();
  const { page, next } = pageOf(newestFirst, { after: before, size: PAGE, key: ({ id }) => id });
  return {
    you_are: buyerId === self.id ? 'BUYER' : 'SELLER',
    other_party: { name: other.name },
    listing: { listing_id, title, price, photo, category_id, state: listing.state },
    can_send: canWrite(world, talk),
    blocked_by_you: isBlocked(world, self.id, other.id),
    messages: page.reverse().map(({ id, body, from }) => ({ message_id: id, text: body, mine: from === self.id })),
    next_before: next ?? null,
  };
}

/** The rows of these conversations in the customer's list of chats. */
export const talkEntries = (world: World, { customerId }: Shopper, wanted: string) =>
  talksIn(world).flatMap(({ thread, buyerId }) => {
    // The entry is falsy if the customer has no side in the thread or the search doesn't match,
    // and the empty array then drops the row.
    const sides = chatSides(thread, customerId);
    const entry = sides && matchesSearch(world, thread, { sides, text: wanted }) && inboxEntry(world, thread, sides);
    if (!entry) return [];
    const { id, title, preview, last_activity_at, unread_count, avatar_url } = entry;
    const role = buyerId === customerId ? 'BUYER' : 'SELLER';
    return [{ id, kind: 'C2C', title, preview, last_activity_at, unread_count, avatar_url, role }];
  });
