import type { AgentCustomer } from '../../records/agentCustomer';
import type { CommerceAgent } from '../../records/commerceAgent';
import type { Order } from '../../records/order';
import type { World } from '../../server/World';
import { ordersOfAgent, paymentForAgents } from '../agentOrders';
import { ugx } from '../money/ugx';
import { isCancelled } from '../shopping/isFinished';
import { orderTotal } from '../shopping/orderTotal';
import { customersNamed } from './customersNamed';

/** What an agent asks. */
export interface Asked {
  world: World;
  agent: CommerceAgent;
  question: string;
}

interface Followed {
  order: Order;
  customer: AgentCustomer;
}

const MOST = 3;

/** Other words for states whose own names would not tell agents what has become of an order or its payment. */
const IN_PLAIN_WORDS: Record<string, string> = {
  SETTLEMENT_ELIGIBLE: 'DELIVERED',
  RESOLVED_REFUND: 'REFUNDED',
  AWAITING_PAYMENT: 'NOT_MADE_YET',
  PROVIDER_REQUEST_SENT: 'WAITING_FOR_APPROVAL',
  SUBSTITUTION_OFFERED: 'WAITING_FOR_THE_CUSTOMER_TO_ACCEPT_A_SUBSTITUTE',
};

const words = (state: string) => (IN_PLAIN_WORDS[state] ?? state).toLowerCase().replace(/_/g, ' ');

const namesOf = (customers: AgentCustomer[]) => customers.map(({ name }) => name).join(' and ');

/** The orders whose numbers a question names: "MRV-104231", "104231" or, as on the page of the order, "#00104231". */
const ordersNumbered = ({ world, agent, question }: Asked): Followed[] =>
  ordersOfAgent(world, agent).filter(({ order }) => question.includes(order.number.replace('MRV-', '')));

/** How the latest of these orders stand, and where to find the others. */
function orderLines(world: World, orders: Followed[]): string {
  const lines = orders.slice(0, MOST).map(({ order, customer }) => {
    const payment = paymentForAgents(world, order);
    const unpaid = payment === 'PAID' ? '' : `, payment ${words(payment)}`;
    return `${order.number} for ${customer.name} is ${words(order.state)}${unpaid}.`;
  });
  return [...lines, ...(orders.length > MOST ? ['Open a customer to see all of their orders.'] : [])].join('\n');
}

/** The orders that a question names by their number or their customer; nothing if it names neither. */
export function aboutNamedOrders(asked: Asked): string | undefined {
  const { world, agent, question } = asked;
  const numbered = ordersNumbered(asked);
  if (numbered.length > 0) return orderLines(world, numbered);
  if (/MRV-\d|\border #?\d{6}/i.test(question)) return 'None of your customers has an order with this number.';
  const customers = customersNamed(world, agent, question);
  if (customers.length === 0) return undefined;
  const orders = ordersOfAgent(world, agent).filter(({ customer }) => customers.includes(customer));
  return orders.length > 0 ? orderLines(world, orders) : `There are no orders of ${namesOf(customers)} yet.`;
}

/** The orders that a question names, or else the latest. */
export function aboutOrders(asked: Asked): string {
  const { world, agent } = asked;
  const orders = ordersOfAgent(world, agent);
  if (orders.length === 0) return 'Your customers have no orders yet. Open a customer and tap "Shop for customer".';
  return aboutNamedOrders(asked) ?? `You follow ${orders.length} orders. The latest:\n${orderLines(world, orders)}`;
}

/** What customers still have to pay: those whom the question names, also by the number of an order, or all. */
export function aboutDebts(asked: Asked): string {
  const { world, agent, question } = asked;
  const numbered = new Set(ordersNumbered(asked).map(({ customer }) => customer));
  const named = numbered.size > 0 ? [...numbered] : customersNamed(world, agent, question);
  const unpaid = ordersOfAgent(world, agent).filter(
    ({ order, customer }) =>
      order.payment !== 'PAID' && !isCancelled(order) && (named.length === 0 || named.includes(customer)),
  );
  if (unpaid.length === 0) return `All orders of ${namesOf(named) || 'your customers'} are paid.`;
  const total = unpaid.reduce((sum, { order }) => sum + orderTotal(order), 0);
  const lines = unpaid.slice(0, MOST).map(({ order, customer }) => {
    const payment = paymentForAgents(world, order);
    // Or the agent has an order paid whose customer is about to approve it.
    const tried =
      payment === 'AWAITING_PAYMENT' ? '' : `, payment ${words(payment)}. Check it there before anybody pays again.`;
    return `${order.number} for ${customer.name}: ${ugx(orderTotal(order))}${tried}`;
  });
  return [`Open the order to pay it. These are not paid yet, ${ugx(total)} in all:`, ...lines].join('\n');
}
