import type { CartItem } from '../api/calls/cart';
import { byId } from './byId';
import { purchasePartRows } from './purchasePartRows';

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
