import type { Order, OrderedItem } from '../../records/order';
import { addsVat } from './pricing';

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

/** The tax on each item: only some shops add one. */
export function taxShares({ items, taxAdded }: Pick<Order, 'items' | 'taxAdded'>): number[] {
  const taxed = items.map((item) => ({ ...item, price: addsVat(item.shop.id) ? item.price : 0 }));
  return taxAdded > 0 ? discountShares(taxed, taxAdded) : items.map(() => 0);
}
