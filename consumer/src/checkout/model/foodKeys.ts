import { serverNow } from '@marevo/ui';
import type { ConsumerCart } from '../../api/calls/cart';
import { foodMoney } from '../../payments/foodMoney';
import type { CartPricing } from '../../records/checkout/cartPricing';
import { byId } from './byId';

// Food carts, their prices and delivery quotes, each as one text: two are the same exactly if their texts are equal.

const isCount = (value: unknown): boolean => typeof value === 'number' && Number.isSafeInteger(value) && value >= 1;

/** A food cart as one text; null when it can't be ordered as it is. */
export function foodCartKey(held?: ConsumerCart | null): string | null {
  const cart = held?.cart;
  const items = held?.items ?? [];
  const restaurant = items[0]?.merchantId;
  if (cart?.status !== 'OPEN' || !cart.cart_id || !isCount(cart.version) || !restaurant) return null;
  const isMeal = items.every(
    ({ isRestaurant, merchantId, quantity, price_at_add }) =>
      isRestaurant === true && merchantId === restaurant && isCount(quantity) && foodMoney(price_at_add) !== null,
  );
  if (!isMeal) return null;
  const lines = byId(items, ({ cart_item_id }) => cart_item_id).map((item) => [
    item.cart_item_id,
    item.merchant_product_id,
    item.quantity,
    foodMoney(item.price_at_add),
    item.price_version_at_add ?? null,
    item.customization ?? [],
  ]);
  return JSON.stringify([cart.cart_id, cart.version, lines]);
}

/** The price of a food cart as one text; null if a part of it is missing. */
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
  if (totals.includes(null)) return null;
  const promotions = byId(pricing.promotions, ({ code }) => code).map(({ code, discount_amount }) => [
    code,
    foodMoney(discount_amount),
  ]);
  return JSON.stringify([totals, promotions, pricing.rewards?.applied_points ?? 0]);
}

/** The fields of a delivery quote that count for an order of food. */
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
  /** What the restaurant pays of the delivery. */
  merchant_free_delivery?: { total?: string } | null;
  /** Delivery by the restaurant itself. */
  merchant_provided_delivery?: { available: boolean; delivery_total?: string } | null;
}

/** The quote as one text; null if no food can be ordered with it. `now` is the server's time. */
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

/** Whether the price of the food and of its delivery add up to what the order costs. */
export function foodTotalsAgree(
  pricing: { payable_before_delivery?: string } | null | undefined,
  quote: FoodQuote | null | undefined,
  byMerchant: boolean,
): boolean {
  const [food, delivery, total] = [pricing?.payable_before_delivery, quote?.delivery_total, quote?.order_total].map(
    foodMoney,
  );
  if (food == null || delivery == null || total == null) return false;
  const paidByMerchant = foodMoney(quote?.merchant_free_delivery?.total) ?? 0;
  if (food + delivery !== total && food + delivery - paidByMerchant !== total) return false;
  if (!byMerchant) return true;
  const own = foodMoney(quote?.merchant_provided_delivery?.delivery_total);
  return own !== null && Number.isSafeInteger(food + own);
}
