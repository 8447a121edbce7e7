import { type ItemReturn, itemReturnsIn } from '../../records/itemReturn';
import type { Order } from '../../records/order';
import { type Refund, refund, refundsIn } from '../../records/refund';
import type { World } from '../../server/World';
import { isCarried } from './isCarried';
import { isCancelled } from './isFinished';
import { type ShopPart, shopParts } from './orderView';
import { paidFor } from './paidFor';

/** Refunds what is left of the money for the goods of a shop that won't come. */
export function refundPart(world: World, part: ShopPart, status: Refund['status']): void {
  refundsIn(world).push(
    refund({ orderId: part.order.id, lineId: part.lineId, amount: leftToRefund(world, part), status }),
  );
}

/**
 * What the delivery of an order costs without the parts that won't come: 0 once nothing is brought. Its `deliveryFee`
 * stays as it was paid, since the order's total has to match the payment.
 */
export function deliveryLeft(order: Order): number {
  const parts = shopParts(order);
  const gone = parts.filter((part) => isCancelled(part.order));
  const isBrought = parts.some((part) => !gone.includes(part) && part.items.some(isCarried));
  return isBrought ? order.deliveryFee - order.savedWithout(gone.map(({ shop }) => shop.id)) : 0;
}

interface DeliveryRefund extends Pick<Refund, 'status'> {
  /** What `deliveryLeft` was. */
  before: number;
}

/** Refunds what the delivery costs less than before, now that less is left of the order. */
export function refundDelivery(world: World, order: Order, { before, status }: DeliveryRefund): void {
  const amount = before - deliveryLeft(order);
  if (amount > 0) refundsIn(world).push(refund({ orderId: order.id, lineId: undefined, amount, status }));
}

export function refundOrder(world: World, order: Order, status: Refund['status']): void {
  for (const part of shopParts(order)) refundPart(world, part, status);
  refundDelivery(world, order, { before: order.deliveryFee, status });
}

const NO_MONEY = ['HANDOVER_EXPIRED', 'RETURN_CANCELLED', 'AWAITING_SECOND_HANDOVER', 'SECOND_HANDOVER_COMPLETED'];

/** Whether a return brings no money, because the customer kept the goods or gets them back. */
export const bringsNoMoney = ({ state }: ItemReturn): boolean => NO_MONEY.includes(state);

/** What was paid for the goods of a shop, and goes back with refunds and with the returns that count. */
export function goneBack(world: World, { lineId }: ShopPart, counts: (one: ItemReturn) => boolean): number {
  const refunds = refundsIn(world).filter(
    (one) => one.lineId === lineId && ['APPROVED', 'POSTED'].includes(one.status),
  );
  const returns = itemReturnsIn(world).filter(
    (one) => one.itemId.slice(0, one.itemId.lastIndexOf('-')) === lineId && counts(one),
  );
  // What a return has cost its customer does not come back either.
  const sums = [...refunds.map(({ amount }) => amount), ...returns.map((one) => one.refund + one.fee)];
  return sums.reduce((all, one) => all + one, 0);
}

/** What was paid for the goods of a shop and has not gone back yet, nor will with a return. */
export const leftToRefund = (world: World, part: ShopPart): number =>
  Math.max(0, paidFor(part.order, part.items) - goneBack(world, part, (one) => !bringsNoMoney(one)));

/** Marks a refund whose money has arrived. */
export const payOut = (one: Refund): Refund => Object.assign(one, { status: 'POSTED', payout: 'PAID' });

/** An order that no shop could supply ends once all that was paid for it is back. */
export function endRefunded(world: World, order: Order): void {
  const refunds = refundsIn(world).filter(({ orderId }) => orderId === order.id);
  if (refunds.some(({ status }) => status === 'REQUESTED' || status === 'APPROVED')) return;
  if (order.refundStates.length > 0) order.refundStates = ['COMPLETED'];
  if (order.state !== 'ITEM_UNAVAILABLE') return;
  // The parts keep their states, which tell that the customer has received none of them.
  const partStates = Object.fromEntries(shopParts(order).map((part) => [part.shop.id, part.order.state]));
  Object.assign(order, { state: 'RESOLVED_REFUND', partStates, changedAt: world.timeIn(0) });
}
