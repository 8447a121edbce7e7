import { formatDateTime } from '@marevo/ui';
import type { MerchantShare, ServiceOption } from '../../records/checkout/deliveryQuote';

/** When the order comes with a service, or why it is not to be had. */
export function serviceHint({ available, estimate, reason_text, of = 0, available_for = 0 }: ServiceOption): string {
  if (!available) {
    const reason = reason_text || 'Not available for this order.';
    const isPartly = of > 1 && available_for > 0;
    return isPartly ? `${reason} Available for ${available_for} of ${of} merchants in this order.` : reason;
  }
  if (!estimate?.earliest || !estimate.latest) return 'Estimated: no estimate available';
  return `Estimated: ${formatDateTime(estimate.earliest)} to ${formatDateTime(estimate.latest)}`;
}

export function merchantCityNote({ merchant, merchant_city, from_another_city }: MerchantShare): string | undefined {
  if (!merchant_city) return undefined;
  const place = `${merchant} is in ${merchant_city}.`;
  if (!from_another_city) return place;
  return `${place} This part comes from another city through Marevo PUDOs; its estimate includes the trip between cities.`;
}
