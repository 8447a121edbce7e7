import { type Order, ordersIn } from '../records/order';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { orderRecord, orderSummary } from '../services/shopping/orderView';

function ordersOf(world: World, customerId: string): Order[] {
  return ordersIn(world).filter((order) => order.customerId === customerId);
}

/** The customer's orders; the agent's "Recent orders" are the same. */
export const family: Family = {
  base: '/consumer/orders',
  signedIn: customerRoutes({
    'GET /': ({ world }, { customerId }) => ordersOf(world, customerId).map(orderSummary),
    'GET /:order': ({ world, params }, { customerId }) => {
      const order = ordersOf(world, customerId).find(({ id }) => id === params.order);
      if (!order) throw new Refusal(404, 'This order does not exist.');
      return orderRecord(order);
    },
  }),
};
