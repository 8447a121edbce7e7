import { codeWords, formatDateTime } from '@marevo/ui';
import { orEmpty } from '@marevo/ui/client';
import { queryOptions } from '@tanstack/react-query';
import { request } from '../session/request';
import { isDue } from './isDue';
import { paymentWords, stateWords } from './orderWords';
import { standsOut } from './standsOut';

/** How an order of one of the agent's customers stands. States are words such as "OUT_FOR_DELIVERY". */
export interface OrderUpdate {
  order_id: string;
  order_number: string;
  customer_name: string;
  phone?: string;
  /** The latest change. */
  latest_notice?: { created_at: string };
  payment: string;
  state: string;
  /** The order waits at a collection point. */
  pudo_ready: boolean;
  delivery_states: string[];
  refund_states: string[];
}

const POLL_MS = 30_000;

/** Others see to these orders: neither the agent nor the customer can bring them on. */
const WITH_OTHERS: ReadonlySet<string> = new Set(['DISPUTED', 'HELD_FOR_INVESTIGATION', 'REDELIVERY_SCHEDULED']);

/** Something came back, and its customer may get the money only once they ask for it on the page of the order. */
const isRefundHeld = ({ state, refund_states: refunds }: OrderUpdate) =>
  state === 'COMPLETE' && refunds.length > 0 && refunds.every((one) => one === 'APPROVED');

/** Whether the order doesn't go on until the agent or the customer acts. */
const isWaiting = (update: OrderUpdate) =>
  isDue(update) && !WITH_OTHERS.has(update.state) && (standsOut(update.payment) || standsOut(update.state));

/** Begins with the orders that wait for the agent or the customer. Otherwise, they stay as the server sorted them. */
export const orderUpdatesQuery = queryOptions({
  queryKey: ['agent-order-updates'],
  queryFn: async () => {
    const updates = await orEmpty<OrderUpdate>(request('/agents/order-updates'));
    return updates.sort((one, other) => Number(isWaiting(other)) - Number(isWaiting(one)));
  },
  refetchInterval: POLL_MS,
  // An agent who comes back from a customer goes on where they were.
  gcTime: Number.POSITIVE_INFINITY,
});

const list = (states: string[]) => states.map(codeWords).join(' · ');

/** What the agent can tell the customer, in this order. */
export function orderNews(update: OrderUpdate) {
  const { latest_notice, payment, pudo_ready, state, delivery_states, refund_states } = update;
  return {
    changed: latest_notice && `Order updated · ${formatDateTime(latest_notice.created_at)}`,
    payment: paymentWords(payment),
    state: pudo_ready ? 'Ready to collect at a collection point' : stateWords(state),
    details: [
      delivery_states.length > 0 && `Delivery: ${list(delivery_states)}`,
      refund_states.length > 0 && `Refund: ${list(refund_states)}`,
      isRefundHeld(update) && 'Open the order: the customer may have to ask for this money.',
    ]
      .filter(Boolean)
      .join('\n'),
  };
}
