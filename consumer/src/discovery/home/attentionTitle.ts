import type { OrderSummary } from '../../api/calls/orders';
import { orderPhase } from '../../orders/orderPhase';

/** How many orders wait for the customer's answer or have gone wrong; nothing when none do. */
export function attentionTitle(orders?: readonly OrderSummary[] | null): string | undefined {
  // Home must open, whatever the server says.
  const rows: readonly OrderSummary[] = Array.isArray(orders) ? orders : [];
  const waiting = rows.filter(({ rollup_state, state }) =>
    ['needs-you', 'issue'].includes(orderPhase(rollup_state || state)),
  ).length;
  if (waiting === 0) return undefined;
  return `${waiting} ${waiting === 1 ? 'order needs' : 'orders need'} your attention`;
}
