/*
 * Shows the total of a quote with notes on the smallest order and on payment by card, each only
 * when the quote's own flag calls for it.
 */
import { Card, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import { moneyText } from '../../records/moneyText';
import type { Draft } from './useDraft';

/** What a draft costs with delivery, and when it is to be paid. */
export function DraftTotal({ draft: { quote } }: { draft: Draft }) {
  // Nothing shows before the first quote. A quote may still lack a total, and the title then asks
  // for delivery.
  if (!quote) return null;
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="heading">Your total</ThemedText>
        {!quote.meets_minimum_order_value && (
          <InlineAlert tone="alert">{`Smallest shop order: ${moneyText(quote.minimum_order_value)}.`}</InlineAlert>
        )}
        <ThemedText variant="title" accessibilityRole="text">
          {quote.total ? moneyText(quote.total) : 'Choose delivery first'}
        </ThemedText>
        <ThemedText tone="muted">Pay after the shop accepts.</ThemedText>
        {!quote.within_payment_limit && (
          <ThemedText tone="muted">Pay by card for orders above UGX 5,000,000.</ThemedText>
        )}
      </Stack>
    </Card>
  );
}
