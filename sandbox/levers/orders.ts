/*
 * Moves an order of today along, either to a state that the call names or to the one that follows
 * by itself. With a shop in the call, the change is made for that shop's part, though the whole
 * order is what gets passed on.
 */
import type { Order } from '../records/order';
import type { Call, OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { cancelByShop } from '../services/shopping/cancelByShop';
import { isCancelled } from '../services/shopping/isFinished';
import { enter, nextState } from '../services/shopping/orderJourney';
import { ordersToday } from '../services/shopping/ordersToday';
import { shopParts } from '../services/shopping/orderView';

/**
 * Only these fields of a call are copied onto the order as they are, so keys like number or shop
 * cannot overwrite its own.
 */
const FIELDS = ['payment', 'collectable', 'deliveryStates', 'refundStates'];

/** The named order, or the newest one, and the same order as the named shop sees it. */
function find({ world, body }: Call): { order: Order; seen: Order; shop?: string } {
  const order = ordersToday(world).find(({ number }) => !body.number || number === body.number);
  if (!order) throw new Refusal(404, 'This world has no such order.');
  const shop = text(body.shop);
  if (!shop) return { order, seen: order };
  const part = shopParts(order).find((one) => one.shop.id === shop);
  if (!part) throw new Refusal(404, `Nothing of ${order.number} is from this shop.`);
  return { order, seen: part.order, shop };
}

export const levers: OpenRoutes = {
  'POST /update-order': (call) => {
    const { order, shop } = find(call);
    const news = Object.fromEntries(Object.entries(call.body).filter(([name]) => FIELDS.includes(name)));
    const [state, changedAt] = [text(call.body.state), call.world.timeIn(0)];
    if (isCancelled({ state })) {
      // What goes back depends on the payment, which the same call may change.
      order.payment = text(call.body.payment) || order.payment;
      cancelByShop(call.world, order, { state, shop });
    } else if (state) enter(order, { state, changedAt, shop });
    // This comes last, so a payment or refundStates in the call wins over what the cancellation or
    // the new state has set.
    return Object.assign(order, news, { changedAt });
  },
  'POST /advance-order': (call) => {
    const { order, seen, shop } = find(call);
    // The next state follows from the order as the shop sees it, since its part may be further on
    // than the rest.
    const state = nextState(call.world, seen);
    if (!state) throw new Refusal(409, `Nothing follows ${seen.state} by itself.`);
    return enter(order, { state, changedAt: call.world.timeIn(0), shop });
  },
};
