/*
 * Decides whether two reviews state the same deal: the fresh one must be orderable at its own
 * quoted quantity, and every compared term must match.
 */
import { buyingQuantityProblem } from '@marevo/ui/trade';
import type { WholesaleOfferReview } from '../records/WholesaleOffer';

/**
 * These are compared with ===, so only plain values belong here; the pack is an object and is
 * compared by its fields below.
 */
const OFFER_TERMS = [
  'wholesale_offer_id',
  'merchant_product_id',
  'trade_unit',
  'units_per_trade_unit',
  'minimum_valid_quantity',
  'order_multiple',
] as const;
const QUOTE_TERMS = ['quantity', 'unit_price', 'line_total'] as const;

/** Whether a fresh review may replace the one that the buyer saw, without asking them again. */
export function sameOfferReview(seen: WholesaleOfferReview, fresh: WholesaleOfferReview): boolean {
  const { offer, quote, availability } = fresh;
  // Stock is tested against the quantity, not against the earlier stock: for a quantity of 10, a
  // drop from 40 to 10 passes.
  const problem = buyingQuantityProblem(String(quote.quantity), {
    minimum: offer.minimum_valid_quantity,
    multiple: offer.order_multiple,
    stock: availability.available_trade_units,
  });
  return (
    problem === null &&
    OFFER_TERMS.every((term) => seen.offer[term] === offer[term]) &&
    QUOTE_TERMS.every((term) => seen.quote[term] === quote[term]) &&
    seen.offer.pack?.quantity === offer.pack?.quantity &&
    seen.offer.pack?.unit === offer.pack?.unit
  );
}
