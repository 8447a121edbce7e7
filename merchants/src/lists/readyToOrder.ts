import { MAX_QUANTITY } from '@marevo/ui/trade';
import type { CartCopyItem, ShopOrderGroup, StockListItem } from '../records/StockList';

type ReadyItem = StockListItem & { offer_version: number };

/** Whether the shop sells these goods as they stand in the list. */
export const isReadyToOrder = (item: StockListItem): item is ReadyItem =>
  item.available &&
  !item.quantity_problem &&
  item.offer_version != null &&
  item.available_trade_units != null &&
  item.quantity <= item.available_trade_units;

/** Whether all goods of a shop can be made into an order. */
export const canMove = (items: readonly StockListItem[]): items is ReadyItem[] => items.every(isReadyToOrder);

/** The goods of one shop, as they are on screen. */
export const toGroup = (items: readonly ReadyItem[]): ShopOrderGroup => ({
  seller_merchant_id: items[0]?.wholesaler.merchant_id ?? '',
  items: items.map(({ item_id, quantity, offer_version }) => ({ item_id, quantity, offer_version })),
});

/** The goods of a saved list that can go into the cart now. */
export const readyToCopy = (items: readonly StockListItem[]): CartCopyItem[] =>
  items
    .filter(isReadyToOrder)
    .map(({ wholesale_offer_id, quantity, offer_version }) => ({ wholesale_offer_id, quantity, offer_version }));

/** The quantities that can be chosen. */
export function quantityRange({ minimum_valid_quantity, order_multiple, available_trade_units }: StockListItem) {
  const step = Math.max(1, order_multiple ?? 1);
  const most = Math.min(MAX_QUANTITY, available_trade_units ?? 0);
  return { min: minimum_valid_quantity ?? 1, max: most - (most % step), step };
}

/** Why a line can't be ordered as it is. */
export function lineNotice({ available, quantity_problem, quantity, available_trade_units }: StockListItem) {
  if (!available) return 'Not available now. Remove it or find other goods.';
  if (quantity_problem) return quantity_problem;
  const stock = available_trade_units ?? 0;
  return quantity > stock ? `Only ${stock} available now.` : null;
}
