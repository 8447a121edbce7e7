import { serverNow } from '@marevo/ui';
import { foodMoney } from './foodMoney';

/** What a quote for the delivery of food is judged by. */
export interface FoodQuote {
  currency?: string;
  mode?: string;
  items_subtotal?: string;
  delivery_total?: string;
  order_total?: string;
  delivery_timing?: string | null;
  delivery_scheduled_for?: string | null;
  motorcycles_used?: number | null;
  scheduled_slot?: { start: string } | null;
  delivery_quote?: { ref?: string | null; expires_at?: string | null } | null;
  vehicle_choice_required?: boolean;
  requested_service_unavailable?: unknown;
  /** The restaurant delivers itself. */
  merchant_provided_delivery?: { available: boolean; delivery_total?: string } | null;
}

/** The quote as one text; null when no food can be ordered at it. `now` is the server's time. */
export function foodQuoteKey(
  quote: FoodQuote | null | undefined,
  byMerchant: boolean,
  now = serverNow(),
): string | null {
  if (quote?.currency !== 'UGX' || quote.vehicle_choice_required === true || quote.requested_service_unavailable) {
    return null;
  }
  const { merchant_provided_delivery: merchant, delivery_quote: offer } = quote;
  const isInForce = byMerchant
    ? merchant?.available === true
    : Boolean(offer?.ref) && (offer?.expires_at == null || Date.parse(offer.expires_at) > now);
  if (!isInForce) return null;
  const totals = [
    quote.items_subtotal,
    byMerchant ? merchant?.delivery_total : quote.delivery_total,
    quote.order_total,
  ].map(foodMoney);
  if (totals.includes(null)) return null;
  return JSON.stringify([
    quote.mode ?? null,
    ...totals,
    quote.delivery_timing ?? null,
    quote.delivery_scheduled_for ?? null,
    quote.motorcycles_used ?? null,
    quote.scheduled_slot?.start ?? null,
  ]);
}
