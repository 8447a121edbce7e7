import { offerAppSettings } from './phoneSettings';
import { withTimeLimit } from './withTimeLimit';

export type Position = { latitude: number; longitude: number; accuracyMeters?: number };

async function readPosition(maxAgeMs: number): Promise<Position> {
  const { getCurrentPositionAsync, getLastKnownPositionAsync, LocationAccuracy } = await import('expo-location');
  const recent = maxAgeMs > 0 ? await getLastKnownPositionAsync({ maxAge: maxAgeMs }) : null;
  // Otherwise browsers would return the last position, however old or vague: "Try again" would never help.
  const afresh = { accuracy: LocationAccuracy.High, maximumAge: 0 };
  const { coords } = recent ?? (await getCurrentPositionAsync(afresh));
  const { latitude, longitude, accuracy } = coords;
  return { latitude, longitude, accuracyMeters: accuracy ?? undefined };
}

export const location = {
  /**
   * Give the reasons only after a tap: a dialog with `reason` leads to the phone's settings if the user has refused for
   * good, and one with `precisely` if they allow only an approximate position.
   */
  async askPermission(reason?: string, precisely?: string): Promise<boolean> {
    const { requestForegroundPermissionsAsync } = await import('expo-location');
    const { granted, canAskAgain, android } = await requestForegroundPermissionsAsync();
    if (reason && !granted && !canAskAgain) offerAppSettings(reason);
    if (precisely && android?.accuracy === 'coarse') offerAppSettings(precisely);
    return granted;
  },

  /**
   * The position at high accuracy. Asks for no permission; fails without one and after the time limit, which a phone
   * indoors would otherwise overrun without end. A position that is known already will do when it is young enough.
   */
  currentPosition: ({ timeLimitMs, maxAgeMs = 0 }: { timeLimitMs: number; maxAgeMs?: number }): Promise<Position> =>
    withTimeLimit(() => readPosition(maxAgeMs), timeLimitMs, 'No position within the time limit.'),
};
