import { paymentWork } from '@marevo/ui/writes';
import { useSyncExternalStore } from 'react';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { isPaymentUnderWay } from './orderPayment';

/** The server waits for a payment, or this phone sent one and has not asked yet what became of it. */
export function useMayBePaying(order: WholesalePurchaseOrder): boolean {
  const work = paymentWork(order.purchase_order_id);
  const { isUnclear } = useSyncExternalStore(work.subscribe, work.getView);
  return isUnclear || isPaymentUnderWay(order);
}
