import type { CartItem, ConsumerCart } from '../../api/calls/cart';
import { purchasePartRows } from '../../cart/line/purchasePartRows';
import { byId } from './byId';

/**
 * The cart as one text, which never leaves the phone: two are the same for ordering exactly if their texts are equal.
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

/** Changes with the seller, the condition or the stated fit of a vehicle part. */
export function partsReviewSignature(lines: readonly CartItem[]): string {
  const parts = lines.filter(({ motors_purchase }) => motors_purchase != null);
  return JSON.stringify(
    byId(parts, ({ cart_item_id }) => cart_item_id).map((line) => [
      line.cart_item_id,
      line.merchantId ?? null,
      line.conditionLabel ?? null,
      purchasePartRows(line.motors_purchase).map(({ key, value }) => [key, value]),
    ]),
  );
}
