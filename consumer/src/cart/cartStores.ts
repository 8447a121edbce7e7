import type { CartItem } from '../api/calls/cart';

interface CartStore {
  key: string;
  lines: [CartItem, ...CartItem[]];
}

/** The lines by the shop that sends them, in the order in which each shop first comes. */
export function cartStores(items: readonly CartItem[]): CartStore[] {
  const stores = new Map<string, CartStore>();
  for (const item of items) {
    const key = item.merchantId || item.cart_item_id;
    const store = stores.get(key);
    if (store) store.lines.push(item);
    else stores.set(key, { key, lines: [item] });
  }
  return [...stores.values()];
}
