/*
 * Checks locationProvider against a simulated device whose answers the tests set: first the
 * permission, then how vague a position may be.
 */
import { location } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { locationProvider } from './locationProvider';

beforeEach(resetDevice);

it('answers the position once it may', async () => {
  const { latitude, longitude } = answers.position ?? {};
  expect(await locationProvider.getCurrentPosition()).toEqual({ latitude, longitude });
  answers.locationAllowed = false;
  await expect(locationProvider.getCurrentPosition()).rejects.toThrow('Location permission was denied.');
  // One call for two requests: the refused one ends before the device is asked for a position.
  expect(location.currentPosition).toHaveBeenCalledTimes(1);
});

it.each([
  ['up to 150 m', 150, true],
  ['that names no radius', undefined, true],
  ['that may be streets away', 151, false],
])('for where goods go, a position %s: %s m', async (_, accuracyMeters, counts) => {
  const point = { latitude: 0.31, longitude: 32.58 };
  answers.position = { ...point, accuracyMeters };
  // A rejection becomes undefined, so one assertion serves both outcomes: 150 m gives the point,
  // 151 m nothing.
  const found = await locationProvider.getClosePosition().catch(() => undefined);
  expect(found).toEqual(counts ? point : undefined);
  expect(await locationProvider.getCurrentPosition()).toEqual(point);
});
