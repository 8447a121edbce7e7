import { EmptyState, failureOf, LoadError, LoadingSkeleton, TapShield } from '@marevo/ui';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';
import { isAssistedCommerce } from '../api/clientSession';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import { useWhileShown } from '../navigation/useWhileShown';
import { CartAvailabilityNotice } from './CartAvailabilityNotice';
import { cartQuery } from './cartQuery';
import { cartContents } from './changes/cartContents';
import { MissingGoodsNotice } from './changes/MissingGoodsNotice';
import { useCartChanges } from './changes/useCartChanges';
import { FoodCart } from './food/FoodCart';
import { useOrderWork } from './placed/useOrderWork';
import { StoreCart } from './store/StoreCart';

/** What the customer is about to buy. */
export const Cart = () => (
  <>
    <MissingGoodsNotice />
    <CartContent />
  </>
);

function CartContent() {
  // Read afresh each time it opens or comes back: prices and stock move. While the checkout lies over it, the cart is
  // not drawn again.
  const read = useQuery({ ...cartQuery, staleTime: 0, enabled: useWhileShown(), subscribed: useIsFocused() });
  const contents = cartContents(read.data);
  const changes = useCartChanges(read, contents);
  const { work } = useOrderWork();
  const wasRefused = useSyncExternalStore(work.subscribe, () => work.getView().wasRefused);
  // An item stays the same object until it is tapped: a tap on another line does not draw it again.
  const items = (read.data?.items ?? []).map((item) => {
    const quantity = changes.quantityOf(item);
    return quantity === item.quantity ? item : { ...item, quantity };
  });
  if (items.length === 0) {
    return (
      <>
        {read.data ? (
          <EmptyCart addition={changes.addition} />
        ) : read.isError ? (
          <LoadError {...failureOf(read)} title="Could not load your cart." />
        ) : (
          <LoadingSkeleton rows={3} label="Loading your cart" />
        )}
        <TapShield key={read.status} />
      </>
    );
  }
  const { cart } = read.data ?? {};
  const View = contents.isFood ? FoodCart : StoreCart;
  return (
    <>
      {wasRefused && <CartAvailabilityNotice isSought cartKey={`${cart?.cart_id} ${cart?.version}`} />}
      <View items={items} version={cart?.version} contents={contents} changes={changes} />
      <TapShield key={items.length} />
      {/* A refusal moves the page: "Remove" may stand where "Checkout" was, and sends at once. */}
      {changes.notice && <TapShield key={changes.notice.at} forNewcomer />}
    </>
  );
}

/** `addition`: what is on its way into the cart, in words. */
function EmptyCart({ addition }: { addition?: string }) {
  const navigation = useNavigation<ConsumerNavigation>();
  return (
    <EmptyState
      icon="cart"
      title={addition ?? 'Your cart is empty.'}
      description={
        isAssistedCommerce()
          ? 'Browse the stores. Items you add appear here, grouped by store.'
          : 'Ask Marevo AI for what you need, or browse the stores. Items you add appear here, grouped by store.'
      }
      action={{ label: 'Browse', onPress: () => navigation.navigate('Browse'), testID: 'cart-browse' }}
    />
  );
}
