import type { LatLng } from '../api/calls/mapping';
import type { SavedLocation } from '../api/calls/savedLocations';
import { distance, toLatLng } from './latLng';

/** How near a saved place has to be. A customer's stall is often 100 m from their home, and is another place. */
const SAME_HOUSE_M = 50;

/** Returns the id of the saved place at a point: the nearest, if there are several. */
export function placeBeside(point: LatLng, places: readonly SavedLocation[]): string | undefined {
  const near = places
    .map((place) => ({ id: place.saved_location_id, metres: distance(toLatLng(place), point) }))
    .filter(({ metres }) => metres <= SAME_HOUSE_M);
  return near.sort((one, other) => one.metres - other.metres)[0]?.id;
}
