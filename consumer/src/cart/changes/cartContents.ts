import type { CartItem, ConsumerCart } from '../../api/calls/cart';
import { buildNavigationEnabled } from '../../verticals/activeVerticals';
import { isOneRestaurant } from '../cartKind';
import { hasPartsPurchase } from '../line/hasPartsPurchase';
import { requiresBuildReview } from '../requiresBuildReview';

/** What the cart holds now, which decides how carefully it is changed. */
export interface CartContents {
  /** Meals: each change is followed by a look at the cart. */
  isFood: boolean;
  /** The cart holds vehicle parts or building materials: each change then names the cart that it is for. */
  hasPartsOrBuild: boolean;
  hasParts: boolean;
  hasHealth: boolean;
  /** The restaurant, if everything comes from one. */
  restaurant?: CartItem;
}

export function cartContents(cart: ConsumerCart | undefined): CartContents {
  const items = cart?.items ?? [];
  const hasParts = hasPartsPurchase(cart);
  return {
    isFood: items.some(({ isRestaurant }) => isRestaurant === true),
    hasPartsOrBuild: hasParts || requiresBuildReview(cart, buildNavigationEnabled()),
    hasParts,
    hasHealth: items.some(({ health_purchase }) => health_purchase),
    restaurant: isOneRestaurant(cart) ? items[0] : undefined,
  };
}
