import { type AgentCustomer, agentCustomersIn } from '../records/agentCustomer';
import type { CommerceAgent } from '../records/commerceAgent';
import type { Order } from '../records/order';
import type { World } from '../server/World';
import { isCancelled } from './shopping/isFinished';
import { ordersToday } from './shopping/ordersToday';

/** Agents read an order's state as its words: these would not tell them what has become of it. */
const IN_PLAIN_WORDS: Record<string, string> = { SETTLEMENT_ELIGIBLE: 'DELIVERED', RESOLVED_REFUND: 'REFUNDED' };

export const stateForAgents = ({ state }: Order): string => IN_PLAIN_WORDS[state] ?? state;

/** Nobody is to be asked for the money of an order that was cancelled. */
export const paymentForAgents = (order: Order): string =>
  order.payment === 'AWAITING_PAYMENT' && isCancelled(order) ? 'CANCELLED' : order.payment;

/** The orders of the customers whom the agent keeps, newest first. */
export function ordersOfAgent(world: World, agent: CommerceAgent): { order: Order; customer: AgentCustomer }[] {
  const customers = agentCustomersIn(world).filter(({ agentId }) => agentId === agent.id);
  return ordersToday(world).flatMap((order) => {
    const customer = customers.find(({ customerId }) => customerId === order.customerId);
    return customer ? [{ order, customer }] : [];
  });
}
