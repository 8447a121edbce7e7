import { type AgentCustomer, agentCustomersIn } from '../../records/agentCustomer';
import type { CommerceAgent } from '../../records/commerceAgent';
import { invitationPartnersIn } from '../../records/invitationPartner';
import type { Order } from '../../records/order';
import type { World } from '../../server/World';
import { ordersOfAgent, REWARD } from '../agentOrders';
import { aboutPayout } from '../money/payoutRoutes';
import { ugx } from '../money/ugx';
import { isCancelled } from '../shopping/isFinished';
import { orderTotal } from '../shopping/orderTotal';

const words = (state: string) => state.toLowerCase().replace(/_/g, ' ');

/** Other words for states whose own names would not tell agents what has become of an order. */
const IN_PLAIN_WORDS: Record<string, string> = { SETTLEMENT_ELIGIBLE: 'DELIVERED', RESOLVED_REFUND: 'REFUNDED' };

function orderLine(order: Order, customer: string): string {
  const { number, state, payment } = order;
  return `${number} for ${customer} is ${words(IN_PLAIN_WORDS[state] ?? state)}${payment === 'PAID' ? '' : `, payment ${words(payment)}`}.`;
}

function aboutOrders(world: World, agent: CommerceAgent, question: string): string {
  const orders = ordersOfAgent(world, agent);
  if (orders.length === 0) return 'Your customers have no orders yet. Open a customer and tap "Shop for customer".';
  const customers = customersNamed(world, agent, question);
  const named = orders.filter(
    ({ order, customer }) =>
      question.toLowerCase().includes(order.number.toLowerCase()) || customers.includes(customer),
  );
  if (customers.length > 0 && named.length === 0) {
    return `There are no orders of ${customers.map(({ name }) => name).join(' and ')} yet.`;
  }
  const shown = (named.length > 0 ? named : orders).slice(0, 3);
  const lines = shown.map(({ order, customer }) => orderLine(order, customer.name));
  return [...(named.length > 0 ? [] : [`You follow ${orders.length} orders. The latest:`]), ...lines].join('\n');
}

/** The agent's customers whom a question names: in full, or else by their first name. */
function customersNamed(world: World, agent: CommerceAgent, question: string): AgentCustomer[] {
  const asked = question.toLowerCase();
  const own = agentCustomersIn(world).filter(({ agentId }) => agentId === agent.id);
  const inFull = own.filter(({ name }) => asked.includes(name.toLowerCase()));
  return inFull.length > 0
    ? inFull
    : own.filter(({ name }) => asked.includes(name.toLowerCase().split(' ')[0] ?? name));
}

/** What customers still have to pay: those whom the question names, or all. */
function aboutDebts(world: World, agent: CommerceAgent, question: string): string {
  const named = customersNamed(world, agent, question);
  const unpaid = ordersOfAgent(world, agent).filter(
    ({ order, customer }) =>
      order.payment !== 'PAID' && !isCancelled(order) && (named.length === 0 || named.includes(customer)),
  );
  const who = named.map(({ name }) => name).join(' and ') || 'your customers';
  if (unpaid.length === 0) return `All orders of ${who} are paid.`;
  const total = unpaid.reduce((sum, { order }) => sum + orderTotal(order), 0);
  const lines = unpaid
    .slice(0, 3)
    .map(({ order, customer }) => `${order.number} for ${customer.name}: ${ugx(orderTotal(order))}`);
  return [`Open the order to pay it. These are not paid yet, ${ugx(total)} in all:`, ...lines].join('\n');
}

const OWN_MONEY = /earn|money|withdraw|payout|reward|commission|\b(pay|owe) me\b|\b(am I|I get|I be) paid\b/i;
const OWN_BALANCE = /withdraw|payout|invit|\b(I have|have I)\b/i;

const ABOUT_EARNINGS = `For each order that a customer has paid, you may earn ${ugx(REWARD)}. Marevo checks it first: see "Money from helping customers" in Money.`;

function aboutMoney(world: World, accountId: string, question: string): string {
  const { money, advice } = aboutPayout(world, accountId);
  const balance = `You have ${money} from Invite & Earn. ${advice}`;
  return OWN_BALANCE.test(question) ? balance : `${ABOUT_EARNINGS}\n${balance}`;
}

const ABOUT_PIN =
  'The PIN of an order stands at the top of its page: open the customer and tap the order below "Recent orders". Write it down for the customer: only this phone shows it. If it is not there, tap "Get help with PIN".';

const OWN_LOSS = /^(?=.*\bI (\w+ )?lose\b).*\b(pays?|paid|unpaid)\b/i;
const ABOUT_LOSS =
  'If a customer does not pay, you lose nothing: the shop prepares an order only once it is paid, and until then it costs nothing.';

/** Short answers from the agent's own records. */
export function answerAgent(world: World, agent: CommerceAgent, question: string): string {
  const accountId = agent.accountId ?? '';
  if (/\b(took|taken|charged|refund|payment)\b/i.test(question)) {
    return `Open the order and check its payment there before anybody pays again.\n${aboutOrders(world, agent, question)}`;
  }
  // Not the pins of a plug.
  if (/\bpins?\b(?![ -](top )?(plug|socket|adapt[eo]r|charger|cable|extension))/i.test(question)) return ABOUT_PIN;
  if (OWN_LOSS.test(question)) return ABOUT_LOSS;
  // "When am I paid?" is about the agent's own money.
  if (/\b(pay|owes?|unpaid|(?<!\bI (\w+ )?)paid)\b(?! me)/i.test(question)) return aboutDebts(world, agent, question);
  if (OWN_MONEY.test(question)) return aboutMoney(world, accountId, question);
  if (/invit|code/i.test(question)) {
    const code = invitationPartnersIn(world).get(accountId)?.code;
    return `Your invitation code is ${code}. Open Invite & Earn to share it.`;
  }
  if (/order|deliver|parcel|MRV-/i.test(question)) return aboutOrders(world, agent, question);
  // "What did she buy?" does not ask where to buy something.
  if (/(?<!\bdid .*)\b(buy|shop|sells)\b/i.test(question)) {
    return 'Open the customer, tap "Shop for customer" and search there.';
  }
  if (/customer/i.test(question)) {
    const count = agentCustomersIn(world).filter(({ agentId }) => agentId === agent.id).length;
    return `You have ${count} customers. Open Customers to find one or to add a new one.`;
  }
  // "Where is the food of David?"
  if (customersNamed(world, agent, question).length > 0) return aboutOrders(world, agent, question);
  return 'I can tell you about your orders, your customers and your money. What do you want to know?';
}
