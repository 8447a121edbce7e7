/*
 * Builds the chat routes for one kind of caller, such as a customer or a business, which callerOf
 * works out from the request. Routes on a thread go through inThread, which finds the thread,
 * makes sure that the caller is one of its two members and brings the photo lock up to date before
 * the work starts. The inbox applies the same membership test to each thread. The routes that open
 * a chat return only its id, and the client then reads the thread by it.
 */
import { type ChatParty, type ChatThread, chatThreadsIn, type PartyKind } from '../../records/chatThread';
import { ordersIn } from '../../records/order';
import type { Call, SignedIn, SignedInRoutes } from '../../server/Family';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import { paymentSummary } from '../shopping/orderPayment';
import { shopParts } from '../shopping/orderView';
import { findPhoto, renewLink } from './chatPhotos';
import { type ChatSides, chatSides, visibleMessages } from './chatSides';
import { inboxEntry, matchesSearch, messageView, threadView } from './chatView';
import { sendMessage } from './sendMessage';
import { chatBetween, startSupport } from './startChat';

const PARTIES: Record<string, { name: string; kind: PartyKind }> = {
  RIDER: { name: 'Brian Ssali', kind: 'RIDER' },
  FACILITY: { name: 'Wandegeya collection point', kind: 'FACILITY' },
};

/** Conversations with people, below any base path; `callerOf` tells for whom the caller writes there. */
export function chatRoutes(callerOf: (call: Call, who: SignedIn) => ChatParty): SignedInRoutes {
  type Work = (chat: ChatSides & { thread: ChatThread }, call: Call, who: SignedIn) => unknown;
  // Wraps the work of a route so that it gets the thread with both sides already told apart: self
  // is the caller, other the counterpart.
  const inThread = (work: Work) => (call: Call, who: SignedIn) => {
    const caller = callerOf(call, who);
    const thread = chatThreadsIn(call.world).find(({ id }) => id === call.params.thread);
    // An unknown thread and a thread of other people both leave this undefined, so a stranger gets
    // the same 404 and cannot tell the two apart.
    const sides = thread && chatSides(thread, caller.id);
    if (!sides) throw new Refusal(404, 'You no longer have access to this conversation.');
    // A chat about an order takes photos once the order is paid.
    const order = ordersIn(call.world).find(({ id }) => id === thread.order?.id);
    // Must come before the work, because sending a message and viewing the thread both read
    // photosLocked.
    if (order && paymentSummary(call.world, order).paid) thread.photosLocked = null;
    return work({ thread, ...sides }, call, who);
  };

  return {
    'GET /chat/inbox': (call, who) => {
      const { world, query } = call;
      const { id } = callerOf(call, who);
      return chatThreadsIn(world)
        .flatMap((thread) => {
          const sides = chatSides(thread, id);
          if (!sides || (query.kind && sides.other.kind !== query.kind)) return [];
          if (query.q && !matchesSearch(world, thread, { sides, text: query.q })) return [];
          // flatMap drops the empty list, so a thread that this member deleted leaves no row.
          return inboxEntry(world, thread, sides) ?? [];
        })
        .sort((a, b) => (a.last_activity_at > b.last_activity_at ? -1 : 1));
    },
    'GET /chat/threads/:thread': inThread(({ thread, self, other }, { world, query }) =>
      threadView(world, thread, { self, other, before: query.before }),
    ),

    'POST /chat/threads/:thread/messages': inThread((chat, call, { account }) =>
      messageView(sendMessage(call, account, chat), chat.self.id, ''),
    ),
    'POST /chat/threads/:thread/photos/:photo/refresh': inThread(({ thread, self }, { world, params }) =>
      renewLink(world, findPhoto(visibleMessages(world, thread, self), params.photo).photo),
    ),
    'POST /chat/threads/:thread/photos/:photo/report': inThread(({ thread, self }, { world, params }) => {
      const { message } = findPhoto(visibleMessages(world, thread, self), params.photo);
      if (message.from === self.id) throw new Refusal(400, 'This is your own photo.');
    }),

    'POST /chat/threads/:thread/read': inThread(({ self }, { world, body }) => {
      const through = text(body.through) || world.timeIn(0);
      // The mark only moves forward. A late request with an older time changes nothing, and
      // messages do not become unread again.
      if (through > self.readThrough) self.readThrough = through;
    }),
    'POST /chat/threads/:thread/delete': inThread(({ thread, self }, { world }) => {
      // Hides the history from this member only; the messages stay in the thread for the other
      // side. Just what is later than the last visible message shows up again, so a new message
      // brings the chat back. With nothing visible, the present time is the limit.
      self.historyAfter = visibleMessages(world, thread, self).at(-1)?.createdAt ?? world.timeIn(0);
    }),

    'POST /chat/support': (call, who) => {
      const subject = text(call.body.subject);
      if (!subject) throw new Refusal(400, 'Choose what you need help with.');
      return { thread_id: startSupport(call.world, callerOf(call, who), subject).id };
    },
    'POST /chat/desk': (call, who) => {
      const officer: ChatParty = { id: 'officer', name: 'Partner Officer', kind: 'SUPPORT' };
      return { thread_id: chatBetween(call.world, [callerOf(call, who), officer], 'PARTNER_OFFICER').id };
    },
    // A delivery chat, with the person who brings this part of an order or the pickup point that keeps it.
    'POST /chat/open': (call, who) => {
      const group = text(call.body.fulfillmentGroupId);
      const party = PARTIES[text(call.body.with)];
      if (!group || !party) throw new Refusal(404, 'Chat is not available for this delivery.');
      // The group is part of the party's id, which gives each part of an order its own chat:
      // "RIDER of g1" and "RIDER of g2" are two members, and so two threads.
      const other = { ...party, id: `${party.kind} of ${group}` };
      const thread = chatBetween(call.world, [callerOf(call, who), other], 'DELIVERY');
      const order = ordersIn(call.world).find((one) => shopParts(one).some(({ groupId }) => groupId === group));
      // Set at each opening. The link to the order is what lets inThread unlock photos once the
      // order is paid.
      thread.order = order ? { id: order.id, number: order.number } : null;
      return { thread_id: thread.id };
    },
  };
}
