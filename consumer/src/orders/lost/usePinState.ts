import { useSyncExternalStore } from 'react';
import { lostCart } from '../../cart/OrderWork';
import { useOrderWork } from '../../cart/useOrderWork';
import { useDeliveryPin } from './useDeliveryPin';

/** Whether this phone has no PIN of an order, and no answer that is still to come or to be found can bring it. */
export function useIsPinLost(orderId: string, isFood: boolean): boolean {
  const pin = useDeliveryPin(orderId);
  const { work } = useOrderWork();
  const view = useSyncExternalStore(work.subscribe, work.getView);
  const soughtCart = isFood ? view.foodCartInFlight : lostCart(view);
  return pin === null && view.running !== 'order' && !soughtCart;
}
