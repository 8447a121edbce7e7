/*
 * Puts the totals, promotions and used points of a price into one text, so that two prices can be
 * compared.
 */
import type { CartPricing } from '../records/checkout/cartPricing';
import { byId } from './byId';
import { foodMoney } from './foodMoney';

/** The price of a food cart as one text; null when it is not whole. */
export function foodPriceKey(pricing?: CartPricing | null): string | null {
  if (pricing?.currency !== 'UGX' || !Array.isArray(pricing.promotions)) return null;
  const totals = [
    pricing.items_subtotal,
    pricing.discount_total,
    pricing.goods_total,
    pricing.payable_before_delivery,
    pricing.tax_added_total,
    pricing.tax_included_total,
  ].map(foodMoney);
  // One missing or inexact total voids the whole key.
  if (totals.includes(null)) return null;
  const promotions = byId(pricing.promotions, ({ code }) => code).map(({ code, discount_amount }) => [
    code,
    foodMoney(discount_amount),
  ]);
  // Absent rewards count as 0 points, so both cases give the same text.
  return JSON.stringify([totals, promotions, pricing.rewards?.applied_points ?? 0]);
}
