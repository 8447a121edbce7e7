import { type AgentCustomer, agentCustomersIn } from '../records/agentCustomer';
import type { CommerceAgent } from '../records/commerceAgent';
import { itemReturnsIn } from '../records/itemReturn';
import type { Order } from '../records/order';
import type { World } from '../server/World';
import { returnMoney } from './returns/returnCase';
import { asSent } from './shopping/destinations';
import { isCancelled } from './shopping/isFinished';
import { paymentIntent } from './shopping/orderPayment';
import { ordersToday } from './shopping/ordersToday';

/** What an agent may earn with each order that a customer has paid. */
export const REWARD = 1_500;

/** The state of an order's payment. A cancelled order says so, or agents would ask the customer for its money. */
export const paymentForAgents = (world: World, order: Order): string =>
  order.payment === 'AWAITING_PAYMENT' && isCancelled(order)
    ? 'CANCELLED'
    : (paymentIntent(world, order)?.state ?? order.payment);

const RETURN_STATES: Record<string, string> = {
  REFUNDABLE: 'APPROVED',
  REFUND_IN_PROGRESS: 'PROCESSING',
  REFUNDED: 'COMPLETED',
};

/** How far the money is that goes back to the customer, also for goods that they have returned. */
export function refundsForAgents(world: World, { id, refundStates }: Order): string[] {
  const returned = itemReturnsIn(world)
    .filter(({ orderId }) => orderId === id)
    .flatMap((one) => RETURN_STATES[returnMoney(one).money_state ?? ''] ?? []);
  return [...new Set([...refundStates, ...returned])];
}

/** The orders of the customers whom the agent keeps, newest first. */
export function ordersOfAgent(world: World, agent: CommerceAgent): { order: Order; customer: AgentCustomer }[] {
  const customers = agentCustomersIn(world).filter(({ agentId }) => agentId === agent.id);
  return ordersToday(world).flatMap((order) => {
    const customer = customers.find(({ customerId }) => customerId === order.customerId);
    return customer ? [{ order: asSent(world, order), customer }] : [];
  });
}
