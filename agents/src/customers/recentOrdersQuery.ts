import type { OrderState } from '@marevo/ui';
import { orEmpty, path } from '@marevo/ui/client';
import { queryOptions } from '@tanstack/react-query';
import { FAILED_PAYMENTS } from '../orders/failedPayments';
import { paymentWords, stateWords } from '../orders/orderWords';
import { queryCache } from '../session/queryCache';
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

/** Reads the orders after their context was renewed. It may have kept its id: an earlier refusal no longer counts. */
export function readOrdersAnew(contextId: string): void {
  const { queryKey } = recentOrdersQuery(contextId);
  queryCache.setQueryData(queryKey, (known) => known);
  void queryCache.invalidateQueries({ queryKey });
}

/** For a customer whose number was corrected: the context may have kept its id, and lead to another account now. */
export const forgetOrders = (contextId: string) =>
  queryCache.removeQueries({ queryKey: recentOrdersQuery(contextId).queryKey });

/** The payment that counts if there were several tries, in whichever order they come. */
function paymentState({ paymentIntents }: AssistedOrderSummary): string | undefined {
  const states = paymentIntents?.map(({ state }) => state) ?? [];
  return states.find((state) => state === 'PAID') ?? states.find((state) => !FAILED_PAYMENTS.has(state)) ?? states[0];
}

/** Nothing comes of these orders any more. Their own page tells what became of the money. */
const WITHOUT_GOODS: ReadonlySet<string> = new Set([
  'MERCHANT_REJECTED',
  'CUSTOMER_CANCELLED',
  'CANCELLED',
  'RETURNED_TO_MERCHANT',
  'RESOLVED_REFUND',
] satisfies OrderState[]);

/** The state of that payment, and what to say of it. */
export function paymentOf(order: AssistedOrderSummary) {
  const state = paymentState(order);
  if (!state) return undefined;
  return { state, text: state === 'PAID' && WITHOUT_GOODS.has(order.state) ? 'Paid: see refund' : paymentWords(state) };
}

/** "MRV-104231 · Out for delivery · Paid" */
export function orderLine(order: AssistedOrderSummary): string {
  return [order.order_number, stateWords(order.state), paymentOf(order)?.text].filter(Boolean).join(' · ');
}
