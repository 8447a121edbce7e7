import { paymentWork } from '@marevo/ui/writes';
import { useSyncExternalStore } from 'react';
import { isPaymentUnderWay, type PayableOrder } from './orderPayment';

/** The server waits for a payment, or this phone sent one and has not asked yet what became of it. */
export function useMayBePaying(order: PayableOrder): boolean {
  const work = paymentWork(order.purchase_order_id);
  const { isUnclear } = useSyncExternalStore(work.subscribe, work.getView);
  return isUnclear || isPaymentUnderWay(order);
}
