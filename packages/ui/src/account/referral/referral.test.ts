import { configureAccountKit } from '../accountKitConfig';
import { captureReferralLink, pendingReferral, settledReferral } from './referral';
import { clearWorkerInvite, pendingWorkerInvite, setWorkerInvite } from './workerInvite';

const request = jest.fn();
const stored = new Map<string, string>();

/** The kit as a web page in a browser. */
function openPage(search: string) {
  Object.assign(globalThis, {
    location: { search },
    localStorage: {
      getItem: (key: string) => stored.get(key) ?? null,
      setItem: (key: string, value: string) => stored.set(key, value),
      removeItem: (key: string) => stored.delete(key),
    },
  });
}

beforeEach(() => {
  jest.useFakeTimers();
  stored.clear();
  request.mockReset();
  configureAccountKit({ app: 'CUSTOMER', request, device: () => ({ label: 'Test', platform: 'web' }) });
});
afterEach(() => {
  jest.useRealTimers();
  clearWorkerInvite();
  Object.assign(globalThis, { location: undefined, localStorage: undefined });
});

it('on a phone knows only a typed worker code', async () => {
  expect(await settledReferral()).toEqual({});
  expect(pendingWorkerInvite()).toBeUndefined();
  expect(setWorkerInvite(' wabcdefgh23 ')).toBe(true);
  expect(setWorkerInvite('WABCDEFGH234')).toBe(false);
  expect(pendingWorkerInvite()).toBe('WABCDEFGH23');
});

it.each([
  ['?invite=%20wabcdefgh23%20', 'WABCDEFGH23'],
  ['?invite=WABCDEFGH01', undefined],
  ['?invite=XABCDEFGH23', undefined],
])('reads the worker code of the page %s', (search, code) => {
  openPage(search);
  expect(pendingWorkerInvite()).toBe(code);
  expect(stored.get('marevo.workerInvite')).toBe(code);
});

it.each([
  ['?ref=nakato24', true, { code: 'NAKATO24', visitorToken: 'issued' }],
  ['?ref=nakato24', false, { visitorToken: 'issued' }],
  ['?ref=ABCDE', true, {}],
])('captures the code of the page %s when the server accepts it: %s', async (search, captured, kept) => {
  openPage(search);
  request.mockResolvedValue({ captured, visitorToken: 'issued' });
  await Promise.all([captureReferralLink(), captureReferralLink()]);
  expect(pendingReferral()).toEqual(kept);
  expect(request).toHaveBeenCalledTimes('visitorToken' in kept ? 1 : 0);
});

it('tries three times while the session changes, and who waits for it waits to the end', async () => {
  openPage('?ref=NAKATO24');
  request.mockRejectedValue(new Error('Session changed during request.'));
  void captureReferralLink();
  let settled = false;
  void settledReferral().then(() => {
    settled = true;
  });
  for (const [ms, calls] of [
    [149, 1],
    [1, 2],
    [299, 2],
    [1, 3],
  ] as const) {
    expect(settled).toBe(false);
    await jest.advanceTimersByTimeAsync(ms);
    expect(request).toHaveBeenCalledTimes(calls);
  }
  expect(settled).toBe(true);
  expect(pendingReferral()).toEqual({});
});
