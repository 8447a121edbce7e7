import type { LatLng } from '../../api/calls/mapping';
import type { SavedLocation } from '../../api/calls/savedLocations';
import type { CartKind } from '../../cart/cartKind';
import { toLatLng } from '../../places/latLng';
import { type CheckoutChoices, NEW_PLACE } from './checkoutChoices';

type SavedPlace = Pick<SavedLocation, 'saved_location_id' | 'latitude' | 'longitude'>;

/** The point of the chosen place, whatever the way to get the order. */
export function placePoint({ placeId, newPlace }: CheckoutChoices, places: readonly SavedPlace[]): LatLng | undefined {
  if (placeId === NEW_PLACE) return newPlace.point;
  const place = places.find(({ saved_location_id }) => saved_location_id === placeId);
  return place && toLatLng(place);
}

interface Station {
  station_id: string;
}

/** The chosen pickup point if it is still listed, else the best one near the customer. Food goes only to a chosen one. */
export function stationInUse(
  { stationId }: CheckoutChoices,
  { stations, kind }: { stations: readonly Station[]; kind: CartKind },
): string | undefined {
  if (stations.some(({ station_id }) => station_id === stationId)) return stationId;
  return kind === 'food' ? undefined : stations[0]?.station_id;
}
