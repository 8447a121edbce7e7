import { queryOptions } from '@tanstack/react-query';
import { request } from '../session/request';

export interface AssistedOrderSummary {
  order_id: string;
  order_number: string;
  /** Such as "OUT_FOR_DELIVERY". */
  state: string;
  paymentIntents?: { state: string }[];
}

const POLL_MS = 30_000;

export const recentOrdersQuery = (contextId: string) =>
  queryOptions({
    queryKey: ['agent-customer-history', contextId],
    queryFn: () => request<AssistedOrderSummary[]>(`/agents/assistance/${contextId}/orders`),
    refetchInterval: POLL_MS,
  });

const words = (state: string) => state.toLowerCase().replaceAll('_', ' ');

/** "MRV-104231 · out for delivery · Paid" */
export function orderLine({ order_number, state, paymentIntents }: AssistedOrderSummary): string {
  const payment = paymentIntents?.[0]?.state;
  return [order_number, words(state), payment && (payment === 'PAID' ? 'Paid' : words(payment))]
    .filter(Boolean)
    .join(' · ');
}
