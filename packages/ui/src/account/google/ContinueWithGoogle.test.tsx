import { links, secureStore } from '@marevo/device';
import { answers, receiveLink, resetDevice } from '@marevo/device/testing';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { configureAccountKit } from '../accountKitConfig';
import { ContinueWithGoogle } from './ContinueWithGoogle';
import { clearWaitingReturn } from './googleReturns';

const KEY = 'marevo.googleSignIn.MAREVO_AGENT';
const RETURN = 'marevo-agents://google-auth?marevo_google_code=abc#top';
const device = () => ({ label: 'Marevo Agents', platform: 'android' });
const finished = { finishToken: 'token', returnCode: 'abc', device: device() };
const CANCELLED = { status: 'CANCELLED' };

const NOT_COMPLETED = 'Google sign-in could not be completed. Tap Continue with Google to start again.';
const LOST = 'Could not complete sign-in. Check your connection and tap Continue with Google to start again.';
const UNREACHABLE = 'Could not reach Marevo. Check your connection and try again.';
const UNPREPARED = 'Could not prepare Google sign-in on this device. Try again.';

const refusal = (status: number, message: string) => Object.assign(new Error(message), { status });

const post = jest.fn();
const onResult = jest.fn();
const onError = jest.fn();

beforeEach(() => {
  resetDevice();
  clearWaitingReturn();
  for (const mock of [post, onResult, onError]) mock.mockReset();
  post.mockImplementation(async (path: string) =>
    path === '/google/finish' ? CANCELLED : { finishToken: 'token', authorizationUrl: 'https://google.test/choose' },
  );
});

/** `record`: what an earlier start has left, perhaps in an earlier run of the app. */
function show(record?: { purpose: string; age: number }) {
  if (record) {
    const value = JSON.stringify({ finishToken: 'token', purpose: record.purpose, savedAt: Date.now() - record.age });
    answers.secureItems.set(KEY, { value, accessibility: 'whenUnlocked' });
  }
  configureAccountKit({ app: 'MAREVO_AGENT', request: jest.fn(), device });
  render(<ContinueWithGoogle app="MAREVO_AGENT" {...{ post, device, onResult, onError }} />);
}

const press = () => fireEvent.press(screen.getByRole('button', { name: 'Continue with Google' }));
const settle = () => act(async () => void (await new Promise((resolve) => setTimeout(resolve))));

test('leads to Google and, when the link comes back, ends the sign-in once', async () => {
  show();
  press();
  press();
  await waitFor(() => expect(links.open).toHaveBeenCalledWith('https://google.test/choose'));
  expect(post).toHaveBeenCalledWith('/google/start', { app: 'MAREVO_AGENT', returnUri: 'marevo-agents://google-auth' });
  expect(answers.secureItems.get(KEY)?.accessibility).toBe('whenUnlocked');

  act(() => receiveLink(RETURN));
  await waitFor(() => expect(onResult).toHaveBeenCalledWith(CANCELLED));
  expect(answers.secureItems.has(KEY)).toBe(false);
  expect(post.mock.calls.map(([path]) => path)).toEqual(['/google/start', '/google/finish']);
  expect(post).toHaveBeenLastCalledWith('/google/finish', finished);

  // From now on the phone names this link as the one that opened the app.
  answers.openingLink = RETURN;
  configureAccountKit({ app: 'MAREVO_AGENT', request: jest.fn(), device });
  await settle();
  expect(onError.mock.calls).toEqual([[], []]);
});

test('ends a sign-in whose link has started the app afresh, and that link counts once', async () => {
  answers.openingLink = 'marevo-agents://google-auth?marevo_google_code=opening';
  show({ purpose: 'LOGIN', age: 599_000 });
  await waitFor(() => expect(onResult).toHaveBeenCalled());
  configureAccountKit({ app: 'MAREVO_AGENT', request: jest.fn(), device });
  await settle();
  expect(onError.mock.calls).toEqual([[]]);
});

test('a return during the start waits until the browser is open', async () => {
  show({ purpose: 'LOGIN', age: 1000 });
  let answerStart: (answer: object) => void = jest.fn();
  post.mockImplementationOnce(() => new Promise((resolve) => (answerStart = resolve)));
  press();
  act(() => receiveLink(RETURN));
  await settle();
  expect(post).toHaveBeenCalledTimes(1);
  answerStart({ finishToken: 'new', authorizationUrl: 'https://google.test/choose' });
  await waitFor(() => expect(onResult).toHaveBeenCalled());
  expect(links.open).toHaveBeenCalled();
});

test.each([
  ['no code', 'marevo-agents://google-auth', 1000, undefined, NOT_COMPLETED],
  ['a start that is too old', RETURN, 600_000, undefined, NOT_COMPLETED],
  ['a start in the future', RETURN, -5000, undefined, NOT_COMPLETED],
  ['a refusal', RETURN, 1000, refusal(400, 'Start again.'), 'Start again.'],
  ['a failing server', RETURN, 1000, refusal(503, 'Bad gateway'), LOST],
  ['a lost answer', RETURN, 1000, new Error('Network request failed'), LOST],
  ['an empty answer', RETURN, 1000, null, LOST],
])('a return with %s says so, and the button works again', async (_, link, age, failure, text) => {
  show({ purpose: 'LOGIN', age });
  post.mockImplementation(() => (failure ? Promise.reject(failure) : Promise.resolve(null)));
  act(() => receiveLink(link));
  await waitFor(() => expect(onError).toHaveBeenLastCalledWith(text));
  await waitFor(() => expect(screen.getByRole('button')).toBeEnabled());
  expect(answers.secureItems.has(KEY)).toBe(false);
  expect(onResult).not.toHaveBeenCalled();
});

test.each([
  ['no connection', () => post.mockRejectedValue(new TypeError('Network request failed')), UNREACHABLE],
  ['a refusal', () => post.mockRejectedValue(refusal(429, 'Slow down')), 'Slow down'],
  ['a store that keeps nothing', () => jest.mocked(secureStore.set).mockResolvedValueOnce(), UNPREPARED],
  ['a store that fails', () => jest.mocked(secureStore.set).mockRejectedValueOnce(new Error('Locked')), UNPREPARED],
  ['no browser', () => jest.mocked(links.open).mockRejectedValueOnce(new Error('No Activity')), UNPREPARED],
])('a start with %s says so, and the button works again', async (_, fail, text) => {
  show();
  fail();
  press();
  await waitFor(() => expect(onError).toHaveBeenLastCalledWith(text));
  await waitFor(() => expect(screen.getByRole('button')).toBeEnabled());
});

test.each([
  'marevo://google-auth?marevo_google_code=abc',
  'marevo-agents://google-authority?marevo_google_code=abc',
  'marevo-agents://open/ORDER/1?from=x://google-auth&marevo_google_code=abc',
])('%s is no return', async (link) => {
  show({ purpose: 'LOGIN', age: 1000 });
  act(() => receiveLink(link));
  await settle();
  expect(post).not.toHaveBeenCalled();
  expect(onError).not.toHaveBeenCalled();
});

test('leaves the return of a link to the security screen, but drops one that ended with the sign-in', async () => {
  answers.openingLink = 'marevo-agents://google-auth?marevo_google_code=link';
  configureAccountKit({ app: 'MAREVO_AGENT', request: jest.fn(), device });
  await settle();
  show({ purpose: 'LINK', age: 1000 });
  await settle();
  expect(answers.secureItems.has(KEY)).toBe(true);

  screen.unmount();
  clearWaitingReturn();
  show();
  await waitFor(() => expect(answers.secureItems.has(KEY)).toBe(false));
  expect(post).not.toHaveBeenCalled();
  expect(onError).not.toHaveBeenCalled();
});
