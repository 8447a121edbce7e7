import { buyingQuantityProblem, MAX_QUANTITY, type QuantityLimits, wholesaleQuantityChoices } from '@marevo/ui/trade';
import type { WholesaleOfferReview } from '../../records/WholesaleOffer';

export interface OfferQuantities {
  limits: QuantityLimits;
  /** The shop sells goods only in multiples of this. */
  step: number;
  /** One step down and up, if the shop sells that quantity. */
  less?: number;
  more?: number;
  /** A few common quantities to choose from. */
  quick: number[];
  /** The next lower price, if the shop has enough goods for it. */
  cheaper?: WholesaleOfferReview['quote']['next_tier'];
  /** Why the priced quantity can't be bought. */
  problem: string | null;
}

/** `from` is the quantity whose price is still being read, or else the priced one. */
export function offerQuantities(
  { offer, quote, availability }: WholesaleOfferReview,
  from = quote.quantity,
): OfferQuantities {
  const { minimum_valid_quantity: minimum, order_multiple: multiple } = offer;
  const { next_tier: next } = quote;
  const limits = { minimum, multiple, stock: availability.available_trade_units };
  const step = Math.max(1, multiple ?? 1);
  const more = from + step;
  return {
    limits,
    step,
    less: from > minimum ? Math.max(minimum, from - step) : undefined,
    more: more <= Math.min(MAX_QUANTITY, limits.stock) ? more : undefined,
    quick: wholesaleQuantityChoices(limits).slice(0, 4),
    cheaper: next && next.min_quantity <= limits.stock ? next : undefined,
    problem: buyingQuantityProblem(String(quote.quantity), limits),
  };
}
