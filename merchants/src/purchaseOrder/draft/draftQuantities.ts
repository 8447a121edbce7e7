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

/** Whether an order holds just what was sent. */
export const hasLines = (
  lines: readonly PurchaseOrderLine[],
  sent: readonly Pick<PurchaseOrderLine, 'merchant_product_id' | 'quantity'>[],
): boolean =>
  lines.length === sent.length &&
  sent.every(({ merchant_product_id: id, quantity }) =>
    lines.some((line) => line.merchant_product_id === id && line.quantity === quantity),
  );
