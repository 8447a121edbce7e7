import type { OrderedThing } from './GoodsLine';
import type { OrderState } from './orderStatusLabel';

interface OrderedItem {
  order_line_id: string;
  product_name?: string | null;
  /** Only there for a medicine or health product. */
  health_purchase?: object | null;
}

/** What the rows of lists need of an order. */
export interface OrderedGoods<Item extends OrderedItem = OrderedItem> {
  /** A part for each shop. */
  lines: {
    order_line_id: string;
    line_state: string;
    fulfillmentGroup?: { pin_confirmed_at?: string | null } | null;
  }[];
  purchased_items?: Item[] | null;
}

const CANCELLED: ReadonlySet<string> = new Set([
  'MERCHANT_REJECTED',
  'ITEM_UNAVAILABLE',
  'CUSTOMER_CANCELLED',
  'CANCELLED',
] satisfies OrderState[]);

/** Whether its goods never come. Those that did may have been refunded later, after a complaint. */
const isCancelledPart = ({ line_state, fulfillmentGroup }: OrderedGoods['lines'][number]): boolean =>
  CANCELLED.has(line_state) || (line_state === 'RESOLVED_REFUND' && !fulfillmentGroup?.pin_confirmed_at);

/**
 * What was ordered, for a row of a list. People beside the phone read it, too, so it names no medicine: one entry stands
 * for all of them, and is cancelled only if none of them comes.
 */
export function orderedThings<Item extends OrderedItem>(
  { lines, purchased_items }: OrderedGoods<Item>,
  nameOf: (item: Item) => string,
): OrderedThing[] {
  const cancelled = lines.filter(isCancelledPart).map(({ order_line_id }) => order_line_id);
  const isCancelled = ({ order_line_id }: Item) => cancelled.includes(order_line_id);
  const items = purchased_items ?? [];
  const medicines = items.filter(({ health_purchase }) => health_purchase);
  const things = items
    .filter(({ health_purchase }) => !health_purchase)
    .map((item) => ({ name: nameOf(item), isCancelled: isCancelled(item) }));
  if (medicines.length === 0) return things;
  return [...things, { name: 'Health products', isCancelled: medicines.every(isCancelled) }];
}
