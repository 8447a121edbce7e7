import type { Order, OrderedItem } from '../../records/order';
import { discountShares } from './discountShares';

/** What was paid for some items of an order: codes and points made each of them cheaper. */
export function paidFor({ items, discount }: Order, wanted: OrderedItem[]): number {
  const shares = discountShares(items, discount);
  return items.reduce(
    (sum, item, index) => (wanted.includes(item) ? sum + item.price * item.quantity - (shares[index] ?? 0) : sum),
    0,
  );
}
