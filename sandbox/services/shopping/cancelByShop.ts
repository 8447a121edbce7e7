import type { Order } from '../../records/order';
import type { World } from '../../server/World';
import { isCancelled } from './isFinished';
import { completeIfOpened } from './nonPhysicalItems';
import { enter } from './orderJourney';
import { isPaying } from './orderPayment';
import { shopParts } from './orderView';
import { deliveryLeft, refundDelivery, refundPart } from './refundOrder';

interface Cancelled {
  state: string;
  /** Left out if no shop sends anything. */
  shop?: string;
}

/** Cancels what a shop, or each of them, can't supply. What was paid for it goes back. */
export function cancelByShop(world: World, order: Order, { state, shop }: Cancelled): void {
  // This comes first: it also learns of a payment that has gone through and that nobody has read yet.
  const isHeld = isPaying(world, order) || order.payment === 'PAID';
  const before = deliveryLeft(order);
  const gone = shopParts(order).filter((part) => (!shop || part.shop.id === shop) && !isCancelled(part.order));
  enter(order, { state, changedAt: world.timeIn(0), shop });
  // Once all parts are cancelled, so is the order, even if the others ended in another way.
  if (isCancelled(order)) Object.assign(order, { state, collectable: false });
  completeIfOpened(world, order);
  if (!isHeld || gone.length === 0) return;
  for (const part of gone) refundPart(world, part, 'APPROVED');
  refundDelivery(world, order, { before, status: 'APPROVED' });
  // A payment that is under way may still fail, and then nothing goes back.
  if (order.payment === 'PAID') order.refundStates = ['PROCESSING'];
}
