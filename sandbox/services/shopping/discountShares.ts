import type { OrderedItem } from '../../records/order';

/** What a discount takes off each item: together exactly as much as it takes off the order. */
export function discountShares(items: OrderedItem[], off: number): number[] {
  const goods = items.reduce((sum, { price, quantity }) => sum + price * quantity, 0);
  let before = 0;
  return items.map(({ price, quantity }) => {
    const from = Math.round((off * before) / goods);
    before += price * quantity;
    return Math.round((off * before) / goods) - from;
  });
}
