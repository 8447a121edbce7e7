import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { OrderTracking } from '../../records/orders/orderTracking';
import type { OrderPaymentSummary } from '../../records/payments/orderPaymentSummary';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../../testing/openScreen';
import { OwnCustomer } from '../testing/OwnCustomer';
import { attempt, CLOSED, PENDING, paymentSummary } from '../testing/paymentSummary';
import { OrderPaymentDeliverySection } from './OrderPaymentDeliverySection';

const NOT_NOW = /Do not pay again while payment is being checked/;
let made = 0;

interface Options {
  own?: boolean;
  answers?: Answers;
  personalSale?: boolean;
  foodOrder?: boolean;
}

async function openSection(first: Partial<OrderPaymentSummary> = {}, { own, answers, ...kind }: Options = {}) {
  const orderId = `page-order-${++made}`;
  const at = `/consumer/orders/${orderId}`;
  let summary = paymentSummary({ order_id: orderId, ...first });
  const given: Answers = {
    'GET /consumer/payment-methods/available': {
      providers: [{ provider: 'MTN' }, { provider: 'AIRTEL' }],
      card_brands: [{ brand: 'VISA' }],
    },
    [`GET ${at}/payment`]: () => summary,
    [`POST ${at}/payment/check`]: () => summary,
    [`POST ${at}/payment/attempts`]: () => {
      summary = { ...summary, ...PENDING };
      return {};
    },
    ...Object.fromEntries(Object.entries(answers ?? {}).map(([call, answer]) => [call.replace('AT', at), answer])),
  };
  const section = <OrderPaymentDeliverySection orderId={orderId} {...kind} />;
  const shop = await openPart(own ? <OwnCustomer>{section}</OwnCustomer> : section, given);
  return {
    ...shop,
    become: (fields: Partial<OrderPaymentSummary>) => {
      summary = { ...summary, ...fields };
    },
    payments: () => shop.calls(`POST ${at}/payment/attempts`).map(({ body }) => body),
  };
}

afterEach(() => {
  jest.useRealTimers();
  setOnline(true);
});

it.each([true, false])('tells whoever can make a new payment link how to get one: %j', async (own) => {
  const link = { payment_request_id: 'r1', status: 'OPEN', expires_at: '2099-01-01T00:00:00Z' };
  await openSection({ payment_request: link }, { own });
  screen.getByText(own ? /It ends .*\. Ask again to get a new link/ : /It ends [^.]*\.$/);
});

it('has the customer pay once with the mobile money of a network on offer', async () => {
  const { payments } = await openSection();
  expect(screen.queryByText('Other ways to pay')).toBeNull();
  // Somebody may have paid on another phone.
  expect(screen.getByRole('button', { name: 'Check payment' })).toBeEnabled();
  fireEvent.press(screen.getByRole('button', { name: 'Pay UGX 95,000 with Airtel Money' }));
  fireEvent.press(screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' }));
  await settle();
  expect(payments()).toEqual([{ amount: '95000.00', provider: 'AIRTEL' }]);
  expect(screen.queryByRole('button', { name: /^Pay / })).toBeNull();
  expect(screen.getByRole('button', { name: 'Check payment' })).toBeEnabled();
});

it('pays an amount that comes as a number, and sends it back so', async () => {
  const { payments } = await openSection({ amount_due: 95_000 as unknown as string });
  await press('Pay UGX 95,000 with MTN MoMo');
  expect(payments()).toEqual([{ amount: 95_000, provider: 'MTN' }]);
});

it('says that the ways to pay are still on their way', async () => {
  let answer = (_: unknown) => {};
  const late = new Promise((resolve) => (answer = resolve));
  await openSection({}, { answers: { 'GET /consumer/payment-methods/available': () => late } });
  screen.getByLabelText('Loading the ways to pay');
  await act(async () => answer({ providers: [{ provider: 'MTN' }] }));
  await settle();
  expect(screen.queryByLabelText('Loading the ways to pay')).toBeNull();
  screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' });
});

it.each<[string, Partial<OrderPaymentSummary>, string | RegExp]>([
  ['somebody paid by link meanwhile', { paid: true }, 'Paid'],
  ['a payment waits already', PENDING, NOT_NOW],
  ['the order has closed', CLOSED, /^No payment was started/],
  ['the total has changed', { amount_due: '96000.00' }, /Review the new amount before paying/],
])('sends no payment when %s', async (_, change, text) => {
  const { become, payments } = await openSection();
  become(change);
  await press('Pay UGX 95,000 with MTN MoMo');
  expect(payments()).toEqual([]);
  expect(screen.getByText(text)).toBeVisible();
});

it('tells a refusal in the server’s words, and after a lost answer asks to check first', async () => {
  const answers: Answers = { 'POST AT/payment/attempts': refusal(409, 'This number has no mobile money.') };
  await openSection({}, { answers });
  await press('Pay UGX 95,000 with MTN MoMo');
  expect(screen.getByText('This number has no mobile money.')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' })).toBeEnabled();

  await openSection({}, { answers: { 'POST AT/payment/attempts': noAnswer } });
  await press('Pay UGX 95,000 with MTN MoMo');
  act(() => setOnline(true));
  expect(screen.getByText('Could not confirm the request. Check payment before trying again.')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' })).toBeDisabled();
  await press('Check payment');
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' })).toBeEnabled();
});

it('says no longer that no money was taken once the answer of another payment is lost, until there is news of it', async () => {
  const message = 'No money was taken.';
  const first = attempt({ status: 'FAILED', failure: { message: 'Not approved.' } });
  const failed = { status: 'FAILED', message, attempts: [first] };
  const { become, queries } = await openSection(failed, { answers: { 'POST AT/payment/attempts': noAnswer } });
  screen.getByText(message);
  await press('Pay UGX 95,000 with MTN MoMo');
  const readAgain = async () => {
    act(() => setOnline(true));
    await act(() => queries.refetchQueries());
    await settle();
  };
  const changeOther = () => {
    become({ payment_request: { payment_request_id: 'r1', status: 'OPEN', expires_at: '2099-01-01T00:00:00Z' } });
    return readAgain();
  };
  for (const next of [settle, readAgain, changeOther]) {
    await next();
    screen.getByText('Your payment may have gone through.');
    for (const old of [message, 'Not approved.', /^Amount to pay/]) expect(screen.queryByText(old)).toBeNull();
  }

  const second = attempt({ attempt_id: 'attempt-2', status: 'FAILED', failure: { message: 'Wrong PIN.' } });
  become({ attempts: [second, first] });
  await readAgain();
  for (const news of [message, 'Wrong PIN.']) screen.getByText(news);
  expect(screen.queryByText('Your payment may have gone through.')).toBeNull();
});

it('takes no second payment from an agent who left the shop before the first one showed', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  await openSection({}, { answers: { 'POST AT/payment/attempts': {} } });
  await press('Pay UGX 95,000 with MTN MoMo');
  made--;
  const { become } = await openSection();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  screen.getByText('Your payment may have gone through.');
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' })).toBeDisabled();
  become({ paid: true, can_pay: false });
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  expect(screen.queryByText('Your payment may have gone through.')).toBeNull();
});

it.each([
  ['another one', true],
  ['the lost one, since no other is possible', false],
])('comes back to a payment that waits after one was lost: it may be %s', async (_, can_change_method) => {
  await openSection({}, { answers: { 'POST AT/payment/attempts': noAnswer } });
  await press('Pay UGX 95,000 with MTN MoMo');
  act(() => setOnline(true));
  made--;
  const { become, queries } = await openSection({ ...PENDING, can_change_method });
  const failed = { status: 'FAILED', attempts: [attempt({ status: 'FAILED' })] };
  become({ ...failed, can_pay: true, can_change_method: true, blocked_reason: null });
  await act(() => queries.refetchQueries());
  await settle();
  const mustCheck = screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' }).props.accessibilityState
    .disabled;
  expect(mustCheck).toBe(can_change_method);
});

it('says why a payment failed that did not show yet when the agent left the shop', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  await openSection({}, { answers: { 'POST AT/payment/attempts': {} } });
  await press('Pay UGX 95,000 with MTN MoMo');
  made--;
  await openSection();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  made--;
  const failed = attempt({ status: 'FAILED', failure: { message: 'Wrong PIN.' } });
  await openSection({ status: 'FAILED', attempts: [failed] });
  screen.getByText('Wrong PIN.');
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' })).toBeEnabled();
});

it('takes no earlier payment that fails for the one whose answer was lost', async () => {
  const earlier = { ...PENDING, status: 'STILL_BEING_CONFIRMED', can_change_method: true };
  const { become, queries } = await openSection(earlier, { answers: { 'POST AT/payment/attempts': noAnswer } });
  await press('Change how I pay');
  await press('Airtel Money');
  await press('Pay UGX 95,000');
  act(() => setOnline(true));
  const failed = { status: 'FAILED', can_pay: true, can_change_method: true, blocked_reason: null };
  for (const next of [{ can_change_method: false }, { ...failed, attempts: [attempt({ status: 'FAILED' })] }]) {
    become(next);
    await act(() => queries.refetchQueries());
    await settle();
  }
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000' })).toBeDisabled();
});

it('says that an order was closed, also while its payment is in doubt', async () => {
  const answers = { 'POST AT/payment/attempts': noAnswer };
  const { become, queries } = await openSection({ status: 'FAILED' }, { answers });
  await press('Pay UGX 95,000 with MTN MoMo');
  become(CLOSED);
  act(() => setOnline(true));
  await act(() => queries.refetchQueries());
  await settle();
  screen.getByText('This order takes no payment.');
});

it('has the provider asked when a payment is said to have failed and its money is gone, before another is made', async () => {
  const failed = { status: 'FAILED', attempts: [attempt({ status: 'FAILED', failure: { message: 'Not approved.' } })] };
  let isDown = true;
  const check = () =>
    isDown ? refusal(502, 'Bad gateway') : paymentSummary({ order_id: `page-order-${made}`, paid: true });
  const { become, payments } = await openSection(failed, { answers: { 'POST AT/payment/check': check } });
  await press('Check payment');
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' })).toBeDisabled();
  isDown = false;
  become({ paid: true });
  await press('Check payment');
  screen.getByText("Marevo has confirmed this order's payment.");
  expect(payments()).toEqual([]);
});

it('warns of a payment without an answer only once it was read', async () => {
  await openSection({}, { answers: { 'POST AT/payment/attempts': noAnswer } });
  await press('Pay UGX 95,000 with MTN MoMo');
  act(() => setOnline(true));
  const orderId = `page-order-${made}`;
  let answer: (summary: OrderPaymentSummary) => void = () => undefined;
  await openPart(<OrderPaymentDeliverySection orderId={orderId} />, {
    [`GET /consumer/orders/${orderId}/payment`]: () =>
      new Promise<OrderPaymentSummary>((resolve) => {
        answer = resolve;
      }),
  });
  expect(screen.queryByText(/^Could not confirm the request/)).toBeNull();
  answer(paymentSummary({ order_id: orderId }));
  await settle();
  screen.getByText(/^Could not confirm the request/);
});

it.each<[string, Partial<OrderPaymentSummary>, string[], string[]]>([
  ['takes no payment yet', { can_pay: false }, [], ['Payment']],
  [
    'failed and can not be paid',
    { status: 'FAILED', can_pay: false, attempts: [attempt({ status: 'FAILED', failure: { message: 'No money.' } })] },
    ['Payment', 'No money.'],
    ['Payment history'],
  ],
  ['needs no new payment', { can_change_method: false }, ['No new payment is due now.'], []],
  [
    'waits for the provider, though another way to pay could be chosen',
    { ...PENDING, status: 'STILL_BEING_CONFIRMED', can_change_method: true },
    ['No new payment is due now.'],
    ['Amount to pay: UGX 95,000. No Marevo payment fee.'],
  ],
  [
    'was tried twice',
    { attempts: [attempt(), attempt({ attempt_id: 'a2', status: 'EXPIRED' })] },
    ['Payment history'],
    ['Payment attempts'],
  ],
])('shows an order that %s', async (_, summary, there, missing) => {
  await openSection(summary);
  for (const text of there) expect(screen.getByText(text)).toBeVisible();
  for (const text of missing) expect(screen.queryByText(text)).toBeNull();
});

it('leads on from a payment that stays unclear, as long as the server takes another one in its place', async () => {
  const { payments, become } = await openSection({
    ...PENDING,
    status: 'STILL_BEING_CONFIRMED',
    can_change_method: true,
  });
  await press('Change how I pay');
  await press('Airtel Money');
  // Meanwhile the first payment may go through, or be looked at.
  become({ can_change_method: false });
  await press('Pay UGX 95,000');
  expect(payments()).toEqual([]);
  become({ can_change_method: true });
  await press('Check payment status');
  await press('Pay UGX 95,000');
  expect(payments()).toEqual([{ amount: '95000.00', provider: 'AIRTEL' }]);
  expect(screen.queryByRole('button', { name: /^Pay / })).toBeNull();
});

it.each([
  ['above', 0],
  ['below', 1],
])('asks the other number that is typed, also after a lost connection, by the button %s', async (_, button) => {
  const { payments } = await openSection({}, { own: true });
  await press('Other ways to pay');
  await press('Pay with another number');
  fireEvent.changeText(screen.getByLabelText('Mobile money number'), ' 0772 123456 ');
  act(() => setOnline(false));
  expect(screen.getByText(/do not pay again until Marevo checks it/)).toBeVisible();
  for (const pay of screen.getAllByRole('button', { name: 'Pay UGX 95,000' })) expect(pay).toBeDisabled();
  act(() => setOnline(true));
  await settle(); // the payment is read again first
  expect(screen.getByLabelText('Mobile money number').props.value).toBe(' 0772 123456 ');
  fireEvent.press(screen.getAllByRole('button', { name: 'Pay UGX 95,000' })[button]);
  await settle();
  expect(payments()).toEqual([{ amount: '95000.00', msisdn: '0772 123456' }]);
});

it('asks the registered number once the field for another one is closed', async () => {
  const { payments } = await openSection({}, { own: true });
  await press('Other ways to pay');
  await press('Pay with another number');
  fireEvent.changeText(screen.getByLabelText('Mobile money number'), '0772 123456');
  await press('Pay with another number');
  await press('Pay UGX 95,000');
  expect(payments()).toEqual([{ amount: '95000.00' }]);
});

it('reads out how a payment ended, but not what stood there before', async () => {
  const refused = { status: 'FAILED', message: 'It did not go through.' };
  const failed = { ...refused, attempts: [attempt({ status: 'FAILED', failure: { message: 'No money.' } })] };
  const { become } = await openSection(failed);
  const saysAloud = (text: string) => screen.getByText(text).props.accessibilityLiveRegion;
  expect([refused.message, 'No money.'].map(saysAloud)).toEqual(['none', 'none']);
  await press('Pay UGX 95,000 with MTN MoMo');
  become({ ...paymentSummary(), ...failed, order_id: `page-order-${made}` });
  await press('Check payment');
  expect([refused.message, 'No money.'].map(saysAloud)).toEqual(['polite', 'polite']);
  become({ paid: true });
  await press('Pay UGX 95,000 with MTN MoMo');
  expect(saysAloud("Marevo has confirmed this order's payment.")).toBe('polite');
});

it.each<[string, Partial<OrderPaymentSummary>]>([
  ['failed', { ...paymentSummary(), status: 'FAILED' }],
  ['was confirmed', { paid: true }],
])('has the rest of the page follow once a payment %s', async (_, end) => {
  jest.useFakeTimers({ advanceTimers: true });
  const { become, queries } = await openSection(PENDING);
  const orderKey = ['order-detail', `page-order-${made}`];
  queries.setQueryDefaults(orderKey, { gcTime: Number.POSITIVE_INFINITY });
  queries.setQueryData(orderKey, {});
  become({ ...end, order_id: `page-order-${made}` });
  await act(() => jest.advanceTimersByTimeAsync(5100));
  expect(queries.getQueryState(orderKey)?.isInvalidated).toBe(true);
});

it('tells where the parcels are', async () => {
  const parcel = {
    parcel_id: 'p1',
    merchant: 'Kasozi',
    label: 'Parcel 1',
    finished: false,
    delivery_partner_assigned: true,
  };
  const tracking: OrderTracking = {
    order_id: 'o',
    arrives_separately: false,
    parcels: [
      { ...parcel, service: 'STANDARD', estimate: { earliest: '2026-07-01T09:00:00Z', latest: null } },
      {
        ...parcel,
        parcel_id: 'p2',
        merchant: null,
        label: 'Parcel 2',
        live_location: { available: false, message: 'No position yet.' },
      },
    ],
    timeline: [{ sequence: 1, at: '2026-07-01T09:00:00Z', label: 'Order placed', merchant: 'Kasozi' }],
  };
  const contact = {
    how: 'In the chat.',
    delivery_partner_can_contact_you: false,
    attempts: [{ outcome: 'CUSTOMER_UNREACHABLE' }],
  };
  const answers = { 'GET AT/tracking': tracking, 'GET AT/delivery-contact': contact };
  await openSection({}, { answers, foodOrder: true });
  for (const text of [
    'Kasozi: Parcel 1',
    'Standard delivery',
    'Merchant: Parcel 2',
    'No position yet.',
    'In the chat.',
  ])
    expect(screen.getByText(text)).toBeVisible();
  expect(screen.getByText(/· Order placed$/)).toBeVisible();
  expect(screen.getByText(/tried to reach you. Use "Ask for help with this delivery"/)).toBeVisible();
  for (const text of [/^Estimated/, 'Payment']) expect(screen.queryByText(text)).toBeNull();

  const coming = { ...contact, delivery_partner_can_contact_you: true, attempts: [] };
  await openSection({}, { answers: { 'GET AT/delivery-contact': coming }, foodOrder: true });
  screen.getByText(/^Use "Call …"/);
});
