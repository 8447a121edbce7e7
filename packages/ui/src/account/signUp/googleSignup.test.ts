/*
 * Checks which invitation code a sign-up sends and which codes remain stored afterwards. The real
 * referral and worker invite modules run here; only the request and localStorage are replaced.
 * Codes are stored first, then the sign-up runs, then the request body and what is left are
 * compared.
 */
import { configureAccountKit } from '../accountKitConfig';
import type { AppKey } from '../appKey';
import { pendingReferral, rememberReferralCode } from '../referral/referral';
import { clearWorkerInvite, pendingWorkerInvite, setWorkerInvite } from '../referral/workerInvite';
import { googleSignup } from './googleSignup';
import type { RegistrationDetails } from './registrationDetails';

const request = jest.fn();
const stored = new Map<string, string>();
const WORKER = 'WABCDEFGH23';

beforeEach(() => {
  stored.clear();
  request.mockReset().mockResolvedValue({});
  Object.assign(globalThis, {
    localStorage: {
      // The browser's own getItem gives null for a missing key, and a Map gives undefined.
      getItem: (key: string) => stored.get(key) ?? null,
      setItem: (key: string, value: string) => stored.set(key, value),
      removeItem: (key: string) => stored.delete(key),
    },
  });
});
afterEach(() => {
  clearWorkerInvite();
  Object.assign(globalThis, { localStorage: undefined });
});

const signUp = (app: AppKey, invitationCode?: string) => {
  const device = { label: 'Test', platform: 'android' };
  configureAccountKit({ app, request, device: () => device });
  // The cast leaves out the other details, which googleSignup only passes on.
  const details = { fullName: 'Sarah Namutebi', invitationCode } as RegistrationDetails;
  return googleSignup({ googleSignupToken: 'g1', details, device });
};

// A typed code wins over the worker's, and that one over the stored referral. Two blanks trim to
// nothing, so the second row falls back to the worker's code. Only RIDER keeps a code here, and
// storing it turns "typed22" into "TYPED22"; a worker's code is not kept even there.
it.each<[AppKey, string | undefined, string | undefined, string | undefined, string | undefined]>([
  // app, typed, worker's code → sent, kept; FRIEND22 is the stored referral code
  ['MAREVO_AGENT', 'TYPED22', WORKER, 'TYPED22', undefined],
  ['MAREVO_AGENT', '  ', WORKER, WORKER, undefined],
  ['MAREVO_AGENT', undefined, undefined, 'FRIEND22', undefined],
  ['RIDER', 'typed22', undefined, 'typed22', 'TYPED22'],
  ['RIDER', undefined, WORKER, WORKER, undefined],
])('%s, typed "%s", worker code %s: sends %s and keeps %s', async (app, typed, worker, sent, kept) => {
  rememberReferralCode('friend22');
  if (worker) setWorkerInvite(worker);
  await signUp(app, typed);
  expect(request.mock.calls[0][1].body.invitationCode).toBe(sent);
  expect(pendingReferral().code).toBe(kept);
  expect(pendingWorkerInvite()).toBeUndefined();
});

// The codes are cleared only after the request has succeeded, so a failed attempt can be repeated
// with the same ones.
it('keeps all codes when the sign-up fails', async () => {
  rememberReferralCode('FRIEND22');
  setWorkerInvite(WORKER);
  request.mockRejectedValue(new Error('Network request failed'));
  await expect(signUp('MAREVO_AGENT')).rejects.toThrow('Network request failed');
  expect(pendingReferral().code).toBe('FRIEND22');
  expect(pendingWorkerInvite()).toBe(WORKER);
});
