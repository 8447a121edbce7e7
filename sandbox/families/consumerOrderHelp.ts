import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { orderOf } from '../services/shopping/orderOf';

/** What the office is asked to look into about an order as a whole. */
export const family: Family = {
  base: '/consumer/orders/:order',
  signedIn: customerRoutes({
    'POST /assisted-pin-help': (call, customer) => ({ order_id: orderOf(call, customer).id, status: 'REQUESTED' }),
    'POST /report-problem': (call, customer) => {
      const order = orderOf(call, customer);
      if (!text(call.body.descriptionText)) throw new Refusal(400, 'Say what went wrong.');
      if (order.state === 'DISPUTED') throw new Refusal(409, 'This problem is being looked into already.');
      Object.assign(order, { state: 'DISPUTED', changedAt: call.world.timeIn(0) });
      return { order_id: order.id, state: order.state };
    },
  }),
};
