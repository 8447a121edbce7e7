import type { OrderedItem } from '../../records/order';
import { NON_PHYSICAL_GOODS } from '../../samples/nonPhysicalGoods';

/** Somebody brings it, or its buyer fetches it. */
export const isCarried = ({ productId }: Pick<OrderedItem, 'productId'>): boolean => !NON_PHYSICAL_GOODS[productId];
