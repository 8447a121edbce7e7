import { keyValueStore, receiveLink, resetDevice } from '@marevo/device/testing';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { AccountNavProvider } from '../AccountNavProvider';
import { configureAccountKit } from '../accountKitConfig';
import type { AccountParams } from '../accountNavValue';
import { ConfirmGoogleLink } from './ConfirmGoogleLink';
import { SignIn } from './SignIn';

const request = jest.fn();
const login = jest.fn();
const nav = { navigate: jest.fn(), replace: jest.fn(), goBack: jest.fn() };

const session = {
  token: 't1',
  actor: { type: 'MAREVO_AGENT', id: 'a1' },
  expiresAt: new Date(Date.now() + 3_600_000).toISOString(),
};
const customerSession = { ...session, actor: { type: 'CUSTOMER', id: 'c1' } };
const challenge = {
  twoStepRequired: true,
  challengeToken: 'c1',
  channel: 'EMAIL',
  destination: 'joseph@example.com',
  resendAfterSeconds: 30,
};
const OTHER_ACCOUNT = 'This account cannot be used in Marevo Agents. Continue with another Google account.';
const refusal = (status: number, message: string) => Object.assign(new Error(message), { status, body: null });

beforeEach(() => {
  jest.useFakeTimers();
  resetDevice();
  request.mockReset();
  for (const call of [login, ...Object.values(nav)]) call.mockClear();
  configureAccountKit({
    app: 'MAREVO_AGENT',
    request,
    device: () => ({ label: 'Marevo Agents', platform: 'android' }),
  });
});
afterEach(() => jest.useRealTimers());

const show = (part: React.ReactNode, params?: AccountParams) =>
  render(<AccountNavProvider value={{ nav, params, login }}>{part}</AccountNavProvider>);
const settle = () => act(() => jest.advanceTimersByTimeAsync(0));
const press = async (testID: string) => {
  fireEvent.press(screen.getByTestId(testID));
  await settle();
};
const type = async (testID: string, code: string) => {
  fireEvent.changeText(screen.getByTestId(testID), code);
  await settle();
};
const sent = () => request.mock.calls.map(([path]) => path.replace('/auth/marevo', ''));

/** The user taps the button, chooses an account on Google's page and comes back. */
async function passGoogle(outcome: unknown) {
  request.mockResolvedValueOnce({ finishToken: 'f1', authorizationUrl: 'https://google.test' });
  await press('google-continue');
  request.mockResolvedValueOnce(outcome);
  receiveLink('marevo-agents://google-auth?marevo_google_code=abc');
  await settle();
}

it('tells why a sign-in did not work, and takes the next one', async () => {
  show(<SignIn />);
  await passGoogle({ status: 'SIGNED_IN', result: customerSession });
  expect(screen.getByTestId('sign-in-error')).toHaveTextContent(OTHER_ACCOUNT);
  await passGoogle({ status: 'CANCELLED' });
  expect(screen.queryByTestId('sign-in-error')).toBeNull();
  expect(screen.getByTestId('sign-in-cancelled')).toBeOnTheScreen();
  expect(login).not.toHaveBeenCalled();
  await passGoogle({ status: 'SIGNED_IN', result: session });
  expect(login.mock.calls).toEqual([[session]]);
});

it('can be used although the store of the phone does not answer', async () => {
  jest
    .mocked(keyValueStore.getItem)
    .mockReturnValueOnce(new Promise((resolve) => setTimeout(() => resolve(null), 5000)));
  show(<SignIn />);
  await settle();
  expect(screen.getByTestId('google-continue')).not.toBeVisible();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.getByTestId('google-continue')).toBeVisible();
  await act(() => jest.advanceTimersByTimeAsync(5000));
});

it('carries the details of an unfinished sign-up past Google, for the same account only', async () => {
  const google = {
    googleSignupToken: 's2',
    email: 'sarah@example.com',
    fullName: 'Sarah',
    registrationIdentity: 'a'.repeat(64),
  };
  const registrationDraft = {
    identity: 'a'.repeat(64),
    email: google.email,
    savedAt: Date.now(),
    details: {} as never,
  };
  show(<SignIn />, { registrationRecovery: true, registrationDraft });
  expect(screen.getByTestId('registration-google-recovery')).toBeOnTheScreen();
  await passGoogle({ status: 'SIGNUP_REQUIRED', ...google });
  expect(nav.replace).toHaveBeenLastCalledWith('CompleteRegistration', { google, registrationDraft });
  const other = { ...google, email: 'peter@example.com' };
  await passGoogle({ status: 'SIGNUP_REQUIRED', ...other });
  expect(nav.replace).toHaveBeenLastCalledWith('CompleteRegistration', { google: other });
});

describe('a two-step code', () => {
  const field = 'sign-in-two-step-code';
  beforeEach(async () => {
    show(<SignIn />);
    await passGoogle({ status: 'SIGNED_IN', result: challenge });
    request.mockClear();
  });

  it('is sent once, and cannot be left while it is checked', async () => {
    let answer: (value: unknown) => void = () => undefined;
    request.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    await type(field, '123456');
    await type(field, '654321');
    act(() => DeviceEventEmitter.emit('hardwareBackPress'));
    expect(screen.queryByTestId('sign-in-two-step-back')).toBeNull();
    answer(session);
    await settle();
    expect(sent()).toEqual(['/login/two-step']);
    expect(login.mock.calls).toEqual([[session]]);
  });

  it('can be asked for again after the time that the server gives', async () => {
    expect(screen.getByText('Resend in 30s')).toBeOnTheScreen();
    await act(() => jest.advanceTimersByTimeAsync(30_000));
    request.mockResolvedValueOnce({ resendAfterSeconds: 60 });
    await press('sign-in-two-step-resend');
    expect(screen.getByText('Resend in 60s')).toBeOnTheScreen();
  });

  it.each([
    ['has expired', () => request.mockRejectedValueOnce(refusal(410, 'Expired')), /^This sign-in code has expired/],
    ["opens another app's account", () => request.mockResolvedValueOnce(customerSession), OTHER_ACCOUNT],
  ])('leads back to Google when it %s', async (_, respond, text) => {
    respond();
    await type(field, '123456');
    expect(screen.getByText(text)).toBeOnTheScreen();
    await press('sign-in-two-step-back');
    expect(screen.getByTestId('google-continue')).toBeEnabled();
    expect(login).not.toHaveBeenCalled();
  });

  it('can still be entered where the phone has ended the app meanwhile, until its user starts again', async () => {
    await act(() => jest.advanceTimersByTimeAsync(10_000));
    screen.unmount();
    show(<SignIn />);
    expect(screen.getByTestId('sign-in-screen')).not.toBeVisible();
    await settle();
    expect(screen.getByText('Enter the code sent to joseph@example.com.')).toBeOnTheScreen();
    expect(screen.getByText('Resend in 20s')).toBeOnTheScreen();
    await press('sign-in-two-step-back');
    screen.unmount();
    show(<SignIn />);
    await settle();
    expect(screen.getByTestId('sign-in-screen')).toBeVisible();
  });

  it("gives way to the sign-in screen at the phone's back button", () => {
    act(() => DeviceEventEmitter.emit('hardwareBackPress'));
    expect(screen.getByTestId('sign-in-screen')).toBeOnTheScreen();
  });
});

describe('the code that links a Google account', () => {
  const link = { linkToken: 'l1', destination: 'peter@example.com', resendAfterSeconds: 0 };
  const field = 'confirm-google-link-code';

  it.each([
    ['is missing', undefined],
    ['has no address', { ...link, destination: '' }],
    ['has a wrong waiting time', { ...link, resendAfterSeconds: -1 }],
  ])('asks to start again when the step %s, and leads to it only once', async (_, params) => {
    const signIn = show(<SignIn />);
    await passGoogle({ status: 'LINK_REQUIRED', ...params });
    signIn.unmount();
    const step = show(<ConfirmGoogleLink />, { link: params });
    await press('confirm-google-link-restart');
    expect(nav.replace).toHaveBeenCalledWith('SignIn');
    step.unmount();
    show(<SignIn />);
    await settle();
    expect(nav.navigate).toHaveBeenCalledTimes(1);
  });

  it('signs in, through a two-step code where the account wants one', async () => {
    show(<ConfirmGoogleLink />, { link });
    expect(screen.getByText('Resend code')).toBeOnTheScreen();
    request.mockRejectedValueOnce(refusal(400, 'That code is not right.'));
    await type(field, '111111');
    expect(screen.getByText('That code is not right.')).toBeOnTheScreen();
    expect(screen.getByTestId(field)).toHaveProp('value', '');

    request.mockResolvedValueOnce(challenge);
    await type(field, '123456');
    expect(screen.getByText('Enter the code sent to joseph@example.com.')).toBeOnTheScreen();
    request.mockResolvedValueOnce(session);
    await type('sign-in-two-step-code', '654321');
    expect(login.mock.calls).toEqual([[session]]);
  });

  it('can still be entered where the phone has ended the app meanwhile', async () => {
    show(<SignIn />);
    await passGoogle({ status: 'LINK_REQUIRED', ...link });
    nav.navigate.mockClear();
    screen.unmount();
    show(<SignIn />);
    await settle();
    expect(nav.navigate.mock.calls).toEqual([['ConfirmGoogleLink', { link }]]);
    screen.unmount();

    show(<ConfirmGoogleLink />, { link });
    request.mockResolvedValueOnce(session);
    await type(field, '123456');
    expect(login.mock.calls).toEqual([[session]]);
    nav.navigate.mockClear();
    show(<SignIn />);
    await settle();
    expect(nav.navigate).not.toHaveBeenCalled();
  });

  it('changes nothing after the screen has gone', async () => {
    const { unmount } = show(<ConfirmGoogleLink />, { link });
    request.mockResolvedValueOnce(session);
    fireEvent.changeText(screen.getByTestId(field), '123456');
    unmount();
    await settle();
    expect(login).not.toHaveBeenCalled();
  });
});
