import { type Order, order, ordersIn } from '../records/order';
import type { World } from '../server/World';

/** Adds orders of a customer, each placed so many days ago; their last news is half as old. */
export const addOrders =
  (world: World, customerId: string) =>
  (number: string, days: number, fields: Partial<Order>): Order => {
    const [placedAt, changedAt] = [days, days / 2].map((ago) => world.timeIn(-ago * 24 * 3600));
    const added = order({ number, customerId, placedAt, changedAt, ...fields });
    ordersIn(world).push(added);
    return added;
  };
