import type { Order, OrderedItem } from '../../records/order';
import { NON_PHYSICAL_GOODS } from '../../samples/nonPhysicalGoods';

/** Whether somebody brings an item or its buyer fetches it, unlike a code or a repair. */
export const isCarried = ({ productId }: Pick<OrderedItem, 'productId'>): boolean => !NON_PHYSICAL_GOODS[productId];

/** Whether an order holds nothing but codes and files, which its buyer has with the payment. */
export const isOnlyDigital = ({ items }: Pick<Order, 'items'>): boolean =>
  items.length > 0 && items.every(({ productId }) => NON_PHYSICAL_GOODS[productId]?.type === 'DIGITAL');
