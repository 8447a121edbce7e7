import { assistantConversation, assistantConversationsIn } from '../records/assistantConversation';
import { chatThreadsIn } from '../records/chatThread';
import { ordersIn } from '../records/order';
import type { Shopper } from '../records/shopper';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { marketChats } from '../services/assets/marketChats';
import { conversationOf, conversationsOf, mentions, threadEntry } from '../services/assistant/conversations';
import { chatRoutes } from '../services/chat/chatRoutes';
import { chatSides } from '../services/chat/chatSides';
import { inboxEntry, matchesSearch } from '../services/chat/chatView';
import { customerParty } from '../services/chat/shopChat';
import { caseStatus } from '../services/chat/supportCase';
import { talkEntries } from '../services/secondHand/talks';
import { customerRoutes, whoShops } from '../services/shopping/customerRoutes';
import { tellReminders } from '../services/shoppingAssistant/reminders';

/** Leaves out chats with agents, which belong to the agents' workspace. */
const KINDS = ['MERCHANT', 'SUPPORT', 'RIDER', 'FACILITY'];

function humanChats(world: World, { customerId }: Shopper, wanted: string) {
  return chatThreadsIn(world).flatMap((thread) => {
    const sides = chatSides(thread, customerId);
    const isFound = sides && KINDS.includes(sides.other.kind) && matchesSearch(world, thread, { sides, text: wanted });
    const entry = isFound && inboxEntry(world, thread, sides);
    if (!entry) return [];
    const { id, kind, title, preview, last_activity_at, unread_count, avatar_url } = entry;
    return [
      {
        id,
        kind,
        title,
        preview,
        last_activity_at,
        unread_count,
        avatar_url,
        case_status: caseStatus(world, thread, sides.self),
        case_only: thread.kind === 'SUPPORT_CASE',
        ops_thread: thread.kind === 'DELIVERY',
        merchant_id: kind === 'MERCHANT' ? sides.other.id : null,
      },
    ];
  });
}

function assistantChats(world: World, { customerId }: Shopper, wanted: string) {
  return conversationsOf(world, customerId)
    .filter((one) => one.messages.length > 0 && mentions(one, wanted))
    .map(threadEntry)
    .map(({ conversation_id, label, last_message_at, ...entry }) => ({
      ...entry,
      id: conversation_id,
      kind: 'AI',
      title: label,
      last_activity_at: last_message_at,
    }));
}

function startConversation(world: World, owner: string, about: { label: string; type?: string; id?: string }) {
  const { label, type = null, id: contextId } = about;
  const started = assistantConversation({ owner, label, contextType: type, contextId });
  assistantConversationsIn(world).push(started);
  return started;
}

/** The list of all the customer's chats, those about deliveries, and the conversations with the assistant. */
export const family: Family = {
  base: '/consumer',
  signedIn: {
    ...chatRoutes(({ world }, who) => customerParty(whoShops(world, who))),
    ...customerRoutes({
      'GET /chats': ({ world, query }, customer) => {
        const wanted = text(query.q);
        tellReminders(world, customer);
        const chats = [
          ...humanChats(world, customer, wanted),
          ...talkEntries(world, customer, wanted),
          ...marketChats(world, customer, wanted),
          ...assistantChats(world, customer, wanted),
        ];
        return chats.sort((a, b) => (a.last_activity_at > b.last_activity_at ? -1 : 1));
      },
      'POST /messaging/appeals': ({ body }) => {
        if (text(body.statement).length < 3) throw new Refusal(400, 'Write why this was a mistake.');
      },

      'GET /assistant/threads': ({ world, query }, { customerId }) =>
        conversationsOf(world, customerId)
          .filter((one) => mentions(one, text(query.q)))
          .map(threadEntry),
      'POST /assistant/threads': ({ world }, { customerId }) => ({
        conversation_id: startConversation(world, customerId, { label: 'New chat' }).id,
      }),
      'POST /assistant/threads/context': ({ world, body }, { customerId }) => {
        const order = ordersIn(world).find((one) => one.id === body.id && one.customerId === customerId);
        if (!order) throw new Refusal(404, 'This order does not exist.');
        const type = text(body.type);
        const known = conversationsOf(world, customerId).find(
          (one) => one.contextType === type && one.contextId === order.id,
        );
        const { id, label } =
          known ?? startConversation(world, customerId, { label: order.number, type, id: order.id });
        return { conversation_id: id, label };
      },
      'POST /assistant/threads/:conversation/read': ({ world, params }, { customerId }) => {
        const conversation = conversationOf(world, customerId, params.conversation);
        conversation.readThrough = world.timeIn(0);
        return { conversation_id: conversation.id, read_at: conversation.readThrough };
      },
    }),
  },
};
