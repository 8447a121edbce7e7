import { act, fireEvent, screen } from '@testing-library/react-native';
import { orderWork } from '../cart/placed/OrderWork';
import { paymentSummary } from '../payments/testing/paymentSummary';
import type { OrderLine } from '../records/orders/orderRecord';
import { type Answers, openScreen, press, refusal, settle } from '../testing/openScreen';
import { payingDoubt, timeDoubt } from './payingDoubt';

const line = (id: string, shop: string): OrderLine => ({
  order_line_id: id,
  merchant_id: id,
  merchant: { business_name: shop },
  line_state: 'NEW',
  line_subtotal: '24000.00',
});

const ORDER_AGAIN = 'Paying does not take that back: if you still want it, order it again.';
const WITHOUT_PIN =
  'The PIN of this order is not on this phone. If no other phone has it, order the same again instead of paying. Choose its place again.';

it.each([
  ['this order', 'all', [line('l1', 'Owino Traders')], ORDER_AGAIN],
  ['a part of this order', 'some', [line('l1', 'Owino Traders'), line('l2', 'Bukoto Bakery')], WITHOUT_PIN],
])('asks nobody to pay %s that was given up, unless that was refused', async (what, order_id, lines, advice) => {
  const order = { order_id, state: 'NEW', created_at: '2026-01-02T09:05:00Z', fulfillment_type: 'PICKUP' };
  const refund = { status: 'REQUESTED', amount: '24000' };
  const { container, queries } = await openScreen(
    'OrderDetail',
    { orderId: order_id },
    {
      'GET /consumer/orders': [order],
      [`GET /consumer/orders/${order_id}`]: { order, lines, purchased_items: [], payment: { state: 'UNPAID' } },
      [`GET /consumer/orders/${order_id}/payment`]: paymentSummary({ order_id }),
      [`GET /consumer/orders/${order_id}/refund-decisions`]: { refunds: [] },
      'POST /consumer/cancellations': { refund_id: order_id },
      [`GET /consumer/refunds/${order_id}/status`]: () => refund,
      'GET /consumer/cart': { items: [] },
    },
  );
  const cancel = lines.length > 1 ? 'Cancel this item: Owino Traders' : 'Cancel this item';
  await press(cancel);
  await press('Request cancellation');
  const doubt = `You asked to cancel ${what}. ${advice}`;
  screen.getByText(doubt);

  act(() => container.navigate('Cart'));
  await settle();
  screen.getByText(`You asked to cancel ${what}. It is not paid.`);

  act(() => container.goBack());
  refund.status = 'REJECTED';
  await act(() => queries.invalidateQueries());
  await settle();
  expect(screen.queryByText(doubt)).toBeNull();
});

it('asks nobody to pay an order that was given up on another phone, also where its shop had added a tax', async () => {
  const given = { order_id: 'elsewhere', state: 'NEW', created_at: '2026-01-02T09:05:00Z', fulfillment_type: 'PICKUP' };
  const refund = { refund_id: 'r1', amount: '28320.00', refund_status: 'REQUESTED' };
  const lines = [line('l1', 'School Centre')];
  const { container } = await openScreen(
    'OrderDetail',
    { orderId: 'elsewhere' },
    {
      'GET /consumer/orders': [given],
      'GET /consumer/cart': { items: [] },
      'GET /consumer/orders/elsewhere': { order: given, lines, purchased_items: [], payment: { state: 'UNPAID' } },
      'GET /consumer/orders/elsewhere/payment': paymentSummary({ order_id: 'elsewhere' }),
      'GET /consumer/orders/elsewhere/refund-decisions': { refunds: [refund] },
      'GET /consumer/refunds/r1/status': { status: 'REQUESTED', amount: '28320' },
    },
  );
  screen.getByText(`You asked to cancel this order. ${ORDER_AGAIN}`);
  screen.getByText('Cancellation requested — pending review.');

  // The page has gone, and with it the order that it had read.
  act(() => container.resetRoot({ routes: [{ name: 'Home' }] }));
  await settle();
  act(() => container.navigate('Cart'));
  await settle();
  screen.getByText('You asked to cancel this order. It is not paid.');
});

const ALL = 'You asked to cancel this order.';
const PART = 'You asked to cancel a part of this order.';
const CHECK_FIRST =
  'An earlier payment may still go through. Check it first, and do not order the same again until it is known.';

it.each([
  [`The PIN of this order is not on this phone. ${CHECK_FIRST}`, { pin: 'lost' }],
  [`${PART} ${CHECK_FIRST}`, { cancelled: PART }],
  [`${ALL} Paying does not take that back. ${CHECK_FIRST}`, { cancelled: ALL, pin: 'lost' }],
  [
    `${ALL} You put the same into the cart again: do not pay this one. ${CHECK_FIRST}`,
    { cancelled: ALL, isBoughtAgain: true },
  ],
  [`You put the same into the cart again. ${CHECK_FIRST}`, { isBoughtAgain: true }],
  // Here, the customer has no reason to order again.
  ['Wait for the PIN. It may still come.', { pin: 'sought' }],
  ['', {}],
] as const)('says while an earlier payment may still go through: "%s"', (text, doubts) => {
  expect(payingDoubt({ pin: 'here', isBoughtAgain: false, mayBePaidYet: true, ...doubts })).toBe(text);
});

const C2C = { commerce_model: 'C2C' };

describe('an order that is cancelled on another phone while it waits here for its payment', () => {
  let refunds: Answers[string];

  async function openUnpaid(id: string, route: 'OrderDetail' | 'Checkout', record: object, more: object = {}) {
    const placed = { order_id: id, state: 'NEW', created_at: '2026-01-02T09:05:00Z', fulfillment_type: 'PICKUP' };
    const at = `/consumer/orders/${id}`;
    refunds = { refunds: [] };
    if (route === 'Checkout') orderWork('customer-1').showPayment({ orderId: id });
    const { calls } = await openScreen(route, route === 'Checkout' ? undefined : { orderId: id }, {
      'GET /consumer/orders': [placed],
      'GET /consumer/cart': { items: [] },
      'GET /consumer/payment-methods/available': { providers: [{ provider: 'MTN' }], card_brands: [] },
      [`GET ${at}`]: {
        order: { ...placed, ...more },
        lines: [line('l1', 'Owino Traders')],
        payment: { state: 'UNPAID' },
        ...record,
      },
      [`GET ${at}/payment`]: paymentSummary({ order_id: id, providers: ['MTN'] }),
      [`GET ${at}/refund-decisions`]: () => refunds,
      [`POST ${at}/payment/attempts`]: {},
    });
    const pay = async (wait = settle) => {
      if (screen.queryByText('MTN Mobile Money')) await press('MTN Mobile Money');
      fireEvent.press(screen.getByRole('button', { name: /^Pay\sUGX/ }));
      await wait();
      return calls(`POST ${at}/payment/attempts`).length;
    };
    return pay;
  }

  it.each([
    ['on its page', 'OrderDetail', {}, {}],
    ['in the checkout', 'Checkout', {}, {}],
    ['as food', 'OrderDetail', { is_restaurant_order: true }, {}],
    ['as a second-hand thing', 'OrderDetail', {}, C2C],
  ] as const)('is paid only at a second tap (%s)', async (where, route, record, more) => {
    const pay = await openUnpaid(where.replace(/ /g, '-'), route, record, more);
    refunds = { refunds: [{ refund_id: 'r1', amount: '24000', refund_status: 'PENDING' }] };
    expect(await pay()).toBe(0);
    screen.getByText(/^No payment was started: somebody wants to cancel/);
    if (more !== C2C) screen.getByText(/^You asked to cancel this order\./);
    expect(await pay()).toBe(1);
  });

  it.each([
    ['a part of this order', 'NEW', ['r1']],
    ['this order', 'NEW', ['r1', 'r2']],
    ['this order', 'MERCHANT_REJECTED', ['r1']],
  ])('tells whether that is %s, also where its parts cost the same (%s)', async (what, line_state, ids) => {
    const lines = [{ ...line('l1', 'Owino Traders'), line_state }, line('l2', 'Bukoto Bakery')];
    const pay = await openUnpaid(`alike-${line_state}-${ids.length}`, 'Checkout', { lines });
    refunds = { refunds: ids.map((refund_id) => ({ refund_id, amount: '24000', refund_status: 'PENDING' })) };
    expect(await pay()).toBe(0);
    screen.getByText(new RegExp(`^You asked to cancel ${what}\\.`));
  });

  it('is paid at once where nobody can tell', async () => {
    const pay = await openUnpaid('untold', 'Checkout', {});
    refunds = refusal(503, 'Busy');
    expect(await pay()).toBe(1);
  });

  it('is paid soon where the answer is lost', async () => {
    const pay = await openUnpaid('lost', 'Checkout', {});
    refunds = new Promise(() => undefined);
    jest.useFakeTimers({ advanceTimers: true });
    expect(await pay(() => act(() => jest.advanceTimersByTimeAsync(6000)))).toBe(1);
    jest.useRealTimers();
  });
});

const order = { order_id: 'o', state: 'NEW', created_at: '', fulfillment_type: 'DELIVERY' };
const from = { delivery_timing: 'SCHEDULED', delivery_scheduled_for: '2026-01-03T06:00:00Z' };
const window = { ...from, delivery_window_end: '2026-01-03T08:00:00Z' };

it.each([
  ['within its window', window, '2026-01-03T07:00:00Z', undefined],
  ['after it', window, '2026-01-03T08:01:00Z', 'The chosen time has passed: 3 Jan 2026, 09:00 to 11:00.'],
  ['after a time without an end', from, '2026-01-03T07:00:00Z', 'The chosen time has passed: 3 Jan 2026, 09:00.'],
  ['that comes at once', { ...window, delivery_timing: 'ASAP' }, '2026-01-04T08:00:00Z', undefined],
])('knows whether an order is late that is paid %s', (_, times, now, doubt) => {
  expect(timeDoubt({ order: { ...order, ...times }, lines: [] }, Date.parse(now))).toBe(doubt);
});

it('says so also where a substitute is to be decided on first, and the payment stands further down', async () => {
  const late = { ...order, order_id: 'decide', created_at: '2026-01-02T09:05:00Z', ...window };
  const lines = [{ ...line('l1', 'Owino Traders'), line_state: 'SUBSTITUTION_OFFERED' }];
  const record = { order: late, lines, purchased_items: [], payment: { state: 'UNPAID' } };
  const payment = paymentSummary({ order_id: 'decide' });
  const answers = { 'GET /consumer/orders/decide': record, 'GET /consumer/orders/decide/payment': payment };
  await openScreen('OrderDetail', { orderId: 'decide' }, answers);
  screen.getByText(/^The chosen time has passed: 3 Jan 2026/);
});
