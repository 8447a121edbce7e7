import { PICKUP_POINTS } from '../../samples/pickupPoints';
import { isCollectedAtShop } from '../shopping/isCollectedAtShop';
import { shopAddress, shopById } from '../shopping/marketplace';
import type { BoughtItem } from './boughtItem';

const POINTS = PICKUP_POINTS.filter(({ cityId }) => cityId === 'kampala').map(({ id, name, address }, index) => ({
  id,
  name,
  address,
  original: false,
  nearest: index === 0,
}));

/** Where a customer may bring an item back. What was collected at a shop goes back there. */
export function returnPlaces({ order, shopId }: BoughtItem) {
  if (!isCollectedAtShop(order)) return { original_method: 'DELIVERY', options: POINTS };
  const shop = shopById(shopId);
  const { id, name } = shop;
  const address = shopAddress(shop);
  return { original_method: 'MERCHANT', options: [{ id, name, address, original: true, nearest: true }] };
}
