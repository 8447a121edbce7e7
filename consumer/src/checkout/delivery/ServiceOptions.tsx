import { ChoiceCard, formatUgx, InlineAlert, ThemedText } from '@marevo/ui';
import type { Checkout } from '../useCheckout';
import { merchantCityNote, serviceHint } from './serviceTexts';

/** How fast the order is brought, where there is a choice. */
export function ServiceOptions({ checkout: { heldQuote, choices, choose } }: { checkout: Checkout }) {
  if (!heldQuote?.service_options?.length) return null;
  const { requested_service_unavailable: refused, several_deliveries, service_by_merchant, estimate_note } = heldQuote;
  const notes = [
    several_deliveries && 'Items from different merchants arrive separately.',
    ...(service_by_merchant ?? []).map(merchantCityNote),
    estimate_note,
  ];
  return (
    <>
      <ThemedText variant="label">Delivery service</ThemedText>
      {heldQuote.service_options.map((option) => (
        <ChoiceCard
          key={option.service}
          icon="truck"
          label={option.label}
          hint={serviceHint(option)}
          trailing={formatUgx(option.delivery_total)}
          selected={option.service === choices.service}
          disabled={!option.available}
          onPress={() => choose({ type: 'set', change: { service: option.service } })}
        />
      ))}
      {refused && (
        <InlineAlert tone="alert">
          {`${refused.reason_text || 'That delivery service is no longer available.'} The total shown is for Standard delivery. Choose a delivery service to continue.`}
        </InlineAlert>
      )}
      {[...new Set(notes.filter(Boolean))].map((note) => (
        <ThemedText key={note as string} variant="bodySmall" tone="muted">
          {note}
        </ThemedText>
      ))}
    </>
  );
}
