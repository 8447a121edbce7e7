import { arrivedAnyway } from '@marevo/ui/writes';
import { getPurchaseOrder } from '../api/calls/purchaseOrders';
import type { WholesalePurchaseOrder } from '../records/PurchaseOrder';
import { useSessionCheck } from '../session/useSessionCheck';

/**
 * For the `catch` of a write to an order: ends well when its answer was lost, but the order, read again, shows that it was
 * done. Else it fails with the error.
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
