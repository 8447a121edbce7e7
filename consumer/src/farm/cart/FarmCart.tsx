/*
 * Shows the saved farm cart and lets the user change quantities or have stock and prices checked.
 * The lines live in the cart provider, the check in its own hook, and only the product being
 * edited is state of this screen. Checking and typing exclude each other: a running check locks
 * the lines, and an open editor disables the check button and hides the review.
 */
import { AnswerAlert, Button, EmptyState, InlineAlert, IntoView, Screen, Stack, TapShield } from '@marevo/ui';
import { useState } from 'react';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { farmNavigationEnabled } from '../../verticals/activeVerticals';
import { FarmUnavailable } from '../FarmUnavailable';
import { FarmCartLineCard } from './FarmCartLineCard';
import { useFarmCart } from './FarmCartProvider';
import { FarmOrderReview } from './FarmOrderReview';
import { changeFarmCart, stepFarmCart } from './farmCartState';
import { useFarmCartCheck } from './useFarmCartCheck';

/** Farm products whose stock and prices can be checked together. It is no order, and nothing can be paid from here. */
export function FarmCart({ navigation }: ConsumerScreenProps<'FarmCart'>) {
  const { state: cart, update } = useFarmCart();
  const check = useFarmCartCheck(cart);
  /** The product whose quantity is being typed. */
  const [editing, setEditing] = useState<string>();

  // Stands after the hooks, because React needs the same hooks in the same order on each render.
  if (!farmNavigationEnabled()) return <FarmUnavailable />;

  const openFarm = () => navigation.navigate('Farm');
  // There may be nothing to go back to, if this is the first screen of the stack; the farm
  // marketplace opens then.
  const keepShopping = () => (navigation.canGoBack() ? navigation.goBack() : openFarm());
  const isChecking = check.state === 'checking';
  const isEditing = editing !== undefined;
  // The lines of a review are matched to those of the cart by position, so a review must come from
  // a cart with the same lines in the same order.
  const review = isEditing ? undefined : check.review;

  // The TapShield at the end has the number of lines as its key, so React mounts a new one when a
  // removal takes the cart from 3 lines to 2.
  return (
    <Screen title="My Farm cart" testID="farm-cart-screen">
      <InlineAlert tone="warning">
        Saved preview basket. Nothing is reserved or charged. Use the live Farm marketplace to add products to your
        shopping cart.
      </InlineAlert>
      <Button variant="secondary" onPress={openFarm}>
        Browse live Farm products
      </Button>
      {cart.lines.length === 0 ? (
        <EmptyState
          icon="cart"
          title="Your Farm cart is empty."
          action={{ label: 'Find products', onPress: openFarm }}
        />
      ) : (
        <Stack evenButtons>
          {cart.lines.map((line, index) => {
            // Identifies the line for React, for the editor and for changes, so a listing may
            // stand in the cart only once.
            const id = line.request.listingId;
            return (
              <FarmCartLineCard
                key={id}
                line={line}
                review={review?.lines[index]}
                locked={isChecking || isEditing}
                editing={editing === id}
                onStep={(step) => update((now) => stepFarmCart(now, id, step))}
                onEdit={() => {
                  // Hiding the review lasts only until typing ends, even by Cancel, so the check
                  // itself is told to forget.
                  check.forget();
                  setEditing(id);
                }}
                onQuantity={(quantity) => {
                  // Works on the state that update passes in, not on the cart of this render.
                  // Remove arrives here too, with a quantity of 0.
                  update((now) => changeFarmCart(now, id, quantity));
                  setEditing(undefined);
                }}
                onCancel={() => setEditing(undefined)}
              />
            );
          })}
          <Button loading={isChecking} disabled={!check.canCheck || isEditing} onPress={() => void check.start()}>
            {isChecking ? 'Checking…' : 'Check stock and prices'}
          </Button>
          {!check.online && <InlineAlert>Connect to check stock and prices.</InlineAlert>}
          {check.state === 'failed' && <AnswerAlert tone="alert">Could not check your cart. Try again.</AnswerAlert>}
          {review && (
            <IntoView>
              <FarmOrderReview review={review} />
            </IntoView>
          )}
          <Button variant="secondary" onPress={keepShopping}>
            Keep shopping
          </Button>
        </Stack>
      )}
      <TapShield key={cart.lines.length} />
    </Screen>
  );
}
