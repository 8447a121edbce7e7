/*
 * Draws the button that opens the cart, with a note about the delivery fee if asked for.
 */
import { Button, formatUgx, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { MealsInCart } from './mealsInCart';

interface ViewCartProps {
  inCart: MealsInCart;
  withFeeNote?: boolean;
  /**
   * The restaurant page can draw this button at its top and bottom at once, so each needs its own
   * id.
   */
  testID: string;
}

/** Leads to the cart, and says what it holds if that is all from this restaurant. */
export function ViewCart({ inCart: { count, total, hasOthers }, withFeeNote, testID }: ViewCartProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  // Two meals for 30,000 are named on the button, but an empty or mixed cart gets the plain label.
  const isOnlyMeals = count > 0 && !hasOthers;
  return (
    <Stack gap={2}>
      {withFeeNote && (
        <ThemedText variant="bodySmall" tone="muted">
          Delivery fee is calculated at checkout.
        </ThemedText>
      )}
      <Button block size="lg" icon="cart" testID={testID} onPress={() => navigation.navigate('Cart')}>
        {isOnlyMeals ? `View cart · ${count} · ${formatUgx(total)}` : 'View cart'}
      </Button>
    </Stack>
  );
}
