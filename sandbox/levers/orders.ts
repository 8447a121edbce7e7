import type { Order } from '../records/order';
import type { Call, OpenRoutes } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { enter, nextState } from '../services/shopping/orderJourney';
import { ordersToday } from '../services/shopping/ordersToday';

const FIELDS = ['state', 'payment', 'collectable', 'deliveryStates', 'refundStates'];

/** The named order, or the newest one. */
function find({ world, body }: Call): Order {
  const order = ordersToday(world).find(({ number }) => !body.number || number === body.number);
  if (!order) throw new Refusal(404, 'This world has no such order.');
  return order;
}

export const levers: OpenRoutes = {
  'POST /update-order': (call) => {
    const news = Object.fromEntries(Object.entries(call.body).filter(([name]) => FIELDS.includes(name)));
    return Object.assign(find(call), news, { changedAt: call.world.timeIn(0) });
  },
  'POST /advance-order': (call) => {
    const order = find(call);
    const next = nextState(call.world, order);
    if (!next) throw new Refusal(409, `Nothing follows ${order.state} by itself.`);
    return enter(order, next, call.world.timeIn(0));
  },
};
