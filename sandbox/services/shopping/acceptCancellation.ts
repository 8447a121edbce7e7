import type { Order } from '../../records/order';
import { type Refund, refundsIn } from '../../records/refund';
import type { World } from '../../server/World';
import { isCancelled, isFinished } from './isFinished';
import { enter } from './orderJourney';
import { shopParts } from './orderView';
import { leftToRefund, payOut, refundDelivery } from './refundOrder';

/** What a customer has asked to cancel won't come, unless they have it already. What was paid for it comes back. */
export function acceptCancellation(world: World, order: Order, asked: Refund): void {
  const part = shopParts(order).find(({ lineId }) => lineId === asked.lineId);
  if (!part || isFinished(part.order)) {
    asked.status = 'REJECTED';
    return;
  }
  const wasCancelled = isCancelled(order);
  asked.amount = Math.min(asked.amount, leftToRefund(world, part));
  asked.status = 'APPROVED';
  const gone = { state: 'CUSTOMER_CANCELLED', changedAt: world.timeIn(0) };
  if (!isCancelled(part.order)) enter(order, { ...gone, shop: part.shop.id });
  // Other parts may have ended otherwise.
  if (shopParts(order).every((one) => isCancelled(one.order))) Object.assign(order, gone, { collectable: false });

  const isOver = isCancelled(order) && !wasCancelled;
  const refunds = () => refundsIn(world).filter(({ orderId, status }) => orderId === order.id && status === 'APPROVED');
  if (order.payment === 'PAID') {
    if (isOver) refundDelivery(world, order, 'APPROVED');
    for (const one of refunds()) payOut(one);
    order.refundStates = ['COMPLETED'];
  } else if (isCancelled(order)) {
    // Nobody has paid, and nobody will.
    for (const one of refunds()) one.amount = 0;
  }
}
