import { learnServerTime, serverNow } from './serverClock';

const HALF_AN_HOUR = 1_800_000;
const now = Date.parse('2026-03-02T09:00:00.400Z');

/** An answer that arrives now. */
const hear = ({ serverTime, tookMs = 100, ...headers }: { serverTime: number; tookMs?: number; age?: string }) =>
  learnServerTime(
    new Response('', { headers: { date: new Date(serverTime).toUTCString(), ...headers } }),
    Date.now() - tookMs,
  );

beforeEach(() => jest.useFakeTimers({ now }));

it('follows the server where the phone is wrong, and the phone where it is right', () => {
  hear({ serverTime: now });
  expect(serverNow()).toBe(now);
  // A slow answer leaves open how wrong the phone's clock is; the next one tells.
  hear({ serverTime: now - HALF_AN_HOUR, tookMs: 15_000 });
  hear({ serverTime: now - HALF_AN_HOUR });
  expect(Math.abs(serverNow() - (now - HALF_AN_HOUR))).toBeLessThan(1_100);

  hear({ serverTime: now - 3 * HALF_AN_HOUR, age: '3600' });
  learnServerTime(new Response(''), now);
  expect(Math.abs(serverNow() - (now - HALF_AN_HOUR))).toBeLessThan(1_100);

  // The owner sets the phone's clock right.
  jest.setSystemTime(now - HALF_AN_HOUR);
  hear({ serverTime: now - HALF_AN_HOUR });
  expect(Math.abs(serverNow() - Date.now())).toBeLessThan(1_100);
});
