import { ordersIn } from '../records/order';
import type { OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { paymentOf } from '../services/shopping/orderPayment';

export const levers: OpenRoutes = {
  // The payment that waits for its approval, or else the next one, does not go through.
  'POST /fail-payment': ({ world, body }) => {
    const order = ordersIn(world).find(({ number }) => !body.number || number === body.number);
    if (!order) throw new Refusal(404, 'This world has no such order.');
    paymentOf(world, order).refusal = text(body.message) || 'The payment was not approved on the phone.';
  },
};
