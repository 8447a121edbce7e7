import type { Order, OrderedItem } from '../../records/order';
import { discountShares } from './discountShares';
import { addsVat } from './pricing';

/** What was paid for some items of an order: codes and points made each of them cheaper, and some shops add a tax. */
export function paidFor({ items, discount, taxAdded }: Order, wanted: OrderedItem[]): number {
  const off = discountShares(items, discount);
  const taxed = items.map((item) => ({ ...item, price: addsVat(item.shop.id) ? item.price : 0 }));
  const taxes = taxAdded > 0 ? discountShares(taxed, taxAdded) : [];
  return items.reduce(
    (sum, item, index) =>
      wanted.includes(item) ? sum + item.price * item.quantity - (off[index] ?? 0) + (taxes[index] ?? 0) : sum,
    0,
  );
}
