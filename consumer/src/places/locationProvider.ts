import { location } from '@marevo/device';
import { whileServed } from '../api/clientSession';

/** A phone that has been off may look for satellites for half a minute. */
const TIME_LIMIT_MS = 30_000;

export const locationProvider = {
  /** Asks for the permission first. */
  getCurrentPosition: (): Promise<{ latitude: number; longitude: number }> => whileServed(locate()),
};

async function locate() {
  if (!(await location.askPermission())) throw new Error('Location permission was denied.');
  const { latitude, longitude } = await location.currentPosition({ timeLimitMs: TIME_LIMIT_MS });
  return { latitude, longitude };
}
