import type { Order, OrderedItem } from '../../records/order';
import { discountShares, taxShares } from './discountShares';
import { isCarried } from './isCarried';

/** An order without what was cancelled before its payment, and with the delivery, discounts and taxes of the rest. */
export function asPaid(order: Order): Order {
  const { items, neverPaid, discount, promotions, deliveryFee, savedWithout } = order;
  if (neverPaid.length === 0) return order;
  const isPaid = ({ shop }: OrderedItem) => !neverPaid.includes(shop.id);
  const ofPaid = (shares: number[]) =>
    items.reduce((sum, item, index) => (isPaid(item) ? sum + (shares[index] ?? 0) : sum), 0);
  const paid = items.filter(isPaid);
  return {
    ...order,
    items: paid,
    deliveryFee: paid.some(isCarried) ? deliveryFee - savedWithout(neverPaid) : 0,
    discount: ofPaid(discountShares(items, discount)),
    taxAdded: ofPaid(taxShares(order)),
    promotions: promotions.map(({ code, off }) => ({ code, off: ofPaid(discountShares(items, off)) })),
  };
}
