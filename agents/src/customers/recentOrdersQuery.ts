import { codeWords } from '@marevo/ui';
import { orEmpty } from '@marevo/ui/client';
import { queryOptions } from '@tanstack/react-query';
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
    queryFn: () => orEmpty<AssistedOrderSummary>(request(`/agents/assistance/${contextId}/orders`)),
    refetchInterval: POLL_MS,
  });

export const paymentState = ({ paymentIntents }: AssistedOrderSummary) => paymentIntents?.[0]?.state;

/** "MRV-104231 · out for delivery · Paid" */
export const orderLine = (order: AssistedOrderSummary) =>
  [order.order_number, codeWords(order.state), paymentWords(paymentState(order))].filter(Boolean).join(' · ');

export const paymentWords = (payment = '') => (payment === 'PAID' ? 'Paid' : codeWords(payment));
