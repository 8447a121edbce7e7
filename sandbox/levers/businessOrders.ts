/*
 * Plays the supplier and the payment provider for orders between businesses. It accepts or refuses
 * an order, settles an open payment and answers a claim, always on the first record that still
 * waits.
 */
import { businessOrdersIn } from '../records/businessOrder';
import type { OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { isUndecided, openPayment, waitsForSupplier } from '../services/business/businessOrderView';
import { settlePayment } from '../services/business/settlePayment';

export const levers: OpenRoutes = {
  'POST /answer-business-order': ({ world, body }) => {
    // A named order still has to be waiting for its supplier, so an order that was answered before
    // gives 404. Its id and its number both work as a name.
    const order = businessOrdersIn(world).find(
      (one) => waitsForSupplier(one) && (!body.order || [one.id, one.number].includes(text(body.order))),
    );
    if (!order) throw new Refusal(404, 'No such order of a business waits for its supplier.');
    // One field does two things: any text here means a refusal, and the same text becomes the
    // reason in the order's updates.
    const reason = text(body.refuse);
    const answer = reason
      ? { status: 'REJECTED', lifecycle: 'REJECTED', money: 'NONE' as const }
      : { status: 'ACCEPTED', lifecycle: 'AWAITING_PAYMENT' };
    // Only a refusal sets money, to NONE; an acceptance leaves the field as it was.
    Object.assign(order, answer, { version: order.version + 1 });
    order.updates.push({
      id: answer.status.toLowerCase(),
      label: reason ? `The supplier refused the order: ${reason}` : 'The supplier accepted the order',
      at: world.timeIn(0),
    });
  },

  'POST /settle-business-payment': ({ world, body }) => {
    const order = businessOrdersIn(world).find(
      (one) => openPayment(one) && (!body.order || [one.id, one.number].includes(text(body.order))),
    );
    if (!order) throw new Refusal(404, 'No payment of a business is on its way.');
    settlePayment(world, order);
    order.version += 1;
  },

  'POST /answer-business-problem': ({ world, body }) => {
    const claim = businessOrdersIn(world)
      .flatMap(({ claims }) => claims)
      .find((one) => isUndecided(one) && (!body.problem || [one.id, one.number].includes(text(body.problem))));
    if (!claim) throw new Refusal(404, 'No such problem with an order of a business waits for an answer.');
    // What a refusal means depends on how far the claim is. The first one turns OPEN into
    // SUPPLIER_DISPUTED, and one for a claim in another undecided state closes it.
    const refusal = claim.status === 'OPEN' ? 'SUPPLIER_DISPUTED' : 'CLOSED';
    const answer = text(body.refuse)
      ? { status: refusal }
      : { status: 'ACCEPTED', refundStatus: 'APPROVED', payoutStatus: 'COMPLETED' };
    Object.assign(claim, answer, { updatedAt: world.timeIn(0) });
  },
};
