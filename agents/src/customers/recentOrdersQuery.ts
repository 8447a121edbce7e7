import { codeWords } from '@marevo/ui';
import { orEmpty, path } from '@marevo/ui/client';
import { queryOptions } from '@tanstack/react-query';
import { FAILED_PAYMENTS } from '../orders/failedPayments';
import { request } from '../session/request';

export interface AssistedOrderSummary {
  order_id: string;
  order_number: string;
  /** Such as "OUT_FOR_DELIVERY". */
  state: string;
  paymentIntents?: { state: string }[] | null;
}

const POLL_MS = 30_000;

export const recentOrdersQuery = (contextId: string) =>
  queryOptions({
    queryKey: ['agent-customer-history', contextId],
    queryFn: () => orEmpty<AssistedOrderSummary>(request(path`/agents/assistance/${contextId}/orders`)),
    refetchInterval: POLL_MS,
  });

/** Of several tries, the one that counts, in whichever order they come. */
export function paymentState({ paymentIntents }: AssistedOrderSummary): string | undefined {
  const states = paymentIntents?.map(({ state }) => state) ?? [];
  return states.find((state) => state === 'PAID') ?? states.find((state) => !FAILED_PAYMENTS.has(state)) ?? states[0];
}

/** Its customer has yet to collect or to pay it. */
export const isDue = (order: AssistedOrderSummary): boolean =>
  order.state === 'READY_FOR_PICKUP' || (order.state === 'NEW' && paymentState(order) !== 'PAID');

/** "MRV-104231 · out for delivery · Paid" */
export const orderLine = (order: AssistedOrderSummary) =>
  [order.order_number, codeWords(order.state), paymentWords(paymentState(order))].filter(Boolean).join(' · ');

export const paymentWords = (payment = '') => (payment === 'PAID' ? 'Paid' : codeWords(payment));
