import type { ConsumerCart } from '../api/calls/cart';
import { byId } from './byId';

/**
 * The cart as one text: two are the same for ordering exactly when their keys are equal. Like all these keys it never
 * leaves the device.
 */
export const cartReviewKey = (cart?: ConsumerCart | null): string =>
  JSON.stringify([
    cart?.cart?.cart_id ?? null,
    cart?.cart?.version ?? null,
    byId(cart?.items ?? [], ({ cart_item_id }) => cart_item_id).map((item) => [
      item.cart_item_id,
      item.merchant_product_id,
      item.quantity,
      item.price_at_add,
      item.price_version_at_add ?? null,
      item.customization ?? null,
    ]),
  ]);
