import type { Family } from '../server/Family';
import { areaRoutes } from '../services/shopping/customerRoutes';
import { orderSummary } from '../services/shopping/orderView';
import { orderOfCart, placeOrder } from '../services/shopping/placeOrder';

/** Turns the customer's cart into an order, and tells later whether a cart became one. */
export const family: Family = {
  base: '/consumer',
  signedIn: areaRoutes({
    'POST /checkout': ({ world, body }, customer) => {
      const { order, recovered } = placeOrder(world, customer, body);
      return { order: orderSummary(order), deliveryPin: order.deliveryPin, recovered };
    },
    'GET /food-checkout/:cart': ({ world, params }, customer) => found(orderOfCart(world, customer, params.cart)),
    'GET /build-checkout/:cart': ({ world, params }, customer) => found(orderOfCart(world, customer, params.cart)),
  }),
};

const found = (order: ReturnType<typeof orderOfCart>) => ({
  order_id: order?.id ?? null,
  deliveryPin: order?.deliveryPin ?? null,
});
