import {
  type AssistantConversation,
  assistantConversation,
  assistantConversationsIn,
  assistantMessage,
} from '../records/assistantConversation';
import { ordersIn } from '../records/order';
import type { Shopper } from '../records/shopper';
import type { Family } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { conversationOf, conversationsOf } from '../services/assistant/conversations';
import { pageOf } from '../services/pageOf';
import { ownRoutes } from '../services/shopping/customerRoutes';
import { answerShopper } from '../services/shoppingAssistant/answerShopper';
import { type Answer, aboutOrder } from '../services/shoppingAssistant/orders';

const LABEL_LENGTH = 40;

/** The named conversation, else the latest one about nothing special; the first question opens one. */
function generalConversation(world: World, { customerId: owner }: Shopper, id: string): AssistantConversation {
  if (id) return conversationOf(world, owner, id);
  const latest = conversationsOf(world, owner).find(({ contextType }) => !contextType);
  if (latest) return latest;
  const started = assistantConversation({ owner, label: 'New chat' });
  assistantConversationsIn(world).push(started);
  return started;
}

/** The conversation about one order; only this order is spoken of there. */
function aboutContext(world: World, { customerId }: Shopper, context: Record<string, unknown>, question: string) {
  const order = ordersIn(world).find((one) => one.customerId === customerId && one.id === context.id);
  if (!order) throw new Refusal(404, 'This order does not exist.');
  const conversation = conversationsOf(world, customerId).find(({ contextId }) => contextId === order.id);
  if (!conversation) throw new Refusal(404, 'This conversation does not exist.');
  return { conversation, answer: aboutOrder(world, order, question) };
}

function note(world: World, conversation: AssistantConversation, question: string, answer: Answer) {
  const asked = assistantMessage({ text: question, created_at: world.timeIn(0) });
  const answered = assistantMessage({ ...answer, created_at: world.timeIn(0.001), direction: 'OUTBOUND' });
  if (conversation.messages.length === 0) conversation.label = question.slice(0, LABEL_LENGTH);
  conversation.messages.push(asked, answered);
  // Who asks is there to read the answer.
  conversation.readThrough = answered.created_at;
  return [asked, answered].map(view);
}

const view = ({ created_at, ...message }: AssistantConversation['messages'][number]) => ({
  ...message,
  sent_at: created_at,
});

/** The shopping assistant. Only customers on their own phones talk to it. */
export const family: Family = {
  base: '/consumer/assistant',
  signedIn: ownRoutes({
    'POST /turn': ({ world, body }, customer) => {
      const [words, context] = [text(body.text), record(body.context)];
      if (!words && !body.action) throw new Refusal(400, 'Write what you need.');
      if (context.id) {
        const { conversation, answer } = aboutContext(world, customer, context, words);
        return { messages: note(world, conversation, words, answer) };
      }
      const conversation = generalConversation(world, customer, text(body.conversation_id));
      const answer = answerShopper({ world, customer, text: words, conversation }, body.action);
      return { messages: note(world, conversation, words || `[${record(body.action).type}]`, answer) };
    },
    'GET /thread': ({ world, query }, customer) => {
      const { id, messages } = generalConversation(world, customer, text(query.conversation_id));
      const { page, next } = pageOf([...messages].reverse(), {
        after: query.before,
        size: Number(query.limit) || 30,
        key: ({ message_id }) => message_id,
      });
      return { conversation_id: id, messages: page.map(view), next_before: next ?? null };
    },
    'GET /feed': () => ({ messages: [] }),
  }),
};
