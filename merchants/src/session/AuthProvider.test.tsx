/*
 * Runs the provider over a simulated phone store and a mocked `fetch`, and checks that the session
 * in React and the token in the API client change together. Tests that need a stored sign-in call
 * `keep` before they mount, since the store is read on mount. `open` returns once that read has
 * settled; the test of an interrupted read mounts the hook itself.
 */
import { answers, resetDevice } from '@marevo/device/testing';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { apiFetch } from '../api/apiFetch';
import { getAuthToken, setAuthToken, setBaseUrl } from '../api/clientSession';
import { AuthProvider } from './AuthProvider';
import { useMyPermissions } from './capabilities';
import { type MerchantSession, useAuth } from './MerchantAuthContext';

const KEY = 'marevo_merchants_session';
const session = (token: string, expiresAt = '2099-01-01T00:00:00Z'): MerchantSession => ({
  token,
  merchantId: 'm1',
  expiresAt,
  actorType: 'MERCHANT',
});
const keep = (kept: object | string) => {
  const value = typeof kept === 'string' ? kept : JSON.stringify(kept);
  answers.secureItems.set(KEY, { value, accessibility: 'whenUnlocked' });
};

const open = async () => {
  const { result } = renderHook(useAuth, { wrapper: AuthProvider });
  await waitFor(() => expect(result.current.loading).toBe(false));
  return result;
};

beforeEach(() => {
  resetDevice();
  setBaseUrl('https://api.test');
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{}'));
});

// An end in 2020 lies before now, so the session is dropped. An empty end parses to NaN, which is
// not less than now, so `t1` stays. `{}` has no token, and the cut-off JSON throws, which
// `restore` turns into null.
it.each([
  ['a sign-in', session('t1'), 't1'],
  ['one that has ended', session('t1', '2020-01-01T00:00:00Z'), null],
  ['one without a readable end', session('t1', ''), 't1'],
  ['something else', {}, null],
  ['nothing from a damaged one', '{"token":', null],
])('restores %s', async (_, kept, token) => {
  keep(kept);
  const auth = await open();
  expect([auth.current.session?.token ?? null, getAuthToken()]).toEqual([token, token]);
});

it('is not signed in again by a quick sign-out after the sign-in', async () => {
  const auth = await open();
  act(() => auth.current.login(session('t2')));
  // The write that `login` began is not awaited, so the removal can be asked for while it still
  // runs. The store must end up empty all the same.
  act(() => auth.current.logout());
  await waitFor(() => expect(auth.current.session).toBeNull());
  await waitFor(() => expect(answers.secureItems.has(KEY)).toBe(false));
  expect(getAuthToken()).toBeNull();
});

it('signs out when the server no longer takes the token', async () => {
  keep(session('t1'));
  const auth = await open();
  jest.mocked(fetch).mockResolvedValueOnce(new Response('{}', { status: 401 }));
  await act(() => expect(apiFetch('/merchants/me')).rejects.toThrow('Request failed with status 401'));
  expect(auth.current.session).toBeNull();
  await waitFor(() => expect(answers.secureItems.has(KEY)).toBe(false));
});

it.each([
  ['a sign-out', (auth: ReturnType<typeof useAuth>) => auth.logout()],
  ['the end of the screen', (_: unknown, unmount: () => void) => unmount()],
])('signs nobody in after %s while the phone is being read', async (_, end) => {
  keep(session('t1'));
  // The unmount case never sets a token itself, so one left in the client from before would still
  // be there at the last check.
  setAuthToken(null);
  const { result, unmount } = renderHook(useAuth, { wrapper: AuthProvider });
  expect(result.current.loading).toBe(true);
  act(() => end(result.current, unmount));
  // The token is null already, so `waitFor` would pass at once. Real time has to go by for the
  // late read to arrive and be ignored.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(getAuthToken()).toBeNull();
});

it('gives nobody the rights of the member before', async () => {
  // Both members share `m1`, so comparing merchant ids can't tell their records apart. Only the
  // session number in the query key does.
  const members: Record<string, object> = {
    'Bearer t1': { merchantId: 'm1', permissions: ['wholesale.manage'] },
    'Bearer t2': { merchantId: 'm1', permissions: [] },
  };
  jest
    .mocked(fetch)
    .mockImplementation(
      async (_, options) =>
        new Response(JSON.stringify(members[new Headers(options?.headers).get('Authorization') ?? ''])),
    );
  const queries = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  const { result } = renderHook(() => ({ ...useAuth(), permissions: useMyPermissions() }), {
    wrapper: ({ children }) => (
      <QueryClientProvider client={queries}>
        <AuthProvider>{children}</AuthProvider>
      </QueryClientProvider>
    ),
  });
  await waitFor(() => expect(result.current.loading).toBe(false));
  act(() => result.current.login(session('t1')));
  await waitFor(() => expect(result.current.permissions).toEqual(['wholesale.manage']));
  act(() => result.current.login(session('t2')));
  // Checked before the second answer can arrive: the rights may be unknown here, but not those of
  // `t1`, whose record is still cached.
  expect(result.current.permissions ?? []).toEqual([]);
  await waitFor(() => expect(result.current.permissions).toEqual([]));
});
