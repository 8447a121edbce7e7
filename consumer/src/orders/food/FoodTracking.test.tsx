import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { orderWork } from '../../cart/placed/OrderWork';
import type { OrderLine, OrderRecord } from '../../records/orders/orderRecord';
import { OrderNumbers, ReadOrderNumbers } from '../../session/OrderNumbers';
import { openPart, openScreen, press, refusal, settle } from '../../testing/openScreen';
import { FoodTracking } from './FoodTracking';

const ORDER = 'GET /consumer/orders/o1';
const TRACKING = 'GET /consumer/orders/o1/tracking';

const line = (id: string, line_state: string, groupState = 'AWAITING_RIDER_ASSIGNMENT'): OrderLine => ({
  order_line_id: id,
  merchant_id: 'r1',
  line_state,
  line_subtotal: '5000',
  fulfillment_group_id: `g-${id}`,
  fulfillmentGroup: { type: 'DELIVERY', state: groupState },
});

const order = (lines: OrderLine[], more: Partial<OrderRecord> = {}): OrderRecord => ({
  order: { order_id: 'o1', state: 'PREPARING', created_at: '2026-03-02T09:00:00Z', fulfillment_type: 'DELIVERY' },
  lines,
  purchased_items: [{ order_line_item_id: 'i1', order_line_id: 'l1', quantity: 2, product_name: 'Rolex' }],
  payment: { state: 'PAID', amount: '10000' },
  food_restaurants: [{ id: 'r1', name: 'Bukoto Rolex Corner' }],
  is_restaurant_order: true,
  ...more,
});

const onWay = order([line('l1', 'READY', 'OUT_FOR_DELIVERY')]);
const inAnHour = () => new Date(Date.now() + 3_600_000).toISOString();

const open = (
  record: OrderRecord,
  answers: Record<string, unknown> = {},
  saved: { pin?: string | null } = { pin: '0421' },
) =>
  openPart(<FoodTracking initial={record} pin={saved.pin} onBack={() => undefined} />, { [ORDER]: record, ...answers });

afterEach(() => {
  jest.useRealTimers();
  setOnline(true);
  Object.assign(AppState, { currentState: 'active' });
});

it('names the order, and what its sum is made of', async () => {
  const record = order([line('l1', 'PREPARING')], {
    delivery: { total: '5000' },
    payment: { state: 'PAID', amount: '8000' },
  });
  const tracking = <FoodTracking initial={record} pin={null} onBack={() => undefined} />;
  orderWork('customer-1').note('o1', { door: 'To Home' });
  await openPart(<OrderNumbers value={{ o1: 'MRV-104314' }}>{tracking}</OrderNumbers>, {
    [ORDER]: record,
    [`${ORDER}/pricing`]: { items: [], promotions: [], taxes: [] },
  });
  screen.getByText('MRV-104314 · Bukoto Rolex Corner · 2 × Rolex');
  await press('See food and payment details');
  for (const text of ['Delivery: UGX 5,000', 'Other discounts: −UGX 2,000', 'Paid: UGX 8,000', 'To Home'])
    screen.getByText(text);
});

it('has the numbers of the orders read again, once, where that of a new one is missing', async () => {
  const read = jest.fn();
  const record = order([line('l1', 'PREPARING')]);
  const tracking = <FoodTracking initial={record} pin={null} onBack={() => undefined} />;
  await openPart(<ReadOrderNumbers value={read}>{tracking}</ReadOrderNumbers>, { [ORDER]: record });
  await press('Refresh status');
  expect(read).toHaveBeenCalledTimes(1);
});

it('shows the PIN while the food is handed over, and hides it when the connection goes', async () => {
  await open(onWay);
  screen.getByText('Your food is on the way');
  screen.getByText('● Delivery');
  await press('Show my PIN');
  screen.getByLabelText('Handover PIN 0 4 2 1');
  await act(async () => setOnline(false));
  screen.getByText('You are offline. This is the last known status.');
  expect(screen.queryByLabelText(/^Handover PIN/)).toBeNull();
  await act(async () => setOnline(true));
  await settle();
  screen.getByRole('button', { name: 'Show my PIN' });
});

it('tells an agent that a PIN comes, until it is there', async () => {
  const isTold = () => screen.queryByText(/^Its PIN shows here before the handover\./) !== null;
  const pickup = { group_id: 'g-l1', name: 'Wandegeya Kiosk', deadline: inAnHour() };
  const ready = (state: string, deadline = inAnHour()) =>
    order([line('l1', 'READY')], { food_pickups: [{ ...pickup, state, deadline }] });
  for (const [record, expected] of [
    [order([line('l1', 'PREPARING')]), true],
    [order([line('l1', 'PREPARING')], { payment: null }), false],
    [onWay, false],
    [order([line('l1', 'MERCHANT_REJECTED')]), false],
    [ready('COMING'), true],
    [ready('READY'), false],
    [ready('READY', '2026-03-02T10:00:00Z'), false],
  ] as const) {
    await open(record);
    expect(isTold()).toBe(expected);
  }
  await open(order([line('l1', 'PREPARING')]), {}, { pin: null });
  expect(isTold()).toBe(false);
});

it('keeps the room of the PIN while the app is in the background', async () => {
  const goTo = (state: AppStateStatus) => {
    Object.assign(AppState, { currentState: state });
    for (const [, tell] of jest.mocked(AppState.addEventListener).mock.calls) tell(state);
  };
  await open(onWay);
  fireEvent(screen.getByText('Receive your food'), 'layout', { nativeEvent: { layout: { height: 200 } } });
  await act(async () => goTo('background'));
  expect(screen.queryByRole('button', { name: 'Show my PIN' })).toBeNull();
  screen.getByText('Receive your food');
  screen.getByText(/^Waiting for the latest order status/);
  await act(async () => goTo('active'));
  screen.getByRole('button', { name: 'Show my PIN' });
});

it.each([
  ['another phone', null, 'Get help with PIN'],
  ['a reading that lasts', undefined, 'Loading your PIN…'],
  ['a PIN of five digits', '04215', /PIN/],
])('shows no PIN for %s', async (_, pin, text) => {
  await open(onWay, {}, { pin });
  expect(screen.getAllByText(text).length).toBeGreaterThan(0);
  expect(screen.queryByText('Show my PIN')).toBeNull();
});

it('tells a state that could not be read again from the current one', async () => {
  const stale = /^Checking for the latest update\./;
  const answers: Record<string, unknown> = { [ORDER]: () => refusal(503, 'Busy') };
  await open(onWay, answers);
  screen.getByText(stale);
  expect(screen.queryByText('● Delivery')).toBeNull();
  expect(screen.queryByText('Receive your food')).toBeNull();
  await open(onWay);
  expect(screen.queryByText(stale)).toBeNull();
});

it('names the state of each part, and one time or one warning for each delivery', async () => {
  const parcel = (earliest: string | null, latest: string, late = false) => ({
    finished: false,
    late,
    estimate: { status: 'ESTIMATED', earliest, latest },
  });
  const two = order([line('l1', 'PREPARING'), line('l2', 'READY')]);
  const parcels = [parcel(null, '2026-03-02T10:00:00'), parcel('2026-03-02T10:00:00', '2026-03-02T11:00:00')];
  await open(two, { [TRACKING]: { order_id: 'o1', parcels } });
  screen.getByText('Your order has several parts');
  screen.getByText('Rolex: Your food is cooking');
  screen.getByText('Part 2: Food ready for delivery');
  screen.getByText('Delivery estimate (part 1): 2 Mar 2026, 10:00');
  screen.getByText('Delivery estimate (part 2): 2 Mar 2026, 10:00 – 2 Mar 2026, 11:00');

  await open(two, { [TRACKING]: { order_id: 'o1', parcels: [...parcels, parcel(null, '2026-03-02T10:00:00', true)] } });
  screen.getByText(/^Your delivery is taking longer than estimated\./);
  expect(screen.queryByText(/^Delivery estimate/)).toBeNull();
});

it('says no more when the food should come, once it is there', async () => {
  let record = onWay;
  const estimate = { status: 'ESTIMATED', earliest: null, latest: '2026-03-02T10:00:00' };
  const tracking = { order_id: 'o1', parcels: [{ finished: false, estimate }] };
  await open(onWay, { [ORDER]: () => record, [TRACKING]: tracking });
  screen.getByText(/^Delivery estimate/);
  record = order([line('l1', 'COMPLETE', 'CUSTOMER_CONFIRMED')]);
  await press('Refresh status');
  screen.getByText('Food received');
  expect(screen.queryByText(/^Delivery estimate/)).toBeNull();
});

it('says why an order is closed', async () => {
  await open(order([line('l1', 'MERCHANT_REJECTED')], { rollup_state: 'MERCHANT_REJECTED' }));
  screen.getByText('Order closed');
  screen.getByText('Declined by the merchant');
});

it('says where and until when the food waits', async () => {
  const pickup = { group_id: 'g-l1', name: 'Wandegeya Kiosk', address: ' wandegeya kiosk ', state: 'READY' };
  await open(order([line('l1', 'READY', 'MARKED_DELIVERED')], { food_pickups: [{ ...pickup, deadline: inAnHour() }] }));
  screen.getByText('Food ready to collect');
  screen.getByText('Collect at Wandegeya Kiosk');
  screen.getByText(/^Ready to collect by /);
  expect(screen.queryByText('The time to collect it is over.')).toBeNull();
  expect(screen.queryByText(' wandegeya kiosk ')).toBeNull();
  screen.getByText('Receive your food');
  screen.getByText('● Collect');

  await open(order([line('l1', 'READY')], { food_pickups: [{ ...pickup, state: 'COMING' }] }));
  screen.getByText('Food ready for delivery');
  expect(screen.queryByText('● Collect')).toBeNull();
});

it('takes what an agent’s page has just read as current', async () => {
  const { calls } = await openScreen('OrderDetail', { orderId: 'o1' }, { [ORDER]: onWay });
  screen.getByText('Receive your food');
  expect(screen.queryByText(/^Checking for the latest update\./)).toBeNull();
  expect(calls(ORDER)).toHaveLength(1);
});

it('reads the order again until it is over, and then calls it current', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const done = order([line('l1', 'COMPLETE')]);
  let answer = onWay;
  const { calls } = await open(onWay, { [ORDER]: () => answer });
  expect(calls(ORDER)).toHaveLength(1);
  answer = done;
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  screen.getByText('Food received');
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(calls(ORDER)).toHaveLength(2);
  expect(screen.queryByText(/^Checking for the latest update\./)).toBeNull();
});

it('keeps room for the times of a delivery only until they could not be read once', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  let read: () => unknown = () => refusal(503, 'Busy');
  await open(onWay, { [TRACKING]: () => read() });
  const page = JSON.stringify(screen.toJSON());
  read = () => new Promise(() => undefined);
  await act(() => jest.advanceTimersByTimeAsync(31_000));
  expect(JSON.stringify(screen.toJSON())).toBe(page);
});

it('doubts a state that was not confirmed for half a minute', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  let answer: unknown = onWay;
  await open(onWay, { [ORDER]: () => answer });
  answer = new Promise(() => undefined);
  await act(() => jest.advanceTimersByTimeAsync(29_000));
  screen.getByText('Receive your food');
  await act(() => jest.advanceTimersByTimeAsync(1_500));
  screen.getByText(/^Checking for the latest update\./);
  expect(screen.queryByText('Receive your food')).toBeNull();
});
