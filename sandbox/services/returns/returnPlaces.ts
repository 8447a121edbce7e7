import type { Order } from '../../records/order';
import { PICKUP_POINTS } from '../../samples/pickupPoints';
import { isCollectedAtShop } from '../shopping/isCollectedAtShop';
import { shopAddress, shopById } from '../shopping/marketplace';
import { pickupPointById } from '../shopping/pickupPoints';
import type { BoughtItem } from './boughtItem';

const pointsIn = (city: string | undefined) => PICKUP_POINTS.filter(({ cityId }) => cityId === city);

/** The pickup points of the town to which an order went, or those of Kampala where that town has none. */
function pointsFor({ stationId, doorCityId }: Order) {
  const there = pointsIn(stationId ? pickupPointById(stationId).cityId : doorCityId);
  return (there.length > 0 ? there : pointsIn('kampala')).map(({ id, name, address }, index) => ({
    id,
    name,
    address,
    original: id === stationId,
    nearest: index === 0,
  }));
}

/** Where a used thing goes back: to the pickup point where its buyer has collected it, unless it was brought. */
export const usedReturnPoint = (order: Order) =>
  order.stationId ? pickupPointById(order.stationId) : pointsFor(order)[0];

/** Where a customer may bring an item back. What was collected at a shop goes back there. */
export function returnPlaces({ order, shopId }: BoughtItem) {
  if (!isCollectedAtShop(order)) return { original_method: 'DELIVERY', options: pointsFor(order) };
  const shop = shopById(shopId);
  const { id, name } = shop;
  const address = shopAddress(shop);
  return { original_method: 'MERCHANT', options: [{ id, name, address, original: true, nearest: true }] };
}
