/*
 * Handlers that push a waiting cancellation or refund one step on, as the other side would. They
 * look in the world for a record in the right status, named in the body or picked by default, and
 * throw a 404 Refusal before any change if there is none. The services imported here then do the
 * work, except for instalment purchases, whose status is set in place.
 */
import { instalmentPurchasesIn } from '../records/instalmentPurchase';
import { type Refund, refundsIn } from '../records/refund';
import type { Call, OpenRoutes } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { cancelWishes } from '../services/chat/cancelWishes';
import { resolveCase } from '../services/chat/supportCase';
import { acceptCancellation } from '../services/shopping/acceptCancellation';
import { cancelWhole } from '../services/shopping/cancelWhole';
import { ordersToday } from '../services/shopping/ordersToday';
import { endRefunded, payOut } from '../services/shopping/refundOrder';

/** The named refund, or the newest of this status. */
function refundOf({ world, body }: Call, status: Refund['status']): Refund {
  const waiting = refundsIn(world).filter((one) => one.status === status);
  // An id is looked for only among refunds of this status, so a known refund in another status
  // ends in the same 404.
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
  'POST /answer-cancel-wish': ({ world, body }) => {
    const asked = cancelWishes(world).filter(({ thread }) => !body.case || thread.id === body.case);
    const newest = asked.at(-1);
    if (!newest) throw new Refusal(404, 'Nobody has asked the support to cancel an order.');
    // cancelWhole is evaluated first, as an argument, so the order is dealt with before the case
    // is resolved with its result.
    resolveCase(world, newest.thread, cancelWhole(world, newest.order));
  },
  'POST /pay-refund': (call) => {
    const paid = payOut(refundOf(call, 'APPROVED'));
    const order = ordersToday(call.world).find(({ id }) => id === paid.orderId);
    // The refund is paid by now. If ordersToday has no matching order, just this closing step is
    // left out and the paid refund is still returned.
    if (order) endRefunded(call.world, order);
    return paid;
  },
  'POST /return-instalments': ({ world, body }) => {
    // Without body.purchase, the first pending purchase in the list is taken, not the last.
    const found = instalmentPurchasesIn(world).find(
      ({ id, status }) => status === 'REFUND_PENDING' && (!body.purchase || id === body.purchase),
    );
    if (!found) throw new Refusal(404, 'No money that was paid bit by bit is to go back.');
    return Object.assign(found, { status: 'REFUNDED' });
  },
};
