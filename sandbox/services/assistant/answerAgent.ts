import type { CommerceAgent } from '../../records/commerceAgent';
import { invitationPartnersIn } from '../../records/invitationPartner';
import type { World } from '../../server/World';
import { REWARD } from '../agentOrders';
import { aboutPayout } from '../money/payoutRoutes';
import { ugx } from '../money/ugx';
import { type Asked, aboutDebts, aboutNamedOrders, aboutOrders } from './aboutOrders';
import { aboutPrices } from './aboutPrices';
import { customersNamed, customersOf } from './customersNamed';
import { withoutAnswer } from './withoutAnswer';

const ABOUT_PIN =
  'The PIN of an order stands at the top of its page: open the customer and tap the order below "Recent orders". Write it down for the customer: only this phone shows it. The customer tells it only to the person who hands over the goods, at that moment. If it is not there, tap "Get help with PIN".';

const ABOUT_LOSS =
  'If a customer does not pay, you lose nothing: the shop prepares an order only once it is paid, and until then it costs nothing.';

const WHO_PAYS =
  'Customers pay with their own mobile money number, on the page of the order and before the shop prepares it. In their own Marevo app, somebody else can pay.';

const BUYING = 'Open the customer, tap "Shop for customer" and search there.';

const ABOUT_EARNINGS = `For each order that a customer has paid, you may earn ${ugx(REWARD)}. Marevo checks it first: see "Money from helping customers" in Money.`;

const OWN_BALANCE = /withdraw|payout|invit|\b(I have|have I)\b/i;

function aboutMoney({ world, agent, question }: Asked): string {
  const { money, advice } = aboutPayout(world, agent.accountId ?? '');
  const balance = `You have ${money} from Invite & Earn. ${advice}`;
  return OWN_BALANCE.test(question) ? balance : `${ABOUT_EARNINGS}\n${balance}`;
}

const aboutInvitations = ({ world, agent }: Asked) =>
  `Your invitation code is ${invitationPartnersIn(world).get(agent.accountId ?? '')?.code}. Open Invite & Earn to share it.`;

/** Where the customers live whom the question names, and their numbers. */
const aboutContacts = ({ world, agent, question }: Asked) =>
  customersNamed(world, agent, question)
    .map(({ name, phone, address }) => [`${name}: ${phone}`, address].filter(Boolean).join(', '))
    .join('\n');

const aboutCustomers = ({ world, agent }: Asked) =>
  `You have ${customersOf(world, agent).length} customers. Open Customers to find one or to add a new one.`;

/** What can be done on the page of an order, and how the orders stand that the question names. */
const onItsPage = (advice: string) => (asked: Asked) =>
  [`Open the customer and tap the order below "Recent orders". ${advice}`, aboutNamedOrders(asked)]
    .filter(Boolean)
    .join('\n');

const checkPayment = onItsPage('Check its payment there before anybody pays again.');
const getHelp = onItsPage('There you can cancel, return goods or get help.');

type Subject = [answer: string | ((asked: Asked) => string | undefined), ...words: RegExp[]];

/** What agents ask about. The first subject that has an answer, and of whose patterns one fits, is taken. */
const SUBJECTS: Subject[] = [
  // Before the PIN: a customer who has paid and sees none would otherwise pay again.
  [
    checkPayment,
    /\b(took|taken)\b(?! (\w+ )?(long|days|hours))/i,
    /\b(charged|deducted|debited|twice|prompt|transaction)\b/i,
    /\b(pay|order|buy)( it)? again\b/i,
    // "It says pending, can she pay?"
    /^(?=.*\bpay\b).*\b(approved|approval|confirmed|pending|successful|failed|(two|2) times|second time|once more)\b/i,
    /\bpayment\b(?! (method|option))/i,
    /\bpaid\b.*\bbut\b/i,
    /\bmoney\b.*\b(left|gone|went|cut|removed|withdrawn from (?!invite))\b/i,
    /\bsent\b.*\bmoney\b/i,
    // Customers enter the PIN of Mobile Money, and riders that of an order.
    /\b(momo|money|(?<!\brider )(entered|typed) \w+) pin\b/i,
  ],
  // Not the pins of a plug.
  [ABOUT_PIN, /\bpins?\b(?![ -](top )?(plug|socket|adapt[eo]r|charger|cable|extension))/i],
  [ABOUT_LOSS, /\bI (\w+ )?lose\b.*\bpa(ys?|id)\b/i, /\b(refuses? to|does(n.t| not)) pay\b/i],
  [
    WHO_PAYS,
    /^(?!.*how much).*\b(can|may|must|should|do|does|how|wants?)\b.*\bpay\b(?! (me|agents)\b)/i,
    /\bpayment (method|option)/i,
  ],
  [
    aboutMoney,
    /\b(earn|withdraw|payout|reward|commission|salary)/i,
    /\bmy (money|balance)\b(?! back)/i,
    /\bmoney (do|have) I\b/i,
    /\b(am I|I get|I be) paid\b/i,
    /\bwhat (do|will) I get\b/i,
    /\b(you|marevo)\b.*\b(owes?|pays?|paid) (me|agents)\b/i,
  ],
  // "She has paid" doesn't ask what is still to be paid: her payment may be on its way.
  [checkPayment, /\b(I|we|she|he|they) (\w+ )?paid\b/i],
  [
    aboutDebts,
    /\b(owes?|debts?|unpaid orders)\b/i,
    /\bhow much\b.*\bpay\b/i,
    /^(who|which|list)\b.*\bpa(y|id)\b/i,
    /^(has|is|are)\b.*\bpaid\b/i,
  ],
  [checkPayment, /\b(pay|paid|paying|unpaid|mobile money)\b/i],
  [
    getHelp,
    /\b(cancel|return|refund|money back|exchange|complain)/i,
    /\bchange\b.*\b(order|mind)\b/i,
    /\b(wrong(?! (phone )?number)|missing|broken|damaged|expired|too (big|small))\b/i,
    /\b(never|not|\w+n.t|only) (got|get|received?)\b|\bgot only\b/i,
  ],
  [aboutInvitations, /\b(invit|referral|my code\b)/i],
  [({ world, question }) => aboutPrices(world, question), /\b(price|cost|how much|cheap|available|in stock)/i],
  ['Open the customer and tap "Edit details".', /^(?=.*\bcustomer).*\b(change|correct|edit)\b.*\b(name|number)\b/i],
  [aboutContacts, /(?<!order )\b(number|call|contact|address|lives?|stays?)\b/i, /7( ?\d){8}\b/],
  ['Open the customer and tap "Buy wholesale".', /\bbuy\b.*\bwholesale\b/i],
  // Not "What did she buy?", nor "What happened to order 104229?".
  [
    BUYING,
    /(?<!\bdid )\b(to|I|we|you|customers?) (buy|shop|sell|order(?! \W?\d{6}))\b/i,
    /^(buy|shop for)\b|\bsells\b/i,
  ],
  // "Where is the food of David?"
  [aboutNamedOrders, /./],
  // "How long does an order take?" asks for no list of orders.
  [
    aboutOrders,
    /^(?!(can (?!you)|may|do|does|why|how (?!many orders))\b).*\b(orders?|parcels?|delivered)\b/i,
    /\bwhere\b.*\brider\b/i,
    /\brider\b.*\b(late|(not|\w+n.t) (come|arrived?))\b/i,
  ],
  [aboutCustomers, /\b(find|add|new|register|how many)\b.*\bcustomers?\b/i, /\bmy customers\b/i],
];

/** Short answers from the agent's own records. */
export function answerAgent(world: World, agent: CommerceAgent, question: string): string {
  const asked = { world, agent, question };
  for (const [answer, ...words] of SUBJECTS) {
    const isMeant = words.some((one) => one.test(question));
    const found = isMeant && (typeof answer === 'string' ? answer : answer(asked));
    if (found) return found;
  }
  return withoutAnswer(question, 'your orders, your customers, prices or your money');
}
