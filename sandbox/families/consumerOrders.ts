import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { asSent } from '../services/shopping/destinations';
import { foodOrderRecord } from '../services/shopping/foodOrder';
import { goodsOrderRecord } from '../services/shopping/goodsOrder';
import { isFoodOrder } from '../services/shopping/meals';
import { orderOf } from '../services/shopping/orderOf';
import { paymentIntent } from '../services/shopping/orderPayment';
import { ordersToday } from '../services/shopping/ordersToday';
import { orderRecord, orderSummary } from '../services/shopping/orderView';
import { secondHandRecord } from '../services/shopping/secondHandRecord';

/** The customer's orders; the agent's "Recent orders" are the same. */
export const family: Family = {
  base: '/consumer/orders',
  signedIn: customerRoutes({
    'GET /': ({ world }, { customerId }) => {
      const mine = ordersToday(world).filter((order) => order.customerId === customerId);
      return mine.map((order) => orderSummary(asSent(world, order)));
    },
    'GET /:order': (call, customer) => {
      const order = orderOf(call, customer);
      const record = { ...orderRecord(asSent(call.world, order)), payment: paymentIntent(call.world, order) };
      if (order.isSecondHand) return secondHandRecord(call.world, order, record);
      if (isFoodOrder(call.world, order)) return foodOrderRecord(call.world, order, record);
      return goodsOrderRecord(call.world, order, record);
    },
  }),
};
