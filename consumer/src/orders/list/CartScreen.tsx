import { Button, Screen, useStartAtTop } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Cart } from '../../cart/Cart';
import { cartQuery, filledCart } from '../../cart/cartQuery';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useWhileShown } from '../../navigation/useWhileShown';
import { ordersQuery } from '../ordersQuery';
import { EarlierOrders, LastOrder } from './LastOrder';
import { useUnpaidOrders } from './useUnpaidOrders';

/** The cart as a page of its own. */
export function CartScreen({ navigation }: ConsumerScreenProps<'Cart'>) {
  const openOrders = () => navigation.navigate('Orders');
  useNewCartAtTop();
  return (
    <Screen
      title="Cart"
      actions={
        <Button size="sm" variant="secondary" icon="package" onPress={openOrders}>
          My orders
        </Button>
      }
    >
      <CartWithOrders openOrders={openOrders} />
    </Screen>
  );
}

/** The page stays open below an order: the next cart begins at its top, and not at the end, where the last one was sent off. */
function useNewCartAtTop() {
  const { data: cartId } = useQuery({ ...cartQuery, enabled: false, select: filledCart });
  const [last, setLast] = useState({ cartId, carts: 0 });
  if (last.cartId !== cartId) setLast({ cartId, carts: last.carts + 1 });
  // What lies below another page can't be scrolled.
  const [shown, show] = useState(0);
  if (useIsFocused() && shown !== last.carts) show(last.carts);
  useStartAtTop(String(shown));
}

/** It leads to orders that wait for their payment, also when the app was ended meanwhile. */
export const CartWithOrders = ({ openOrders }: { openOrders: () => void }) => (
  <>
    <OrdersFollowed />
    <LastOrder openOrders={openOrders} />
    <EarlierOrders isFirst />
    <Cart />
    <EarlierOrders />
  </>
);

/** Draws nothing: no news of an order or its payment draws the cart again. */
function OrdersFollowed() {
  // What Home has read will do.
  const { data } = useQuery({ ...ordersQuery, staleTime: Number.POSITIVE_INFINITY, enabled: useWhileShown() });
  useUnpaidOrders(data);
  return null;
}
