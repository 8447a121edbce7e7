import {
  isRegisteredPlace,
  type PudoStation,
  placeAddress,
  type WholesaleDeliveryLocation,
} from '../../records/DeliveryPlace';
import type { PurchaseOrderChange, PurchaseOrderQuote } from '../../records/OrderQuote';
import type { PurchaseOrderDelivery } from '../../records/PurchaseOrder';

interface Known {
  quote?: PurchaseOrderQuote;
  locations?: WholesaleDeliveryLocation[] | null;
  stations?: PudoStation[] | null;
}

/** Where a draft goes, as the quote or the lists of places name it; undefined while no place is chosen. */
export function placeOfDraft(delivery: PurchaseOrderDelivery, { quote, locations, stations }: Known) {
  const { destination_type, pudo_station_id, delivery_location_id } = delivery;
  const isPickupPoint = destination_type === 'PUDO_STATION';
  if (!(isPickupPoint ? pudo_station_id : delivery_location_id)) return undefined;
  const saved = isPickupPoint ? undefined : locations?.find((one) => one.delivery_location_id === delivery_location_id);
  const station = isPickupPoint ? stations?.find((one) => one.station_id === pudo_station_id) : undefined;
  const isOwn = saved !== undefined && isRegisteredPlace(saved);
  return {
    isPickupPoint,
    title: isOwn ? 'My business' : quote?.destination?.label || saved?.label || station?.name || 'Selected place',
    address: saved && !isOwn ? placeAddress(saved) : quote?.destination?.address || saved?.address || station?.address,
  };
}

/** Sends the goods to another place, for which the vehicle is chosen anew. Null stands for the registered place. */
export const toBusiness = (placeId: string | null): PurchaseOrderChange => ({
  destination_type: 'MERCHANT_LOCATION',
  delivery_location_id: placeId,
  delivery_options: {},
});

export const toPickupPoint = (stationId: string): PurchaseOrderChange => ({
  destination_type: 'PUDO_STATION',
  pudo_station_id: stationId,
  delivery_options: {},
});
