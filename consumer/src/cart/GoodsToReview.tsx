import { Card, Stack, ThemedText } from '@marevo/ui';
import type { CartAvailability, CheckedItem } from '../records/checkout/CartAvailability';
import { withVariant } from '../texts/withVariant';
import { availabilityLines } from './cartAvailability';

/** What can't be bought any more as it lies in the cart, or has another price. */
export function GoodsToReview({ of: { summary, items } }: { of: CartAvailability }) {
  const isBlocked = summary.unavailable > 0;
  return (
    <Card>
      <Stack gap={3}>
        <ThemedText variant="subheading">
          {isBlocked ? 'Some items need your attention' : 'Some prices have changed'}
        </ThemedText>
        {items.map((item) => (
          <ItemNotice key={item.key} item={item} />
        ))}
        {isBlocked && <ThemedText>Remove or change these items in your cart before you place the order.</ThemedText>}
      </Stack>
    </Card>
  );
}

function ItemNotice({ item }: { item: CheckedItem }) {
  const lines = availabilityLines(item);
  if (lines.length === 0) return null;
  const name = withVariant(item.product_name, item.variant);
  return (
    <Stack gap={1}>
      <ThemedText variant="subheading">{item.merchant_name ? `${name}, ${item.merchant_name}` : name}</ThemedText>
      {lines.map((line) => (
        <ThemedText key={line} variant="bodySmall">
          {line}
        </ThemedText>
      ))}
    </Stack>
  );
}
