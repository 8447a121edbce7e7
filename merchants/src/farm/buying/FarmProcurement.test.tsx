/*
 * Tests the whole buying part against a table of server answers. Each test opens the screen with
 * its own table, changes entries in it to steer the next request, and then looks at what is on the
 * screen and how often a path was called. Time is partly faked, so that the repeated check of
 * access can be set off by moving the clock half a minute.
 */
import { setOnline } from '@marevo/ui';
import { lateAnswer } from '@marevo/ui/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { capabilities } from '../../testing/capabilities';
import { type Answers, openPart, press, refusal, settle } from '../../testing/openScreen';
import { FarmProcurement } from './FarmProcurement';

/**
 * Method and path together are the key, both in the table of answers and when counting calls.
 */
const GOODS = 'GET /sectors/offers';
const ME = 'GET /me';

/**
 * The buyer is the same "m1" as in the answer for ME, or the goods would be refused. The scope
 * "all" brings up the notice about the city in the first test.
 */
const identity = { presentation: 'FARM', buyer_merchant_id: 'm1', scope: 'all', buyer_city: null };
/**
 * A function, so that each test gets a fresh table: the tests overwrite its entries.
 */
const answers = (): Answers => ({
  [ME]: {
    merchantId: 'm1',
    permissions: ['purchasing.view'],
    capabilities: capabilities({ features: ['procurement.view'] }),
  },
  'GET /wholesalers/categories': { ...identity, node: null, children: [] },
  [GOODS]: {
    ...identity,
    category_id: null,
    supplier_id: null,
    offset: 0,
    limit: 24,
    total: 0,
    next_offset: null,
    offers: [],
  },
});

const openFarm = async (server: Answers) => {
  // These four stay real, so that waiting for answers goes on by itself, while intervals and the
  // date follow the fake clock.
  jest.useFakeTimers({ doNotFake: ['setTimeout', 'setImmediate', 'queueMicrotask', 'nextTick'] });
  return openPart(<FarmProcurement openPurchases={() => undefined} />, server, { assisted: false });
};

/**
 * First lets the timers fire inside `act`, then waits for the requests they began.
 */
const halfMinute = async () => {
  act(() => jest.advanceTimersByTime(30_000));
  await settle();
};

const shows = (text: string | RegExp) => screen.queryByText(text) !== null;
/**
 * Gives undefined when the field is not on the screen, which differs from an empty field.
 */
const typed = () => screen.queryByLabelText('Find a product')?.props.value;

const NO_ACCESS = 'Could not check your buying access.';

// Being online is shared state and would carry over into the next test.
afterEach(() => {
  act(() => setOnline(true));
  jest.useRealTimers();
});

it('keeps the search while access is checked again and without a connection, until the server says no', async () => {
  const server = answers();
  const { calls } = await openFarm(server);
  expect(shows('Your city is not available. Showing all areas.')).toBe(true);
  expect(shows('No matching goods. Try another search or area.')).toBe(true);
  fireEvent.changeText(screen.getByLabelText('Find a product'), 'maize');

  // Holds back the answer for ME. The resolver is only set once the request is made, so
  // `halfMinute` has to run before `answer` is called.
  let answer: (me: unknown) => void = () => undefined;
  const granted = server[ME];
  server[ME] = () => new Promise((resolve) => (answer = resolve));
  await halfMinute();
  expect([calls(ME).length, typed()]).toEqual([2, 'maize']);
  await act(async () => answer(granted));
  server[ME] = lateAnswer;
  await halfMinute();
  expect(typed()).toBe('maize');
  act(() => setOnline(false));
  expect([shows('Connect to the internet to find suppliers.'), typed()]).toEqual([true, 'maize']);
  server[ME] = granted;
  act(() => setOnline(true));
  await settle();
  // One read at the start and at most one more after reconnecting: neither the typed text nor the
  // checks of access search for goods.
  expect(calls(GOODS).length).toBeLessThanOrEqual(2);

  // A refusal takes the search field away, yet "maize" is back after the next grant, because the
  // choice is kept above the part that disappears.
  server[ME] = refusal(503, 'Busy.');
  await halfMinute();
  expect([shows(NO_ACCESS), typed()]).toEqual([true, undefined]);
  server[ME] = granted;
  await press('Try again');
  expect([shows(NO_ACCESS), typed()]).toEqual([false, 'maize']);
});

it('shows nothing of an answer for another buyer', async () => {
  const server = answers();
  const right = server[GOODS];
  // The same goods, but for "m2", while the session belongs to "m1".
  server[GOODS] = { ...(right as object), buyer_merchant_id: 'm2' };
  await openFarm(server);
  expect([shows('Could not load this selection.'), shows(/^No matching/)]).toEqual([true, false]);
  server[GOODS] = right;
  await press('Try again');
  expect([shows('Could not load this selection.'), shows(/^No matching/)]).toEqual([false, true]);
});

it('reads no goods for a member without the right to buy', async () => {
  const { calls } = await openFarm({ ...answers(), [ME]: { merchantId: 'm1', permissions: [], capabilities: {} } });
  expect([shows(NO_ACCESS), calls(GOODS).length]).toEqual([true, 0]);
});

it('puts the next words in place of the last ones, also after those were changed and changed back', async () => {
  await openFarm(answers());
  const field = () => screen.getByLabelText('Find a product');
  // The second round ends with the same word that was searched last, so a comparison of the texts
  // alone would see no new search.
  for (const words of [['maize'], ['maiz', 'maize']]) {
    fireEvent(field(), 'focus');
    for (const text of words) fireEvent.changeText(field(), text);
    fireEvent(field(), 'blur');
    await press('Find');
  }
  fireEvent(field(), 'focus');
  // All five letters of "maize" are selected, so the next typing replaces them.
  expect(field()).toHaveProp('selection', { start: 0, end: 5 });
});
