import { getCurrentPositionAsync, getLastKnownPositionAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { Alert } from 'react-native';
import { location } from './location';

jest.mock('expo-location', () => ({
  LocationAccuracy: { High: 4 },
  getCurrentPositionAsync: jest.fn(),
  getLastKnownPositionAsync: jest.fn(),
  requestForegroundPermissionsAsync: jest.fn(),
}));

const at = (latitude: number) => ({ coords: { latitude, longitude: 32.58, accuracy: 12 } }) as never;

it('gives up at the time limit', async () => {
  jest.mocked(getCurrentPositionAsync).mockReturnValue(new Promise(() => undefined));
  await expect(location.currentPosition({ timeLimitMs: 5 })).rejects.toThrow('No position within the time limit.');
});

it('takes a known position only where an older one will do', async () => {
  jest.mocked(getCurrentPositionAsync).mockResolvedValue(at(0.31));
  jest.mocked(getLastKnownPositionAsync).mockResolvedValue(at(0.29));
  const limit = { timeLimitMs: 1000 };
  expect(await location.currentPosition(limit)).toEqual({ latitude: 0.31, longitude: 32.58, accuracyMeters: 12 });
  expect(await location.currentPosition({ ...limit, maxAgeMs: 30_000 })).toMatchObject({ latitude: 0.29 });
});

const allowed = (accuracy: string) => ({ granted: true, canAskAgain: true, android: { accuracy } });
it.each([
  ['who may still be asked', { granted: false, canAskAgain: true }, []],
  ['who has refused for good', { granted: false, canAskAgain: false }, ['Allow it.']],
  ['who allows about where they are', allowed('coarse'), ['Allow it precisely.']],
  ['who allows it', allowed('fine'), []],
])('leads to the settings after a tap of one %s, and never by itself', async (_, answer, titles) => {
  const alert = jest.spyOn(Alert, 'alert').mockReset();
  jest.mocked(requestForegroundPermissionsAsync).mockResolvedValue(answer as never);
  expect(await location.askPermission()).toBe(answer.granted);
  expect(alert).not.toHaveBeenCalled();
  await location.askPermission('Allow it.', 'Allow it precisely.');
  expect(alert.mock.calls.map(([title]) => title)).toEqual(titles);
});
