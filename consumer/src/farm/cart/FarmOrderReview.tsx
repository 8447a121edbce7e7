/*
 * Turns the goods total of a review into a summary card. The total is null as soon as one line is
 * refused, and a request to change the cart then takes the place of the sum.
 */
import { Card, Stack, ThemedText } from '@marevo/ui';
import type { FarmCartReview } from './farmCartReview';
import { formatFarmMoney } from './farmMoney';

/** What the goods of a checked cart cost together. */
export function FarmOrderReview({ review: { goods_minor } }: { review: FarmCartReview }) {
  // Comparing with null matters: goods priced at 0 add up to 0, which must still show as an
  // amount.
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="subheading" accessibilityRole="header">
          Order review
        </ThemedText>
        {goods_minor === null ? (
          <ThemedText>Some products need attention. Change your cart and check again.</ThemedText>
        ) : (
          <ThemedText
            variant="heading"
            accessibilityRole="text"
          >{`Products: ${formatFarmMoney(goods_minor)}`}</ThemedText>
        )}
        <ThemedText>Delivery: Not calculated</ThemedText>
        <ThemedText>Amount to pay: Not available</ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          These are current preview prices, not an order or a guaranteed quote.
        </ThemedText>
      </Stack>
    </Card>
  );
}
