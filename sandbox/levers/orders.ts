import { ordersIn } from '../records/order';
import type { OpenRoutes } from '../server/Family';
import { Refusal } from '../server/Refusal';

const FIELDS = ['state', 'payment', 'collectable', 'deliveryStates', 'refundStates'];

export const levers: OpenRoutes = {
  // News of an order; without a number of the newest one.
  'POST /update-order': ({ world, body }) => {
    const orders = ordersIn(world);
    const order = orders.find(({ number }) => !body.number || number === body.number);
    if (!order) throw new Refusal(404, 'This world has no such order.');
    const news = Object.fromEntries(Object.entries(body).filter(([name]) => FIELDS.includes(name)));
    return Object.assign(order, news, { changedAt: world.timeIn(0) });
  },
};
