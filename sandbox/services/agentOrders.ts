import { type AgentCustomer, agentCustomersIn } from '../records/agentCustomer';
import type { CommerceAgent } from '../records/commerceAgent';
import type { Order } from '../records/order';
import type { World } from '../server/World';
import { isCancelled } from './shopping/isFinished';
import { paymentIntent } from './shopping/orderPayment';
import { ordersToday } from './shopping/ordersToday';

/** The state of an order's payment. A cancelled order says so, or agents would ask the customer for its money. */
export const paymentForAgents = (world: World, order: Order): string =>
  order.payment === 'AWAITING_PAYMENT' && isCancelled(order)
    ? 'CANCELLED'
    : (paymentIntent(world, order)?.state ?? order.payment);

/** The orders of the customers whom the agent keeps, newest first. */
export function ordersOfAgent(world: World, agent: CommerceAgent): { order: Order; customer: AgentCustomer }[] {
  const customers = agentCustomersIn(world).filter(({ agentId }) => agentId === agent.id);
  return ordersToday(world).flatMap((order) => {
    const customer = customers.find(({ customerId }) => customerId === order.customerId);
    return customer ? [{ order, customer }] : [];
  });
}
