import { answers, receiveLink, resetDevice } from '@marevo/device/testing';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { configureAccountKit } from '../accountKitConfig';
import { GoogleLinkPanel } from './GoogleLinkPanel';
import { clearWaitingReturn } from './googleReturns';
import { useGoogleLink } from './useGoogleLink';

const RETURN = 'marevo-agents://google-auth?marevo_google_code=abc';
const NOT_LINKED = { available: true, linked: false, destination: null };
const LINKED = { available: true, linked: true, destination: 'grace@example.com' };
const SUCCESS = 'Google account grace@example.com linked. You can now continue with Google.';

const post = jest.fn();
const get = jest.fn();
let becomeActive: () => void;

beforeEach(() => {
  resetDevice();
  clearWaitingReturn();
  post.mockReset().mockResolvedValue({ finishToken: 'token', authorizationUrl: 'https://google.test/choose' });
  get.mockReset().mockResolvedValue(NOT_LINKED);
  configureAccountKit({ app: 'MAREVO_AGENT', request: jest.fn(), device: jest.fn() });
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    becomeActive = () => listener('active');
    return { remove: jest.fn() };
  });
});

function Panel() {
  return <GoogleLinkPanel state={useGoogleLink('MAREVO_AGENT', post, get)} />;
}

const button = () => screen.getByRole('button', { name: 'Link Google account' });

async function goToGoogle() {
  render(<Panel />);
  fireEvent.press(button());
  await waitFor(() => expect(answers.secureItems.size).toBe(1));
  expect(button()).toBeBusy();
}

test.each([
  ['a linked account', { status: 'LINKED', destination: 'grace@example.com' }, LINKED, SUCCESS],
  ['a linked account without a name', { status: 'LINKED' }, LINKED, 'Google account linked.'],
  ['a cancelled link', { status: 'CANCELLED' }, NOT_LINKED, 'Linking was cancelled. Nothing changed.'],
  ['a refusal', Object.assign(new Error('Taken.'), { status: 409 }), NOT_LINKED, 'Taken.'],
  ['a lost answer', new Error('Network request failed'), LINKED, SUCCESS],
  ['a lost link', new Error('Network request failed'), NOT_LINKED, /^Could not reach Marevo/],
  ['a lost read afterwards', { status: 'LINKED' }, new Error('Network request failed'), 'Google account linked.'],
])('%s is told after the return', async (_, answer, account, text) => {
  await goToGoogle();
  if (answer instanceof Error) post.mockRejectedValue(answer);
  else post.mockResolvedValue(answer);
  if (account instanceof Error) get.mockRejectedValue(account);
  else get.mockResolvedValue(account);
  act(() => receiveLink(RETURN));
  expect(await screen.findByText(text)).toBeOnTheScreen();
  const isLinked = account === LINKED || account instanceof Error;
  expect(screen.queryByText('Link Google account') === null).toBe(isLinked);
});

test('who comes back without finishing can start again, and a late return still counts', async () => {
  await goToGoogle();
  jest.useFakeTimers();
  act(becomeActive);
  expect(button()).toBeBusy();
  act(() => jest.advanceTimersByTime(2000));
  jest.useRealTimers();
  expect(button()).toBeEnabled();

  post.mockResolvedValue({ status: 'CANCELLED' });
  act(() => receiveLink(RETURN));
  expect(await screen.findByText(/cancelled/)).toBeOnTheScreen();
});

test('a return that comes too late says so', async () => {
  await goToGoogle();
  const later = Date.now() + 600_000;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  act(() => receiveLink(RETURN));
  expect(await screen.findByText(/took too long/)).toBeOnTheScreen();
  expect(button()).toBeEnabled();
  expect(post).toHaveBeenCalledTimes(1);
  jest.mocked(Date.now).mockRestore();
});
