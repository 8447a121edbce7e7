import { type ChatThread, chatThreadsIn } from '../records/chatThread';
import { ordersIn } from '../records/order';
import type { Shopper } from '../records/shopper';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { type ChatSides, chatSides } from '../services/chat/chatSides';
import { customerParty } from '../services/chat/shopChat';
import { SUPPORT, startChat } from '../services/chat/startChat';
import { caseStatus, handToPerson, openCase, supportView } from '../services/chat/supportCase';
import { writeMessage } from '../services/chat/writeMessage';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { isFoodOrder } from '../services/shopping/meals';

type Conversation = ChatSides & { thread: ChatThread };

function conversations(world: World, { customerId }: Shopper): Conversation[] {
  return chatThreadsIn(world).flatMap((thread) => {
    const sides = ['SUPPORT', 'SUPPORT_CASE'].includes(thread.kind) && chatSides(thread, customerId);
    return sides ? [{ thread, ...sides }] : [];
  });
}

function find(world: World, customer: Shopper, id: unknown): Conversation {
  const found = conversations(world, customer).find(({ thread }) => thread.id === id);
  if (!found) throw new Refusal(404, 'This conversation was not found.');
  return found;
}

/** The conversation that a client opens. Its messages count as read from now on. */
function opened(world: World, customer: Shopper, id: unknown): Conversation {
  const conversation = find(world, customer, id);
  conversation.self.readThrough = world.timeIn(0);
  return conversation;
}

function typed(value: unknown): string {
  const words = text(value);
  if (!words) throw new Refusal(400, 'Write what happened.');
  return words;
}

function orderOf(world: World, { customerId }: Shopper, id: unknown): ChatThread['order'] {
  const order = ordersIn(world).find((one) => one.id === id && one.customerId === customerId);
  if (id && !order) throw new Refusal(404, 'This order does not exist.');
  return order ? { id: order.id, number: order.number } : null;
}

/** Whether the customer needs a person to cancel: the pages of meals and used things have no "Cancel this item". */
function isCancelledByPerson(world: World, question: string, about: ChatThread['order']): boolean {
  const order = ordersIn(world).find(({ id }) => id === about?.id);
  return order ? order.isSecondHand || isFoodOrder(world, order) : /meal|food|\bused\b|second.?hand/i.test(question);
}

const caseView = (world: World, { thread, self }: Conversation) => ({
  case_id: thread.id,
  order_id: thread.order?.id,
  status: caseStatus(world, thread, self),
  updated_at: thread.messages.at(-1)?.createdAt ?? thread.createdAt,
});

function caseRecord(world: World, conversation: Conversation) {
  const { messages, case: state } = supportView(world, conversation.thread, conversation.self);
  return { ...caseView(world, conversation), ...state, messages };
}

/** The assistant also knows long answers. */
const ABOUT_LATE_ORDERS = [
  'I am sorry that you have to wait.',
  'Open the order: it shows where each shop’s part is.',
  'Food is at the door within the hour, goods within four hours by day.',
  'From another city they take until the next day.',
  'Write "person" to talk to somebody.',
].join('\n');

const WANTS_PERSON = /person|human|somebody|refund|money|complain/i;

/** The assistant answers simple questions and calls a person for the others. */
function ask({ world, body }: Call, customer: Shopper) {
  const question = typed(body.text);
  const order = orderOf(world, customer, body.order_id);
  const thread = body.conversation_id ? find(world, customer, body.conversation_id).thread : undefined;
  if (thread) writeMessage(world, thread, { from: customer.customerId, body: question });

  if (thread?.supportStatus) {
    handToPerson(world, thread);
    return { reply: 'A person from support reads your message.', outcome: 'HUMAN' };
  }
  const isForPerson =
    WANTS_PERSON.test(question) || (/cancel/i.test(question) && isCancelledByPerson(world, question, order));
  const reply =
    (isForPerson && 'I am asking a person from support to help you.') ||
    (/late|wait|where|arriv/i.test(question) && ABOUT_LATE_ORDERS) ||
    (/cancel/i.test(question) &&
      'Open the order and tap "Cancel this item" at what you do not want. Write "person" to talk to somebody.') ||
    'You see the state of each order under Cart, My orders. Write "person" to talk to somebody.';
  if (thread) writeMessage(world, thread, { from: 'assistant', body: reply });
  if (isForPerson && thread) handToPerson(world, thread);
  else if (isForPerson) openCase(world, customer, { text: question, order });
  return { reply, outcome: isForPerson ? 'ESCALATED' : 'ANSWERED' };
}

/** The customer's conversations with the support, and the cases in which a person helps. */
export const family: Family = {
  base: '/consumer/support',
  signedIn: customerRoutes({
    'POST /ask': ask,
    'POST /contact': ({ world, body }, customer) => {
      openCase(world, customer, { text: typed(body.reason), order: orderOf(world, customer, body.orderId) });
    },
    'POST /conversations': ({ world }, customer) => ({
      conversation_id: startChat(world, [customerParty(customer), SUPPORT], { kind: 'SUPPORT' }).id,
    }),
    'GET /conversations/:id': ({ world, params }, customer) => {
      const { thread, self } = opened(world, customer, params.id);
      return supportView(world, thread, self);
    },

    'GET /cases': ({ world }, customer) =>
      conversations(world, customer)
        .filter(({ thread }) => thread.supportStatus)
        .map((one) => caseRecord(world, one)),
    'POST /cases': ({ world, body }, customer) => {
      const order = orderOf(world, customer, body.order_id);
      const { id } = openCase(world, customer, { text: typed(body.text), order });
      return caseRecord(world, find(world, customer, id));
    },
    'GET /cases/:id': ({ world, params }, customer) => caseRecord(world, opened(world, customer, params.id)),
    'POST /cases/:id/messages': ({ world, params, body }, customer) => {
      const conversation = find(world, customer, params.id);
      writeMessage(world, conversation.thread, { from: customer.customerId, body: typed(body.text) });
      handToPerson(world, conversation.thread);
      return caseRecord(world, conversation);
    },
  }),
};
