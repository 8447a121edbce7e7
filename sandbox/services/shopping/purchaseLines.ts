import type { Order, OrderedItem } from '../../records/order';
import type { World } from '../../server/World';
import { goodsLine } from '../money/paymentRecord';
import { ugx } from '../money/ugx';
import { asPaid } from './asPaid';
import { productsIn } from './marketplace';
import { nameWithVariant } from './orderedItem';
import { orderTotal } from './orderTotal';
import { shopParts } from './orderView';

/** What was paid for in an order, in words that others may read: they don't learn which medicines somebody takes. */
export function purchaseLines(world: World, order: Order): string[] {
  const isHealth = ({ productId }: OrderedItem) =>
    productsIn(world).some(({ id, vertical }) => id === productId && vertical === 'HEALTH');
  const paid = asPaid(order);
  const sums = { Delivery: paid.deliveryFee, Discounts: -paid.discount, Taxes: paid.taxAdded };
  return [
    ...shopParts(paid).flatMap(({ shop, items }) => [
      `Sold by ${shop.name}`,
      ...items.map((item) => goodsLine({ ...item, name: isHealth(item) ? 'Health product' : nameWithVariant(item) })),
    ]),
    ...Object.entries(sums).flatMap(([name, amount]) => (amount === 0 ? [] : `${name}: ${ugx(amount)}`)),
    `Total: ${ugx(orderTotal(order))}`,
  ];
}
