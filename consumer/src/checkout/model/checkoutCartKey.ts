import type { ConsumerCart } from '../../api/calls/cart';
import type { CartKind } from '../../cart/cartKind';
import { cartReviewKey, partsReviewSignature } from '../../cart/reviewKeys';

/** Ties prices and the last look before the order to one state of the cart. */
export function checkoutCartKey(cart: ConsumerCart | undefined, kind: CartKind): string {
  const items = cart?.items ?? [];
  switch (kind) {
    case 'parts':
      return JSON.stringify([cartReviewKey(cart), partsReviewSignature(items)]);
    case 'build':
      return cartReviewKey(cart);
    case 'food': {
      const lines = items.map((item) => [
        item.cart_item_id,
        item.merchant_product_id,
        item.quantity,
        item.price_at_add,
        item.price_version_at_add,
        item.customization,
      ]);
      return JSON.stringify([cart?.cart?.cart_id, cart?.cart?.version, lines]);
    }
    default:
      return items.map(({ merchant_product_id, quantity }) => `${merchant_product_id}x${quantity}`).join(',');
  }
}
