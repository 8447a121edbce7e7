import { ChoiceCard, formatUgx, InlineAlert, ThemedText } from '@marevo/ui';
import type { MerchantShare, ServiceOption } from '../../records/checkout/deliveryQuote';
import { arrivalText } from '../../texts/windowText';
import { customerPays } from '../model/customerPays';
import type { Checkout } from '../useCheckout';
import { OptionGroup } from './OptionGroup';

/** How fast the order is brought, if there is a choice. */
export function ServiceOptions({ checkout }: { checkout: Checkout }) {
  const { optionsQuote, areOptionsOld, choices, choose, missed } = checkout;
  if (!optionsQuote?.service_options?.length) return null;
  const {
    requested_service_unavailable: refused,
    several_deliveries,
    service_by_merchant,
    estimate_note,
  } = optionsQuote;
  const notes = [
    several_deliveries && 'Items from different merchants arrive separately.',
    ...(service_by_merchant ?? []).map(merchantCityNote),
    estimate_note,
  ];
  return (
    <OptionGroup title="Delivery service" taps={missed.service} isClosed={areOptionsOld}>
      {optionsQuote.service_options.map((option) => (
        <ChoiceCard
          key={option.service}
          icon="truck"
          label={option.label}
          hint={serviceHint(option)}
          trailing={formatUgx(customerPays(option.delivery_total, optionsQuote))}
          selected={!choices.byMerchant && option.service === choices.service}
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
    </OptionGroup>
  );
}

/** When the order comes with this service, or why the service can't be had. */
export function serviceHint({ available, estimate, reason_text, of = 0, available_for = 0 }: ServiceOption): string {
  if (!available) {
    const reason = reason_text || 'Not available for this order.';
    const isPartly = of > 1 && available_for > 0;
    return isPartly ? `${reason} Available for ${available_for} of ${of} merchants in this order.` : reason;
  }
  if (!estimate?.earliest || !estimate.latest) return 'Estimated: no estimate available';
  return `Estimated: ${arrivalText(estimate)}`;
}

/** The city of a merchant. Those in other cities are named below the ways to get the order. */
const merchantCityNote = ({ merchant, merchant_city, from_another_city }: MerchantShare) =>
  merchant_city && !from_another_city && `${merchant} is in ${merchant_city}.`;
