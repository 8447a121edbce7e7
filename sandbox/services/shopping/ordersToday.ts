import { type Order, ordersIn } from '../../records/order';
import type { World } from '../../server/World';
import { moveOn } from './orderJourney';
import { paymentOf } from './orderPayment';

/** All orders, newest first. Payments come to their end also when nobody has waited for it. */
export function ordersToday(world: World): Order[] {
  const orders = ordersIn(world);
  for (const order of orders) {
    if (order.payment !== 'PAID') paymentOf(world, order);
    moveOn(world, order);
  }
  return orders;
}
