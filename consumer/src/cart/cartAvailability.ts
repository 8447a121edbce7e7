import type { CheckedItem } from '../records/checkout/CartAvailability';

/** All query keys of these reads begin with this, so that one call has all of them read again. */
export const CART_AVAILABILITY = ['cart-availability'] as const;

/** What the customer should know of an item, a line each. Empty if it can be bought as before. */
export function availabilityLines(item: CheckedItem): string[] {
  const { blocks_checkout, price_change, available_quantity } = item;
  const variants = item.other_variants ?? [];
  const lines = [];
  if (blocks_checkout) lines.push(item.message || 'This item is currently unavailable from this store.');
  if (price_change) lines.push(price_change.message);
  if (!blocks_checkout) return lines;
  if (available_quantity) {
    lines.push(`Only ${available_quantity} available. Lower the quantity in your cart to continue.`);
  }
  if (variants.length > 0) {
    lines.push(`Other options from this store: ${variants.map(({ label }) => label).join(', ')}`);
  }
  if (item.other_merchants_available) {
    lines.push('Other stores sell this product. Marevo never switches the seller for you.');
  }
  return lines;
}
