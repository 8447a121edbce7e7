/*
 * Draws the cart page for meals: warnings on top, then the lines, the subtotal and the button to
 * checkout. It keeps no state of its own. `changes` decides what may be tapped and is handed on to
 * each line, and `contents.restaurant` decides whether the cart can be ordered: without it a
 * warning appears, "Add more food" is left out and checkout is disabled.
 */
import {
  Button,
  Card,
  countOf,
  formatUgx,
  InlineAlert,
  IntoView,
  LongList,
  PriceSummary,
  Stack,
  ThemedText,
  useNetworkStatus,
} from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { CartItem } from '../../api/calls/cart';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { CheckCartButton } from '../CheckCartButton';
import { CheckoutButton } from '../CheckoutButton';
import type { CartViewProps } from '../cartViewProps';
import { itemsTotal } from '../line/cartTotal';
import { FoodLine } from './FoodLine';

const keyOf = ({ cart_item_id }: CartItem) => cart_item_id;

/** Meals of one restaurant. */
export function FoodCart({ items, contents, changes }: CartViewProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { online } = useNetworkStatus();
  const { restaurant } = contents;
  const { needsCheck, notice, busy, isLocked, isChanging } = changes;
  // True while a change or check runs, and also when offline, while the cart is being read, after
  // a failed read or when a check is needed. Checkout additionally looks at `isChanging`, which
  // "Add more food" doesn't wait for.
  const isShut = busy || isLocked;
  // Counts pieces, not lines, and leaves out goods that are no meals: 2 and 1 meals beside 4 other
  // pieces give 3.
  const meals = items.reduce((sum, { isRestaurant, quantity }) => sum + (isRestaurant ? quantity : 0), 0);
  // Used for both "Food" and the subtotal, because delivery is chosen on a later step and adds
  // nothing here.
  const total = formatUgx(itemsTotal(items));
  // Does nothing if the restaurant has no id, since the menu is opened by it.
  const addMore = () =>
    restaurant?.merchantId &&
    navigation.navigate('RestaurantMenu', {
      storeRef: restaurant.merchantId,
      name: restaurant.merchantBusinessName ?? undefined,
    });
  // The notice's `at` serves as key, so a later notice mounts `IntoView` afresh even if its text
  // is the same.
  return (
    <Stack gap={4}>
      <ThemedText variant="heading">{items[0]?.merchantBusinessName}</ThemedText>
      {!online && <InlineAlert tone="info">You are offline. Connect to change your food or order.</InlineAlert>}
      {!restaurant && (
        <InlineAlert tone="alert">
          Your cart has items from different stores. Remove the other items before ordering food.
        </InlineAlert>
      )}
      {(notice || needsCheck || changes.readFailed) && (
        <IntoView key={notice?.at}>
          <Stack gap={4}>
            <InlineAlert tone="alert">{notice?.text ?? 'Check your cart before continuing.'}</InlineAlert>
            {(needsCheck || notice?.isUnclear || changes.readFailed) && <CheckCartButton changes={changes} />}
          </Stack>
        </IntoView>
      )}
      <LongList
        rows={items}
        keyOf={keyOf}
        rowHeight={170}
        gap={16}
        renderRow={(item) => <FoodLine item={item} changes={changes} />}
      />
      {restaurant && (
        <Button variant="secondary" icon="plus" disabled={isShut} onPress={addMore}>
          Add more food
        </Button>
      )}
      <Card testID="cart-summary">
        <PriceSummary
          lines={[
            { label: 'Food', value: total },
            { label: 'Delivery', value: 'Choose next' },
          ]}
          total={{ label: 'Food subtotal', value: total, testID: 'cart-total' }}
        />
      </Card>
      <CheckoutButton
        label={`Choose delivery or collection · ${countOf(meals, 'meal')}`}
        disabled={isShut || isChanging || !restaurant}
        changes={changes}
      />
      {changes.wait && <ThemedText tone="muted">{changes.wait}</ThemedText>}
    </Stack>
  );
}
