/*
 * Sums up a cart that is ready and leads on to the checkout or back to the cart. It sends no
 * action to the assistant: both buttons only call navigation callbacks of ctx, and they appear
 * only while the block is live.
 */
import { Button, formatUgx, Row, Stack, ThemedText } from '@marevo/ui';
import { numberOf, textOf } from '../../../records/assistant/blockFields';
import type { BlockProps } from '../BlockContext';

/** The cart is ready: what follows is the checkout. */
export function CheckoutPrompt({ block, ctx }: BlockProps) {
  // An empty label counts as no saved Home and adds a sentence saying so. The label itself is not
  // shown, and the delivery place is chosen at checkout either way.
  const home = textOf(block.home_location_label);
  return (
    <Stack gap={3} testID="block-checkout-prompt">
      <ThemedText variant="subheading">
        {`${numberOf(block.item_count) ?? 0} item(s), ${formatUgx(numberOf(block.subtotal) ?? 0)}`}
      </ThemedText>
      <ThemedText>
        You choose delivery or pickup and pay with MTN or Airtel on the next screen. Nothing is ordered until you
        confirm there.
      </ThemedText>
      <ThemedText variant="bodySmall" testID="checkout-prompt-deliver-to">
        {`${home ? '' : 'You have no saved Home yet. '}Choose where to deliver at checkout.`}
      </ThemedText>
      {ctx.isLive && (
        <Row gap={2} evenButtons>
          <Button variant="secondary" trailingIcon="arrow-right" onPress={ctx.openCheckout}>
            Continue to checkout
          </Button>
          <Button variant="secondary" onPress={ctx.openCart}>
            Edit cart
          </Button>
        </Row>
      )}
    </Stack>
  );
}
