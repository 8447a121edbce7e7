import { type Order, ordersIn } from '../../records/order';
import type { World } from '../../server/World';
import { sellersHandOver } from '../secondHand/sellersHandOver';
import { moveOn } from './orderJourney';
import { paymentOf } from './orderPayment';

/** All orders, newest first. Payments come to their end, and things of people to their buyers, also when nobody looked. */
export function ordersToday(world: World): Order[] {
  const orders = ordersIn(world);
  for (const order of orders) {
    if (order.payment !== 'PAID') paymentOf(world, order);
    sellersHandOver(world, order);
    moveOn(world, order);
  }
  return orders;
}
