import { helpRequest, helpRequestsIn } from '../records/deliveryHelp';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { orderOf } from '../services/shopping/orderOf';

/** What the office is asked about the deliveries of an order. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'GET /delivery-assistance': (call, customer) => {
      const { id } = orderOf({ ...call, params: { order: call.query.orderId ?? '' } }, customer);
      return { requests: helpRequestsIn(call.world).get(id) ?? [], note: null };
    },
    'POST /orders/:order/delivery-assistance': (call, customer) => {
      const { world, body } = call;
      const { id } = orderOf(call, customer);
      const message = text(body.description);
      if (!message) throw new Refusal(400, 'Say what you need help with.');
      const request = helpRequest({ type: text(body.type) || 'OTHER', message, created_at: world.timeIn(0) });
      helpRequestsIn(world).set(id, [...(helpRequestsIn(world).get(id) ?? []), request]);
      return request;
    },
  }),
};
