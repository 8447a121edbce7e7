/*
 * Asks whether a meal may replace what is in the cart, and draws nothing while no such question is
 * open. The question is the replacement kept in the menu state. Keeping the cart dispatches an
 * action that answers it, while emptying it is left to the page's replaceCart. The dish is looked
 * up again on each render, so the card reacts when the menu changes under the question.
 */
import { Button, Card, InlineAlert, IntoView, Stack, ThemedText, useBackCloses } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { lineName } from '../../cart/line/lineName';
import { mealOfferKey } from '../meals/mealOfferKey';
import { findDish } from './findDish';
import type { RestaurantMenuPage } from './useRestaurantMenu';

/** An order holds food from one restaurant only, so this asks before the cart loses what it holds. */
export function ReplaceCartCard({ page }: { page: RestaurantMenuPage }) {
  const { menu, state, dispatch, isAdding, canOrder } = page;
  const { replacement } = state;
  const keepCart = () => dispatch({ type: 'cartKept' });
  // Stands before the early return because hooks must run on every render. It passes false instead
  // of a handler while another screen is in front or the meal is being added.
  useBackCloses(useIsFocused() && replacement !== undefined && !isAdding && keepCart);
  if (!replacement) return null;
  const dish = findDish(menu, replacement.item.merchant_product_id);
  const goods = replacement.inCart?.map((line) => `${line.quantity} × ${lineName(line)}`);
  // False too when the dish has left the menu, which blocks the replacement and shows the warning.
  const isSame = dish !== undefined && mealOfferKey(dish) === replacement.offerKey;
  return (
    <IntoView>
      <Card testID="dish-replace-cart" elevation="raised">
        <Stack gap={3}>
          <ThemedText variant="heading" accessibilityLiveRegion="polite">
            Start a new cart?
          </ThemedText>
          <ThemedText>{`Your cart has other items. Adding ${dish?.name ?? 'this dish'} will remove them.`}</ThemedText>
          {goods && goods.length > 0 && <ThemedText>{`In your cart: ${goods.join(', ')}`}</ThemedText>}
          {!isSame && (
            <InlineAlert tone="warning">This meal has changed. Keep your cart and review the meal again.</InlineAlert>
          )}
          <Button
            block
            variant="danger"
            loading={isAdding}
            disabled={!canOrder || !isSame || dish.sold_out}
            onPress={page.replaceCart}
          >
            Empty cart and add
          </Button>
          <Button block variant="secondary" disabled={isAdding} onPress={keepCart}>
            Keep my cart
          </Button>
        </Stack>
      </Card>
    </IntoView>
  );
}
