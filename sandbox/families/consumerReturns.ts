import { type ItemReturn, itemReturnsIn } from '../records/itemReturn';
import { newPin } from '../records/newPin';
import { ordersIn } from '../records/order';
import type { Shopper } from '../records/shopper';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { expire } from '../services/returns/returnCase';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { isCollectedAtShop } from '../services/shopping/isCollectedAtShop';

/** The PIN that the staff of each return point read out. */
const STAFF_PIN = '2468';
const MAX_PHOTOS = 6;

/** The customer's own return that a path names, in one of these states. */
function returnOf({ world, params }: Call, { customerId }: Shopper, states?: readonly string[]): ItemReturn {
  const found = itemReturnsIn(world).find(({ id }) => id === params.case);
  const isOwn = ordersIn(world).some((order) => order.id === found?.orderId && order.customerId === customerId);
  if (!found || !isOwn) throw new Refusal(404, 'This return does not exist.');
  expire(world, found);
  if (states && !states.includes(found.state)) throw new Refusal(409, 'This return has moved on.');
  return found;
}

/** What a customer does about a return that was requested. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'POST /returns/:case/evidence': (call, customer) => {
      const found = returnOf(call, customer, ['RETURN_REQUESTED']);
      const kind = text(call.body.kind);
      if (!['PHOTO', 'VIDEO'].includes(kind) || !text(call.body.file))
        throw new Refusal(400, 'Send a photo or a video.');
      if (kind === 'PHOTO' && found.evidence.filter((one) => one === kind).length >= MAX_PHOTOS) {
        throw new Refusal(409, 'This return has enough photos.');
      }
      found.evidence.push(kind);
    },
    'POST /returns/:case/payout-choice': (call, customer) => {
      returnOf(call, customer, ['MERCHANT_APPROVED_PAYBACK', 'OPERATIONS_APPROVED_PAYBACK']).isPayoutChosen = true;
    },
    'POST /returns/:case/collection-pin': (call, customer) => {
      const found = returnOf(call, customer, ['AWAITING_SECOND_HANDOVER']);
      found.collectionPin = newPin();
      return { pin: found.collectionPin };
    },
    'POST /returns/:case/cancel': (call, customer) => {
      returnOf(call, customer, ['RETURN_REQUESTED']).state = 'RETURN_CANCELLED';
    },
    'POST /item-returns/:case/hand-over': (call, customer) => {
      const found = returnOf(call, customer, ['RETURN_REQUESTED']);
      if (call.body.pin !== STAFF_PIN) throw new Refusal(400, 'This PIN is not right. Ask the staff to read it again.');
      // What was collected at its shop is handed back there, so nobody has to carry it.
      const isAtShop = ordersIn(call.world).some((order) => order.id === found.orderId && isCollectedAtShop(order));
      found.state = isAtShop ? 'AWAITING_MERCHANT_DECISION' : 'RECEIVED_AT_RETURN_POINT';
    },
  }),
};
