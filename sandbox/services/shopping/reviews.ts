import { sampleReviews } from '../../samples/reviews';
import { stateOf } from '../../server/World';

/** Newest first. */
export const reviewsIn = stateOf(sampleReviews);
