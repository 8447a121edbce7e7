import type { Order } from '../../records/order';
import { type Refund, refund, refundsIn } from '../../records/refund';
import type { World } from '../../server/World';
import { type ShopPart, shopParts } from './orderView';

/** The goods of a shop won't come, so their price goes back. */
export function refundPart(world: World, { order, lineId, items }: ShopPart, status: Refund['status']): void {
  const amount = items.reduce((sum, { price, quantity }) => sum + price * quantity, 0);
  refundsIn(world).push(refund({ orderId: order.id, lineId, amount, status }));
}

/** Nothing of the order will come. */
export function refundOrder(world: World, order: Order, status: Refund['status']): void {
  for (const part of shopParts(order)) refundPart(world, part, status);
}
