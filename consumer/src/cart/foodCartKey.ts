/*
 * Turns a food cart into a text for comparison, covering its id, version and lines, or null if a
 * check fails.
 */
import type { ConsumerCart } from '../api/calls/cart';
import { byId } from './byId';
import { foodMoney } from './foodMoney';

const isCount = (value: unknown): boolean => typeof value === 'number' && Number.isSafeInteger(value) && value >= 1;

/** A food cart as one text; null when it can't be ordered as it is. */
export function foodCartKey(held?: ConsumerCart | null): string | null {
  const { cart, items = [] } = held ?? {};
  const restaurant = items[0]?.merchantId;
  // Refuses an empty cart too, which has no first merchant; `every` below would accept it.
  if (cart?.status !== 'OPEN' || !cart.cart_id || !isCount(cart.version) || !restaurant) return null;
  const isMeal = items.every(
    ({ isRestaurant, merchantId, quantity, price_at_add }) =>
      isRestaurant === true && merchantId === restaurant && isCount(quantity) && foodMoney(price_at_add) !== null,
  );
  if (!isMeal) return null;
  // Prices go in as cents, so "100" and "100.0" both become 10000 and give the same text.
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
