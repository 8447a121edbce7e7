/*
 * Follows a sign-in through its life: restored from the secure store, made by `login`, and ended
 * by the customer, the server or the clock. The real provider runs over a fake device, a fake
 * `fetch` and fake timers, so hours pass at once. `open` mounts it and lets the restore finish.
 * The checks cover the state that screens see as well as the token in the client and what is left
 * in the store.
 */
import { answers, push, resetDevice, secureStore, settings } from '@marevo/device/testing';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AppState } from 'react-native';
import { apiFetch } from '../api/apiFetch';
import { getAuthToken, getCustomerScope, setAuthToken } from '../api/clientSession';
import { AuthProvider } from './AuthProvider';
import { useAuth } from './ConsumerAuthContext';
import type { ConsumerSession } from './ConsumerSession';
import { getDeliveryPin, saveDeliveryPin } from './savedDeliveryPins';

const KEY = 'marevo_consumer_session';
const HOUR = 3_600_000;
const ended = 'Your sign-in has ended. Continue with Google to sign in again.';

let server: jest.SpyInstance<Promise<Response>, Parameters<typeof fetch>>;
const onSessionChange = jest.fn();
const session = (change: Partial<ConsumerSession> = {}): ConsumerSession => ({
  token: 't1',
  customerId: 'c1',
  expiresAt: new Date(Date.now() + 3 * HOUR).toISOString(),
  ...change,
});
/**
 * Writes straight into the fake store, as if an earlier run of the app had left the value there.
 */
const keep = (value: unknown) =>
  answers.secureItems.set(KEY, { value: JSON.stringify(value), accessibility: 'whenUnlocked' });
const kept = () => answers.secureItems.get(KEY)?.value;

const wrapper = ({ children }: { children: ReactNode }) => (
  <AuthProvider onSessionChange={onSessionChange}>{children}</AuthProvider>
);

async function open() {
  const { result } = renderHook(useAuth, { wrapper });
  // The first render has no session yet but says that it is loading, so screens can tell this from
  // being signed out.
  expect(result.current).toMatchObject({ session: null, loading: true });
  await wait();
  return result;
}
/**
 * Even 0 ms is of use: it runs the timers that are due and lets pending promises finish, inside
 * `act`.
 */
const wait = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  jest.useFakeTimers();
  resetDevice();
  // The token lives in the client module and would outlast the provider of the test before.
  setAuthToken(null);
  onSessionChange.mockReset();
  // Makes a new response for each call, since a body can be read only once.
  server = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{}'));
});

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('restores the sign-in of the last run', async () => {
  keep(session());
  const auth = await open();
  expect(auth.current).toMatchObject({ session: { customerId: 'c1' }, loading: false, sessionNotice: null });
  expect([getAuthToken(), getCustomerScope()]).toEqual(['t1', 'c1']);
});

it.each([
  ['nothing', undefined, null],
  ['an expired one', session({ expiresAt: '2020-01-01T00:00:00Z' }), 'Continue with Google to sign in again.'],
  ['one not registered yet', session({ provisional: true }), 'Continue with Google to sign in again.'],
  ['one without a customer', session({ customerId: ' ' }), 'Continue with Google to sign in again.'],
])('asks for a sign-in when it finds %s', async (_, stored, sessionNotice) => {
  if (stored) keep(stored);
  const auth = await open();
  expect(auth.current).toMatchObject({ session: null, loading: false, restoreFailed: false, sessionNotice });
  // A stored sign-in that can't be used is also erased, so the next start doesn't find it again.
  expect(kept()).toBeUndefined();
});

it('never signs in by phone number unless the build asks for it', async () => {
  // A phone number alone must not be enough: the login stays off, and no request goes out. The
  // cast is there because the setting has a narrower type.
  jest.replaceProperty(settings, 'devAutoLoginPhone', '+256700000001' as '');
  expect((await open()).current.session).toBeNull();
  expect(server).not.toHaveBeenCalled();

  jest.replaceProperty(settings, 'devLoginEnabled', true as false);
  const { expiresAt } = session();
  // The server names the customer in `actor.id`, which must come out as `customerId` in the
  // session.
  server.mockResolvedValueOnce(
    new Response(JSON.stringify({ token: 't2', actor: { type: 'CUSTOMER', id: 'c2' }, expiresAt })),
  );
  expect((await open()).current.session).toEqual({ token: 't2', customerId: 'c2', expiresAt });
  expect(server.mock.lastCall?.[1]?.body).toBe('{"actorType":"CUSTOMER","phone":"+256700000001"}');
});

it('gives up a secure store that does not answer in time, and does not take its late answer', async () => {
  // The store answers after 13 seconds. After 12 the provider must have given up, and the last
  // second brings the late answer, which must change nothing.
  const late = new Promise<string>((resolve) => setTimeout(resolve, 13_000, JSON.stringify(session())));
  jest.mocked(secureStore.get).mockReturnValueOnce(late);
  const auth = await open();
  await wait(12_000);
  expect(auth.current).toMatchObject({ session: null, loading: false, restoreFailed: true });
  await wait(1000);
  expect(auth.current.session).toBeNull();
});

it('tries again, or forgets what it could not read', async () => {
  keep(session());
  // Two refusals: one for the first read, one for the retry.
  jest.mocked(secureStore.get).mockRejectedValueOnce(new Error('Locked')).mockRejectedValueOnce(new Error('Locked'));
  const auth = await open();
  expect(auth.current.restoreFailed).toBe(true);
  act(() => auth.current.retryRestore());
  expect(auth.current).toMatchObject({ loading: true, restoreFailed: false });
  await wait();
  expect(auth.current.restoreFailed).toBe(true);

  act(() => auth.current.resetRestore());
  // Forgetting takes a moment too, and a login in between is turned away.
  expect(() => auth.current.login(session())).toThrow('Marevo is still opening. Try again.');
  await wait();
  expect(auth.current).toMatchObject({ loading: false, sessionNotice: 'Continue with Google to sign in again.' });
  expect(kept()).toBeUndefined();
});

it('signs in, also where nothing can be stored, and out', async () => {
  const auth = await open();
  expect(() => auth.current.login(session({ token: '' }))).toThrow('Could not sign in.');
  // The listener must run before the new token is set, so that it still finds the client without
  // one.
  onSessionChange.mockImplementation(() => expect(getAuthToken()).toBeNull());
  // Only the first write fails. The customer is signed in all the same, and `retryPersistence`
  // stores the session later.
  jest.mocked(secureStore.set).mockRejectedValueOnce(new Error('Full'));
  act(() => auth.current.login(session()));
  await wait();
  expect(auth.current).toMatchObject({ session: { token: 't1' }, persistenceFailed: true });
  act(() => auth.current.retryPersistence());
  await wait();
  expect(auth.current.persistenceFailed).toBe(false);
  expect(kept()).toContain('"t1"');

  // Clears the count of calls, and also the check above, which belongs to signing in.
  onSessionChange.mockReset();
  await saveDeliveryPin('o1', '4821');
  act(() => auth.current.logout());
  expect(auth.current).toMatchObject({ session: null, sessionNotice: null });
  expect([getAuthToken(), onSessionChange.mock.calls.length]).toEqual([null, 1]);
  // The token is gone from the client by now, yet the request that ends the session on the server
  // must still carry it.
  const [url, request] = server.mock.lastCall ?? [];
  expect([url, new Headers(request?.headers).get('Authorization')]).toEqual([
    'http://127.0.0.1:4010/auth/logout',
    'Bearer t1',
  ]);
  await wait();
  expect(kept()).toBeUndefined();
  expect(push.unregister).toHaveBeenCalledTimes(1);
  // The same customer signs in again, so a missing PIN means that signing out erased it, and not
  // that it belongs to somebody else.
  act(() => auth.current.login(session()));
  await wait();
  expect(await getDeliveryPin('o1')).toBeNull();
});

it('ends the sign-in when the server rejects it', async () => {
  keep(session());
  const auth = await open();
  // Set after the restore, so that the call for the orders is the one to be rejected. The caller
  // still gets the 401, and the session ends besides.
  server.mockResolvedValueOnce(new Response('{}', { status: 401 }));
  await act(async () => {
    await expect(apiFetch('/consumer/orders')).rejects.toMatchObject({ status: 401 });
  });
  expect(auth.current).toMatchObject({ session: null, sessionNotice: ended });
});

it('ends the sign-in at its end, also when the phone has slept', async () => {
  // Must be in place before the provider mounts, or the handler it registers would not be
  // recorded.
  const toFront = jest.spyOn(AppState, 'addEventListener');
  keep(session());
  const auth = await open();
  // One millisecond before the end the session still holds; the next one ends it.
  await wait(3 * HOUR - 1);
  expect(auth.current.session).not.toBeNull();
  await wait(1);
  expect(auth.current).toMatchObject({ session: null, sessionNotice: ended });

  act(() => auth.current.login(session()));
  // Moves the clock 4 hours on without firing timers, as on a sleeping phone. The session lasts 3,
  // so coming to the front must notice that it is over.
  jest.setSystemTime(Date.now() + 4 * HOUR);
  act(() => toFront.mock.lastCall?.[1]('active'));
  expect(auth.current.session).toBeNull();
});
