/*
 * Makes the bundler's settings under different API addresses and compares their cache versions:
 * another address must change the version, and the same address must give the same one again.
 */
import { join } from 'node:path';
import metroConfig from '../babel/metroConfig';

it('bundles anew when a build setting changes', () => {
  const cacheFor = (address: string) => {
    jest.replaceProperty(process, 'env', { ...process.env, EXPO_PUBLIC_API_ADDRESS: address });
    return metroConfig(join(__dirname, '../agents')).cacheVersion;
  };
  expect(cacheFor('https://staging.test')).not.toBe(cacheFor('https://live.test'));
  expect(cacheFor('https://live.test')).toBe(cacheFor('https://live.test'));
});
