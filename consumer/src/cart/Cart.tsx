import { EmptyState, failureOf, LoadError, LoadingSkeleton, TapShield } from '@marevo/ui';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { isAssistedCommerce } from '../api/clientSession';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import { useWhileShown } from '../navigation/useWhileShown';
import { cartQuery } from './cartQuery';
import { cartRegime } from './cartRegime';
import { FoodCart } from './food/FoodCart';
import { LastOrder, UnpaidOrders } from './LastOrder';
import { StoreCart } from './store/StoreCart';
import { useCartChanges } from './useCartChanges';

/** What the customer is about to buy. */
export const Cart = ({ openOrders }: { openOrders: () => void }) => (
  <>
    <LastOrder openOrders={openOrders} />
    <CartContent />
    <UnpaidOrders />
  </>
);

function CartContent() {
  // Read afresh each time it opens or comes back: prices and stock move. Below the checkout it is not drawn again.
  const read = useQuery({ ...cartQuery, staleTime: 0, enabled: useWhileShown(), subscribed: useIsFocused() });
  const regime = cartRegime(read.data);
  const changes = useCartChanges(read, regime);
  if (!read.data) {
    return read.isError ? (
      <LoadError {...failureOf(read)} title="Could not load your cart." />
    ) : (
      <LoadingSkeleton rows={3} label="Loading your cart" />
    );
  }
  const items = (read.data.items ?? []).map((item) => ({ ...item, quantity: changes.quantityOf(item) }));
  const View = regime.isFood ? FoodCart : StoreCart;
  return (
    <>
      {items.length === 0 ? (
        <EmptyCart />
      ) : (
        <View items={items} version={read.data.cart?.version} regime={regime} changes={changes} />
      )}
      <TapShield key={items.length} />
    </>
  );
}

function EmptyCart() {
  const navigation = useNavigation<ConsumerNavigation>();
  return (
    <EmptyState
      icon="cart"
      title="Your cart is empty."
      description={
        isAssistedCommerce()
          ? 'Browse the stores. Items you add appear here, grouped by store.'
          : 'Ask Marevo AI for what you need, or browse the stores. Items you add appear here, grouped by store.'
      }
      action={{ label: 'Browse', onPress: () => navigation.navigate('Browse'), testID: 'cart-browse' }}
    />
  );
}
