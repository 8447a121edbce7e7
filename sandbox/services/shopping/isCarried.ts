import type { Order, OrderedItem } from '../../records/order';
import { NON_PHYSICAL_GOODS } from '../../samples/nonPhysicalGoods';

/** Somebody brings it, or its buyer fetches it. */
export const isCarried = ({ productId }: Pick<OrderedItem, 'productId'>): boolean => !NON_PHYSICAL_GOODS[productId];

/** Nothing but codes and files: its buyer has all of it with the payment. */
export const isOnlyDigital = ({ items }: Pick<Order, 'items'>): boolean =>
  items.length > 0 && items.every(({ productId }) => NON_PHYSICAL_GOODS[productId]?.type === 'DIGITAL');
