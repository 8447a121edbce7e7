import { ordersIn } from '../records/order';
import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { orderOf } from '../services/shopping/orderOf';
import { paymentIntent } from '../services/shopping/orderPayment';
import { orderRecord, orderSummary } from '../services/shopping/orderView';

/** The customer's orders; the agent's "Recent orders" are the same. */
export const family: Family = {
  base: '/consumer/orders',
  signedIn: customerRoutes({
    'GET /': ({ world }, { customerId }) =>
      ordersIn(world)
        .filter((order) => order.customerId === customerId)
        .map(orderSummary),
    'GET /:order': (call, customer) => {
      const order = orderOf(call, customer);
      return { ...orderRecord(order), payment: paymentIntent(call.world, order) };
    },
  }),
};
