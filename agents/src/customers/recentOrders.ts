import { queryOptions } from '@tanstack/react-query';
import { stateWords } from '../orders/stateWords';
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
    queryFn: () => request<AssistedOrderSummary[]>(`/agents/assistance/${contextId}/orders`),
    refetchInterval: POLL_MS,
  });

/** "MRV-104231 · out for delivery · Paid" */
export function orderLine({ order_number, state, paymentIntents }: AssistedOrderSummary): string {
  const payment = paymentIntents?.[0]?.state;
  return [order_number, stateWords(state), payment && (payment === 'PAID' ? 'Paid' : stateWords(payment))]
    .filter(Boolean)
    .join(' · ');
}
