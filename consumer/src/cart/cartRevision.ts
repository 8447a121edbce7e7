import type { CartRevision, ConsumerCart } from '../api/calls/cart';

/** The id and version of the cart as it was last read. Undefined if the customer has none. */
export const cartRevision = (held: ConsumerCart | null | undefined): CartRevision | undefined =>
  held?.cart ? { cart_id: held.cart.cart_id, version: held.cart.version } : undefined;
