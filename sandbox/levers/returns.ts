/*
 * One handler that moves an item return along a fixed list of states. The kind of order decides
 * which list applies: second-hand goods travel back to a person, other goods to a shop. A state in
 * the body overrides the list.
 */
import { itemReturnsIn } from '../records/itemReturn';
import { ordersIn } from '../records/order';
import type { OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';

const TO_SHOP = [
  'RETURN_REQUESTED',
  'RECEIVED_AT_RETURN_POINT',
  'IN_RETURN_TRANSPORT',
  'AWAITING_MERCHANT_DECISION',
  'MERCHANT_APPROVED_PAYBACK',
  'REFUND_COMPLETED',
];
const TO_PERSON = [
  'RETURN_REQUESTED',
  'RECEIVED_AT_RETURN_POINT',
  'IN_RETURN_TRANSPORT',
  'AT_ORIGIN_PUDO',
  'SELLER_COLLECTED',
];

export const levers: OpenRoutes = {
  'POST /advance-return': ({ world, body }) => {
    const newest = itemReturnsIn(world).find(({ id }) => !body.return || id === body.return);
    if (!newest) throw new Refusal(404, 'This world has no return.');
    const order = ordersIn(world).find(({ id }) => id === newest.orderId);
    // If the order is not found, isSecondHand is undefined and the shop's list applies.
    const states = order?.isSecondHand ? TO_PERSON : TO_SHOP;
    if (!body.state && newest.state === 'SELLER_COLLECTED') return Object.assign(newest, { isPaid: true });
    // From IN_RETURN_TRANSPORT, at index 2 in both lists, the next is index 3:
    // AWAITING_MERCHANT_DECISION or AT_ORIGIN_PUDO. After the last state, the lookup gives
    // undefined and the call is refused.
    const next = text(body.state) || states[states.indexOf(newest.state) + 1];
    if (!next) throw new Refusal(409, `Nothing follows ${newest.state} by itself.`);
    newest.state = next;
    return newest;
  },
};
