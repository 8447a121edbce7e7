import { type Order, ordersIn } from '../../records/order';
import type { World } from '../../server/World';
import { cancelWishes } from '../chat/cancelWishes';
import { sellersHandOver } from '../secondHand/sellersHandOver';
import { moveOn } from './orderJourney';
import { paymentOf } from './orderPayment';

/** All orders, newest first. Payments and deliveries have gone on, even if nobody has looked since. */
export function ordersToday(world: World): Order[] {
  const orders = ordersIn(world);
  const toBeCancelled = cancelWishes(world).map(({ order }) => order);
  for (const order of orders) {
    if (order.payment !== 'PAID') paymentOf(world, order);
    // Otherwise a customer who asks to cancel in time would be too late when the support answers.
    if (toBeCancelled.includes(order)) continue;
    sellersHandOver(world, order);
    moveOn(world, order);
  }
  return orders;
}
