import { type Refund, refundsIn } from '../records/refund';
import type { Call, OpenRoutes } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { acceptCancellation } from '../services/shopping/acceptCancellation';
import { ordersToday } from '../services/shopping/ordersToday';
import { endRefunded, payOut } from '../services/shopping/refundOrder';

/** The named refund, or the newest of this status. */
function refundOf({ world, body }: Call, status: Refund['status']): Refund {
  const waiting = refundsIn(world).filter((one) => one.status === status);
  const found = body.refund ? waiting.find(({ id }) => id === body.refund) : waiting.at(-1);
  if (!found) throw new Refusal(404, 'No such refund waits here.');
  return found;
}

export const levers: OpenRoutes = {
  'POST /accept-cancellation': (call) => {
    const asked = refundOf(call, 'REQUESTED');
    const order = ordersToday(call.world).find(({ id }) => id === asked.orderId);
    if (!order) throw new Refusal(404, 'This world has no such order.');
    acceptCancellation(call.world, order, asked);
    return asked;
  },
  'POST /pay-refund': (call) => {
    const paid = payOut(refundOf(call, 'APPROVED'));
    const order = ordersToday(call.world).find(({ id }) => id === paid.orderId);
    if (order) endRefunded(call.world, order);
    return paid;
  },
};
