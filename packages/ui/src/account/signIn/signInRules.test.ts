import { configureAccountKit } from '../accountKitConfig';
import type { AppKey } from '../appKey';
import type { SignupDraft } from '../signUp/signupDraft';
import { registrationNeedsGoogle } from './registrationNeedsGoogle';
import { sameRegistrationDraft } from './sameRegistrationDraft';
import { sessionProblem } from './sessionProblem';

const MINUTE = 60_000;

describe('whether a session can be used', () => {
  const session = (change: object = {}) => ({
    token: 't1',
    actor: { type: 'MAREVO_AGENT', id: 'a1' },
    expiresAt: new Date(Date.now() + MINUTE).toISOString(),
    ...change,
  });
  const customer = { actor: { type: 'CUSTOMER', id: 'c1' } };

  const expired = { expiresAt: new Date(Date.now()).toISOString() };
  const OTHER_ACCOUNT = expect.stringContaining('another Google account');

  it.each<[string, AppKey, unknown, unknown]>([
    ["an agent's in the agents app", 'MAREVO_AGENT', session(), undefined],
    ["a customer's in the agents app", 'MAREVO_AGENT', session(customer), OTHER_ACCOUNT],
    ["an applicant's in a partners' app", 'MERCHANT', session(customer), undefined],
    ['one without a token', 'MAREVO_AGENT', session({ token: '' }), OTHER_ACCOUNT],
    ["one that is over by the phone's clock", 'MERCHANT', session(expired), 'Check the date and time of this phone.'],
    ["a customer's that is over", 'MAREVO_AGENT', session({ ...customer, ...expired }), OTHER_ACCOUNT],
    ['one without an end', 'MAREVO_AGENT', session({ expiresAt: undefined }), OTHER_ACCOUNT],
    ['an answer without a session', 'MAREVO_AGENT', null, OTHER_ACCOUNT],
  ])('%s', (_, app, answer, problem) => {
    configureAccountKit({ app, request: jest.fn(), device: () => ({ label: 'Test', platform: 'android' }) });
    expect(sessionProblem(answer)).toEqual(problem);
  });
});

describe('a saved sign-up draft is used again', () => {
  const identity = '0123456789abcdef'.repeat(4);
  const email = 'sarah@example.com';
  const now = 1_800_000_000_000;
  const draft = { identity, email, savedAt: now - 14 * MINUTE } as SignupDraft;

  it.each<[string, Partial<SignupDraft>, string | undefined, boolean]>([
    ['for the same Google account', {}, identity, true],
    ['after 15 minutes', { savedAt: now - 15 * MINUTE }, identity, false],
    ['from the future', { savedAt: now + 1 }, identity, false],
    ['without a time', { savedAt: Number.NaN }, identity, false],
    ['for another person', {}, 'f'.repeat(64), false],
    ['for another address', { email: 'Sarah@example.com' }, identity, false],
    ['under an identity in capitals', { identity: identity.toUpperCase() }, identity.toUpperCase(), false],
    ['without an identity', {}, undefined, false],
  ])('%s', (_, change, returned, used) => {
    expect(Boolean(sameRegistrationDraft({ ...draft, ...change }, returned, email, now))).toBe(used);
  });
});

it('asks Google again only when the account may exist after a failed sign-up', () => {
  const statuses = [undefined, 0, 200, 299, 300, 400, 401, 403, 404, 408, 409, 410, 422, 429, 499, 500, 502];
  expect(statuses.filter(registrationNeedsGoogle)).toEqual([undefined, 0, 200, 299, 408, 409, 410, 500, 502]);
});
