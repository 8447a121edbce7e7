/*
 * Draws the card that sums up the cart and leads to the checkout. The cart's lines, what kinds of
 * goods they hold and the state of its changes come in as props. Together with the network state
 * they decide one flag, which shuts the button and lets the reason for a wait show below it.
 */
import { Card, formatUgx, InlineAlert, PriceSummary, Stack, ThemedText, useNetworkStatus } from '@marevo/ui';
import { CheckoutButton } from '../CheckoutButton';
import type { CartViewProps } from '../cartViewProps';
import { itemsTotal } from '../line/cartTotal';
import { hasOptionalPrescription } from '../line/healthLines';

const PRICE_NOTE = 'Prices are checked again at checkout. If one has changed, you see the new price before you pay.';

/** What the goods cost together, and the button to the checkout. */
export function CartSummary({ items, contents, changes, isEditing }: CartViewProps & { isEditing: boolean }) {
  const { online } = useNetworkStatus();
  const { hasPartsOrBuild, hasParts, hasHealth } = contents;
  // Counts pieces, not lines: quantities of 2 and 3 give "Items (5)".
  const pieces = items.reduce((sum, { quantity }) => sum + quantity, 0);
  const total = formatUgx(itemsTotal(items));
  // Offline, during a read or after a failed one, the cart on screen may be out of date.
  const isUnread = !online || changes.isReading || changes.readFailed;
  // A stale cart shuts the button only for health goods, parts and building materials. An open
  // quantity editor does so only for the last two, as its number is not in the cart yet.
  const isShut =
    changes.needsCheck ||
    changes.isChanging ||
    ((hasHealth || hasPartsOrBuild) && isUnread) ||
    (hasPartsOrBuild && isEditing);
  return (
    <Card testID="cart-summary">
      <Stack gap={4}>
        <ThemedText variant="heading">Summary</ThemedText>
        <PriceSummary
          lines={[
            { label: `Items (${pieces})`, value: total },
            { label: 'Delivery', value: 'At checkout', hint: 'Worked out from your address and the stores' },
          ]}
          total={{ label: 'Items total', value: total, testID: 'cart-total' }}
          note={PRICE_NOTE}
        />
        {hasOptionalPrescription(items) && (
          <ThemedText variant="caption" tone="muted">
            If you have a prescription, you can add a photo before paying or from your order.
          </ThemedText>
        )}
        {hasPartsOrBuild && isEditing && (
          <InlineAlert tone="warning">Update or cancel your quantity change before continuing.</InlineAlert>
        )}
        <CheckoutButton
          label={hasParts ? 'Choose how to receive' : 'Checkout'}
          icon="arrow-right"
          disabled={isShut}
          changes={changes}
        />
        {isShut && changes.wait && <ThemedText tone="muted">{changes.wait}</ThemedText>}
      </Stack>
    </Card>
  );
}
