import { withTimeLimit } from './withTimeLimit';

export type Position = { latitude: number; longitude: number; accuracyMeters?: number };

async function readPosition(maxAgeMs: number): Promise<Position> {
  const { getCurrentPositionAsync, getLastKnownPositionAsync, LocationAccuracy } = await import('expo-location');
  const recent = maxAgeMs > 0 ? await getLastKnownPositionAsync({ maxAge: maxAgeMs }) : null;
  const { coords } = recent ?? (await getCurrentPositionAsync({ accuracy: LocationAccuracy.High }));
  const { latitude, longitude, accuracy } = coords;
  return { latitude, longitude, accuracyMeters: accuracy ?? undefined };
}

export const location = {
  async askPermission(): Promise<boolean> {
    const { requestForegroundPermissionsAsync } = await import('expo-location');
    return (await requestForegroundPermissionsAsync()).granted;
  },

  /**
   * The position at high accuracy. Asks for no permission; fails without one and after the time limit, which a phone
   * indoors would otherwise overrun without end. A position that is known already will do when it is young enough.
   */
  currentPosition: ({ timeLimitMs, maxAgeMs = 0 }: { timeLimitMs: number; maxAgeMs?: number }): Promise<Position> =>
    withTimeLimit(() => readPosition(maxAgeMs), timeLimitMs, 'No position within the time limit.'),
};
