/*
 * Draws a dish as a card that can be pressed: photo, name, usual price and a last line that says
 * what a press is for. The card doesn't navigate itself but hands the press to `onPress`. Neither
 * a missing price nor a closed restaurant stops it from leading to the menu.
 */
import { FittingText, formatUgx, Pressable, ThemedText, TOKENS } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet } from 'react-native';
import type { DishPreview } from '../../records/restaurants/restaurantRecord';
import { FoodPhoto } from '../FoodPhoto';

interface DishLinkProps {
  dish: DishPreview;
  /**
   * Changes the words of the last line and nothing else; the card can be pressed either way.
   */
  canOrder: boolean;
  onPress: () => void;
}

/** A dish that leads to its place on the menu. */
export function DishLink({ dish, canOrder, onPress }: DishLinkProps) {
  const { merchant_product_id, name, usual_price, from_price, photo_url } = dish;
  const { focusRing, handlers } = useHighlight();
  // Null, missing and empty prices become undefined, but a price of 0 is still formatted.
  const price = usual_price == null || usual_price === '' ? undefined : formatUgx(usual_price);
  return (
    <Pressable
      testID={`discover-food-${merchant_product_id}`}
      accessibilityRole="link"
      accessibilityLabel={`${name}, ${price ? `usual price ${price}` : 'see price on menu'}`}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [styles.dish, pressed && styles.pressed, focusRing]}
    >
      <FoodPhoto uri={photo_url} missing="Food photo unavailable" height={130} />
      <ThemedText variant="subheading">{name}</ThemedText>
      <FittingText variant="bodySmall">
        {price ? `${from_price ? 'Usually from' : 'Usual price'} ${price}` : 'See price on menu'}
      </FittingText>
      <ThemedText variant="bodySmall" tone="muted">
        {canOrder ? 'Choose food' : 'See food'}
      </ThemedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  dish: { flexBasis: 140, flexGrow: 1, maxWidth: 400, gap: 2, borderRadius: TOKENS.radius.md },
  pressed: { opacity: 0.75 },
});
