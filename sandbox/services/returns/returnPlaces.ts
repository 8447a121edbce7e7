import type { Order } from '../../records/order';
import type { PickupPoint } from '../../records/pickupPoint';
import { PICKUP_POINTS } from '../../samples/pickupPoints';
import { isCollectedAtShop } from '../shopping/isCollectedAtShop';
import { shopAddress, shopById } from '../shopping/marketplace';
import { meters, NEAR_METERS, pickupPointById } from '../shopping/pickupPoints';
import type { BoughtItem } from './boughtItem';

/**
 * The pickup points of the town to which an order went, the nearest first. Where that town has none, they are those of
 * the next town, and too far away to be called near.
 */
function pointsFor({ stationId, door }: Order) {
  const from = stationId ? pickupPointById(stationId) : door;
  const wayTo = (point: PickupPoint) => (from ? meters(from, point) : 0);
  const byWay = [...PICKUP_POINTS].sort((one, other) => wayTo(one) - wayTo(other));
  const town = byWay.filter(({ cityId }) => cityId === byWay[0]?.cityId);
  return town.map((point, index) => ({
    id: point.id,
    name: point.name,
    address: point.address,
    original: point.id === stationId,
    nearest: index === 0 && wayTo(point) <= NEAR_METERS,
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
