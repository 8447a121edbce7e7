/*
 * Handlers that play the supplier, the payment provider and the carrier for wholesale purchase
 * orders. An order is answered, paid and then moved along JOURNEY, and requireState guards these
 * steps so that they can't be taken out of turn. Problems and refunds have their own handlers,
 * which look for a claim that is undecided or a refund that is still moving. Changes to an order
 * go through changeOrder, with the name of what happened and the fields to set.
 */
import { wholesaleClaimsIn } from '../records/wholesaleClaim';
import { type WholesaleRefund, wholesaleOrdersIn } from '../records/wholesaleOrder';
import type { Call, OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { acceptClaim, isUndecided } from '../services/wholesale/claims';
import { offerById } from '../services/wholesale/offers';
import { changeOrder, requireState } from '../services/wholesale/orders';
import { isMoving } from '../services/wholesale/refunds';

/**
 * The order of these states matters: the position in the list decides what comes next.
 */
const JOURNEY = ['PAID', 'PROCESSING', 'READY_FOR_DISPATCH', 'DISPATCHED', 'AT_PUDO', 'DELIVERED', 'COMPLETED'];

/**
 * The named order, by id or number, or else the first in the list.
 */
function orderOf({ world, body }: Call) {
  const order = wholesaleOrdersIn(world).find(
    ({ id, number }) => !body.order || [id, number].includes(text(body.order)),
  );
  if (!order) throw new Refusal(404, 'This world has no such purchase order.');
  return order;
}

export const levers: OpenRoutes = {
  'POST /answer-purchase-order': (call) => {
    const order = orderOf(call);
    requireState(order, 'AWAITING_REVIEW');
    const reason = text(call.body.refuse);
    if (reason) changeOrder(call.world, order, 'REJECTED', { lifecycle: 'REJECTED', rejectionReason: reason });
    else changeOrder(call.world, order, 'ACCEPTED', { lifecycle: 'AWAITING_PAYMENT' });
  },

  'POST /settle-purchase-payment': (call) => {
    const order = orderOf(call);
    requireState(order, 'AWAITING_PAYMENT');
    // Keeps the provider that the payment began with; MTN stands in if the order has none.
    const provider = order.payment?.provider ?? 'MTN';
    // Only the literal true makes the payment fail. The lifecycle is not touched then, so the
    // order still awaits payment and can be settled again.
    if (call.body.failed === true) {
      changeOrder(call.world, order, 'PAYMENT_FAILED', { payment: { state: 'FAILED', provider } });
    } else {
      const payment = { state: 'SUCCEEDED', provider };
      changeOrder(call.world, order, 'PAID', { lifecycle: 'PAID', paid: true, payment });
    }
  },

  'POST /advance-purchase-order': (call) => {
    const order = orderOf(call);
    // AT_PUDO is a stop only for orders that go to a station. For these DISPATCHED leads to
    // AT_PUDO, for others straight to DELIVERED.
    const path = JOURNEY.filter((state) => state !== 'AT_PUDO' || order.destination?.type === 'PUDO_STATION');
    requireState(order, ...JOURNEY);
    // A lifecycle in the body may jump to any state. Without one, COMPLETED has no successor and
    // the call ends in the 409.
    const next = text(call.body.lifecycle) || path[path.indexOf(order.lifecycle) + 1];
    if (!next) throw new Refusal(409, `Nothing follows ${order.lifecycle} by itself.`);
    // needsAttention is written on each step, so a step without body.attention clears an earlier
    // mark.
    changeOrder(call.world, order, next, { lifecycle: next, needsAttention: call.body.attention === true });
  },

  'POST /answer-problem': ({ world, body }) => {
    const claim = wholesaleClaimsIn(world).find(
      (one) => isUndecided(one) && (!body.problem || one.claim_id === body.problem),
    );
    if (!claim) throw new Refusal(404, 'No problem with a wholesale order waits for an answer.');
    const reason = text(body.refuse);
    // A refusal of an OPEN claim is the supplier's answer and only disputes it. In any other
    // undecided status, it closes the claim as rejected.
    const refusal =
      claim.status === 'OPEN'
        ? { status: 'SUPPLIER_DISPUTED', supplier_response: reason }
        : { status: 'CLOSED', outcome: 'REJECTED', resolution_note: reason };
    // A buyer who names no amount, as for goods that have not arrived, gets back all that was paid.
    const accepted = () => acceptClaim(world, { amount_claimed: Infinity, ...claim });
    // accepted is a function so that acceptClaim runs only when no reason for a refusal was given.
    // In its argument the claim is spread last, so an amount that it names replaces Infinity.
    Object.assign(claim, reason ? refusal : accepted(), { updated_at: world.timeIn(0) });
  },

  'POST /advance-purchase-refund': ({ world, body }) => {
    // The same test finds first the order and then the refund within it, so both lookups agree.
    const isIt = (one: WholesaleRefund) => isMoving(one) && (!body.refund || one.id === body.refund);
    const order = wholesaleOrdersIn(world).find(({ refunds }) => refunds.some(isIt));
    const refund = order?.refunds.find(isIt);
    if (!order || !refund) throw new Refusal(404, 'No refund of a wholesale order is on its way.');
    // A refund in PROCESSING is always paid next. body.refuse counts only before that, and without
    // it the refund moves to PROCESSING.
    const next = refund.status === 'PROCESSING' ? 'PAID' : body.refuse === true ? 'REJECTED' : 'PROCESSING';
    refund.status = next;
    // No field of the order changes, but the event, such as REFUND_PAID, still goes through
    // changeOrder.
    changeOrder(world, order, `REFUND_${next}`, {});
  },

  'POST /change-wholesale-offer': ({ world, body }) => {
    const offer = offerById(world, body.offer);
    // A new price empties the tiers too. Since the type is tested and not the value, 0 is accepted
    // as a price or as stock.
    if (typeof body.price === 'number') Object.assign(offer, { price: body.price, tiers: [] });
    if (typeof body.stock === 'number') offer.stock = body.stock;
    // The version rises even if neither price nor stock was given.
    offer.version += 1;
  },
};
