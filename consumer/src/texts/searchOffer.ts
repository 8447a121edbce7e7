import { formatUgx } from '@marevo/ui';
import type { SearchBudget, SearchOffer } from '../records/discovery/SearchOffer';

export const HIGHLIGHT_LABEL = {
  BEST_MATCH: 'Best match',
  LOWEST_DELIVERED_TOTAL: 'Lowest delivered total',
  NEAREST: 'Nearest',
  CONSOLIDATES_WITH_CART: 'Same merchant as your cart',
};

/** The question above the choices of an unclear search, by its reason. */
export const CLARIFY_LABEL = {
  AMBIGUOUS_PRODUCT: 'Which of these did you mean?',
  PACK_SIZE_UNKNOWN: "We can't confirm the amount in these packs. You can try another product.",
  AMOUNT_NOT_AVAILABLE: 'No pack matches your amount. Try another product or change the amount in your search.',
  BRAND_NOT_FOUND: "We couldn't find that brand. Would one of these do?",
  LOW_CONFIDENCE: 'Not sure we found the right product. Did you mean:',
};

export function offerFacts(offer: SearchOffer): string[] {
  const { road_distance_km, units_needed, item_subtotal, delivered_total, rating } = offer;
  const facts: string[] = [];
  if (offer.proximity_basis === 'ROAD' && isNumber(road_distance_km)) facts.push(`${road_distance_km} km by road`);
  if (isNumber(units_needed) && units_needed > 1 && isNumber(item_subtotal)) {
    facts.push(`${units_needed} × = ${formatUgx(item_subtotal)}`);
  }
  if (isNumber(delivered_total)) facts.push(`${formatUgx(delivered_total)} delivered`);
  if (offer.stock_freshness === 'STALE') facts.push('Stock not confirmed recently');
  if (rating && rating.average != null && rating.count > 0) facts.push(`★ ${rating.average} (${rating.count})`);
  if (offer.budget_status === 'OVER') facts.push('Over your budget');
  if (offer.budget_status === 'UNKNOWN') facts.push("Can't check against budget");
  return facts;
}

/** How the offers found stand against the customer's budget. */
export function budgetNote({ max, basis, none_within, within, unknown }: SearchBudget): string {
  const scope = basis === 'DELIVERED_TOTAL' ? 'including delivery' : 'for the items (delivery not included)';
  const budget = `${formatUgx(max)} ${scope}`;
  if (none_within) return `Nothing is within ${budget}. These are the closest options above it.`;
  if (within === 0) {
    return unknown > 0
      ? `We couldn't confirm any price within ${budget}. Check the marked offers.`
      : `No offers found within ${budget}.`;
  }
  const unchecked = unknown > 0 ? `; ${unknown} couldn't be checked and are marked` : '';
  return `Within ${budget}${unchecked}. Checkout confirms the final total.`;
}

const isNumber = (value: unknown): value is number => typeof value === 'number';
