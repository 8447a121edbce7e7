import { type Order, order, ordersIn } from '../records/order';
import type { World } from '../server/World';

/** Returns a function that adds an order of a customer, placed so many days ago. Its last news is half as old. */
export const addOrders =
  (world: World, customerId: string) =>
  (number: string, days: number, fields: Partial<Order>): Order => {
    const [placedAt, changedAt] = [days, days / 2].map((ago) => world.timeIn(-ago * 24 * 3600));
    const added = order({ number, customerId, placedAt, changedAt, ...fields });
    ordersIn(world).push(added);
    return added;
  };
