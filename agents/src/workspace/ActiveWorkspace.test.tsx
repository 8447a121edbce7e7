/*
 * Drives a whole commerce workspace through its tabs, its buttons and the phone's back button,
 * with the network, the feature sets and the exit from the app replaced. Before each test the
 * workspace is rendered and given time to load; `tap` and `pressBack` then wait for what they set
 * off. The fake server answers from the shared `answers` table, so a test that changes it has to
 * put the old entries back for the tests after it.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler, DeviceEventEmitter } from 'react-native';
import { setBaseUrl } from '../session/apiAddress';
import { setBearerToken } from '../session/bearerToken';
import { queryCache } from '../session/queryCache';
import { COMMERCE } from '../standing/workspaceChoice';
import { ActiveWorkspace } from './ActiveWorkspace';

const thread = {
  thread_id: 't1',
  counterpart: 'Owino Traders',
  counterpart_type: 'AGENT',
  access: 'OPEN',
  messages: [],
};
/**
 * The empty phone matters later: an order's phone number has to find the second customer, not this
 * one.
 */
const amina = { reference: 'r1', customer: { display_name: 'Amina' }, contact_phone: '' };
const news = {
  order_id: 'o1',
  order_number: 'MRV-1',
  customer_name: 'Amina',
  payment: 'PAID',
  state: 'NEW',
  delivery_states: [],
  refund_states: [],
};
/**
 * The first key that an address contains decides the answer; an address that contains none of them
 * gets an empty list.
 */
const answers: Record<string, unknown> = {
  'order-updates': [news],
  'chat/network': { thread_id: 't1' },
  'threads/t1': thread,
  'customers?q=': { customers: [amina] },
};

// Makes the feature sets fail to load, so an assisted session shows its failure screen, from which
// the agent must still get back.
jest.mock('../assisted/featureSets', () => {
  throw new Error('Loading module failed');
});

const settle = () => act(() => jest.advanceTimersByTimeAsync(100));
const tap = async (role: 'tab' | 'button', name: string | RegExp) => {
  fireEvent.press(screen.getByRole(role, { name }));
  await settle();
};
/**
 * Emits the event of Android's back button. If no handler takes it, BackHandler calls exitApp,
 * which `leave` replaces.
 */
const pressBack = async () => {
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await settle();
};

let leave: jest.SpyInstance;

beforeEach(async () => {
  jest.useFakeTimers();
  setBaseUrl('');
  setBearerToken('t1');
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url) => {
    const known = Object.keys(answers).find((path) => String(url).includes(path));
    return new Response(JSON.stringify(known ? answers[known] : []));
  });
  leave = jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => undefined);
  // spyOn hands back a spy that is already in place, so without this the calls of an earlier test
  // could still count.
  leave.mockClear();
  const me = { applications: [], commerce: { id: 'm1' }, master: [] };
  const nothing = () => undefined;
  render(
    <QueryClientProvider client={queryCache}>
      <ActiveWorkspace
        me={me}
        choice={COMMERCE}
        refreshFailed={false}
        refreshing={false}
        onSwitch={nothing}
        onRefresh={nothing}
        onSignOut={nothing}
      />
    </QueryClientProvider>,
  );
  await settle();
});

it('lets the back button of the phone close an open chat, and the app only from home and the inbox', async () => {
  await tap('button', 'Account');
  await pressBack();
  expect(screen.getByText('What do you want to do?')).toBeOnTheScreen();

  await tap('tab', 'Chats');
  await tap('button', 'Message your Master Agent');
  expect(screen.getByLabelText('Message')).toBeOnTheScreen();
  await pressBack();
  expect(screen.getByRole('button', { name: 'Message your Master Agent' })).toBeOnTheScreen();
  expect(leave).not.toHaveBeenCalled();
  // Each press so far had something to close. The inbox has nothing, so this one leaves the app.
  await pressBack();
  expect(leave).toHaveBeenCalledTimes(1);
});

it('leads from a shop that could not be loaded back to the customer, and ends the right to act for them', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  await tap('tab', 'Customers');
  await settle();
  await tap('button', /^Amina/);
  await tap('button', 'Shop for customer');
  expect(screen.getByRole('button', { name: 'Back to Agent' })).toBeOnTheScreen();
  await pressBack();
  expect(screen.getByRole('button', { name: 'Shop for customer' })).toBeOnTheScreen();
  expect(leave).not.toHaveBeenCalled();
  const calls = jest.mocked(fetch).mock.calls.filter(([url]) => String(url).includes('/assistance/'));
  // Cuts each call down to its method and the last segment of its address: "PUT /a/b/x7" becomes
  // "PUT x7". The last two calls may differ in the method alone, which shows that the session that
  // was opened is the one that ended.
  const [opened = '', ended] = calls
    .slice(-2)
    .map(([url, options]) => `${options?.method} ${url}`.replace(/ .*\//, ' '));
  expect(ended).toBe(opened.replace('PUT', 'DELETE'));
  log.mockRestore();
});

it('leads from the news of an order to its customer, and then back to what the agent has typed', async () => {
  const search = () => screen.getByLabelText('Search by name or phone number');
  await tap('tab', 'Customers');
  fireEvent.changeText(search(), 'Cha');
  await tap('tab', 'Home');
  // This news carries no phone number and leads to a search by the customer's name; the next test
  // adds a number.
  fireEvent.press(screen.getByRole('link', { name: /^Amina · MRV-1/ }));
  await settle();
  expect(search()).toHaveProp('value', 'Amina');
  expect(jest.mocked(fetch).mock.calls.at(-1)?.[0]).toMatch(/customers\?q=Amina$/);
  await tap('tab', 'Home');
  await tap('tab', 'Customers');
  expect(search()).toHaveProp('value', 'Cha');
});

it('opens an order from its news, and leads back there', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  const phone = '+256772345678';
  const earlier = { ...answers };
  Object.assign(answers, {
    'order-updates': [{ ...news, phone }],
    'customers?q=': { customers: [amina, { ...amina, reference: 'r2', contact_phone: phone }] },
  });
  // The news was read before the table changed, so it has to be read again to carry the phone
  // number.
  await queryCache.invalidateQueries();
  await settle();
  fireEvent.press(screen.getByRole('link', { name: /^Amina · MRV-1/ }));
  await settle();
  // Both customers are called Amina. The phone number picks r2, and the session for that customer
  // starts with this PUT.
  expect(jest.mocked(fetch).mock.calls.at(-1)?.[1]).toMatchObject({
    method: 'PUT',
    body: '{"customerReference":"r2"}',
  });
  await tap('button', 'Back to Agent');
  expect(screen.getByText('Order updates')).toBeVisible();
  Object.assign(answers, earlier);
  log.mockRestore();
});

it('leaves one page by a double tap on "Back"', async () => {
  await tap('button', 'Account');
  await tap('button', 'Master Agent application');
  const back = screen.getByRole('button', { name: 'Back' });
  // Both presses reach the same button before the test lets the screen settle. If both counted,
  // the agent would land on home instead of "Account".
  act(() => {
    fireEvent.press(back);
    fireEvent.press(back);
  });
  await settle();
  expect(screen.getByRole('header', { name: 'Account' })).toBeVisible();
});

it('says which screen has opened, and gives the room of its header to a chat while somebody writes', async () => {
  const hasHeader = () => screen.queryByRole('button', { name: 'Back' }) !== null;
  // The shell's title is the first header on the screen.
  const isSaid = () => screen.getAllByRole('header')[0]?.props.accessibilityLiveRegion === 'polite';
  const keyboard = (event: string) => act(() => void DeviceEventEmitter.emit(event));
  await tap('button', 'Open Marevo AI');
  await settle();
  expect(isSaid()).toBe(true);
  keyboard('keyboardDidShow');
  // A raised keyboard alone is not enough: the header gives way only once a field has the focus
  // too.
  expect(hasHeader()).toBe(true);
  fireEvent(screen.getByLabelText('Ask Marevo AI'), 'focus');
  expect(hasHeader()).toBe(false);
  keyboard('keyboardDidHide');
  expect(hasHeader()).toBe(true);
  // The same title has come back, so it is not announced again. Leaving the page and returning
  // makes it news once more.
  expect(isSaid()).toBe(false);
  await tap('button', 'Back');
  await tap('button', 'Open Marevo AI');
  expect(isSaid()).toBe(true);
});
