import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { setOnline } from '../network/networkMonitor';
import type { AssistedInstalmentPage } from './AssistedInstalmentPage';
import { AssistedInstalments } from './AssistedInstalments';

const purchase = (id: string) => ({
  id,
  status: 'ACTIVE',
  total: '480000.00',
  paid: '180000.50',
  remaining: '299999.5',
});

let answers: ((page: AssistedInstalmentPage | Error) => void)[];
const readPage = jest.fn(
  (_cursor?: string) =>
    new Promise<AssistedInstalmentPage>((resolve, reject) => {
      answers.push((page) => (page instanceof Error ? reject(page) : resolve(page)));
    }),
);
let changeApp: (state: AppStateStatus) => void;

beforeEach(() => {
  jest.useFakeTimers();
  answers = [];
  readPage.mockClear();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    changeApp = listener;
    return { remove: jest.fn() } as never;
  });
  act(() => setOnline(true));
  render(<AssistedInstalments readPage={readPage} />);
});

const tap = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const answer = (page: AssistedInstalmentPage | Error) => act(async () => answers.shift()?.(page));
const FIRST = { purchases: [purchase('purchase-20260417')], next: 'after' };

it('shows a page for 30 seconds, and only the next one after it', async () => {
  tap('Check Pay bit by bit');
  await answer(FIRST);
  expect(screen.getByText('Purchase 20260417 · ACTIVE')).toBeOnTheScreen();
  expect(screen.getByText('Paid: UGX 180,000.50')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(20_000));

  tap('More purchases');
  expect(screen.queryByText(/^Total/)).toBeNull();
  await answer({ purchases: [purchase('p-7')] });
  expect(readPage.mock.calls).toEqual([[undefined], ['after']]);
  expect(screen.getByText('Purchase p-7 · ACTIVE')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(29_999));
  expect(screen.getByRole('button', { name: 'Check payments again' })).toBeEnabled();
  act(() => jest.advanceTimersByTime(1));
  expect(screen.queryByText(/^Total/)).toBeNull();
  expect(screen.getByRole('button', { name: 'Check Pay bit by bit' })).toBeEnabled();
});

it('asks nothing more for what was called off', async () => {
  tap('Check Pay bit by bit');
  const deadline = '2026-12-24T09:00:00Z';
  const ended = { ...purchase('p-8'), status: 'REFUND_PENDING', deadline };
  await answer({ purchases: [{ ...purchase('p-7'), deadline }, ended] });
  expect(screen.getAllByText(/^Paid/)).toHaveLength(2);
  expect([/^Left to pay/, /^Finish by/].map((text) => screen.getAllByText(text).length)).toEqual([1, 1]);
});

it.each<[string, () => void, () => void]>([
  ['the app leaves the foreground', () => changeApp('background'), () => changeApp('active')],
  ['the connection is lost', () => setOnline(false), () => setOnline(true)],
])('forgets everything when %s, and can check again', async (_, leave, back) => {
  tap('Check Pay bit by bit');
  act(leave);
  await answer(FIRST);
  act(back);
  expect(screen.queryByText(/^Total/)).toBeNull();

  tap('Check Pay bit by bit');
  await answer(FIRST);
  act(leave);
  act(back);
  expect(screen.queryByText(/^Total/)).toBeNull();
  expect(screen.getByRole('button', { name: 'Check Pay bit by bit' })).toBeEnabled();
});

it('reads once for two taps, and says when that failed', async () => {
  const button = screen.getByRole('button', { name: 'Check Pay bit by bit' });
  act(() => {
    fireEvent.press(button);
    fireEvent.press(button);
  });
  expect(readPage).toHaveBeenCalledTimes(1);
  await answer(new Error('Refused'));
  expect(screen.getByRole('alert')).toHaveTextContent('Could not check payments. Try again or ask Marevo Support.');
});
