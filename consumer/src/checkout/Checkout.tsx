import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useSyncExternalStore } from 'react';
import type { PlacedOrder } from '../cart/placed/OrderWork';
import { useOrderWork } from '../cart/placed/useOrderWork';
import type { ConsumerScreenProps } from '../navigation/ConsumerScreen';
import { useIsInFront } from '../navigation/useIsInFront';
import { refreshAfterOrder } from '../orders/refreshAfterOrder';
import { CheckoutForm } from './CheckoutForm';
import { PayPlacedOrder } from './placing/PayPlacedOrder';

/**
 * Turns the cart into an order, and takes the payment for it. The next order begins without the choices of this one.
 */
export function Checkout({ navigation }: ConsumerScreenProps<'Checkout'>) {
  const queries = useQueryClient();
  const isInFront = useIsInFront();
  const { work } = useOrderWork();
  const placed = useSyncExternalStore(work.subscribe, () => {
    const { orders, payingId } = work.getView();
    return orders.find(({ orderId }) => orderId === payingId);
  });
  useEffect(() => work.attend(), [work]);

  // If the order was sent in an earlier session with this customer, only the reads of that session were refreshed.
  const placedId = placed?.orderId;
  useEffect(() => {
    if (placedId) refreshAfterOrder(queries);
  }, [placedId, queries]);

  /** Replaces the checkout by the order's page. If the user is on another page, the order waits here for them. */
  const openOrder = (order: PlacedOrder) => {
    work.showPayment(order);
    if (!isInFront()) return;
    work.makeRoom();
    navigation.replace('OrderDetail', { orderId: order.orderId });
  };
  if (placed) return <PayPlacedOrder order={placed} onOpen={() => openOrder(placed)} />;
  return <CheckoutForm navigation={navigation} openOrder={openOrder} />;
}
