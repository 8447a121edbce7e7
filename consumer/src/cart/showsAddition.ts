import type { CartRevision, ConsumerCart } from '../api/calls/cart';
import { cartUnits } from './cartQuery';
import { cartRevision } from './cartRevision';

/** How many pieces are in the cart, or how many of one offer. What names no offer may be any. */
const unitsOf = (cart?: ConsumerCart, offerId?: string): number =>
  cartUnits({ items: cart?.items?.filter(({ merchant_product_id: id }) => !offerId || !id || id === offerId) });

/**
 * Whether a cart shows what was added (`offerId`, where that is known), and not only what was done right before: each change
 * raises its version (`next`), if any does. After an order, and for a meal, it may be another cart.
 */
export const showsAddition =
  (offerId?: string) =>
  (now: ConsumerCart, before?: ConsumerCart, next?: CartRevision): boolean => {
    const revision = cartRevision(now);
    if (!next || revision?.cart_id !== next.cart_id) return unitsOf(now, offerId) > 0;
    const isMore = unitsOf(now, offerId) > unitsOf(before, offerId);
    const isCounted = revision.version !== before?.cart?.version;
    return isMore && (!isCounted || revision.version >= next.version);
  };
