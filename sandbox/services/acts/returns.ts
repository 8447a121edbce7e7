import { type ItemReturn, itemReturnsIn } from '../../records/itemReturn';
import { ordersIn } from '../../records/order';
import { sellerReturnsIn } from '../../records/sellerReturn';
import type { World } from '../../server/World';
import { boughtItems } from '../returns/boughtItem';
import { HANDOVER, type Waiting } from './Waiting';

const ON_ITS_WAY = [
  'RECEIVED_AT_RETURN_POINT',
  'IN_RETURN_TRANSPORT',
  'AWAITING_MERCHANT_DECISION',
  'SELLER_COLLECTED',
];
const APPROVED = ['MERCHANT_APPROVED_PAYBACK', 'OPERATIONS_APPROVED_PAYBACK'];

/** The seller, who fetches a returned thing, and its buyer. */
function sellerAndBuyer(world: World, { orderId, itemId }: ItemReturn) {
  const order = ordersIn(world).find(({ id }) => id === orderId);
  return { from: order && boughtItems(order).find(({ id }) => id === itemId)?.shopId, to: order?.customerId };
}

/**
 * Things that were handed in go back to their seller, and the buyer's money is sent once the buyer has asked for it.
 */
export const returnsWaiting = (world: World): Waiting[] =>
  itemReturnsIn(world).flatMap((one): Waiting[] => {
    const { id, state, isPayoutChosen, isPaid } = one;
    const step = { lever: 'advance-return', body: { return: id }, stage: state };
    if (ON_ITS_WAY.includes(state) && !isPaid) return [step];
    if (state === 'AT_ORIGIN_PUDO') {
      // With the PIN, its seller goes and fetches it, also one whom a visitor plays.
      const hasPin = sellerReturnsIn(world).get(id)?.hasPin;
      return [hasPin ? { ...step, stage: 'PIN', seconds: HANDOVER } : { ...step, ...sellerAndBuyer(world, one) }];
    }
    if (!APPROVED.includes(state) || !isPayoutChosen) return [];
    return [{ ...step, body: { return: id, state: 'REFUND_COMPLETED' } }];
  });
