import { answers, resetDevice } from '@marevo/device/testing';
import { capturePropertyPosition } from './capturePropertyPosition';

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
