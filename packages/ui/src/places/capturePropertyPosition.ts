import { location } from '@marevo/device';
import { allowClosePosition, closePosition } from './closePosition';
import type { PlacePoint } from './placePoint';

const TIME_LIMIT_MS = 15_000;

/** Where the phone is, for a place that must be found again. A vague reading is refused, not pinned to a wrong spot. */
export async function capturePropertyPosition(): Promise<PlacePoint> {
  if (!(await allowClosePosition())) {
    throw new Error('Location permission was not given. Choose the place instead.');
  }
  const position = await location.currentPosition({ timeLimitMs: TIME_LIMIT_MS }).catch(() => {
    throw new Error('Could not find your location. Choose the place instead.');
  });
  const point = closePosition(position);
  if (!point || position.accuracyMeters === undefined) {
    throw new Error('Your phone could not find the property closely enough. Try again outside, or choose the place.');
  }
  return point;
}
