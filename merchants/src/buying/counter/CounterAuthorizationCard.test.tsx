/*
 * Runs the pickup point card against a fake server that offers forty points and issues codes.
 * `openCard` opens the panel and returns the server, whose recorded calls a test can inspect. The
 * expiry is a parameter, so the same setup gives a code that lasts or one that is already too old.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { capabilities } from '../../testing/capabilities';
import { type Answers, openPart, press, settle } from '../../testing/openScreen';
import { CounterAuthorizationCard } from './CounterAuthorizationCard';

const CODE = 'POST /counter-authorizations';

const stations = Array.from({ length: 40 }, (_, place) => ({
  station_id: `p${place}`,
  name: `Point ${place}`,
  address: place % 2 ? 'Jinja' : 'Gulu',
}));

async function openCard(expiresInMs: number, answers: Answers = {}) {
  const me = { merchantId: 'm1', permissions: ['purchasing.place'], capabilities: capabilities() };
  const server = await openPart(
    <CounterAuthorizationCard />,
    {
      'GET /me': me,
      'GET /pudo-stations': { stations },
      // A function, so that the expiry is counted from the clock at the time it is called, not
      // from when the card was opened.
      [CODE]: () => ({ code: 'ABCDE12345FG', expiresAt: new Date(Date.now() + expiresInMs).toISOString() }),
      ...answers,
    },
    { assisted: false },
  );
  await settle();
  await press('Choose pickup point');
  return server;
}

const shows = (text: string | RegExp) => screen.queryByText(text) !== null;

afterEach(() => jest.useRealTimers());

it('shows a code for the chosen place alone, and only until it expires', async () => {
  // The clock is faked so that half an hour can pass at once, while the excepted functions stay
  // real for pending promises to settle.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'], advanceTimers: true });
  const { calls } = await openCard(1_800_000);
  await press('Point 3 · Jinja');
  await press('Get one-time code');
  expect(calls(CODE)[0]?.body).toEqual({ facilityId: 'p3' });
  expect([shows('ABCDE-12345-FG'), shows(/^Expires at \d\d:\d\d\. Keep private\.$/)]).toEqual([true, true]);
  await press('Point 5 · Jinja');
  expect(shows('ABCDE-12345-FG')).toBe(false);
  await press('Get one-time code');
  act(() => jest.advanceTimersByTime(1_800_000));
  expect([shows('ABCDE-12345-FG'), shows(/^The code has expired/)]).toEqual([false, true]);
});

it('names the clock of the phone when a new code seems to be too old', async () => {
  // Expiry lies a minute in the past, so the time left is negative and the code is never shown.
  await openCard(-60_000);
  await press('Point 0 · Gulu');
  await press('Get one-time code');
  expect(shows(/Check the date and time of this phone/)).toBe(true);
});

it('finds a place by its name or address, and keeps the words when the list is closed', async () => {
  await openCard(1);
  // Forty points match, but the list draws at most 30.
  expect(screen.getAllByRole('button', { name: /·/ })).toHaveLength(30);
  fireEvent.changeText(screen.getByLabelText('Find pickup point'), ' 3 jinja ');
  await press('Hide');
  await press('Choose pickup point');
  // Points 3, 13, 23 and 33 remain, where "3 Jinja" spans name and address; seeking the two words
  // apart would give eight, with 31 among them.
  expect(screen.getAllByRole('button', { name: /·/ })).toHaveLength(4);
});
