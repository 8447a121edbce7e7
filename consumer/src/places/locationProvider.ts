import { location } from '@marevo/device';

/** A phone that has been off may look for satellites for half a minute. */
const TIME_LIMIT_MS = 30_000;

export const locationProvider = {
  /** Asks for the permission first. */
  async getCurrentPosition(): Promise<{ latitude: number; longitude: number }> {
    if (!(await location.askPermission())) throw new Error('Location permission was denied.');
    const { latitude, longitude } = await location.currentPosition({ timeLimitMs: TIME_LIMIT_MS });
    return { latitude, longitude };
  },
};
