import { location } from '@marevo/device';
import { allowClosePosition, closePosition, type PlacePoint } from '@marevo/ui';
import { whileServed } from '../api/clientSession';

/** A phone that has been off may look for satellites for half a minute. */
const TIME_LIMIT_MS = 30_000;

/** Both ask for the permission first. */
export const locationProvider = {
  /** Any position, however vague. After a tap, `reason` is given; see `askPermission`. */
  getCurrentPosition: (reason?: string): Promise<PlacePoint> => whileServed(locate(reason)),
  /** The position to which goods go, after a tap. Fails if it may be streets away. */
  getClosePosition: (): Promise<PlacePoint> => whileServed(locateClosely()),
};

async function locate(reason?: string) {
  requirePermission(await location.askPermission(reason));
  const { latitude, longitude } = await location.currentPosition({ timeLimitMs: TIME_LIMIT_MS });
  return { latitude, longitude };
}

async function locateClosely() {
  requirePermission(await allowClosePosition());
  const point = closePosition(await location.currentPosition({ timeLimitMs: TIME_LIMIT_MS }));
  if (!point) throw new Error('The position is too vague.');
  return point;
}

function requirePermission(isGiven: boolean) {
  if (!isGiven) throw new Error('Location permission was denied.');
}
