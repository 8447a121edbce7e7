import { location } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { locationProvider } from './locationProvider';

beforeEach(resetDevice);

it('answers the position once it may', async () => {
  const { latitude, longitude } = answers.position ?? {};
  expect(await locationProvider.getCurrentPosition()).toEqual({ latitude, longitude });
  answers.locationAllowed = false;
  await expect(locationProvider.getCurrentPosition()).rejects.toThrow('Location permission was denied.');
  expect(location.currentPosition).toHaveBeenCalledTimes(1);
});
