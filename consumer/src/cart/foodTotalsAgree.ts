import { foodMoney } from './foodMoney';
import type { FoodQuote } from './foodQuoteKey';

/** Whether the price of the food and of its delivery add up to what the order costs. */
export function foodTotalsAgree(
  pricing: { payable_before_delivery?: string } | null | undefined,
  quote: FoodQuote | null | undefined,
  byMerchant: boolean,
): boolean {
  const [food, delivery, total] = [pricing?.payable_before_delivery, quote?.delivery_total, quote?.order_total].map(
    foodMoney,
  );
  if (food == null || delivery == null || total == null || food + delivery !== total) return false;
  if (!byMerchant) return true;
  const own = foodMoney(quote?.merchant_provided_delivery?.delivery_total);
  return own !== null && Number.isSafeInteger(food + own);
}
