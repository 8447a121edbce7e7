/*
 * Turns a customer's words, or a tap, into the assistant's answer. Taps go to ACTIONS; words are
 * read into a wish, and the first rule whose pattern fits them answers, with a search for goods as
 * the fallback. Words that name something sold skip the rules of WITHOUT_GOODS. The answer then
 * passes through wholeList, which can send a part of the sentence back through the same path.
 * Rules may have lasting effects, such as starting a mission or opening a support case, so their
 * order matters.
 */
import type { AssistantConversation, Block } from '../../records/assistantConversation';
import type { Shopper } from '../../records/shopper';
import { record } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { openCase } from '../chat/supportCase';
import { ACTIONS } from './answerAction';
import { cartSummary, compare, countsGoods, goodsFor, isSold } from './goods';
import { ASKED, assetResults, foodResults, serviceResults, soldByPeople, usedResults } from './markets';
import { basketBlock, briefBlock, budgetBlock, missionsOf, planBlock, startMission } from './missions';
import { type Answer, aboutOrder, cancelsAll, openOrders, orderMeant, REFUND } from './orders';
import { canPlan } from './plans';
import { readSentence, type Sentence } from './readSentence';
import { keepReminder } from './reminders';
import { USUAL_QUESTIONS } from './usualQuestions';
import { wholeList } from './wholeList';

/**
 * The wish is read from this same text, after answerWords has taken off the words about the cart.
 * A rule that changes one must not count on the other to follow.
 */
interface Asked {
  world: World;
  customer: Shopper;
  text: string;
  conversation: AssistantConversation;
  wish: Sentence;
}

/** The cards of the last answer that had some. */
const lastCards = ({ messages }: AssistantConversation) =>
  messages
    .flatMap(({ blocks = [] }) => blocks)
    .filter(({ type }) => type === 'product_cards')
    .at(-1)?.cards;

const A_PLAN = 'Plan a birthday for 300,000';
const PLAN_HELP = [A_PLAN, 'Plan to paint my house', 'Plan the new school term'];
const HELP: Block = {
  type: 'question_chips',
  question: 'What do you need?',
  chips: ['Rice', 'Cement 10 bags', 'Food', A_PLAN],
};

/** What no shop sells may be a dish, or be sold second-hand. */
function answerGoods({ world, customer, wish }: Asked): Answer {
  const goods = goodsFor(world, customer, wish);
  // A function, so that dishes and used things are searched only when the shops have nothing.
  // Results without a query are dropped.
  const others = () => [foodResults(world, wish), usedResults(world, wish)].filter(({ query }) => query);
  // When shops do have goods, offers from people are looked up for each thing named and placed
  // before them.
  const blocks =
    goods.length > 0
      ? [...wish.things.flatMap((thing) => soldByPeople(world, { ...wish, ...thing })), ...goods]
      : others();
  if (blocks.length > 0) return { text: 'This is what I found.', blocks };
  const text = 'Nothing like this is sold near you.';
  return { text: '', blocks: [{ type: 'notice', text, link: { route: 'Browse' } }, HELP] };
}

/**
 * Needs a word such as "my" or "a" after the verb: "paint my house" fits, "paint brush" does not.
 */
const BUILDING = /\b(paint|build|roof) (my|a|our|the) /i;

const VERTICALS = ['MOTORS', 'PROPERTY'] as const;

/**
 * The patterns are kept and tested again for each message. With a g flag, test() would go on from
 * its last place and miss matches.
 */
type Rule = [words: RegExp, answer: (asked: Asked) => Answer];

const ABOUT_ORDER: Rule[1] = ({ world, customer, text }) => {
  // A wish to cancel everything is answered for each open order. With none open, or for other
  // words, it falls through to the one order that is meant.
  const open = cancelsAll(text) ? openOrders(world, customer) : [];
  if (open.length > 0) return { text: '', blocks: open.flatMap((one) => aboutOrder(world, one, text).blocks ?? []) };
  const order = orderMeant(world, customer, text);
  return order ? aboutOrder(world, order, text) : { text: 'You have no orders yet.' };
};

/**
 * The fixed text is the reply, not what the customer wrote; the cart is read only when the rule
 * answers.
 */
const showCart =
  (text: string): Rule[1] =>
  ({ world, customer }) => ({ text, blocks: [cartSummary(world, customer)] });

/** Answers to sentences that ask for more than goods. The first rule that fits the words is taken. */
const ANSWERS: Rule[] = [
  [
    /^compare/i,
    ({ world, customer, conversation }) => {
      // Undefined when no answer so far had product cards, and then there is nothing to compare.
      const cards = lastCards(conversation) as Record<string, unknown>[] | undefined;
      return cards ? { text: '', blocks: [compare(world, customer, cards)] } : { text: 'Search for something first.' };
    },
  ],
  [/\bremind/i, ({ world, customer, text, wish }) => keepReminder(world, customer, text, wish)],
  [
    new RegExp(`\\bplan(ning)?\\b|${BUILDING.source}`, 'i'),
    (asked) => {
      const { world, customer, text, wish } = asked;
      const { rest, budget, people } = wish;
      // Whoever knows how many bricks the house needs wants no plan.
      const { things } = readSentence(world, text.replace(BUILDING, ''));
      // Applies only without the word "plan". The verb was cut off first, so that "build a" is not
      // read as part of the goods.
      if (!/\bplan/i.test(text) && things.some((thing) => countsGoods(world, thing))) return answerGoods(asked);
      const title = rest.replace(/^.*\b(plan(ning)?|(want|need|have) to)\b (to |for )?/i, '').replace(/[ ,.]+$/, '');
      // Checked before startMission, so a title that can't be planned leaves no mission behind.
      // HELP is spread into a new block because other answers share it.
      if (!canPlan(title)) return { text: '', blocks: [{ ...HELP, question: 'What do you plan?', chips: PLAN_HELP }] };
      const mission = startMission(world, customer, { title, budget, people });
      return {
        text: 'I made a list.',
        blocks: [
          briefBlock(mission),
          planBlock(world, mission),
          ...(budget ? [budgetBlock(world, mission)] : []),
          basketBlock(world, mission),
        ],
      };
    },
  ],
  [
    /\bmissions?\b/i,
    ({ world, customer }) => {
      const links = missionsOf(world, customer).map(({ id, title }) => ({
        type: 'mission_link',
        title,
        mission_id: id,
      }));
      return { text: links.length > 0 ? 'You are shopping for these.' : 'You have no mission yet.', blocks: links };
    },
  ],
  [/\b(?:from|out of) (?:my|the) cart\b|^(?:please )?remove\b/i, showCart('Tap "Open cart" to take it out.')],
  [
    /\b(?:add|put) (?:it|this|that|these|those|them)\b.*\bcart\b/i,
    showCart('Search for it, and tap "Add to cart" there.'),
  ],
  [/my cart/i, showCart('')],
  [
    /\b(a|real) (person|human)\b|\b(talk|speak|write) (to|with) some ?(body|one)\b|\bsupport\b|customer care/i,
    ({ world, customer, text }) => {
      openCase(world, customer, { text, order: null });
      return { text: '', blocks: [{ type: 'support_ticket', status: 'OPEN' }] };
    },
  ],
  [/\b(my|last|the) (\w+ )?(order|parcel)|cancel|changed my mind about|\bpin\b/i, ABOUT_ORDER],
  [REFUND, ABOUT_ORDER],
  [/\bwhen (will|does|do) .*\b(arrive|come)\b|\b(is|are) (very |so |too )?late\b/i, ABOUT_ORDER],
  [
    /second.?hand|\bused\b/i,
    ({ world, text, wish }) => {
      // With no query left, the words themselves decide: vehicles are tried before property, and
      // if neither fits, the used results are shown as they are.
      const used = usedResults(world, wish);
      // A used car stands among the vehicles, a used car radio doesn't.
      const vertical = used.query ? undefined : VERTICALS.find((one) => ASKED[one].test(text));
      return { text: '', blocks: [vertical ? assetResults(world, vertical, wish) : used] };
    },
  ],
  [/mechanic/i, ({ world, wish }) => ({ text: '', blocks: [serviceResults(world, 'MOTORS', wish)] })],
  [/valuer|lawyer|surveyor/i, ({ world, wish }) => ({ text: '', blocks: [serviceResults(world, 'PROPERTY', wish)] })],
  [/hungry|\beat\b|rolex|restaurant/i, ({ world, wish }) => ({ text: '', blocks: [foodResults(world, wish)] })],
];

/**
 * Further rules for sentences that name no goods of the shops: "brake pads for my car" names some, and asks for no car.
 */
const WITHOUT_GOODS: Rule[] = [
  ...USUAL_QUESTIONS.map(([asked, text]): Rule => [asked, () => ({ text })]),
  [/order|parcel|\brider\b/i, ABOUT_ORDER],
  [ASKED.MOTORS, ({ world, wish }) => ({ text: '', blocks: [assetResults(world, 'MOTORS', wish)] })],
  [ASKED.PROPERTY, ({ world, wish }) => ({ text: '', blocks: [assetResults(world, 'PROPERTY', wish)] })],
  [/food|\bcook\b|lunch|dinner|supper/i, ({ world, wish }) => ({ text: '', blocks: [foodResults(world, wish)] })],
  [/^(hi|hello|help|good (morning|afternoon|evening))\b/i, () => ({ text: 'Hello!', blocks: [HELP] })],
];

/** "Add 2 packs of biscuits to my cart" looks for them: their cards have the button that adds them. */
const INTO_CART = /\b(?:add|put) (?!(?:it|this|that|these|those|them)\b)(.+) (?:in|into|to) (?:my|the) cart\b/i;

function answerWords(said: Omit<Asked, 'wish'>): Answer {
  const { world } = said;
  // "Put 2 kg sugar in my cart" becomes "2 kg sugar", and so reaches the search. "Put it in my
  // cart" stays whole and meets the rule that shows the cart.
  const text = said.text.replace(INTO_CART, '$1');
  const wish = readSentence(world, text);
  // One sold word is enough to leave out the further rules. Where they do take part they come
  // last, so ANSWERS win when both fit.
  const rules = wish.words.some((word) => isSold(world, word)) ? ANSWERS : [...ANSWERS, ...WITHOUT_GOODS];
  const answer = rules.find(([words]) => words.test(text))?.[1] ?? answerGoods;
  // The callback keeps customer and conversation but replaces the text, so a part is read anew and
  // may meet another rule than the whole did.
  return wholeList(wish, answer({ ...said, text, wish }), (part) => answerWords({ ...said, text: part }));
}

/** What the assistant answers to words, or to a tap on one of its answers. */
export function answerShopper(said: Omit<Asked, 'wish'>, action: unknown): Answer {
  // A tap wins over words: when there is an action, the text is not read at all.
  if (action) {
    const act = ACTIONS[String(record(action).type)];
    if (!act) throw new Refusal(400, 'This can no longer be done.');
    return act(said.world, said.customer, record(action));
  }
  return answerWords(said);
}
