import { act, screen } from '@testing-library/react-native';
import { CLOSED, PENDING, paymentSummary } from '../../payments/testing/paymentSummary';
import type { C2cCollectionEntry, OrderRecord } from '../../records/orders/orderRecord';
import type { OrderPaymentSummary } from '../../records/payments/orderPaymentSummary';
import { openPart, openScreen, press, settle } from '../../testing/openScreen';
import { orderView } from '../detail/orderView';
import { SecondHandOrder } from './SecondHandOrder';

const entry = (state: string, more: Partial<C2cCollectionEntry> = {}): C2cCollectionEntry => ({
  line_id: state,
  name: `A lamp (${state})`,
  price: '20000',
  state,
  ...more,
});

const open = (c2c_collection: C2cCollectionEntry[], failed = false, refresh = () => Promise.resolve()) => {
  const order = { order_id: 'o1', state: 'PREPARING', created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'PICKUP' };
  const record = { order, lines: [], c2c_collection, delivery: { total: '2000' } };
  const view = orderView({ record, failed, online: true, pin: '0421', refresh });
  return openPart(<SecondHandOrder view={view} />, {});
};

const shown = () => ({
  title: screen.queryByText(/^Your (collection|delivery) PIN$/)?.props.children,
  pin: screen.queryByLabelText('Collection PIN 0 4 2 1') !== null,
  code: screen.queryByLabelText('Pickup PIN QR code') !== null,
});

it.each<[string[], ReturnType<typeof shown>]>([
  [['READY'], { title: 'Your collection PIN', pin: true, code: true }],
  [['READY', 'DIRECT_HANDOVER_READY'], { title: 'Your delivery PIN', pin: true, code: true }],
  [['DIRECT_HANDOVER_READY'], { title: 'Your delivery PIN', pin: true, code: false }],
  [['COLLECTED'], { title: undefined, pin: false, code: false }],
])('shows the PIN of things that are %s', async (states, expected) => {
  await open(states.map((state) => entry(state)));
  expect(shown()).toEqual(expected);
  screen.getByText('Delivery: UGX 2,000');
});

it.each<[string, boolean, string, Partial<OrderRecord>?, string?, { assisted: boolean }?]>([
  ['paid', true, 'WAITING_FOR_SELLER'],
  ['paid, and ready', false, 'READY'],
  ['over', false, 'COLLECTED'],
  ['refunded', false, 'WAITING_FOR_SELLER', { payment: { state: 'REFUNDED' } }],
  ['cancelled', false, 'WAITING_FOR_SELLER', { rollup_state: 'CANCELLED' }],
  ['placed on another phone', false, 'WAITING_FOR_SELLER', {}, ''],
  ['their own', false, 'WAITING_FOR_SELLER', {}, '0421', { assisted: false }],
])('tells an agent of the PIN of an order that is %s, before it is there: %s', async (...row) => {
  const [, isTold, state, more, pin = '0421', options] = row;
  const order = { order_id: 'o1', state: 'PREPARING', created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'PICKUP' };
  const record = { order, lines: [], c2c_collection: [entry(state)], payment: { state: 'PAID' }, ...more };
  const view = orderView({ record, failed: false, online: true, pin: pin || null, refresh: () => undefined });
  await openPart(<SecondHandOrder view={view} />, {}, options);
  expect(screen.queryByText(/^Its PIN shows here before the handover\./) !== null).toBe(isTold);
});

it('hides the PIN while the order may have changed, and says where to collect', async () => {
  const station = { name: 'Ntinda Point', address: ' ntinda point' };
  await open([entry('READY', { station, deadline: '2026-03-05T09:05:00Z' })], true);
  expect(shown().pin).toBe(false);
  screen.getByText('Could not refresh this order. Do not rely on an old collection status.');
  screen.getByText('Collect at Ntinda Point');
  expect(screen.queryByText(/ntinda point/)).toBeNull();
  screen.getByText(/^Collect by 5 Mar 2026/);
});

it('sends nobody to a pickup point where nothing waits for them any more', async () => {
  const station = { name: 'Ntinda Point' };
  await open([entry('COLLECTED', { station }), entry('CANCELLED', { station })]);
  expect(screen.queryByText(/^Collect at/)).toBeNull();
});

it.each([
  ['PAID', 1],
  ['AWAITING_PAYMENT', 0],
])('says of each thing that never comes where to ask for its money, in an order that is %s', async (state, count) => {
  const order = { order_id: 'o1', state: 'NEW', created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'PICKUP' };
  const c2c_collection = [entry('CANCELLED'), entry('ON_THE_WAY')];
  const record = { order, lines: [], c2c_collection, payment: { state } };
  const view = orderView({ record, failed: false, online: true, pin: null, refresh: () => undefined });
  await openPart(<SecondHandOrder view={view} />, {});
  expect(screen.queryAllByText('Check with Marevo if the money has not arrived.')).toHaveLength(count);
});

const CHECK = 'Check with Marevo if the money has not arrived.';
const REFUND = 'Refund paid to the account that paid for the order. · UGX 20,000';
const FREE = 'It was not paid, so it costs nothing.';
const WAY_OUT = 'If you no longer want it, ask Marevo Support to cancel this order.';
const GONE = 'CUSTOMER_CANCELLED';

it.each<[string, string, string[], string | null, Partial<OrderPaymentSummary>, string[]]>([
  ['paid and cancelled', GONE, ['CANCELLED'], 'PAID', { paid: true }, ['Cancelled by you', REFUND]],
  ['paid and cancelled in part', 'NEW', ['CANCELLED', 'ON_THE_WAY'], 'PAID', { paid: true }, [REFUND]],
  ['paid back only in part', 'NEW', ['CANCELLED', 'CANCELLED', 'READY'], 'PAID', { paid: true }, [CHECK, REFUND]],
  ['cancelled before its payment', GONE, ['CANCELLED'], null, CLOSED, ['Cancelled by you', FREE]],
  ['cancelled, and may be paid yet', GONE, ['CANCELLED'], 'FAILED', PENDING, ['Cancelled by you']],
  ['paid, and on its way', 'NEW', ['ON_THE_WAY'], 'PAID', { paid: true }, []],
  ['paid back, and still open', 'NEW', ['ON_THE_WAY'], 'REFUNDED', CLOSED, []],
  ['not paid yet', 'NEW', ['PAYMENT_REQUIRED'], null, {}, [WAY_OUT]],
])('tells what became of the money of an order that is %s', async (...row) => {
  const [, state, things, payment, summary, expected] = row;
  const order = { order_id: 'o1', state, created_at: '2026-03-02T09:05:00Z', commerce_model: 'C2C' };
  const c2c_collection = things.map((one, place) => entry(one, { line_id: `l${place}` }));
  const { calls } = await openScreen(
    'OrderDetail',
    { orderId: 'o1' },
    {
      'GET /consumer/orders/o1': { order, lines: [], payment: payment && { state: payment }, c2c_collection },
      'GET /consumer/orders/o1/payment': paymentSummary({ order_id: 'o1', ...summary }),
      'GET /consumer/orders/o1/refund-decisions': { refunds: [{ refund_id: 'r1', amount: '20000' }] },
      'GET /consumer/refunds/r1/status': { status: 'POSTED', payout_status: 'PAID', amount: '20000' },
    },
  );
  const texts = ['Cancelled by you', CHECK, REFUND, FREE, WAY_OUT];
  expect(texts.filter((text) => screen.queryAllByText(text).length > 0)).toEqual(expected);
  // An order that has no refund reads none.
  expect(calls('GET /consumer/orders/o1/refund-decisions')).toHaveLength(expected.includes(REFUND) ? 1 : 0);
});

it('moves the payment below the things once it is paid and its page was left', async () => {
  const order = { order_id: 'o1', state: 'NEW', created_at: '2026-03-02T09:05:00Z', commerce_model: 'C2C' };
  const record = { order, lines: [], payment: { state: 'PROCESSING' }, c2c_collection: [entry('ON_THE_WAY')] };
  const answers = {
    'GET /consumer/orders/o1': record,
    'GET /consumer/orders/o1/payment': paymentSummary({ order_id: 'o1', ...PENDING }),
  };
  const heads = () =>
    screen.getAllByRole('header').flatMap(({ props: { children } }) => (/^(Pa|A lamp)/.test(children) ? children : []));
  const { container } = await openScreen('OrderDetail', { orderId: 'o1' }, answers);
  expect(heads()).toEqual(['Payment', 'A lamp (ON_THE_WAY)']);

  answers['GET /consumer/orders/o1'] = { ...record, payment: { state: 'PAID' } };
  answers['GET /consumer/orders/o1/payment'] = paymentSummary({ order_id: 'o1', paid: true });
  await press('Refresh');
  expect(heads()).toEqual(['Paid', 'A lamp (ON_THE_WAY)']);
  act(() => container.navigate('Cart'));
  await settle();
  act(() => container.goBack());
  await settle();
  expect(heads()).toEqual(['A lamp (ON_THE_WAY)', 'Paid']);
});

it('shows that the order is being read again', async () => {
  await open([], false, () => new Promise(() => undefined));
  await press('Refresh');
  screen.getByRole('button', { name: 'Refresh', busy: true });
});
