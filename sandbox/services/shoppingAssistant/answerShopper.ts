import type { AssistantConversation } from '../../records/assistantConversation';
import type { Shopper } from '../../records/shopper';
import { record } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { deliveryPrice } from '../shopping/deliveryPrices';
import { saleOf } from '../shopping/marketplace';
import { ACTIONS } from './answerAction';
import { cartSummary, compare, productCard, productCards, readWish } from './goods';
import { assetResults, foodResults, readCeiling, serviceResults, usedResults } from './markets';
import { basketBlock, briefBlock, budgetBlock, missionsOf, planBlock, startMission } from './missions';
import { type Answer, aboutOrder, newestOrder } from './orders';

interface Asked {
  world: World;
  customer: Shopper;
  text: string;
  conversation: AssistantConversation;
}

/** The cards of the last answer that had some. */
const lastCards = ({ messages }: AssistantConversation) =>
  messages
    .flatMap(({ blocks = [] }) => blocks)
    .filter(({ type }) => type === 'product_cards')
    .at(-1)?.cards;

const withoutCommand = (text: string, command: RegExp) => readWish(text.replace(command, ' ')).words;

/** The first that fits the words answers. */
const ANSWERS: [words: RegExp, answer: (asked: Asked) => Answer][] = [
  [
    /^compare/i,
    ({ world, conversation }) => {
      const cards = lastCards(conversation) as Record<string, unknown>[] | undefined;
      return cards ? { text: '', blocks: [compare(world, cards)] } : { text: 'Search for something first.' };
    },
  ],
  [
    /^plan /i,
    ({ world, customer, text }) => {
      const title = text.replace(/^plan /i, '').replace(/ (for|below|under) [\d,.]+.*$/i, '');
      const mission = startMission(world, customer, { title, budget: readCeiling(text) });
      return {
        text: 'I made a list.',
        blocks: [
          briefBlock(mission),
          planBlock(world, mission),
          budgetBlock(world, mission),
          basketBlock(world, mission),
        ],
      };
    },
  ],
  [
    /mission/i,
    ({ world, customer }) => {
      const links = missionsOf(world, customer).map(({ id, title }) => ({
        type: 'mission_link',
        title,
        mission_id: id,
      }));
      return { text: links.length > 0 ? 'You are shopping for these.' : 'You have no mission yet.', blocks: links };
    },
  ],
  [/my cart/i, ({ world, customer }) => ({ text: '', blocks: [cartSummary(world, customer)] })],
  [
    /remind/i,
    ({ world }) => {
      const card = productCard(world, saleOf(world, 'super-rice-5-kg--owino'));
      const due = { type: 'reminder_due', trigger_type: 'PRICE_BELOW', threshold_value: card.price + 1_000 };
      return { text: '', blocks: [{ ...due, offer: { ...card, seller_open: true, delivery_fee: deliveryPrice({}) } }] };
    },
  ],
  [/person|support/i, () => ({ text: '', blocks: [{ type: 'support_ticket', status: 'OPEN' }] })],
  [
    /order|refund|cancel|\bpin\b/i,
    ({ world, customer, text }) => {
      const order = newestOrder(world, customer);
      return order ? aboutOrder(world, order, text) : { text: 'You have no orders yet.' };
    },
  ],
  [
    /second.?hand|used/i,
    ({ world, text }) => ({ text: '', blocks: [usedResults(world, withoutCommand(text, /second.?hand|used/i))] }),
  ],
  [/mechanic/i, ({ world }) => ({ text: '', blocks: [serviceResults(world, 'MOTORS')] })],
  [/valuer|lawyer|surveyor/i, ({ world }) => ({ text: '', blocks: [serviceResults(world, 'PROPERTY')] })],
  [
    /\b(car|toyota|nissan|subaru)\b/i,
    ({ world, text }) => ({ text: '', blocks: [assetResults(world, 'MOTORS', text)] }),
  ],
  [/\b(house|plot|land|flat)\b/i, ({ world, text }) => ({ text: '', blocks: [assetResults(world, 'PROPERTY', text)] })],
  [
    /hungry|\beat\b|rolex|food/i,
    ({ world, text }) => ({ text: '', blocks: [foodResults(world, /rolex/i.test(text) ? 'rolex' : '')] }),
  ],
  [
    /^(hi|hello|help)\b/i,
    () => ({
      text: 'Hello!',
      blocks: [{ type: 'question_chips', question: 'What do you need?', chips: ['Rice', 'Cement 10 bags', 'Food'] }],
    }),
  ],
];

/** What the assistant answers to words, or to a tap on one of its answers. */
export function answerShopper(asked: Asked, action: unknown): Answer {
  const { world, customer, text } = asked;
  if (action) {
    const act = ACTIONS[String(record(action).type)];
    if (!act) throw new Refusal(400, 'This can no longer be done.');
    return act(world, customer, record(action));
  }
  const known = ANSWERS.find(([words]) => words.test(text))?.[1];
  if (known) return known(asked);
  const found = productCards(world, readWish(text));
  if (found) return { text: 'This is what I found.', blocks: [found] };
  const nothing = 'Nothing like this is sold near you.';
  return { text: '', blocks: [{ type: 'notice', text: nothing, link: { route: 'Browse' } }] };
}
