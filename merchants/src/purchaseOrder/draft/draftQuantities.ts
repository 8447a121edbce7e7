import { typedCount } from '@marevo/ui';
import type { PurchaseOrderLine } from '../../records/PurchaseOrder';

/** What was typed, by the product's id. Only changed quantities stand here. */
export type TypedQuantities = Readonly<Record<string, string>>;

const LARGEST = 2_147_483_647;

/** The lines to send, without those to remove; undefined while a typed quantity can't be sent. */
export function typedLines(lines: readonly PurchaseOrderLine[], typed: TypedQuantities) {
  const counts = lines.map(({ merchant_product_id, quantity }) => ({
    merchant_product_id,
    count: typedCount(typed[merchant_product_id] ?? String(quantity)),
  }));
  if (!counts.every(({ count }) => count && Number(count) <= LARGEST)) return undefined;
  const kept = counts
    .map(({ count, ...line }) => ({ ...line, quantity: Number(count) }))
    .filter(({ quantity }) => quantity > 0);
  return kept.length > 0 ? kept : undefined;
}
