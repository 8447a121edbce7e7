import { ordersIn } from '../records/order';
import type { Shopper } from '../records/shopper';
import type { Family } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { conversationsOf } from '../services/assistant/conversations';
import { pageOf } from '../services/pageOf';
import { ownRoutes } from '../services/shopping/customerRoutes';
import { answerShopper } from '../services/shoppingAssistant/answerShopper';
import { generalConversation, messageView, noteAnswer } from '../services/shoppingAssistant/conversation';
import { aboutOrder } from '../services/shoppingAssistant/orders';
import { tellReminders } from '../services/shoppingAssistant/reminders';

/** The conversation about one order, and an answer that speaks of this order alone. */
function aboutContext(world: World, { customerId }: Shopper, context: Record<string, unknown>, question: string) {
  const order = ordersIn(world).find((one) => one.customerId === customerId && one.id === context.id);
  if (!order) throw new Refusal(404, 'This order does not exist.');
  const conversation = conversationsOf(world, customerId).find(({ contextId }) => contextId === order.id);
  if (!conversation) throw new Refusal(404, 'This conversation does not exist.');
  return { conversation, answer: aboutOrder(world, order, question) };
}

/** The shopping assistant. Only customers on their own phones talk to it. */
export const family: Family = {
  base: '/consumer/assistant',
  signedIn: ownRoutes({
    'POST /turn': ({ world, body }, customer) => {
      const [words, context] = [text(body.text), record(body.context)];
      if (!words && !body.action) throw new Refusal(400, 'Write what you need.');
      if (context.id) {
        const { conversation, answer } = aboutContext(world, customer, context, words);
        return { messages: noteAnswer(world, conversation, words, answer) };
      }
      const conversation = generalConversation(world, customer, text(body.conversation_id));
      const answer = answerShopper({ world, customer, text: words, conversation }, body.action);
      return { messages: noteAnswer(world, conversation, words || `[${record(body.action).type}]`, answer) };
    },
    'GET /thread': ({ world, query }, customer) => {
      tellReminders(world, customer);
      const { id, messages } = generalConversation(world, customer, text(query.conversation_id));
      const { page, next } = pageOf([...messages].reverse(), {
        after: query.before,
        size: Number(query.limit) || 30,
        key: ({ message_id }) => message_id,
      });
      return { conversation_id: id, messages: page.map(messageView), next_before: next ?? null };
    },
    'GET /feed': () => ({ messages: [] }),
  }),
};
