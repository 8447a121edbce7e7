import type { ConsumerCart } from '../api/calls/cart';

/** Whether a cart holds building materials: their number is typed, and they are checked again before the order. */
export const requiresBuildReview = (cart: ConsumerCart | null | undefined, buildEnabled: boolean): boolean =>
  buildEnabled && (cart?.items ?? []).some((item) => 'build_purchase' in item);
