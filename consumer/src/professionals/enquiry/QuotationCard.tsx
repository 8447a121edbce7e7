/*
 * Shows the price, what it covers, how long it holds and the payment rule for the enquiry's
 * vertical, or nothing while there is no price.
 */
import { Card, formatUgx, IntoView, Stack, ThemedText } from '@marevo/ui';
import type { ServiceEnquiryThread } from '../../records/assets/ServiceEnquiry';
import { enquiryTime } from './enquiryRules';

/**
 * The price that the professional asks, if there is one. A new price comes into view, so that the customer can't accept
 * it unseen.
 */
export function QuotationCard({ thread }: { thread: ServiceEnquiryThread }) {
  const { quote_amount, quote_note, quote_valid_until, quoted_at, vertical } = thread.enquiry;
  // Missing, null, empty and zero amounts all count as no price, since Number makes them NaN or 0.
  if (!Number(quote_amount)) return null;
  // Tied to the moment of quoting and not to the amount, so a second quotation at the same price
  // still counts as new. Without a moment, 0 takes its place.
  return (
    <IntoView on={quoted_at ?? 0}>
      <Card>
        <Stack gap={2}>
          <ThemedText variant="subheading">{`Quotation: ${formatUgx(quote_amount ?? 0)}`}</ThemedText>
          {quote_note && <ThemedText>{quote_note}</ThemedText>}
          {quote_valid_until && <ThemedText>{`Valid until ${enquiryTime(thread, quote_valid_until)}`}</ThemedText>}
          <ThemedText variant="bodySmall" tone="muted">
            {PAYMENT_RULE[vertical === 'MOTORS' ? 'MOTORS' : 'PROPERTY']}
          </ThemedText>
        </Stack>
      </Card>
    </IntoView>
  );
}

/**
 * Chosen by the enquiry's vertical: MOTORS gets the vehicle wording, and any other value the
 * property one.
 */
const PAYMENT_RULE = {
  MOTORS:
    'This quotation is for professional services only. Marevo does not collect or hold the service payment. Vehicle sale payments must be made through Marevo. Never send a vehicle deposit directly.',
  PROPERTY:
    'This quotation is for professional services only. Marevo does not collect or hold the service payment. Property sale payments must be made through Marevo. Never send a property deposit directly.',
};
