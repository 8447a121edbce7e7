import type { ConsumerCart } from '../../api/calls/cart';
import { cartUnits } from '../cartQuery';

/** How many pieces are in the cart, or how many of one offer. A line that names no offer may be of this one. */
const unitsOf = (cart?: ConsumerCart, offerId?: string): number =>
  cartUnits({ items: cart?.items?.filter(({ merchant_product_id: id }) => !offerId || !id || id === offerId) });

/**
 * Whether a cart holds more than `before`, or more of one offer. After an order, and for a meal, it may be another
 * cart: then all in it is new.
 */
export const showsAddition =
  (before?: ConsumerCart, offerId?: string) =>
  (now: ConsumerCart): boolean =>
    unitsOf(now, offerId) > (now.cart?.cart_id === before?.cart?.cart_id ? unitsOf(before, offerId) : 0);
