/*
 * Works out for each wholesale order, price request, problem and refund which lever comes next,
 * after how long, and who answers whom. An order yields at most one step at a time, chosen by its
 * lifecycle; pulling that lever changes the record, and the next call finds the step after it.
 * `from` and `to` are set only where a shop or a buyer has to act, and are absent where Marevo or
 * a payment does.
 */
import { priceRequestsIn } from '../../records/priceRequest';
import { wholesaleClaimsIn } from '../../records/wholesaleClaim';
import { type WholesaleOrder, wholesaleOrdersIn } from '../../records/wholesaleOrder';
import type { World } from '../../server/World';
import { isUndecided, orderOf } from '../wholesale/claims';
import { isPending } from '../wholesale/orderView';
import { isPacked } from '../wholesale/packing';
import { isMoving } from '../wholesale/refunds';
import { HANDOVER, type Waiting } from './Waiting';

const MINUTE = 60;

/** What follows for an order, until its buyer has the goods, and has checked them. */
function next(world: World, order: WholesaleOrder): Waiting[] {
  const { id, shopId, businessId, version, pin, lifecycle, destination, deliveryMode } = order;
  const shop = { from: shopId, to: businessId };
  const buyer = { from: businessId, to: shopId };
  // When Marevo carries the goods this is empty, and spreading it names nobody.
  const carrier = deliveryMode === 'WHOLESALER_FREE_DELIVERY' ? shop : {};
  // The PIN is part of the stage, so the wait starts anew when it changes, even if the version
  // stays the same.
  const step = { lever: 'advance-purchase-order', body: { order: id }, stage: [version, pin] };
  switch (lifecycle) {
    case 'AWAITING_REVIEW':
      // `lever` has to stand after `...step`, or the general lever would replace it.
      return [{ ...step, lever: 'answer-purchase-order', ...shop }];
    case 'AWAITING_PAYMENT':
      // Once a payment is pending, the buyer has done their part and is no longer named; spreading
      // `false` adds nothing.
      return [{ ...step, lever: 'settle-purchase-payment', ...(!isPending(order) && buyer) }];
    case 'PAID':
    case 'PROCESSING':
    case 'READY_FOR_DISPATCH':
      if (!isPacked(world, order)) return [{ ...step, ...shop }];
      // Marevo comes after a minute, so that a visitor who has packed the goods can still undo it.
      return [{ ...step, ...carrier, seconds: MINUTE }];
    case 'DISPATCHED':
      // At a station nobody has to read a PIN at the door, so the default of 10 seconds is enough.
      if (destination?.type === 'PUDO_STATION') return [{ ...step, ...carrier }];
      // Without a PIN it is the buyer's turn; once there is one, whoever carries the goods goes
      // on.
      return [{ ...step, seconds: HANDOVER, ...(pin ? carrier : buyer) }];
    case 'AT_PUDO':
      return [{ ...step, seconds: HANDOVER, ...(!pin && buyer) }];
    case 'DELIVERED':
      // Delivered goods wait until their receipt is closed, and only then does the order take its
      // last step.
      return order.receiptStatus === 'CLOSED' ? [step] : [];
    default:
      return [];
  }
}

/** Shops answer orders, questions for a price and problems; Marevo brings the goods, and money back. */
export const wholesaleWaiting = (world: World): Waiting[] => [
  ...wholesaleOrdersIn(world).flatMap((order) => next(world, order)),
  ...priceRequestsIn(world)
    .filter(({ status }) => status === 'OPEN' || status === 'COUNTERED')
    .map(({ id, shopId, businessId, quotes }) => ({
      lever: 'quote-price',
      body: { request: id },
      stage: quotes.length,
      from: shopId,
      to: businessId,
    })),
  ...wholesaleClaimsIn(world)
    .filter(isUndecided)
    .map((claim) => ({
      lever: 'answer-problem',
      body: { problem: claim.claim_id },
      stage: claim.status,
      seconds: MINUTE,
      ...(claim.status === 'OPEN' && { from: orderOf(world, claim)?.shopId, to: claim.businessId }),
    })),
  ...wholesaleOrdersIn(world)
    .flatMap(({ refunds }) => refunds)
    .filter(isMoving)
    .map(({ id, status }) => ({ lever: 'advance-purchase-refund', body: { refund: id }, stage: status })),
];
