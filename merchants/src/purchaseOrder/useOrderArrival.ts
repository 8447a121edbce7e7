import { arrivedAnyway } from '@marevo/ui/writes';
import { getPurchaseOrder } from '../api/calls/purchaseOrders';
import type { WholesalePurchaseOrder } from '../records/PurchaseOrder';
import { useSessionCheck } from '../session/useSessionCheck';

/**
 * Returns a function for the `catch` of a write to an order. If the answer was lost, it reads the order again, and ends
 * well if the order shows that the write was done. Otherwise it fails with the error.
 */
export function useOrderArrival(orderId: string) {
  const requireSession = useSessionCheck();
  return async (error: unknown, isDone: (fresh: WholesalePurchaseOrder) => boolean): Promise<void> => {
    await arrivedAnyway(error, async () => {
      requireSession('Sign in again.');
      return isDone(await getPurchaseOrder(orderId));
    });
  };
}
