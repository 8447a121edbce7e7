import { useQuery } from '@tanstack/react-query';
import { captureSessionGuard } from '../../api/clientSession';
import { lostCart } from '../../cart/OrderWork';
import { usedPurchaseWork } from '../../cart/UsedPurchaseWork';
import { useOrderWork } from '../../cart/useOrderWork';
import { useWhileShown } from '../../navigation/useWhileShown';
import { getDeliveryPin } from '../../session/savedDeliveryPins';
import { DELIVERY_PINS } from '../ordersQuery';
import { useFindLostOrders } from './useLostOrders';

/** While the server can't tell yet what became of a lost cart. */
const LOOK_AGAIN_MS = 30_000;

/**
 * The PIN of an order. Null: this phone has none, also after a look for lost answers. Undefined while it is being read, and
 * while an answer is on its way that may bring it.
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
      // What was sent before the customer was opened again tells only the phone when its answer has come.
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
