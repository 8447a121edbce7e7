import { location } from '@marevo/device';
import type { PlacePoint } from './placePoint';

const TIME_LIMIT_MS = 15_000;
const LARGEST_RADIUS_M = 150;

/** Where the phone is, for a place that must be found again. A vague reading is refused, not pinned to a wrong spot. */
export async function capturePropertyPosition(): Promise<PlacePoint> {
  if (!(await location.askPermission())) {
    throw new Error('Location permission was not given. Choose the place instead.');
  }
  const { latitude, longitude, accuracyMeters } = await location
    .currentPosition({ timeLimitMs: TIME_LIMIT_MS })
    .catch(() => {
      throw new Error('Could not find your location. Choose the place instead.');
    });
  if (accuracyMeters === undefined || !(accuracyMeters <= LARGEST_RADIUS_M)) {
    throw new Error('Your phone could not find the property closely enough. Try again outside, or choose the place.');
  }
  return { latitude, longitude };
}
