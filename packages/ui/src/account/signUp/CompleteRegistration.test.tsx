/*
 * Renders the registration screen with the account kit's request function, the navigation and
 * login replaced by mocks, then checks what the person sees and which mocks were called. Each test
 * gives the mocks their answers, mounts the screen through one helper and lets promises and timers
 * run through another. The clock is fake, so time moves only when a test advances it. Answers must
 * be set before the screen is opened or the button pressed, since the mocks are emptied before
 * each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccountNavProvider } from '../AccountNavProvider';
import { configureAccountKit } from '../accountKitConfig';
import type { AccountParams } from '../accountNavValue';
import type { AppKey } from '../appKey';
import { CompleteRegistration } from './CompleteRegistration';

const nav = { navigate: jest.fn(), replace: jest.fn(), goBack: jest.fn() };
const login = jest.fn();
const locations = jest.fn();
const signup = jest.fn();

const lists = {
  regions: [{ region: 'CENTRAL', name: 'Central' }],
  units: [{ unitId: 'wakiso', region: 'CENTRAL', name: 'Wakiso', type: 'DISTRICT' }],
};
const identity = 'a'.repeat(64);
const google = { googleSignupToken: 'g1', email: 'sarah@example.com', registrationIdentity: identity };
const details = {
  fullName: 'Sarah Namutebi',
  dateOfBirth: '1999-04-09',
  phoneNumber: '+256701234567',
  region: 'CENTRAL',
  administrativeUnitId: 'wakiso',
};
/**
 * Valid for a minute by the current clock; a test overrides one field, such as the actor, to get
 * an answer that must be turned down.
 */
const session = (change = {}) => ({
  token: 't1',
  actor: { type: 'MAREVO_AGENT', id: 'a1' },
  expiresAt: new Date(Date.now() + 60_000).toISOString(),
  ...change,
});

beforeEach(() => {
  jest.useFakeTimers();
  // A reset also drops the answers set by the test before, so the default lists have to be set
  // again after it.
  for (const call of [login, locations, signup, ...Object.values(nav)]) call.mockReset();
  locations.mockResolvedValue(lists);
});
afterEach(() => jest.useRealTimers());

/**
 * The async variant lets pending promises run as well as timers, even at 0 ms, and act applies the
 * state updates that follow from them.
 */
const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
const press = async (testID: string, times = 1) => {
  const button = screen.getByTestId(testID);
  // All taps land before settle lets an answer through, so two taps here are a real double tap on
  // a request that is still open.
  for (let tap = 0; tap < times; tap++) fireEvent.press(button);
  await settle();
};

async function open(params: AccountParams, app: AppKey = 'MAREVO_AGENT') {
  // Any path other than the lists counts as the sign-up, and the mock gets only the body, so tests
  // read it as the first argument.
  const request = async (path: string, options?: { body?: unknown }) =>
    path.endsWith('/administrative-units') ? locations() : signup(options?.body);
  configureAccountKit({ app, request, device: () => ({ label: 'Test', platform: 'android' }) });
  render(
    <AccountNavProvider value={{ nav, params, login }}>
      <CompleteRegistration />
    </AccountNavProvider>,
  );
  await settle();
}
/**
 * The draft carries the same identity and email as the Google grant. It is built on each call
 * because savedAt reads the fake clock.
 */
const filled = () => ({ google, registrationDraft: { identity, email: google.email, savedAt: Date.now(), details } });

it('waits 25 seconds for the regions, then loads them again and keeps what was typed', async () => {
  // Only the first load hangs for good; the retry falls through to the default lists from
  // beforeEach.
  locations.mockReturnValueOnce(new Promise(() => undefined));
  await open({ google });
  fireEvent.changeText(screen.getByLabelText('Full name'), 'Sarah');
  // One millisecond short of the 25,000 ms limit the form must still be loading; the next
  // millisecond tips it into the failed state.
  await settle(24_999);
  expect(screen.getByText('Loading…')).toBeTruthy();
  await settle(1);
  expect(screen.getByText('Locations not loaded')).toBeTruthy();
  await press('registration-geo-retry', 2);
  expect(locations).toHaveBeenCalledTimes(2);
  expect(screen.getByText('Select your region')).toBeTruthy();
  expect(screen.getByLabelText('Full name').props.value).toBe('Sarah');
});

it('sends once, and stays closed until the host takes over', async () => {
  signup.mockResolvedValue(session());
  await open(filled());
  await press('registration-submit', 2);
  // The answer has arrived by now and the login mock leaves the screen mounted, so this tap shows
  // that success doesn't open the form again.
  await press('registration-submit');
  expect(signup).toHaveBeenCalledTimes(1);
  expect(signup.mock.calls[0][0]).toMatchObject({ googleSignupToken: 'g1', ...details });
  expect(login).toHaveBeenCalledTimes(1);
});

it.each([
  ["another app's account", session({ actor: { type: 'CUSTOMER', id: 'c1' } })],
  ['an answer without a session', {}],
])('%s frees the form and says what to do', async (_, answer) => {
  signup.mockResolvedValue(answer);
  await open(filled());
  await press('registration-submit');
  expect(
    screen.getByText('This account cannot be used in Marevo Agents. Continue with another Google account.'),
  ).toBeTruthy();
  expect(login).not.toHaveBeenCalled();
  // A second request proves that the form was unlocked after the refusal.
  await press('registration-submit');
  expect(signup).toHaveBeenCalledTimes(2);
});

it('carries the details through Google when the pass has expired', async () => {
  signup.mockRejectedValue(Object.assign(new Error('Too late.'), { status: 410 }));
  await open(filled());
  fireEvent.changeText(screen.getByLabelText('Phone number'), '0772 000 111');
  await press('registration-submit');
  expect(nav.replace).not.toHaveBeenCalled();
  await press('registration-recover-google');
  // The new number appears in its normalized form: 0772 000 111 loses its spaces and its leading 0
  // becomes +256. Calling filled() again gives the same savedAt only because the fake clock has
  // not moved.
  const draft = { ...filled().registrationDraft, details: { ...details, phoneNumber: '+256772000111' } };
  expect(nav.replace).toHaveBeenCalledWith('SignIn', { registrationRecovery: true, registrationDraft: draft });
});

it("treats a customer's expired session as an unknown outcome", async () => {
  signup.mockResolvedValue(session({ actor: { type: 'CUSTOMER', id: 'c1' }, expiresAt: '2020-01-01T00:00:00Z' }));
  await open(filled(), 'CUSTOMER');
  await press('registration-submit');
  expect(login).not.toHaveBeenCalled();
  expect(screen.getByTestId('registration-recover-google')).toBeTruthy();
});

it('drops an answer that comes after the screen was closed', async () => {
  signup.mockResolvedValue(session());
  await open(filled());
  fireEvent.press(screen.getByTestId('registration-submit'));
  // The screen goes before settle runs the pending promises, so the session arrives with nobody
  // left to take it.
  screen.unmount();
  await settle();
  expect(signup).toHaveBeenCalledTimes(1);
  expect(login).not.toHaveBeenCalled();
});
