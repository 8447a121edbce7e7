import { Button, Screen } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { Cart } from '../../cart/Cart';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useWhileShown } from '../../navigation/useWhileShown';
import { ordersQuery } from '../ordersQuery';
import { UnpaidOrder } from './UnpaidOrder';
import { useUnpaidOrders } from './useUnpaidOrders';

/** The cart as a page of its own. */
export function CartScreen({ navigation }: ConsumerScreenProps<'Cart'>) {
  const openOrders = () => navigation.navigate('Orders');
  return (
    <Screen title="Cart">
      <CartWithOrders openOrders={openOrders} />
      <Button block variant="secondary" icon="package" onPress={openOrders}>
        My orders
      </Button>
    </Screen>
  );
}

/** It leads to orders that wait for their payment, also when the app was ended meanwhile. */
export const CartWithOrders = ({ openOrders }: { openOrders: () => void }) => (
  <>
    <OrdersFollowed />
    <Cart openOrders={openOrders} UnpaidOrder={UnpaidOrder} />
  </>
);

/** Draws nothing: no news of an order or its payment draws the cart again. */
function OrdersFollowed() {
  // What Home has read will do.
  const { data } = useQuery({ ...ordersQuery, staleTime: Number.POSITIVE_INFINITY, enabled: useWhileShown() });
  useUnpaidOrders(data);
  return null;
}
