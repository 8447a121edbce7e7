import type { ConsumerCart } from '../api/calls/cart';
import { buildNavigationEnabled } from '../verticals/activeVerticals';
import { hasPartsPurchase } from './line/hasPartsPurchase';
import { requiresBuildReview } from './requiresBuildReview';

/** Each kind of cart has its own words, and its own checks before an order. */
export type CartKind = 'food' | 'parts' | 'build' | 'health' | 'plain';

export function cartKind(cart: ConsumerCart | undefined): CartKind {
  const items = cart?.items ?? [];
  if (items.some(({ isRestaurant }) => isRestaurant === true)) return 'food';
  if (hasPartsPurchase(cart)) return 'parts';
  if (requiresBuildReview(cart, buildNavigationEnabled())) return 'build';
  if (items.length > 0 && items.every(({ health_purchase }) => health_purchase)) return 'health';
  return 'plain';
}

/** Whether the cart is compared with the server's once more before it is ordered. */
export const isPartsOrBuild = (kind: CartKind): boolean => kind === 'parts' || kind === 'build';

/** Restaurants deliver apart, so an order of food comes from one of them. */
export function isOneRestaurant(cart: ConsumerCart | undefined): boolean {
  const [first, ...others] = cart?.items ?? [];
  const isFrom = (merchantId: unknown) => (item: typeof first) =>
    item?.isRestaurant === true && item.merchantId === merchantId;
  return Boolean(first?.merchantId) && [first, ...others].every(isFrom(first?.merchantId));
}
