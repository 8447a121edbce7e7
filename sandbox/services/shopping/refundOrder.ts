import type { Order } from '../../records/order';
import { type Refund, refund, refundsIn } from '../../records/refund';
import type { World } from '../../server/World';
import { isCancelled } from './isFinished';
import { type ShopPart, shopParts } from './orderView';
import { paidFor } from './paidFor';

/** The goods of a shop won't come, so what was paid for them goes back. */
export function refundPart(world: World, { order, lineId, items }: ShopPart, status: Refund['status']): void {
  refundsIn(world).push(refund({ orderId: order.id, lineId, amount: paidFor(order, items), status }));
}

/** What was paid for the delivery of an order goes back once nothing of it will come. */
export function refundDelivery(world: World, order: Order, status: Refund['status']): void {
  const { id: orderId, deliveryFee: amount } = order;
  if (isCancelled(order) && amount > 0) refundsIn(world).push(refund({ orderId, lineId: undefined, amount, status }));
}

export function refundOrder(world: World, order: Order, status: Refund['status']): void {
  for (const part of shopParts(order)) refundPart(world, part, status);
  refundDelivery(world, order, status);
}
