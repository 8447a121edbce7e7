import type { Order } from '../../records/order';
import { type Refund, refundsIn } from '../../records/refund';
import type { World } from '../../server/World';
import { isCancelled, isFinished } from './isFinished';
import { completeIfOpened, isUsed } from './nonPhysicalItems';
import { enter } from './orderJourney';
import { isPaying } from './orderPayment';
import { shopParts } from './orderView';
import { deliveryLeft, leftToRefund, payOut, refundDelivery } from './refundOrder';

/** Cancels what a customer has asked to cancel, unless the customer has it already. What was paid for it comes back. */
export function acceptCancellation(world: World, order: Order, asked: Refund): void {
  const part = shopParts(order).find(({ lineId }) => lineId === asked.lineId);
  if (!part || isFinished(part.order) || isUsed(world, part)) {
    asked.status = 'REJECTED';
    return;
  }
  const before = deliveryLeft(order);
  asked.amount = Math.min(asked.amount, leftToRefund(world, part));
  asked.status = 'APPROVED';
  const gone = { state: 'CUSTOMER_CANCELLED', changedAt: world.timeIn(0) };
  if (!isCancelled(part.order)) enter(order, { ...gone, shop: part.shop.id });
  // Once no part will come, the whole order is cancelled, however its other parts ended.
  if (shopParts(order).every((one) => isCancelled(one.order))) Object.assign(order, gone, { collectable: false });
  completeIfOpened(world, order);

  // Before the payment, the cancelled part only has to be left out of what is due. A payment under way still holds it.
  if (isPaying(world, order) || order.payment === 'PAID') refundDelivery(world, order, { before, status: 'APPROVED' });
  if (order.payment !== 'PAID') return;
  for (const one of refundsIn(world)) if (one.orderId === order.id && one.status === 'APPROVED') payOut(one);
  order.refundStates = ['COMPLETED'];
}
