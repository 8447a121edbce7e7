import { type Order, ordersIn } from '../records/order';
import type { Call, OpenRoutes } from '../server/Family';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { foodJourney, isFoodOrder } from '../services/shopping/foodOrder';

const FIELDS = ['state', 'payment', 'collectable', 'deliveryStates', 'refundStates'];

const TO_THE_DOOR = [
  'AWAITING_RIDER_ASSIGNMENT',
  'RIDER_ASSIGNED',
  'PICKED_UP',
  'OUT_FOR_DELIVERY',
  'MARKED_DELIVERED',
  'CUSTOMER_CONFIRMED',
];

/** The states of an order that meets no trouble. For food, each is another stage on the customer's screen. */
function journey(world: World, order: Order): string[] {
  if (order.isSecondHand) {
    return order.fulfilment === 'PICKUP'
      ? ['NEW', 'READY_FOR_PICKUP', 'CUSTOMER_COLLECTED', 'COMPLETE']
      : ['NEW', 'OUT_FOR_DELIVERY', 'MARKED_DELIVERED', 'COMPLETE'];
  }
  return isFoodOrder(world, order) ? foodJourney(order) : goodsJourney(order);
}

const goodsJourney = ({ fulfilment, stationId }: Order) => [
  'NEW',
  'MERCHANT_NOTIFIED',
  'MERCHANT_ACCEPTED',
  'PREPARING',
  'READY',
  ...(stationId ? ['OUT_FOR_DELIVERY'] : []),
  ...(fulfilment === 'PICKUP' ? ['READY_FOR_PICKUP', 'CUSTOMER_COLLECTED'] : TO_THE_DOOR),
  'COMPLETE',
];

/** The named order, or the newest one. */
function find({ world, body }: Call): Order {
  const order = ordersIn(world).find(({ number }) => !body.number || number === body.number);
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
    const states = journey(call.world, order);
    const next = states[states.indexOf(order.state) + 1];
    if (!states.includes(order.state) || !next) throw new Refusal(409, `Nothing follows ${order.state} by itself.`);
    return Object.assign(order, {
      state: next,
      collectable: next === 'READY_FOR_PICKUP',
      changedAt: call.world.timeIn(0),
    });
  },
};
