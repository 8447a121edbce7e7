import type { LatLng } from '../../api/calls/mapping';
import type { DeliveryLocation, SavedLocation } from '../../api/calls/savedLocations';
import type { CartKind } from '../../cart/cartKind';
import { toLatLng } from '../../places/latLng';
import { usualPlace } from '../../places/usualPlace';
import { type CheckoutChoices, NEW_PLACE } from './checkoutChoices';

type SavedPlace = Pick<SavedLocation, 'saved_location_id' | 'latitude' | 'longitude'>;

interface KnownPlaces {
  places?: readonly Pick<SavedLocation, 'saved_location_id' | 'label'>[];
  /** As chosen on "My places"; nothing until that is known. */
  deliverTo?: DeliveryLocation;
}

/**
 * Where the order goes: to the place that was tapped, otherwise to that of "Deliver to", otherwise "Home". A tapped
 * place that the customer has removed since has no point, so the user is asked for another one: who receives the order
 * may wait there, and not at "Home".
 */
export function placeInUse(
  tapped: CheckoutChoices['placeId'],
  { places, deliverTo }: KnownPlaces,
): CheckoutChoices['placeId'] {
  if (tapped !== undefined) return tapped;
  return deliverTo && usualPlace(places, deliverTo);
}

/** The point of the chosen place, whatever the way to get the order. */
export function placePoint({ placeId, newPlace }: CheckoutChoices, places: readonly SavedPlace[]): LatLng | undefined {
  if (placeId === NEW_PLACE) return newPlace.point;
  const place = places.find(({ saved_location_id }) => saved_location_id === placeId);
  return place && toLatLng(place);
}

interface Station {
  station_id: string;
}

interface Offered {
  stations: readonly Station[];
  kind: CartKind;
  /** Without a place, none of the points is the nearest. */
  hasPlace?: boolean;
}

/**
 * The pickup point that was tapped, or none once it is not listed any more. Until one is tapped, the point of the last
 * order, otherwise the best one near the customer. For food, and if the user is asked again, only a tap counts.
 */
export function stationInUse(
  { stationId, lastStationId, asksStation }: CheckoutChoices,
  { stations, kind, hasPlace = true }: Offered,
): string | undefined {
  const listed = (id: string | undefined) => stations.find(({ station_id }) => station_id === id)?.station_id;
  if (stationId || asksStation || kind === 'food') return listed(stationId);
  return listed(lastStationId) ?? (hasPlace ? stations[0]?.station_id : undefined);
}
