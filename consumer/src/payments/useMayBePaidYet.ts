import { paymentWork } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';
import { orderPaymentQuery } from './orderPaymentQuery';
import { checkingOrderPayment, isPaymentPending } from './orderPaymentStates';

/**
 * Whether an unpaid order may still be paid by a payment that was begun earlier. It reads nothing: it knows what this phone
 * has sent, and what was last read of the payment.
 */
export function useMayBePaidYet(orderId: string): boolean {
  const { data: summary } = useQuery({ ...orderPaymentQuery(orderId), enabled: false });
  const work = paymentWork(orderId);
  const { isUnclear } = useSyncExternalStore(work.subscribe, work.getView);
  if (!summary) return isUnclear;
  // A lost answer stays noted until somebody checks the payment, even if the server shows by now that it arrived.
  return !summary.paid && (isUnclear || checkingOrderPayment(summary.status) || isPaymentPending(summary));
}
