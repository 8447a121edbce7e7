/*
 * Renders the price part of one cart line, choosing by the review: a muted note when there is
 * none, a warning for a refused line, or unit price and total for a checked one. The line itself
 * serves only to spot a price or pack that differs from the one noted.
 */
import { InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { FARM_LINE_PROBLEMS, type FarmReviewLine, hasFarmLineChanged } from './farmCartReview';
import type { FarmCartLine } from './farmCartState';
import { formatFarmMoney } from './farmMoney';

/** The price of a line as it was just checked, or what stands in its way. */
export function FarmLinePrice({ line, review }: { line: FarmCartLine; review?: FarmReviewLine }) {
  if (!review) {
    return (
      <ThemedText variant="bodySmall" tone="muted">
        Price not checked
      </ThemedText>
    );
  }
  // Leaving here for refused lines narrows the type, so the amounts read below exist.
  if (review.state !== 'CHECKED') return <InlineAlert tone="warning">{FARM_LINE_PROBLEMS[review.state]}</InlineAlert>;
  return (
    <Stack gap={1}>
      <ThemedText variant="bodySmall">{`${formatFarmMoney(review.unit_minor)} each`}</ThemedText>
      <ThemedText variant="subheading">{formatFarmMoney(review.total_minor)}</ThemedText>
      {hasFarmLineChanged(line, review) && (
        <InlineAlert tone="warning">Price or pack size changed. Check the new details above.</InlineAlert>
      )}
    </Stack>
  );
}
