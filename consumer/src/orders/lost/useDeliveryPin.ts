import { useQuery } from '@tanstack/react-query';
import { captureSessionGuard } from '../../api/clientSession';
import { lostCart } from '../../cart/placed/OrderWork';
import { usedPurchaseWork } from '../../cart/placed/UsedPurchaseWork';
import { useOrderWork } from '../../cart/placed/useOrderWork';
import { useWhileShown } from '../../navigation/useWhileShown';
import { getDeliveryPin } from '../../session/savedDeliveryPins';
import { DELIVERY_PINS } from '../ordersQuery';
import { useFindLostOrders } from './useLostOrders';

/** How often to look again while the server can't tell yet what became of a lost cart. */
const LOOK_AGAIN_MS = 30_000;

/**
 * The PIN of an order. Null if this phone has none, even after a look for lost answers. Undefined while it is being
 * read, and while an answer that may bring it is on its way.
 */
export function useDeliveryPin(orderId: string, isWanted = true): string | null | undefined {
  const findLostOrders = useFindLostOrders();
  const { work } = useOrderWork();
  const { data } = useQuery({
    queryKey: [...DELIVERY_PINS, orderId],
    queryFn: async () => {
      const isSameSession = captureSessionGuard();
      const purchases = usedPurchaseWork();
      const pin = await getDeliveryPin(orderId);
      if (pin) return pin;
      // Waits for orders that were sent before the customer was opened again: their answer brings the PIN to the phone,
      // but no page learns of it.
      await Promise.all([work.idle(), purchases.idle()]);
      if (!isSameSession()) return null;
      await findLostOrders();
      return getDeliveryPin(orderId);
    },
    retry: false,
    enabled: useWhileShown(isWanted),
    refetchInterval: ({ state: { data: pin } }) => {
      const view = work.getView();
      return pin === null && Boolean(lostCart(view) ?? view.foodCartInFlight) && LOOK_AGAIN_MS;
    },
  });
  return data;
}
