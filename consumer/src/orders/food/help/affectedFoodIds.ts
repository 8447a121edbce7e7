import type { PurchasedItem } from '../../../records/orders/orderRecord';

/** The chosen dishes that belong to this line, each once and in the order in which they were chosen. */
export function affectedFoodIds(
  items: readonly PurchasedItem[],
  lineId: string | undefined,
  chosen: readonly string[],
): string[] {
  const ofLine = new Set(
    items.filter(({ order_line_id }) => order_line_id === lineId).map(({ order_line_item_id }) => order_line_item_id),
  );
  return [...new Set(chosen)].filter((id) => ofLine.has(id));
}
