import { Button, countOf, Screen, useStartAtTop } from '@marevo/ui';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { usedBasketQuery } from '../../cart/browseCart/browseBasket';
import { Cart } from '../../cart/Cart';
import { cartQuery, filledCart } from '../../cart/cartQuery';
import type { ConsumerNavigation, ConsumerScreenProps } from '../../navigation/ConsumerScreen';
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

/**
 * Starts the next cart at its top. The page stays open below an order, and would otherwise stay at the end, where the
 * last cart was sent off.
 */
function useNewCartAtTop() {
  const { data: cartId } = useQuery({ ...cartQuery, enabled: false, select: filledCart });
  const [last, setLast] = useState({ cartId, carts: 0 });
  if (last.cartId !== cartId) setLast({ cartId, carts: last.carts + 1 });
  // Waits until the page is in front: below another page it can't be scrolled.
  const [shown, show] = useState(0);
  if (useIsFocused() && shown !== last.carts) show(last.carts);
  useStartAtTop(String(shown));
}

/** The cart, with the way to orders that wait for their payment, even if the app was ended meanwhile. */
export const CartWithOrders = ({ openOrders }: { openOrders: () => void }) => (
  <>
    <OrdersFollowed />
    <LastOrder openOrders={openOrders} />
    <EarlierOrders isFirst />
    <Cart />
    <EarlierOrders />
    <UsedBasketButton />
  </>
);

/** Follows the orders in a part that draws nothing: otherwise all their news would draw the cart again. */
function OrdersFollowed() {
  // The orders that Home has read are new enough.
  const { data } = useQuery({ ...ordersQuery, staleTime: Number.POSITIVE_INFINITY, enabled: useWhileShown() });
  useUnpaidOrders(data);
  return null;
}

/** Leads to second-hand things, which wait in a basket of their own: the customer may look for them in the cart. */
function UsedBasketButton() {
  const navigation = useNavigation<ConsumerNavigation>();
  const { data: basket } = useQuery({ ...usedBasketQuery, enabled: useWhileShown() });
  // Somebody else has bought what is no longer available.
  const count = (basket?.items ?? []).filter(({ available }) => available !== false).length;
  if (count === 0) return null;
  return (
    <Button
      variant="secondary"
      size="sm"
      style={{ alignSelf: 'center' }}
      onPress={() => navigation.navigate('UsedCheckout')}
    >
      {`My basket: ${countOf(count, 'second-hand item')}`}
    </Button>
  );
}
