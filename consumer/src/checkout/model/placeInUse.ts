import type { CartKind } from './cartKind';
import { type CheckoutChoices, type LatLng, NEW_PLACE } from './checkoutChoices';

interface SavedPlace {
  saved_location_id: string;
  latitude: number | string;
  longitude: number | string;
}

/** The point of the chosen place, whatever the way to get the order. */
export function placePoint({ placeId, newPoint }: CheckoutChoices, places: readonly SavedPlace[]): LatLng | undefined {
  if (placeId === NEW_PLACE) return newPoint;
  const place = places.find(({ saved_location_id }) => saved_location_id === placeId);
  return place && { lat: Number(place.latitude), lng: Number(place.longitude) };
}

interface Station {
  station_id: string;
}

/** The chosen pickup point if it is still listed, else the best one near the customer. Food goes only to a chosen one. */
export function stationInUse(
  { stationId }: CheckoutChoices,
  { stations, kind, isPlaceKnown }: { stations: readonly Station[]; kind: CartKind; isPlaceKnown: boolean },
): string | undefined {
  if (stations.some(({ station_id }) => station_id === stationId)) return stationId;
  return kind === 'food' || !isPlaceKnown ? undefined : stations[0]?.station_id;
}
