import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useSyncExternalStore } from 'react';
import type { PlacedOrder } from '../cart/OrderWork';
import { useOrderWork } from '../cart/useOrderWork';
import type { ConsumerScreenProps } from '../navigation/ConsumerScreen';
import { useIsInFront } from '../navigation/useIsInFront';
import { refreshAfterOrder } from '../orders/refreshAfterOrder';
import { CheckoutForm } from './CheckoutForm';
import { PayPlacedOrder } from './placing/PayPlacedOrder';

/** Turns the cart into an order, and has that paid. What was chosen for one order is gone with it. */
export function Checkout({ navigation }: ConsumerScreenProps<'Checkout'>) {
  const queries = useQueryClient();
  const isInFront = useIsInFront();
  const { work } = useOrderWork();
  const placed = useSyncExternalStore(work.subscribe, () => {
    const { orders, payingId } = work.getView();
    return orders.find(({ orderId }) => orderId === payingId);
  });
  useEffect(() => work.attend(), [work]);

  // The order may have been sent in an earlier session with this customer, whose reads are gone.
  const placedId = placed?.orderId;
  useEffect(() => {
    if (placedId) refreshAfterOrder(queries);
  }, [placedId, queries]);

  /** The order's page takes the place of the checkout. While its user is elsewhere, the order waits here. */
  const openOrder = (order: PlacedOrder) => {
    work.pay(order);
    if (!isInFront()) return;
    work.makeRoom();
    navigation.replace('OrderDetail', { orderId: order.orderId });
  };
  if (placed) return <PayPlacedOrder order={placed} onOpen={() => openOrder(placed)} />;
  return <CheckoutForm navigation={navigation} openOrder={openOrder} />;
}
