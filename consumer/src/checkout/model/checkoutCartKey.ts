import type { ConsumerCart } from '../../api/calls/cart';
import type { CartKind } from '../../cart/cartKind';
import { cartReviewKey, partsReviewSignature } from './reviewKeys';

/** Names one state of the cart, to which prices and the last look before the order are tied. */
export function checkoutCartKey(cart: ConsumerCart | undefined, kind: CartKind): string {
  const items = cart?.items ?? [];
  switch (kind) {
    case 'parts':
      return JSON.stringify([cartReviewKey(cart), partsReviewSignature(items)]);
    case 'build':
    case 'food':
      return cartReviewKey(cart);
    default:
      return items.map(({ merchant_product_id, quantity }) => `${merchant_product_id}x${quantity}`).join(',');
  }
}
