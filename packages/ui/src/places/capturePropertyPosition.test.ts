import type { Position } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { capturePropertyPosition } from './capturePropertyPosition';
import { firstView } from './map/mapView';

const at = (accuracyMeters?: number) => ({ latitude: 0.3, longitude: 32.6, accuracyMeters });

beforeEach(resetDevice);

it.each([
  ['a close reading', true, at(150), { latitude: 0.3, longitude: 32.6 }],
  ['a vague reading', true, at(150.1), /closely enough/],
  ['a reading that names no radius', true, at(), /closely enough/],
  ['no reading in time', true, null, 'Could not find your location. Choose the place instead.'],
  ['no permission', false, at(5), 'Location permission was not given. Choose the place instead.'],
])('with %s', async (_, locationAllowed, position, outcome) => {
  Object.assign(answers, { locationAllowed, position });
  const capture = capturePropertyPosition();
  if (outcome instanceof RegExp || typeof outcome === 'string') await expect(capture).rejects.toThrow(outcome);
  else expect(await capture).toEqual(outcome);
});

it('has the next map begin around a vague reading, until there is a better one', async () => {
  const firstMap = async (position: Position) => {
    Object.assign(answers, { locationAllowed: true, position });
    await capturePropertyPosition().catch(() => undefined);
    return firstView(undefined, true);
  };
  expect(await firstMap(at(2000))).toEqual({ center: { latitude: 0.3, longitude: 32.6 }, zoom: 13 });
  expect((await firstMap(at(20))).zoom).toBe(6);
});
