/*
 * Runs the order words, the sorting, the home list and the order alerts against a mocked `fetch`,
 * which answers with `news`, fails while `offline` is set and writes down its calls in `calls`.
 * The first tests need no screen; the later ones render `home()` and move the fake clock with
 * `settle`. The query cache, the address and the token live in modules that the tests share, so
 * `beforeEach` sets them anew.
 */
import { links } from '@marevo/device';
import { answers, resetDevice, tapNotification } from '@marevo/device/testing';
import { TapShield } from '@marevo/ui';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { OrdersOnHome } from '../customers/OrdersOnHome';
import { setBaseUrl } from '../session/apiAddress';
import { setBearerToken } from '../session/bearerToken';
import { queryCache } from '../session/queryCache';
import { AgentOrderAlerts } from './AgentOrderAlerts';
import { isDue } from './isDue';
import { type OrderUpdate, orderNews, orderUpdatesQuery } from './orderUpdate';

const order: OrderUpdate = {
  order_id: 'o1',
  order_number: 'MRV-1',
  customer_name: 'Amina',
  phone: '+256772345678',
  payment: 'PAID',
  state: 'OUT_FOR_DELIVERY',
  pudo_ready: false,
  delivery_states: [],
  refund_states: [],
};
/**
 * A number without a country code: the home test expects a Call button for the other order alone.
 */
const byHand = { ...order, order_id: 'o2', phone: '0701 556 201' };

let calls: string[];
let offline: boolean;
let news: OrderUpdate[];

/**
 * Even with 0 ms this lets pending promises finish, so that an answer reaches the screen before
 * the next check.
 */
const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
const home = (enabled = true) => (
  <QueryClientProvider client={queryCache}>
    <AgentOrderAlerts />
    <OrdersOnHome visible={enabled} onShop={jest.fn()} onCustomers={jest.fn()} />
  </QueryClientProvider>
);
const tap = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
};

beforeEach(() => {
  jest.useFakeTimers();
  resetDevice();
  [calls, offline, news] = [[], false, [order, byHand]];
  // `orderUpdatesQuery` never expires from the cache, so the orders of one test would show up in
  // the next.
  queryCache.clear();
  setBaseUrl('https://api.test');
  setBearerToken('t1');
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    // A read becomes "GET /order-updates": the missing body joins as an empty text, and `trim`
    // takes off the space it leaves. Calls that fail offline are noted too.
    calls.push([options?.method, String(url).replace('https://api.test/agents', ''), options?.body].join(' ').trim());
    if (offline) throw new TypeError('Network request failed');
    // A new `Response` for each call, since a body can be read only once.
    return new Response(JSON.stringify(news));
  });
});

// Each case gives only the fields that differ from `order`. In the third, `pudo_ready` wins over
// DELIVERED; in the fourth, COMPLETE with nothing but APPROVED refunds adds the second line.
it.each([
  [{}, ['Paid', 'Out for delivery']],
  [{ state: 'MARKED_DELIVERED' }, ['Paid', 'At the door: the delivery PIN is needed']],
  [
    { payment: 'AWAITING_PAYMENT', state: 'DELIVERED', pudo_ready: true, refund_states: ['SENT', 'IN_REVIEW'] },
    ['Not paid yet', 'Ready to collect at a collection point', 'Refund: sent · in review'],
  ],
  [
    { state: 'COMPLETE', refund_states: ['APPROVED'] },
    ['Paid', 'Completed', 'Refund: approved\nOpen the order: the customer may have to ask for this money.'],
  ],
  [
    { latest_notice: { created_at: '2026-04-02T09:05:00' }, delivery_states: ['PICKED_UP', 'NEW'] },
    ['Order updated · 2 Apr 2026, 09:05', 'Paid', 'Out for delivery', 'Delivery: picked up · new'],
  ],
])('tells of an order with %j', (fields, news) => {
  // The values come in the order in which `orderNews` builds them, so this checks the sequence
  // too; a missing notice and empty details drop out.
  expect(Object.values(orderNews({ ...order, ...fields })).filter(Boolean)).toEqual(news);
});

it('counts as due what somebody still waits for', () => {
  const states = ['NEW', 'PREPARING', 'PARTIALLY_FULFILLED', 'DELIVERY_FAILED', 'READY_FOR_PICKUP', 'MARKED_DELIVERED'];
  expect([...states, 'COMPLETE'].filter((state) => !isDue({ state }))).toEqual(['COMPLETE']);
});

it('begins with the orders that go on only once the agent or the customer acts, the newest first', async () => {
  const waiting = [
    ['SUBSTITUTION_OFFERED', 'PAID'],
    ['NEW', 'AWAITING_PAYMENT'],
    ['MARKED_DELIVERED', 'PAID'],
    ['NEW', 'PROVIDER_REQUEST_SENT'],
    ['CUSTOMER_CONFIRMATION_PENDING', 'PAID'],
    ['NEW', 'FAILED'],
    ['DELIVERY_FAILED', 'PAID'],
  ];
  // DISPUTED, HELD_FOR_INVESTIGATION and REDELIVERY_SCHEDULED are in `WITH_OTHERS`, so they stay
  // behind whatever their tone or payment.
  const others = [
    ['COMPLETE', 'PAID'],
    ['CANCELLED', 'CANCELLED'],
    ['DISPUTED', 'PAID'],
    ['HELD_FOR_INVESTIGATION', 'PAID'],
    ['REDELIVERY_SCHEDULED', 'PAID'],
    ['READY_FOR_PICKUP', 'PAID'],
    ['NEW', 'PROCESSING'],
  ];
  const newsOf = ([state = '', payment = '']: string[]) => ({ ...order, state, payment });
  // Mixes the two lists one by one, beginning with an order that doesn't wait. The sort has to
  // move all seven waiting ones forward and keep the sequence within both groups.
  news = others.flatMap((one, index) => [one, waiting[index] ?? []]).map(newsOf);
  expect(await queryCache.fetchQuery(orderUpdatesQuery)).toEqual([...waiting, ...others].map(newsOf));
});

it('reads only while the home is shown, and keeps the last answer', async () => {
  // Without push, no registration of the phone gets into `calls`, which has to stay empty.
  answers.pushSupported = false;
  render(home(false));
  // Two polling intervals of 30 s.
  await settle(60_000);
  expect(calls).toEqual([]);
  screen.rerender(home());
  await settle();
  await tap('Call +256772345678');
  expect(links.dial).toHaveBeenCalledWith('+256772345678');
  expect(screen.getAllByRole('button', { name: /^Call/ })).toHaveLength(1);

  offline = true;
  // Just past one interval, so exactly one poll fails; both orders must stay on the screen beside
  // the message.
  await settle(30_100);
  expect(screen.getByText('Could not check orders. Last shown information may be old.')).toBeOnTheScreen();
  expect(screen.getAllByText('Amina · MRV-1')).toHaveLength(2);
  offline = false;
  await tap('Try again');
  expect(screen.queryByText(/^Could not check/)).toBeNull();
});

it('takes a tap soon after the agent has come back, but not on an order that has just moved', async () => {
  const isClosed = () => screen.UNSAFE_getByType(TapShield).children.length > 0;
  // Fills the cache before the first render, so that the list is there at once and doesn't count
  // as moved.
  await act(() => queryCache.prefetchQuery(orderUpdatesQuery));
  render(home());
  await settle(400);
  expect(isClosed()).toBe(false);
  // The new order comes first and pushes the others down, where a finger may already be on its
  // way.
  news = [{ ...order, order_id: 'o3' }, order, byHand];
  await act(() => queryCache.refetchQueries(orderUpdatesQuery));
  await settle(400);
  expect(isClosed()).toBe(true);
});

it('registers an allowed phone by itself, and reads again when an alert is tapped', async () => {
  render(home());
  await settle();
  const read = 'GET /order-updates';
  expect(calls).toEqual([read, 'POST /order-alert-device {"token":"push-token"}']);
  tapNotification({ notificationId: 'n1', actionId: 'open', data: {} });
  await settle();
  expect(calls.filter((call) => call === read)).toHaveLength(2);
});

it.each([
  ['Order alerts are on.', () => undefined],
  ['Allow notifications in your phone settings.', () => Object.assign(answers, { pushAllowed: false })],
  ['Alerts could not be enabled. Order updates are still shown here.', () => setBearerToken('of somebody else')],
])('says "%s"', async (text, prepare) => {
  // Not permitted yet, so nothing registers by itself and the button is there to tap.
  answers.pushPermitted = false;
  render(home());
  await settle();
  // Runs after the screen has settled, so the change falls between what the agent sees and the
  // tap.
  prepare();
  await tap('Turn on order alerts');
  expect(screen.getByText(text)).toBeOnTheScreen();
  expect(calls.filter((call) => call.startsWith('POST'))).toHaveLength(text === 'Order alerts are on.' ? 1 : 0);
});
