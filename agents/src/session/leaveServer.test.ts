/*
 * Checks that leaving gives up the push token and ends the session even with a silent server, and
 * that what failed offline is made up for later.
 */
import { push } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { setOnline } from '@marevo/ui';
import { setBaseUrl } from './apiAddress';
import { setBearerToken } from './bearerToken';
import { finishEndingAlerts } from './endAlerts';
import { leaveServer } from './leaveServer';

const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  jest.useFakeTimers();
  resetDevice();
  setOnline(true);
  setBearerToken(undefined);
  setBaseUrl('https://api.test');
});

it('gives up the push token although the server never answers', async () => {
  const fetch = jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => undefined));
  void leaveServer('t1');
  // This is `PUSH_MS`: the race in `leaveServer` ends, and the logout goes out while the DELETE
  // still hangs.
  await wait(2000);
  expect(push.unregister).toHaveBeenCalledTimes(1);
  const call = (path: string, method: string, body?: string) => [
    `https://api.test${path}`,
    expect.objectContaining({ method, body, headers: expect.objectContaining({ Authorization: 'Bearer t1' }) }),
  ];
  expect(fetch.mock.calls).toEqual([
    call('/agents/order-alert-device', 'DELETE', '{"token":"push-token"}'),
    call('/auth/logout', 'POST'),
  ]);
});

it.each([
  ['when the connection is back', () => setOnline(true)],
  ['at the next start', finishEndingAlerts],
])('gives up what it could not give up offline %s, unless somebody has signed in', async (_, goOn) => {
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  // Fails once only, so the later attempt can succeed.
  jest.mocked(push.unregister).mockRejectedValueOnce(new Error('No connection'));
  await leaveServer('t1');
  // `leaveServer` doesn't await `endAlerts`, so its note may still be on the way to storage.
  await wait(0);
  expect(answers.storedItems.size).toBe(1);

  setBearerToken('t2');
  await finishEndingAlerts();
  // Still the one failed attempt: with "t2" signed in, `isSignedIn` holds the clean-up back.
  expect(push.unregister).toHaveBeenCalledTimes(1);

  setBearerToken(undefined);
  await goOn();
  await wait(0);
  expect(push.unregister).toHaveBeenCalledTimes(2);
  // The note is gone, so no later start tries again.
  expect(answers.storedItems.size).toBe(0);
});
