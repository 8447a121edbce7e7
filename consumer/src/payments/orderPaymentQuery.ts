import { queryOptions } from '@tanstack/react-query';
import { getOrderPayment } from '../api/calls/orderPayment';
import type { OrderPaymentSummary } from '../records/payments/orderPaymentSummary';

/** How often a payment that waits is read again. */
export const PAYMENT_POLL_MS = 5000;

/** Money depends on the summary, so a broken answer, or one about another order, counts as none. */
export const isSummaryOf = (orderId: string, answer?: Partial<OrderPaymentSummary> | null): boolean =>
  answer?.order_id === orderId &&
  ['string', 'number'].includes(typeof answer.amount_due) &&
  Array.isArray(answer.attempts);

export const orderPaymentQuery = (orderId: string) =>
  queryOptions({
    queryKey: ['order-payment', orderId],
    queryFn: async () => {
      const summary = await getOrderPayment(orderId);
      if (!isSummaryOf(orderId, summary)) throw new Error('The payment could not be read.');
      return summary;
    },
    retry: false,
  });
