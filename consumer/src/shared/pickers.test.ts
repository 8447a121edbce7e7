import { discardFile } from '@marevo/device';
import { resetDevice } from '@marevo/device/testing';
import { setAuthToken } from '../api/clientSession';
import { locationProvider } from '../places/locationProvider';
import { pickImage, pickVideo } from './pickers';

beforeEach(resetDevice);

it.each([
  ['photo', pickImage, 0],
  ['video', pickVideo, 1],
  ['position', locationProvider.getCurrentPosition, 0],
])('hands no %s of one customer to the next, and leaves no copy', async (token, pick, copies) => {
  const picked = pick();
  setAuthToken(token);
  await expect(picked).rejects.toThrow('Account changed.');
  expect(discardFile).toHaveBeenCalledTimes(copies);
});
