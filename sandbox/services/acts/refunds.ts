import { disputesIn } from '../../records/dispute';
import { ordersIn } from '../../records/order';
import { refundsIn } from '../../records/refund';
import type { World } from '../../server/World';
import { isPhotoNeeded } from '../shopping/disputeEvidence';
import type { Waiting } from './Waiting';

/** So long a reply can still be written. */
const MINUTE = 60;

/** Who cancels something or reports a problem gets an answer, and the money. */
export const refundsWaiting = (world: World): Waiting[] => [
  ...refundsIn(world).flatMap(({ id, orderId, status }): Waiting[] => {
    if (status === 'REQUESTED') return [{ lever: 'accept-cancellation', body: { refund: id } }];
    const isPaid = () => ordersIn(world).some((order) => order.id === orderId && order.payment === 'PAID');
    return status === 'APPROVED' && isPaid() ? [{ lever: 'pay-refund', body: { refund: id } }] : [];
  }),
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
