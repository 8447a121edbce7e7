import { accountStatusIn } from '../../records/accountStatus';
import { sampleReviews } from '../../samples/reviews';
import { Refusal } from '../../server/Refusal';
import { stateOf, type World } from '../../server/World';

/** Newest first. */
export const reviewsIn = stateOf(sampleReviews);

export function requireReviewer(world: World, customerId: string): void {
  const features = accountStatusIn(world).get(customerId)?.features ?? [];
  if (features.some(({ feature, status }) => feature === 'REVIEWS' && status === 'RESTRICTED')) {
    throw new Refusal(403, 'You cannot write reviews.');
  }
}
