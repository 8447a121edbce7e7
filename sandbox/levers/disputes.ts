/*
 * Decides reported problems with a line or with a whole order, and records approved refunds for
 * them. Sums come from what is still left to refund on a shop's part of the order, so earlier
 * refunds count.
 */
import { disputesIn } from '../records/dispute';
import { ordersIn } from '../records/order';
import { refund, refundsIn } from '../records/refund';
import type { OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { enter } from '../services/shopping/orderJourney';
import { shopParts } from '../services/shopping/orderView';
import { leftToRefund } from '../services/shopping/refundOrder';

export const levers: OpenRoutes = {
  // Marevo decides on a reported problem. Unless the call names a text or a sum, what was paid goes back.
  'POST /decide-dispute': ({ world, body }) => {
    // A dispute is open as long as it has no resolution, so writing one below also closes it.
    const found = disputesIn(world).find(({ id, resolution }) => !resolution && (!body.dispute || id === body.dispute));
    if (!found) throw new Refusal(404, 'This world has no open dispute.');
    const { orderId, lineId } = found;
    const part = ordersIn(world)
      .filter(({ id }) => id === orderId)
      .flatMap(shopParts)
      .find((one) => one.lineId === lineId);
    const said = text(body.text);
    // A refund in the call wins, even 0. Without it, a text alone means 0, and a call with neither
    // gives back what is left of the part. If no part matches the line, the sum is 0.
    const amount = Number(body.refund ?? (part && !said ? leftToRefund(world, part) : 0));
    found.resolution = said || (amount > 0 ? 'You get your money back.' : 'Your money for this went back before.');
    if (amount > 0) {
      found.refund = amount;
      refundsIn(world).push(refund({ orderId, lineId, amount, status: 'APPROVED' }));
    }
    return found;
  },
  // Marevo decides on a problem with a whole order: all that was paid goes back.
  'POST /decide-order-problem': ({ world, body }) => {
    const found = ordersIn(world).find(({ id, state }) => state === 'DISPUTED' && (!body.order || id === body.order));
    if (!found) throw new Refusal(404, 'No problem with an order waits for a decision.');
    // Each part gets a refund of its own, and a part with nothing left gets none.
    for (const part of shopParts(found)) {
      const amount = leftToRefund(world, part);
      if (amount > 0)
        refundsIn(world).push(refund({ orderId: found.id, lineId: part.lineId, amount, status: 'APPROVED' }));
    }
    enter(found, { state: 'RESOLVED_REFUND', changedAt: world.timeIn(0) });
  },
};
