import { ordersIn } from '../records/order';
import type { Call, OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { paymentOf } from '../services/shopping/orderPayment';

/** The payment of the named order, or of the newest one. It waits for its approval, or has yet to begin. */
function paymentIn({ world, body }: Call) {
  const order = ordersIn(world).find(({ number }) => !body.number || number === body.number);
  if (!order) throw new Refusal(404, 'This world has no such order.');
  return paymentOf(world, order);
}

export const levers: OpenRoutes = {
  'POST /fail-payment': (call) => {
    paymentIn(call).refusal = text(call.body.message) || 'The payment was not approved on the phone.';
  },
  'POST /leave-payment-unclear': (call) => {
    paymentIn(call).isUnclear = true;
  },
};
