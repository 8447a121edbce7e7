/*
 * Opens one farm product from route parameters and lets the customer put it into the farm cart.
 * The outer component refuses bad parameters or a closed marketplace before the inner one reads
 * anything. The inner one takes the product from useFarmProduct and the cart from its provider,
 * and joins the two in FarmProduct.
 */
import { Button, InlineAlert, Screen, ThemedText } from '@marevo/ui';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import { farmNavigationEnabled } from '../../verticals/activeVerticals';
import { useFarmCart } from '../cart/FarmCartProvider';
import { addFarmCart, canAddFarmCart } from '../cart/farmCartState';
import { FarmUnavailable } from '../FarmUnavailable';
import { validFarmDetailParams } from '../farmParams';
import { FarmProduct } from './FarmProduct';
import { useFarmProduct } from './useFarmProduct';

type Props = ConsumerScreenProps<'FarmProductDetail'>;

/** A preview of one farm product, from which it can be put into the farm cart. */
export function FarmProductDetail(props: Props) {
  const { params } = props.route;
  // This must come before Preview, because farmDetailPath throws on parameters that fail the same
  // check.
  if (!farmNavigationEnabled() || !validFarmDetailParams(params)) return <FarmUnavailable />;
  // Another product, group or town mounts a new Preview. In the JSON a missing value becomes null
  // and keeps its place, so ["a",null,"b"] and ["a","b",null] stay different keys.
  return <Preview key={JSON.stringify([params.listingId, params.groupId, params.cityId])} {...props} />;
}

function Preview({ route: { params }, navigation }: Props) {
  const { status, product, refresh } = useFarmProduct(params);
  const { state: cart, update } = useFarmCart();
  const isInFront = useIsInFront();

  const openCart = () => navigation.navigate('FarmCart');
  const add = () => {
    // The second tap of a double tap may come when the cart is open already, and must not add one more.
    if (!product || !isInFront()) return;
    // The change is worked out from the cart as handed to the function, not from the one that was
    // drawn, which may be older.
    update((now) => addFarmCart(now, params, product));
    openCart();
  };

  // The product is undefined in every status but "current". During a refresh the price and the add
  // button therefore give way to the loading text.
  return (
    <Screen title={product?.name ?? 'Farm product'} testID="farm-detail-screen">
      <InlineAlert tone="warning">This is a saved preview. Browse live Farm listings to purchase goods.</InlineAlert>
      <Button
        variant="secondary"
        onPress={() => navigation.navigate('Farm', params.cityId ? { cityId: params.cityId } : undefined)}
      >
        Browse live Farm products
      </Button>
      {status === 'offline' && <InlineAlert>Connect to see the current product and price.</InlineAlert>}
      {status === 'signedOut' && <InlineAlert tone="warning">Sign in to see this product.</InlineAlert>}
      {status === 'loading' && (
        <ThemedText tone="muted" accessibilityLiveRegion="polite">
          Loading product…
        </ThemedText>
      )}
      {status === 'failed' && (
        <InlineAlert tone="alert" action={{ label: 'Try again', onPress: refresh }}>
          This product may no longer be available. Try again or go back.
        </InlineAlert>
      )}
      {product && (
        <FarmProduct
          product={product}
          canAdd={canAddFarmCart(cart, params.listingId)}
          cartLines={cart.lines.length}
          onAdd={add}
          onOpenCart={openCart}
          onRefresh={refresh}
        />
      )}
    </Screen>
  );
}
