import type { Order } from '../../records/order';
import { type Refund, refund, refundsIn } from '../../records/refund';
import type { World } from '../../server/World';
import { shopParts } from './orderView';

/** The goods won't come, so their price goes back. */
export function refundOrder(world: World, order: Order, status: Refund['status']): void {
  for (const { lineId, items } of shopParts(order)) {
    const amount = items.reduce((sum, { price, quantity }) => sum + price * quantity, 0);
    refundsIn(world).push(refund({ orderId: order.id, lineId, amount, status }));
  }
}
