import type { Order } from '../../records/order';
import { travelOf } from '../../records/orderTravel';
import { refundsIn } from '../../records/refund';
import type { World } from '../../server/World';
import { ugx } from '../money/ugx';
import { acceptCancellation } from './acceptCancellation';
import { isCarried } from './isCarried';
import { isCancelled, isFinished } from './isFinished';
import { isFoodOrder } from './meals';
import { isUsed } from './nonPhysicalItems';
import { paymentOf } from './orderPayment';
import { type ShopPart, shopParts } from './orderView';
import { refundPart } from './refundOrder';

const BEFORE_KITCHEN = ['NEW', 'MERCHANT_NOTIFIED', 'MERCHANT_ACCEPTED'];
const HOUR = 3_600_000;

/** A meal for later stands in "PREPARING" long before anybody cooks it. */
const isCooked = (world: World, { state, deliverAt }: Order): boolean => {
  const isForLater = state === 'PREPARING' && deliverAt && world.now() < Date.parse(deliverAt) - HOUR;
  return !BEFORE_KITCHEN.includes(state) && !isForLater;
};

const ON_ITS_WAY = [
  'PICKED_UP',
  'OUT_FOR_DELIVERY',
  'CUSTOMER_CONFIRMATION_PENDING',
  'DELIVERY_FAILED',
  'REDELIVERY_SCHEDULED',
];

const RECEIVED = 'you have it already';

/** Why a part of an order can no longer be cancelled; nothing if it still can. */
function tooLate(world: World, part: ShopPart): string | undefined {
  const { order, groupId } = part;
  if (isFinished(order)) return RECEIVED;
  if (order.payment !== 'PAID') return undefined;
  if (isFoodOrder(world, order)) return isCooked(world, order) ? 'the restaurant has begun with your food' : undefined;
  if (isUsed(world, part)) return RECEIVED;
  // What waited at a pickup point may have been sent on to the door.
  const isSent = ON_ITS_WAY.includes(order.state) || travelOf(world, order.id).destinations[groupId] === 'DOOR';
  return isSent ? 'it is on its way' : undefined;
}

/** What customers can do on the page of an order once they have the goods. */
function laterHelp(world: World, order: Order): string {
  if (order.isSecondHand) return 'return it on the page of your order within 14 days';
  const isOfGoods = order.items.some(isCarried) && !isFoodOrder(world, order);
  return `report a problem on the page of your order${isOfGoods ? ', and see there what can go back' : ''}`;
}

const paidBack = (world: World, order: Order): number =>
  refundsIn(world)
    .filter(({ orderId, payout }) => orderId === order.id && payout === 'PAID')
    .reduce((sum, { amount }) => sum + amount, 0);

function cancel(world: World, order: Order, parts: ShopPart[]): string {
  const [payment] = paymentOf(world, order).attempts;
  const before = paidBack(world, order);
  for (const part of parts) refundPart(world, part, 'REQUESTED');
  for (const asked of refundsIn(world)) {
    if (asked.orderId === order.id && asked.status === 'REQUESTED') acceptCancellation(world, order, asked);
  }
  const back = paidBack(world, order) - before;
  const payer = payment?.isBySomebodyElse ? 'the account that paid' : 'you';
  if (back > 0) return `Your order is cancelled. ${ugx(back)} goes back to ${payer}.`;
  const isUnclear = payment?.status === 'STILL_BEING_CONFIRMED';
  return `Your order is cancelled, and it costs you nothing.${isUnclear ? ' If a payment still arrives, it goes back.' : ''}`;
}

/** Cancels an order if all that still comes of it can be cancelled. Returns what the support says to its customer. */
export function cancelWhole(world: World, order: Order): string {
  paymentOf(world, order);
  const coming = shopParts(order).filter((part) => !isCancelled(part.order));
  const reasons = coming.flatMap((part) => tooLate(world, part) ?? []);
  if (coming.length === 0) return 'Your order was cancelled before. Nothing of it comes.';
  if (reasons.length === 0) return cancel(world, order, coming);

  const why = reasons.find((one) => one !== RECEIVED);
  const later = `${why ? 'Once you have it, you' : 'You'} can ${laterHelp(world, order)}.`;
  if (reasons.length === coming.length) return `It is too late to cancel: ${why ?? RECEIVED}. ${later}`;
  // The order's page has no button to cancel a used thing, nor an item in whose place a shop offers something else.
  const hasButton = coming.some((part) => !tooLate(world, part) && part.order.state !== 'SUBSTITUTION_OFFERED');
  const now = 'Open it and tap "Cancel this item" at what you do not want.';
  const next = hasButton && !order.isSecondHand ? now : later;
  return `Some of your order can no longer be cancelled, so nothing was cancelled. ${next}`;
}
