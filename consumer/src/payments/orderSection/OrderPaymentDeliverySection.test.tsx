/*
 * Opens the payment and delivery of an order with made-up server answers, then checks what the
 * payer sees and which payment requests go out. `become` changes the server's summary behind the
 * screen's back, so a test can slip a change in between drawing and pressing, and `payments()`
 * holds the bodies sent. Unless a test passes `own`, the page is the agent's, with a button for
 * each network; the customer's has a single main button and further choices.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { OrderTracking } from '../../records/orders/orderTracking';
import type { OrderPaymentSummary } from '../../records/payments/orderPaymentSummary';
import { openPayment } from '../../testing/openPayment';
import { type Answers, noAnswer, press, refusal, settle } from '../../testing/openScreen';
import { attempt, CLOSED, PENDING, paymentSummary } from '../testing/paymentSummary';

const NOT_NOW = /Do not pay again while payment is being checked/;

// The clock and the connection state live outside the drawn screen, so a test that stops halfway
// would hand them on to the next one.
afterEach(() => {
  jest.useRealTimers();
  setOnline(true);
});

// The agent's pattern allows no full stop before the last one, so it fails as soon as the sentence
// about asking again follows the deadline.
it.each([true, false])('tells whoever can make a new payment link how to get one: %j', async (own) => {
  const link = { payment_request_id: 'r1', status: 'OPEN', expires_at: '2099-01-01T00:00:00Z' };
  await openPayment({ payment_request: link }, { own });
  screen.getByText(own ? /It ends .*\. Ask again to get a new link/ : /It ends [^.]*\.$/);
});

it('has the customer pay once with the mobile money of a network on offer', async () => {
  const { payments } = await openPayment();
  expect(screen.queryByText('Other ways to pay')).toBeNull();
  // Somebody may have paid on another phone.
  expect(screen.getByRole('button', { name: 'Check payment' })).toBeEnabled();
  // Nothing settles between the two presses, so the second comes while the first is still under
  // way. Exactly one request may go out, and it is the first one, to Airtel.
  fireEvent.press(screen.getByRole('button', { name: 'Pay UGX 95,000 with Airtel Money' }));
  fireEvent.press(screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' }));
  await settle();
  expect(payments()).toEqual([{ amount: '95000.00', provider: 'AIRTEL' }]);
  expect(screen.queryByRole('button', { name: /^Pay / })).toBeNull();
  expect(screen.getByRole('button', { name: 'Check payment' })).toBeEnabled();
});

// Compares the colours that result from the styles. It relies on the buttons coming in drawing
// order, with the customer's own network first.
it('has the button for the network of the customer’s own number, which comes first, stand out', async () => {
  await openPayment();
  const [own, other] = screen
    .getAllByRole('button', { name: /^Pay UGX/ })
    .map((button) => StyleSheet.flatten(button.props.style).backgroundColor);
  expect(own).not.toBe(other);
});

// The texts are found in the order in which they are drawn, so the list also proves that the
// question stands right above the Airtel button and that the first network has none.
it('has the agent ask before a request goes to a network that may not know the number', async () => {
  await openPayment();
  const texts = screen.getAllByText(/^Pay UGX|^Ask the customer/).map(({ props }) => props.children);
  expect(texts).toEqual([
    expect.stringMatching(/with MTN MoMo$/),
    'Ask the customer first whether their number is with Airtel Money.',
    expect.stringMatching(/with Airtel Money$/),
  ]);
});

// The cast gets a number past a type that knows only text. The amount must go back just as it
// came: 95000 and not '95000.00'.
it('pays an amount that comes as a number, and sends it back so', async () => {
  const { payments } = await openPayment({ amount_due: 95_000 as unknown as string });
  await press('Pay UGX 95,000 with MTN MoMo');
  expect(payments()).toEqual([{ amount: 95_000, provider: 'MTN' }]);
});

it('says that the ways to pay are still on their way', async () => {
  // Begins as a function that does nothing, so that it counts as assigned. The promise runs its
  // callback at once and puts its own `resolve` here, which lets the test decide when the answer
  // arrives.
  let answer = (_: unknown) => {};
  const late = new Promise((resolve) => (answer = resolve));
  await openPayment({}, { answers: { 'GET /consumer/payment-methods/available': () => late } });
  screen.getByLabelText('Loading the ways to pay');
  await act(async () => answer({ providers: [{ provider: 'MTN' }] }));
  await settle();
  expect(screen.queryByLabelText('Loading the ways to pay')).toBeNull();
  screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' });
});

// The buttons are drawn from the old summary and the change comes before the press, so these rows
// pass only if the payment is read again before a request is sent. In the last one the button says
// UGX 95,000 while the server already asks for 96000.00, and nothing may be paid.
it.each<[string, Partial<OrderPaymentSummary>, string | RegExp]>([
  ['somebody paid by link meanwhile', { paid: true }, 'Paid'],
  ['a payment waits already', PENDING, NOT_NOW],
  ['the order has closed', CLOSED, /^No payment was started/],
  ['the total has changed', { amount_due: '96000.00' }, /Review the new amount before paying/],
])('sends no payment when %s', async (_, change, text) => {
  const { become, payments } = await openPayment();
  become(change);
  await press('Pay UGX 95,000 with MTN MoMo');
  expect(payments()).toEqual([]);
  expect(screen.getByText(text)).toBeVisible();
});

// A refusal is a definite answer, so the button works again at once. Without an answer nobody
// knows whether a payment was made, so it stays disabled until a check has been answered.
it('tells a refusal in the server’s words, and after a lost answer asks to check first', async () => {
  const answers: Answers = { 'POST AT/payment/attempts': refusal(409, 'This number has no mobile money.') };
  await openPayment({}, { answers });
  await press('Pay UGX 95,000 with MTN MoMo');
  expect(screen.getByText('This number has no mobile money.')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' })).toBeEnabled();

  await openPayment({}, { answers: { 'POST AT/payment/attempts': noAnswer } });
  await press('Pay UGX 95,000 with MTN MoMo');
  // Puts the connection back first, so that the disabled button below is due to the unanswered
  // request alone.
  act(() => setOnline(true));
  expect(screen.getByText('Could not confirm the request. Check payment before trying again.')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' })).toBeDisabled();
  await press('Check payment');
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' })).toBeEnabled();
});

it('has the provider asked when a payment is said to have failed and its money is gone, before another is made', async () => {
  const failed = { status: 'FAILED', attempts: [attempt({ status: 'FAILED', failure: { message: 'Not approved.' } })] };
  let isDown = true;
  const orderId = 'paid-yet';
  // Evaluated for each request, so setting `isDown` to false changes the answer to the next check.
  const check = () => (isDown ? refusal(502, 'Bad gateway') : paymentSummary({ order_id: orderId, paid: true }));
  const { become, payments } = await openPayment(failed, { orderId, answers: { 'POST AT/payment/check': check } });
  await press('Check payment');
  // A failed payment may normally be followed by another. Here the check itself went unanswered,
  // so the money may still have arrived and the button must stay disabled.
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' })).toBeDisabled();
  isDown = false;
  become({ paid: true });
  await press('Check payment');
  screen.getByText("Marevo has confirmed this order's payment.");
  expect(payments()).toEqual([]);
});

it('tells that a check was answered, also where nothing has changed, until it can’t be checked any more', async () => {
  // The answer is a function that returns this variable, so a later assignment changes what the
  // next read gets.
  let read: unknown = paymentSummary({ order_id: 'checked', ...PENDING });
  const { queries } = await openPayment(PENDING, { orderId: 'checked', answers: { 'GET AT/payment': () => read } });
  const checked = () => screen.queryAllByText(/^Checked \d\d:\d\d$/).length;
  await press('Check payment');
  expect(checked()).toBe(1);
  // The time of the check goes while the connection is lost, and comes back once it has returned
  // and the payment has settled.
  act(() => setOnline(false));
  expect(checked()).toBe(0);
  act(() => setOnline(true));
  await settle();
  expect(checked()).toBe(1);
  read = refusal(503, 'Busy');
  // The short key matches the payment of any order. Nobody pressed a button for this read, yet its
  // failure must take the time away as well.
  await act(() => queries.refetchQueries({ queryKey: ['order-payment'] }));
  await settle();
  expect(checked()).toBe(0);
});

// The first list of texts must be visible, the second absent. The first two rows both have
// `can_pay: false`, but only the failed one gets a card, since a status other than `NOT_STARTED`
// is enough for that.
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
  await openPayment(summary);
  for (const text of there) expect(screen.getByText(text)).toBeVisible();
  for (const text of missing) expect(screen.queryByText(text)).toBeNull();
});

it('leads on from a payment that stays unclear, as long as the server takes another one in its place', async () => {
  // The way to change appears only if the payment waits, its blocked reason says it is pending and
  // `can_change_method` is true, so the fields work together here.
  const { payments, become } = await openPayment({
    ...PENDING,
    status: 'STILL_BEING_CONFIRMED',
    can_change_method: true,
  });
  await press('Change how I pay');
  await press('Airtel Money');
  // Meanwhile the first payment may go through, or be looked at.
  become({ can_change_method: false });
  // The screen still believes that the method may change. The fresh summary says otherwise, so
  // nothing is sent. After the next check the same press pays with Airtel, so the choice made
  // earlier has survived.
  await press('Pay UGX 95,000');
  expect(payments()).toEqual([]);
  become({ can_change_method: true });
  await press('Check payment status');
  await press('Pay UGX 95,000');
  expect(payments()).toEqual([{ amount: '95000.00', provider: 'AIRTEL' }]);
  expect(screen.queryByRole('button', { name: /^Pay / })).toBeNull();
});

// Both buttons carry the same label, so the index picks the one above the number field (0) or
// below it (1).
it.each([
  ['above', 0],
  ['below', 1],
])('asks the other number that is typed, also after a lost connection, by the button %s', async (_, button) => {
  const { payments } = await openPayment({}, { own: true });
  await press('Other ways to pay');
  await press('Pay with another number');
  // The outer spaces are there on purpose: the field keeps them as typed, while the request
  // carries '0772 123456', trimmed at the ends only.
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

// A body with nothing but the amount stands for the registered number. Text typed before the field
// was closed must not slip into it.
it('asks the registered number once the field for another one is closed', async () => {
  const { payments } = await openPayment({}, { own: true });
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
  const { become } = await openPayment(failed);
  // A screen reader announces changes to a 'polite' region by itself and keeps quiet about one set
  // to 'none'.
  const saysAloud = (text: string) => screen.getByText(text).props.accessibilityLiveRegion;
  expect([refused.message, 'No money.'].map(saysAloud)).toEqual(['none', 'none']);
  await press('Pay UGX 95,000 with MTN MoMo');
  // Starts from a full summary, so that no field of the payment just made stays behind under the
  // failure.
  become({ ...paymentSummary(), ...failed });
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
  // The fake clock also moves on with real time, so that opening the page doesn't hang on a timer.
  jest.useFakeTimers({ advanceTimers: true });
  const { become, orderId, queries } = await openPayment(PENDING);
  const orderKey = ['order-detail', orderId];
  // Nothing on the page reads this entry, so it might be collected before the end of the test. The
  // default has to be set before the data, which creates the entry.
  queries.setQueryDefaults(orderKey, { gcTime: Number.POSITIVE_INFINITY });
  queries.setQueryData(orderKey, {});
  become(end);
  // Just over one polling interval of 5000 ms, so the waiting payment is read once more and its
  // end is noticed.
  await act(() => jest.advanceTimersByTimeAsync(5100));
  // With no reader on the page to fetch it again, the entry keeps its mark.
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
  // The parcels differ on purpose: the first has a service and an estimate without a latest time,
  // the second lacks a merchant and has a message in place of a position.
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
  await openPayment({}, { answers, foodOrder: true });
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
  // An estimate with only its earliest time gives no line, and a food order leaves out the
  // payment.
  for (const text of [/^Estimated/, 'Payment']) expect(screen.queryByText(text)).toBeNull();

  // No attempt was made, but a partner who can make contact is enough for the card. Its sentence
  // then begins with "Use", as no missed call comes before it.
  const coming = { ...contact, delivery_partner_can_contact_you: true, attempts: [] };
  await openPayment({}, { answers: { 'GET AT/delivery-contact': coming }, foodOrder: true });
  screen.getByText(/^Use "Call …"/);
});
