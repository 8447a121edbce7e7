import { location, type Position } from '@marevo/device';
import { startMapsAround } from './map/mapView';
import type { PlacePoint } from './placePoint';

/** Goods that are sent there still find whoever waits. */
const LARGEST_RADIUS_M = 150;

/** Asked before each look for the position. */
export function allowClosePosition(): Promise<boolean> {
  // Where the phone was hours ago is forgotten, also if it isn't found now.
  startMapsAround();
  return location.askPermission(
    'Allow location access to use your location.',
    'Allow precise location to use your location.',
  );
}

/** The position as a place, or nothing where it is vague: the next map begins around it. */
export function closePosition({ latitude, longitude, accuracyMeters = 0 }: Position): PlacePoint | undefined {
  const point = { latitude, longitude };
  const isClose = accuracyMeters <= LARGEST_RADIUS_M;
  startMapsAround(isClose ? undefined : point);
  return isClose ? point : undefined;
}
