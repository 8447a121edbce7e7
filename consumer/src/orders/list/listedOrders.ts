import type { OrderSummary } from '../../api/calls/orders';
import { needsCustomer, type OrderPhase, orderPhase } from '../orderPhase';

export type PhaseFilter = 'all' | OrderPhase;

export const ORDER_PHASE_FILTERS: readonly { key: PhaseFilter; label: string }[] = [
  { key: 'all', label: 'All' },
  { key: 'needs-you', label: 'Needs you' },
  { key: 'active', label: 'Active' },
  { key: 'issue', label: 'Issues' },
  { key: 'past', label: 'Past' },
];

/** An order of the list with the state that it shows, is counted and filtered by. */
export interface ListedOrder extends OrderSummary {
  /** The order's number on the agent's own pages, if it is known. */
  number?: string;
  shown: string;
  phase: OrderPhase;
  isUnpaid: boolean;
}

/** The newest first. */
export const listedOrders = (
  orders: readonly OrderSummary[],
  unpaidIds: readonly string[],
  numbers: Readonly<Record<string, string>> = {},
): ListedOrder[] =>
  orders
    .map((order) => {
      const shown = order.rollup_state ?? order.state;
      const isUnpaid = unpaidIds.includes(order.order_id);
      return { ...order, number: numbers[order.order_id], shown, phase: orderPhase(shown), isUnpaid };
    })
    // A date that nobody can read counts as the oldest.
    .sort((a, b) => (Date.parse(b.created_at) || 0) - (Date.parse(a.created_at) || 0));

/** What has gone wrong needs the customer, too. */
const isIn = (filter: PhaseFilter, phase: OrderPhase): boolean =>
  filter === 'all' || filter === phase || (filter === 'needs-you' && needsCustomer(phase));

export const countIn = (orders: readonly ListedOrder[], filter: PhaseFilter): number =>
  orders.filter(({ phase }) => isIn(filter, phase)).length;

/** What is looked for: people type the number as they see it, here or on a receipt ("Order MRV-104224", "mrv 104224"). */
export const searchTerm = (search: string): string =>
  search
    .trim()
    .toLowerCase()
    .replace(/^(?:order\s*)?#?(?:mrv[-\s]*)?/, '');

export function matchingOrders(orders: readonly ListedOrder[], filter: PhaseFilter, search: string): ListedOrder[] {
  const term = searchTerm(search);
  return orders.filter(
    ({ phase, order_id, number = '' }) =>
      isIn(filter, phase) && [order_id, number].some((name) => name.toLowerCase().includes(term)),
  );
}
