import { location, type Position } from '@marevo/device';
import { startMapsAround } from './map/mapView';
import type { PlacePoint } from './placePoint';

/** How vague a position may be: goods that are sent there still find the person who waits. */
const LARGEST_RADIUS_M = 150;

/** Asks for permission, before each look for the position. */
export function allowClosePosition(): Promise<boolean> {
  // Forgets where the phone was hours ago, even if it isn't found now.
  startMapsAround();
  return location.askPermission(
    'Allow location access to use your location.',
    'Allow precise location to use your location.',
  );
}

/** The position as a place, or nothing if it is vague: the next map then begins around it. */
export function closePosition({ latitude, longitude, accuracyMeters = 0 }: Position): PlacePoint | undefined {
  const point = { latitude, longitude };
  const isClose = accuracyMeters <= LARGEST_RADIUS_M;
  startMapsAround(isClose ? undefined : point);
  return isClose ? point : undefined;
}
