/*
 * Derives from the world's records who waits for money or a decision, and which lever answers
 * them. The list is built anew at each call, so an entry goes away once its record has moved on. A
 * cancellation appears twice in its life: first to be accepted, then, once it is approved and its
 * order is paid, to be paid out.
 */
import { disputesIn } from '../../records/dispute';
import { instalmentPurchasesIn } from '../../records/instalmentPurchase';
import { ordersIn } from '../../records/order';
import { refundsIn } from '../../records/refund';
import type { World } from '../../server/World';
import { isPhotoNeeded } from '../shopping/disputeEvidence';
import { isPaying } from '../shopping/orderPayment';
import type { Waiting } from './Waiting';

/** How long the customer can still write a reply before a problem is decided. */
const MINUTE = 60;

/** Customers who cancel something or report a problem get an answer, and their money. */
export const refundsWaiting = (world: World): Waiting[] => [
  ...refundsIn(world).flatMap(({ id, orderId, status }): Waiting[] => {
    // If no order is found, a requested refund can still be accepted, but an approved one is never
    // paid out.
    const order = ordersIn(world).find((one) => one.id === orderId);
    if (status === 'REQUESTED') {
      // During a payment the cancellation is held back; a later call lists it, when the payment is
      // over.
      return order && isPaying(world, order) ? [] : [{ lever: 'accept-cancellation', body: { refund: id } }];
    }
    return status === 'APPROVED' && order?.payment === 'PAID' ? [{ lever: 'pay-refund', body: { refund: id } }] : [];
  }),
  ...instalmentPurchasesIn(world)
    .filter(({ status }) => status === 'REFUND_PENDING')
    .map(({ id }) => ({ lever: 'return-instalments', body: { purchase: id } })),
  ...disputesIn(world)
    .filter((one) => !one.resolution && !isPhotoNeeded(one))
    .map(({ id, evidence, replies }) => ({
      lever: 'decide-dispute',
      body: { dispute: id },
      stage: [evidence.length, replies.length],
      seconds: MINUTE,
    })),
  ...ordersIn(world)
    .filter(({ state }) => state === 'DISPUTED')
    .map(({ id }) => ({ lever: 'decide-order-problem', body: { order: id }, seconds: MINUTE })),
];
