/*
 * Drives the whole directory through its screen against a small server that is faked behind
 * `fetch`. Tests change the server by setting the variables below, then tap and type as an agent
 * would, and check the screen, the calls that went out and the context the server is left with.
 * Time is faked, so the search pause and the repeated reading of orders pass only when `settle`
 * advances it. Requests can be held back and released later, which is how answers are made to
 * arrive after the agent has moved on.
 */
import { links } from '@marevo/device';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import type { AssistedOverlay } from '../assisted/AssistedOverlay';
import { setBaseUrl } from '../session/apiAddress';
import { setBearerToken } from '../session/bearerToken';
import { queryCache } from '../session/queryCache';
import { Directory } from './Directory';

/**
 * The two numbers are written differently on purpose of the tests: one with the country code, one
 * local and with spaces.
 */
const amina = { reference: 'r1', customer: { display_name: 'Amina' }, contact_phone: '+256772345678', address: '' };
const charles = { ...amina, reference: 'r2', customer: { display_name: 'Charles' }, contact_phone: '0701 556 201' };
const order = { order_id: 'o1', order_number: 'MRV-1', state: 'OUT_FOR_DELIVERY', paymentIntents: [{ state: 'PAID' }] };

/** A server with one context at a time, as the platform has one for each tab. */
let customers: object[];
/** The second page of the list of customers. */
let further: object[] | undefined;
/**
 * Undefined while no right to act is open. Tests also set it so, to let the agent's time run out
 * behind the app's back.
 */
let context: string | undefined;
let contexts: number;
/** The server renews a context under its id in place of opening another one. */
let renews: boolean;
/**
 * Method and path of each request in the order sent, including those that later fail or are never
 * answered.
 */
let calls: string[];
let offline: boolean;
let silence: Promise<void> | undefined;
let orders: object[];
/** Why corrections are refused. */
let refused: string | undefined;

/**
 * Search words are ignored: the same customers come back for any `q`, so tests of a search look at
 * `calls`. A correction is always answered with Amina's details and the phone number that was
 * sent.
 */
function answer(method: string, path: string, sent?: unknown): [status: number, body?: unknown] {
  if (path.startsWith('/agents/customers')) {
    if (method === 'PATCH' && refused) return [400, { message: refused }];
    if (method === 'PATCH') return [200, { ...amina, contact_phone: JSON.parse(String(sent)).phone }];
    if (method === 'DELETE') customers = [charles];
    // An empty `further` still announces a second page, because an empty array is truthy. Only
    // undefined means that there is just one.
    return [200, path.includes('cursor=p2') ? { customers: further } : { customers, next: further && 'p2' }];
  }
  if (method === 'DELETE') context = undefined;
  // Opened contexts are `c1`, `c2`, `c3` and so on. With `renews` the id stays `c1`, however often
  // it is asked for.
  if (method === 'PUT') context = `c${renews ? 1 : ++contexts}`;
  if (method !== 'GET') return [200, { id: context }];
  // Only the id that is open now is accepted. Once `c2` is open, a reading under `c1` gets 403,
  // and after a DELETE every reading does.
  if (!path.includes(`/${context}/`)) return [403, { message: 'Your time has ended.' }];
  return [200, path.endsWith('/instalments') ? { purchases: null } : orders];
}

const onShop = jest.fn<void, [AssistedOverlay]>();
/**
 * Rerendering with another `askedAgain` stands for choosing the tab again, and `visible: false`
 * for a shop that covers the directory.
 */
const directory = ({ visible = true, askedAgain = 0 } = {}) => (
  <QueryClientProvider client={queryCache}>
    <Directory visible={visible} askedAgain={askedAgain} onShop={onShop} />
  </QueryClientProvider>
);

// The server's state and the query cache are shared by the whole module, so both are reset here.
// Otherwise a list read by one test would be shown to the next.
beforeEach(() => {
  jest.useFakeTimers();
  [customers, context, contexts, calls, offline, silence] = [[amina, charles], undefined, 0, [], false, undefined];
  [orders, refused, further, renews] = [[order], undefined, undefined, false];
  onShop.mockReset();
  queryCache.clear();
  setBaseUrl('https://api.test');
  setBearerToken('t1');
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    const path = String(url).replace('https://api.test', '');
    const method = options?.method ?? 'GET';
    // The tab's id differs from run to run, so a trailing UUID becomes `TAB`. Paths that go on
    // after a context id, such as `assistance/c3/orders`, stay as they are.
    calls.push(`${method} ${path.replace(/(assistance\/)[0-9a-f-]{36}$/, '$1TAB')}`);
    // A request waits for the silence that held when it was sent. Setting `silence` to undefined
    // therefore lets later requests through while the earlier ones still hang.
    await silence;
    if (offline) throw new TypeError('Network request failed');
    // The answer is made up only after the wait, so it reflects the server at the moment of
    // release: a `refused` or `context` set meanwhile counts.
    const [status, body] = answer(method, path, options?.body);
    return new Response(JSON.stringify(body), { status });
  });
});

/**
 * Even zero milliseconds are useful: pending promises and timers that are due get to run, and
 * React applies what they changed.
 */
const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * A string must match the whole name of the button and a pattern only part of it. The query throws
 * if there is no match or more than one.
 */
const tap = async (name: string | RegExp) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
};
/**
 * Needs the list on screen with a single button that starts with "Amina".
 */
const openAmina = async () => {
  await settle();
  await tap(/^Amina/);
  await settle();
};
/** The server answers nothing until the returned function is called. */
const fallSilent = () => {
  // The promise runs its function at once, so `speak` is the real resolver by the time it is
  // returned. The empty one only satisfies the type.
  let speak: () => void = () => undefined;
  silence = new Promise((resolve) => {
    speak = resolve;
  });
  return speak;
};
/**
 * What is left after the readings are taken out shows how often a right was opened or ended, and
 * in which order.
 */
const changes = () => calls.filter((call) => !call.startsWith('GET'));

// The three texts come 299 ms apart, so the pause of 300 ms is never reached between them. The old
// rows are gone by then, and one more wait sends a single search, with the space after "Ami" cut
// off.
it('reads the list once for what was typed within the pause', async () => {
  render(directory());
  await settle();
  const search = screen.getByLabelText('Search by name or phone number');
  for (const text of ['Am', 'Ami', 'Ami ']) {
    fireEvent.changeText(search, text);
    await settle(299);
  }
  expect(screen.queryByText(/^Charles/)).toBeNull();
  await settle(300);
  expect(calls).toEqual(['GET /agents/customers?q=', 'GET /agents/customers?q=Ami']);
});

// Both handlers are called straight from the props taken before the typing, as a phone would
// deliver two events that were already under way.
it('opens a customer who was in sight when the last letters and the tap came in one go', async () => {
  render(directory());
  await settle();
  const [search, charles] = [
    screen.getByLabelText('Search by name or phone number'),
    screen.getByRole('button', { name: /^Charles/ }),
  ];
  // `act` would take the old list away before the tap acts; a phone doesn't.
  jest.useRealTimers();
  // Outside of the act environment React schedules its own renders, so the tap meets the list as
  // it still stands.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  search.props.onChangeText('ch');
  charles.props.onClick();
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
  // A machine that is busy with others may take longer than a second.
  expect(await screen.findByRole('header', { name: 'Charles' }, { timeout: 60_000 })).toBeVisible();
});

// The word "amina" has five letters, so a selection from 0 to 5 covers all of it, and the next
// letter typed replaces it.
it('lets the next name take the place of the last one, whether its customer was opened or not', async () => {
  render(directory());
  const search = () => screen.getByLabelText('Search by name or phone number');
  const focused = () => {
    fireEvent(search(), 'focus');
    return search().props.selection;
  };
  fireEvent.changeText(search(), 'amina');
  await settle(300);
  fireEvent(search(), 'blur');
  expect(focused()).toEqual({ start: 0, end: 5 });
  await openAmina();
  await tap('Back to customers');
  expect(search().props.value).toBe('amina');
  expect(focused()).toEqual({ start: 0, end: 5 });
});

// The list is read before the connection drops, so only the opening fails. The call is then
// offered below the row, with the number the list already holds.
it('lets a customer be called although their page does not open', async () => {
  render(directory());
  await settle();
  offline = true;
  await tap(/^Amina/);
  await tap('Call customer');
  expect(links.dial).toHaveBeenCalledWith('+256772345678');
});

// The dialler fails once, and after that no call button is expected on the page of Charles either.
// The DELETE sent while offline fails too, but requests are noted before they fail, so it appears
// among the changes.
it('opens a customer, and always leads back, ending what was open', async () => {
  render(directory());
  await openAmina();
  expect(screen.getByLabelText('MRV-1 · Out for delivery · Paid')).toBeOnTheScreen();
  jest.mocked(links.dial).mockRejectedValueOnce(new Error('No dialler'));
  await tap('Call customer');
  expect(screen.getByRole('alert')).toHaveTextContent('Could not open phone. Dial the number above.');

  offline = true;
  await tap('Back to customers');
  expect(screen.getByText(/^Charles/)).toBeOnTheScreen();
  offline = false;
  await tap(/^Charles/);
  expect(screen.queryByRole('button', { name: 'Call customer' })).toBeNull();
  screen.unmount();
  await settle();
  const [put, end] = ['PUT /agents/assistance/TAB', 'DELETE /agents/assistance/TAB'];
  expect(changes()).toEqual([put, end, put, end]);
});

/**
 * React Native announces the back button of Android by this event, so the handlers of the views
 * run as they would on a phone.
 */
const pressBack = async () => {
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  await settle();
};

// One press leaves the form or the question and shows the customer, the next one leaves the
// customer. Asking for the tab again closes both in one step. Either way the server must hold no
// context at the end.
it('closes the innermost view with the back button of the phone, and all of them with its tab', async () => {
  render(directory());
  await settle();
  await tap('Add a customer');
  await pressBack();
  await openAmina();
  for (const inner of ['Edit details', 'Delete customer details']) {
    await tap(inner);
    await pressBack();
    expect(screen.getByRole('button', { name: 'Shop for customer' })).toBeOnTheScreen();
  }
  await pressBack();
  expect(screen.getByRole('button', { name: /^Charles/ })).toBeOnTheScreen();
  expect(context).toBeUndefined();

  await openAmina();
  await tap('Edit details');
  screen.rerender(directory({ askedAgain: 1 }));
  await settle();
  expect(screen.getByRole('button', { name: /^Charles/ })).toBeOnTheScreen();
  expect(context).toBeUndefined();
});

// The shop's PUT is still unanswered when the agent goes back. Its late answer must neither call
// `onShop` nor leave a context open.
it('leads back while the server is silent, and opens no session afterwards', async () => {
  render(directory());
  await openAmina();
  const speak = fallSilent();
  await tap('Shop for customer');
  await tap('Back to customers');
  expect(screen.getByRole('button', { name: /^Charles/ })).toBeEnabled();
  speak();
  await settle();
  expect(onShop).not.toHaveBeenCalled();
  expect(context).toBeUndefined();
});

// A save is normally followed by opening the customer, which would be a PUT. Here the form is gone
// before the answer, so only the DELETE of leaving may stand beside the POST.
it('opens no session for a customer who is saved after the agent has left', async () => {
  render(directory());
  await settle();
  await tap('Add a customer');
  fireEvent.changeText(screen.getByLabelText('Phone number'), '0772 111 222');
  fireEvent.changeText(screen.getByLabelText('Customer name'), 'Zainab');
  const speak = fallSilent();
  await tap('Save customer');
  screen.unmount();
  speak();
  await settle();
  expect(changes()).toEqual(['POST /agents/customers', 'DELETE /agents/assistance/TAB']);
});

// The page opens `c1` and the shop `c2`. While the directory is hidden, 30.1 seconds bring no
// third PUT although the right has ended. Once it is visible, the refused reading leads to `c3`.
// When that one is lost as well, the page shows an error and waits for the agent to try again.
it('reads the orders after a shopping session, with a new context only once the old one is refused', async () => {
  render(directory());
  await openAmina();
  await tap('Shop for customer');
  expect(onShop.mock.calls).toMatchObject([[{ context: { id: 'c2' }, name: 'Amina', mode: 'consumer' }]]);
  screen.rerender(directory({ visible: false }));
  context = undefined;
  await settle(30_100);
  expect(changes()).toHaveLength(2);

  screen.rerender(directory());
  await settle();
  expect(changes()).toHaveLength(3);
  expect(calls.at(-1)).toBe('GET /agents/assistance/c3/orders');
  expect(screen.getByText(/^MRV-1/)).toBeOnTheScreen();

  context = undefined;
  await settle(30_100);
  expect(screen.getByText('Could not load orders.')).toBeOnTheScreen();
  expect(changes()).toHaveLength(3);
  await tap('Try again');
  expect(screen.queryByText('Could not load orders.')).toBeNull();
});

// The second PUT returns `c1` just like the first, so a changed id can't be what makes the page
// read the orders again.
it('reads the orders again at once with a right that was renewed under its old id', async () => {
  renews = true;
  render(directory());
  await openAmina();
  context = undefined;
  await settle(30_100);
  expect(changes()).toHaveLength(2);
  expect(screen.queryByText('Could not load orders.')).toBeNull();

  offline = true;
  await settle(30_100);
  screen.getByText('Could not load orders.');
  offline = false;
  await tap('Try again');
  expect(screen.queryByText('Could not load orders.')).toBeNull();
});

// The shop's PUT hangs while the orders are read and refused. The shop must then open with the
// context that the server holds last: had another renewal replaced it, the two ids would differ.
it('opens a shop whose right lasts, although the orders are refused meanwhile', async () => {
  render(directory());
  await openAmina();
  context = undefined;
  const speak = fallSilent();
  await tap('Shop for customer');
  silence = undefined;
  void queryCache.invalidateQueries({ queryKey: ['agent-customer-history'] });
  await settle();
  speak();
  await settle(100);
  expect(onShop.mock.calls).toMatchObject([[{ context: { id: context } }]]);
});

// Since the server ignores the words, the name on screen tells the page: Zainab stands only on the
// second, Amina only on the first. Going from "Ami" back to an empty search must return to the
// second page, not to the start.
it('goes on at the page of the list and at the search that were left for another tab, and after a search', async () => {
  further = [{ ...charles, reference: 'r9', customer: { display_name: 'Zainab' } }];
  render(directory());
  await settle();
  await tap('Next page');
  screen.unmount();
  render(directory());
  await settle();
  for (const [words, found] of [
    ['', /^Zainab/],
    ['Ami', /^Amina/],
    ['', /^Zainab/],
  ] as const) {
    fireEvent.changeText(screen.getByLabelText('Search by name or phone number'), words);
    await settle(300);
    screen.unmount();
    render(directory());
    await settle();
    expect(screen.getByLabelText('Search by name or phone number')).toHaveProp('value', words);
    screen.getByRole('button', { name: found });
  }
});

// The numbers 678 and 111 differ in their last three digits, so those are enough for the first
// shop. Later both numbers end in 678, and the whole number is needed. Charles shares his name
// with nobody and gets no number.
it('tells by the number for which of two people with one name the shop is open, also after a correction', async () => {
  const namesake = { ...amina, reference: 'r3', contact_phone: '0772 345 111' };
  customers = [amina, charles, namesake];
  render(directory());
  await settle();
  await tap('Amina · +256772345678');
  await tap('Edit details');
  await tap('Save customer');
  await tap('Shop for customer');
  await tap('Back to customers');
  await tap(/^Charles/);
  await tap('Shop for customer');
  await tap('Back to customers');
  // The list has a second page now: the namesake stands there, and was not read yet.
  [customers, further] = [[amina, charles], []];
  // The list on screen is read again with one Amina in it, so `openAmina` finds a single button.
  // The namesake with the new number appears only in later answers.
  await queryCache.resetQueries({ queryKey: ['agent-directory'] });
  customers = [amina, { ...namesake, contact_phone: '0701 999 678' }];
  await openAmina();
  await tap('Shop for customer');
  expect(onShop.mock.calls.map(([{ name }]) => name)).toEqual(['Amina (…678)', 'Charles', 'Amina (+256772345678)']);
});

// The second half presses the row twice before anything can be answered, and still expects the
// shop to open once.
it('opens the shop at an order, and says below that order why not', async () => {
  render(directory());
  await openAmina();
  offline = true;
  const row = () => screen.getByRole('link', { name: /^MRV-1/ });
  fireEvent.press(row());
  await settle();
  screen.getByText(/^No answer|^No connection/);
  expect(onShop).not.toHaveBeenCalled();
  offline = false;
  fireEvent.press(row());
  fireEvent.press(row());
  await settle();
  expect(onShop.mock.calls).toMatchObject([[{ mode: 'consumer', orderId: 'o1', context: { id: context } }]]);
});

// Three changes are counted: the opening of the page, the shop's PUT that failed offline, and the
// renewal after the orders were refused.
it('goes on renewing the right to see the orders after a shop that could not be opened', async () => {
  render(directory());
  await openAmina();
  offline = true;
  await tap('Shop for customer');
  [offline, context] = [false, undefined];
  await settle(30_100);
  expect(changes()).toHaveLength(3);
  expect(screen.getByText(/^MRV-1/)).toBeOnTheScreen();
});

// Unmounting without a tap on "Save customer" must forget the typed number, so the form begins
// again with the one from the server.
it('drops a change of a customer that was left without being saved', async () => {
  const phone = () => screen.getByLabelText('Phone number');
  const openEdit = async () => {
    render(directory());
    await openAmina();
    await tap('Edit details');
  };
  await openEdit();
  fireEvent.changeText(phone(), '0701999888');
  screen.unmount();
  await settle();
  await openEdit();
  expect(phone().props.value).toBe(amina.contact_phone);
});

// The form is left while the PATCH hangs, and the refusal is set before its release, so the agent
// hears of it elsewhere: without a name on the customer's own page, with the name in the list.
it('tells in the list and on the page of a customer that a correction was refused after its form was left', async () => {
  render(directory());
  await openAmina();
  await tap('Edit details');
  fireEvent.changeText(screen.getByLabelText('Phone number'), '0701');
  const speak = fallSilent();
  await tap('Save customer');
  silence = undefined;
  screen.rerender(directory({ askedAgain: 1 }));
  await openAmina();
  refused = 'Enter a valid phone number.';
  speak();
  await settle();
  screen.getByText('What you changed may not be saved yet');
  await tap('Back to customers');
  screen.getByText('What you changed for Amina may not be saved yet');
  await tap('Find customer');
  await settle(300);
  // The search uses the number the server still has, +256772345678 without its country code, and
  // not the "0701" that was typed and refused.
  expect(calls.at(-1)).toBe('GET /agents/customers?q=772345678');
  await openAmina();
  await tap('See why');
  screen.getByText('Enter a valid phone number.');
  expect(screen.getByLabelText('Phone number')).toHaveProp('value', '0701');
});

// The PATCH hangs while the customer is opened a second time, and its answer then has to replace
// the old number on the page. The cases differ in whether that opening is already finished, and in
// how the form was left.
it.each([
  ['is open again', false, false],
  ['is about to open again', true, false],
  ['is open again after another tab', false, true],
])('shows a correction that arrives while the page of its customer %s', async (_, opensLate, leavesTab) => {
  render(directory());
  await openAmina();
  await tap('Edit details');
  fireEvent.changeText(screen.getByLabelText('Phone number'), '0701999888');
  const save = fallSilent();
  await tap('Save customer');
  silence = undefined;
  if (leavesTab) {
    screen.unmount();
    render(directory());
  } else screen.rerender(directory({ askedAgain: 1 }));
  await settle();
  // In the late case the opening gets a silence of its own, so the correction can be answered
  // first and the opening after it.
  const open = opensLate ? fallSilent() : undefined;
  await tap(/^Amina/);
  silence = undefined;
  save();
  await settle();
  open?.();
  await settle();
  screen.getByText('0701999888');
  // The old number may have led to a stranger's account.
  expect(changes().filter((call) => call.startsWith('PUT'))).toHaveLength(3);
  // The orders on screen must come from the context opened last, which belongs to the corrected
  // number.
  expect(calls.at(-1)).toBe(`GET /agents/assistance/${context}/orders`);
  await tap('Edit details');
  expect(screen.getByLabelText('Phone number')).toHaveProp('value', '0701999888');
});

// The correction saved here is remembered, but the list read on the way back is newer. Its number
// 0701777666 must win over 0701999888.
it('shows what the list says of a customer who was changed on another phone right after a correction here', async () => {
  render(directory());
  await openAmina();
  await tap('Edit details');
  fireEvent.changeText(screen.getByLabelText('Phone number'), '0701999888');
  await tap('Save customer');
  screen.getByText('0701999888');
  customers = [{ ...amina, contact_phone: '0701777666' }, charles];
  await tap('Back to customers');
  await openAmina();
  screen.getByText('0701777666');
});

// The first time the right runs out it is renewed unseen. The second time the error stays, so the
// changes are the opening and one renewal.
it('keeps the right to act for a customer whose page has stood open until its time was over, once', async () => {
  render(directory());
  await openAmina();
  for (const isRenewed of [true, false]) {
    context = undefined;
    await settle(30_100);
    expect(screen.queryByText('Could not load orders.') === null).toBe(isRenewed);
  }
  expect(changes()).toEqual(Array(2).fill('PUT /agents/assistance/TAB'));
});

// The orders and the payments are both held back and then refused together, yet each round adds
// one PUT only: from one at the opening to 2, then 3. Unlike the unasked renewal, a new right is
// fetched in both rounds, because the agent asked.
it('checks payments whenever the agent asks, with one new right for all that is refused at once', async () => {
  render(directory());
  await openAmina();
  for (const puts of [2, 3]) {
    context = undefined;
    const speak = fallSilent();
    void queryCache.invalidateQueries({ queryKey: ['agent-customer-history'] });
    await tap('Check Pay bit by bit');
    silence = undefined;
    speak();
    await settle(100);
    expect(screen.getByText('No Pay bit by bit purchases.')).toBeOnTheScreen();
    expect(screen.getByText(/^MRV-1/)).toBeOnTheScreen();
    expect(changes()).toHaveLength(puts);
    await tap('Done');
  }
});

// Payments may change in the shop, so the result of a check before it must not be left standing.
it('says nothing any more after a shop of payments that were checked before it', async () => {
  render(directory());
  await openAmina();
  await tap('Check Pay bit by bit');
  screen.getByText('No Pay bit by bit purchases.');
  await tap('Shop for customer');
  expect(screen.queryByText('No Pay bit by bit purchases.')).toBeNull();
});

// The first PUT is the opening of the page. What follows belongs to the tapped button alone: a
// DELETE for going back, nothing for editing, one PUT for the shop. The refused check must add
// none of its own.
it.each([
  ['Back to customers', ['PUT', 'DELETE']],
  ['Edit details', ['PUT']],
  ['Shop for customer', ['PUT', 'PUT']],
])('opens nothing for payments that are refused after "%s"', async (next, sent) => {
  render(directory());
  await openAmina();
  const speak = fallSilent();
  await tap('Check Pay bit by bit');
  silence = undefined;
  context = undefined;
  await tap(next);
  speak();
  await settle(100);
  expect(changes().map((call) => call.split(' ')[0])).toEqual(sent);
});

// The first five orders are shown as they come. Of the rest, number 7 is ready to collect and
// number 8 is unpaid, so both stay in sight, while 6 and 9 are complete and make up the two that
// are folded away.
it('folds away no order that its customer has yet to collect or to pay', async () => {
  const past = (n: number) => ({ order_id: `o${n}`, order_number: `MRV-${n}`, state: 'COMPLETE' });
  const ready = { ...past(7), state: 'READY_FOR_PICKUP', paymentIntents: [{ state: 'PAID' }] };
  const unpaid = { ...past(8), state: 'NEW', paymentIntents: [{ state: 'FAILED' }] };
  orders = [1, 2, 3, 4, 5, 6].map(past).concat(ready, unpaid, past(9));
  render(directory());
  await openAmina();
  const shown = screen.getAllByText(/^MRV-/).map(({ props }) => props.children);
  expect(shown).toEqual(['MRV-1', 'MRV-2', 'MRV-3', 'MRV-4', 'MRV-5', 'MRV-7', 'MRV-8']);
  expect(screen.getByText('Earlier orders (2)')).toBeOnTheScreen();
});

// The empty answer from before the shop is out of date once the agent returns. While the new
// reading hangs, the page must not repeat that there are no orders.
it('says nothing of orders while the first one may have been placed', async () => {
  orders = [];
  render(directory());
  await openAmina();
  expect(screen.getByText('No orders yet.')).toBeOnTheScreen();
  await tap('Shop for customer');
  screen.rerender(directory({ visible: false }));
  await settle();

  orders = [order];
  const speak = fallSilent();
  void queryCache.invalidateQueries({ queryKey: ['agent-customer-history'] });
  screen.rerender(directory());
  await settle();
  expect(screen.queryByText('No orders yet.')).toBeNull();
  speak();
  await settle();
  expect(screen.getByText(/^MRV-1/)).toBeOnTheScreen();
});

// The fake server drops Amina from its list on DELETE, and the context must be gone as well, since
// deleting also ends the assistance.
it('ends the right to act for a customer who is deleted', async () => {
  render(directory());
  await openAmina();
  await tap('Delete customer details');
  await tap('Delete customer');
  await settle();
  expect(screen.getByText('Customer deleted.')).toBeOnTheScreen();
  expect(screen.queryByText(/^Amina/)).toBeNull();
  expect(context).toBeUndefined();
});

// Presses without `tap`, which would wait for the answer: the token has to go while the PUT is
// still under way. Nothing may open afterwards, and leaving sends no DELETE, because nobody is
// signed in.
it('drops an answer that comes after the agent has signed out', async () => {
  render(directory());
  await settle();
  fireEvent.press(screen.getByRole('button', { name: /^Amina/ }));
  setBearerToken(undefined);
  await settle();
  expect(screen.queryByText('Recent orders')).toBeNull();
  screen.unmount();
  expect(changes()).toEqual(['PUT /agents/assistance/TAB']);
});
