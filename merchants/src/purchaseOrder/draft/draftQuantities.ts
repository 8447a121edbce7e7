import type { PurchaseOrderLine } from '../../records/PurchaseOrder';

/** What was typed, by the product's id. Only changed quantities stand here. */
export type TypedQuantities = Readonly<Record<string, string>>;

const LARGEST = 2_147_483_647;

/** The lines to send, without those to remove; none while something typed can't be sent. */
export function typedLines(lines: readonly PurchaseOrderLine[], typed: TypedQuantities) {
  const texts = lines.map(({ merchant_product_id, quantity }) => ({
    merchant_product_id,
    text: typed[merchant_product_id] ?? String(quantity),
  }));
  if (!texts.every(({ text }) => /^\d+$/.test(text) && Number(text) <= LARGEST)) return undefined;
  const kept = texts
    .map(({ text, ...line }) => ({ ...line, quantity: Number(text) }))
    .filter(({ quantity }) => quantity > 0);
  return kept.length > 0 ? kept : undefined;
}
