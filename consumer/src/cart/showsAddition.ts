import type { CartRevision, ConsumerCart } from '../api/calls/cart';
import { cartUnits } from './cartQuery';
import { cartRevision } from './cartRevision';

/**
 * Whether a cart shows what was added (`offerId`, where that is known), and not only what was done right before: each change
 * raises its version (`next`), if any does. After an order, and for a meal, it may be another cart.
 */
export const showsAddition =
  (offerId?: string) =>
  (now: ConsumerCart, before?: ConsumerCart, next?: CartRevision): boolean => {
    const revision = cartRevision(now);
    if (!next || revision?.cart_id !== next.cart_id) return cartUnits(now, offerId) > 0;
    const isMore = cartUnits(now, offerId) > cartUnits(before, offerId);
    const isCounted = revision.version !== before?.cart?.version;
    return isMore && (!isCounted || revision.version >= next.version);
  };
