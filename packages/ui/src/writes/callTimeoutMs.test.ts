import { callTimeoutMs } from './callTimeoutMs';

it.each([
  ['a read', 'GET', 0, 20],
  ['a long text', 'POST', 20_000, 30],
  ['a photo', 'POST', 400_000, 120],
  ['four of them', 'POST', 1_600_000, 200],
])('gives %s its time', (_, method, length, seconds) => {
  expect(callTimeoutMs(method, 'x'.repeat(length))).toBe(seconds * 1000);
});
