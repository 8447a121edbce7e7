import type { Order, OrderedItem } from '../../records/order';
import { asPaid } from './asPaid';
import { discountShares, taxShares } from './discountShares';

/** What was paid for some items of an order: codes and points made each of them cheaper, and some shops add a tax. */
export function paidFor(order: Order, wanted: OrderedItem[]): number {
  const paid = asPaid(order);
  const off = discountShares(paid.items, paid.discount);
  const taxes = taxShares(paid);
  return paid.items.reduce(
    (sum, item, index) =>
      wanted.includes(item) ? sum + item.price * item.quantity - (off[index] ?? 0) + (taxes[index] ?? 0) : sum,
    0,
  );
}
