import type { ConsumerCart } from '../api/calls/cart';

/** Building materials are bought by a typed number of items, and checked once more before they are ordered. */
export const requiresBuildReview = (cart: ConsumerCart | null | undefined, buildEnabled: boolean): boolean =>
  buildEnabled && (cart?.items ?? []).some((item) => 'build_purchase' in item);
