import type { OrderRecord, PurchasedItem } from '../records/orders/orderRecord';
import { withVariant } from '../texts/withVariant';

const nameOf = ({ product_name, variant_options }: PurchasedItem): string =>
  withVariant(product_name ?? 'Item', Object.values(variant_options ?? {}).join(' / '));

/** As in "2 × Leather shoes (42)". */
export const boughtItemText = (item: PurchasedItem): string => `${item.quantity} × ${nameOf(item)}`;

/** All that one part of an order consists of, as in "Leather shoes (42), Steam iron". */
export const goodsOfPart = ({ purchased_items }: OrderRecord, lineId: string): string =>
  (purchased_items ?? [])
    .filter(({ order_line_id }) => order_line_id === lineId)
    .map(nameOf)
    .join(', ');

/** The goods of an order in a few words, as in "2 × Sugar 1 kg, 1 × Steam iron and 3 more". */
export function goodsSummary(items: readonly PurchasedItem[]): string {
  const first = items.slice(0, 2).map(boughtItemText).join(', ');
  return items.length > 2 ? `${first} and ${items.length - 2} more` : first;
}

/** What tells a bought thing from others of its order: its size or colour, and its shop if another sent the same. */
export function boughtItemName({ lines, purchased_items }: OrderRecord, itemId: string): string | undefined {
  const items = purchased_items ?? [];
  const item = items.find(({ order_line_item_id }) => order_line_item_id === itemId);
  if (!item?.product_name) return undefined;
  const name = nameOf(item);
  const isElsewhere = items.some((one) => one.order_line_id !== item.order_line_id && nameOf(one) === name);
  const shop = lines.find(({ order_line_id }) => order_line_id === item.order_line_id)?.merchant?.business_name;
  return isElsewhere && shop ? `${name} from ${shop}` : name;
}
