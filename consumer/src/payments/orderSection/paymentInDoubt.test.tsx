/*
 * Checks what the payment section says and allows after a payment went out whose fate is unknown.
 * Most cases follow one path: open an order, press a way to pay whose POST has no answer or an
 * empty one, change what the server shows with `become`, read again, then look at the texts and
 * the pay button. Opening a second time with the same `orderId` plays an agent who left and came
 * back, so the doubt has to outlast the first screen.
 */
import { setOnline } from '@marevo/ui';
import { act, screen } from '@testing-library/react-native';
import type { OrderPaymentSummary } from '../../records/payments/orderPaymentSummary';
import { openPayment } from '../../testing/openPayment';
import { noAnswer, openPart, press, settle } from '../../testing/openScreen';
import { attempt, CLOSED, PENDING, paymentSummary } from '../testing/paymentSummary';
import { OrderPaymentDeliverySection } from './OrderPaymentDeliverySection';

// Fake timers and the online state are shared by the tests of this file, so one left changed would
// reach into the next.
afterEach(() => {
  jest.useRealTimers();
  setOnline(true);
});

it('says no longer that no money was taken once the answer of another payment is lost, until there is news of it', async () => {
  const message = 'No money was taken.';
  // This failure is known before the new payment goes out. Its texts must go afterwards, because
  // they would be read as speaking of the new one.
  const first = attempt({ status: 'FAILED', failure: { message: 'Not approved.' } });
  const failed = { status: 'FAILED', message, attempts: [first] };
  const { become, queries } = await openPayment(failed, { answers: { 'POST AT/payment/attempts': noAnswer } });
  screen.getByText(message);
  await press('Pay UGX 95,000 with MTN MoMo');
  const readAgain = async () => {
    act(() => setOnline(true));
    await act(() => queries.refetchQueries());
    await settle();
  };
  // Changes the summary, but only by a link for somebody else, which says nothing about the lost
  // payment.
  const changeOther = () => {
    become({ payment_request: { payment_request_id: 'r1', status: 'OPEN', expires_at: '2099-01-01T00:00:00Z' } });
    return readAgain();
  };
  // Three steps without news: time to settle, the same summary read again, and a summary changed
  // elsewhere. The doubt must stand after each. The amount has to be gone too, which the card does
  // when `isOutdated` is set.
  for (const next of [settle, readAgain, changeOther]) {
    await next();
    screen.getByText('Your payment may have gone through.');
    for (const old of [message, 'Not approved.', /^Amount to pay/]) expect(screen.queryByText(old)).toBeNull();
  }

  // A second attempt beside the first is the awaited news, so the failure texts may come back, now
  // about the new payment.
  const second = attempt({ attempt_id: 'attempt-2', status: 'FAILED', failure: { message: 'Wrong PIN.' } });
  become({ attempts: [second, first] });
  await readAgain();
  for (const news of [message, 'Wrong PIN.']) screen.getByText(news);
  expect(screen.queryByText('Your payment may have gone through.')).toBeNull();
});

it('takes no second payment from an agent who left the shop before the first one showed', async () => {
  // With `advanceTimers` the fake clock also moves on with real time, so helpers that wait on
  // timers still finish.
  jest.useFakeTimers({ advanceTimers: true });
  // An empty answer means that the server took the payment, unlike `noAnswer`, where even that is
  // unknown.
  const { orderId } = await openPayment({}, { answers: { 'POST AT/payment/attempts': {} } });
  await press('Pay UGX 95,000 with MTN MoMo');
  const { become } = await openPayment({}, { orderId });
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  screen.getByText('Your payment may have gone through.');
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' })).toBeDisabled();
  become({ paid: true, can_pay: false });
  // No read is asked for here: the section has to notice by itself, within these 15 seconds, that
  // the order is paid.
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  expect(screen.queryByText('Your payment may have gone through.')).toBeNull();
});

it.each([
  ['another one', true],
  ['the lost one, since no other is possible', false],
])('comes back to a payment that waits after one was lost: it may be %s', async (_, can_change_method) => {
  const { orderId } = await openPayment({}, { answers: { 'POST AT/payment/attempts': noAnswer } });
  await press('Pay UGX 95,000 with MTN MoMo');
  act(() => setOnline(true));
  // If the server allows another payment beside the waiting one, that one may be somebody else's.
  // If it allows none, the waiting one must be the lost one.
  const { become, queries } = await openPayment({ ...PENDING, can_change_method }, { orderId });
  const failed = { status: 'FAILED', attempts: [attempt({ status: 'FAILED' })] };
  become({ ...failed, can_pay: true, can_change_method: true, blocked_reason: null });
  await act(() => queries.refetchQueries());
  await settle();
  const mustCheck = screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' }).props.accessibilityState
    .disabled;
  // With `true`, the failure may belong to another payment, so the doubt stays and the button is
  // disabled. With `false`, the lost payment itself has failed and the button is free again.
  expect(mustCheck).toBe(can_change_method);
});

it('says why a payment failed that did not show yet when the agent left the shop', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const { orderId } = await openPayment({}, { answers: { 'POST AT/payment/attempts': {} } });
  await press('Pay UGX 95,000 with MTN MoMo');
  await openPayment({}, { orderId });
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  const failed = attempt({ status: 'FAILED', failure: { message: 'Wrong PIN.' } });
  // The server had taken the payment, so one more try than before is enough to know it as ours,
  // although it was never seen waiting.
  await openPayment({ status: 'FAILED', attempts: [failed] }, { orderId });
  screen.getByText('Wrong PIN.');
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000 with MTN MoMo' })).toBeEnabled();
});

it('takes no earlier payment that fails for the one whose answer was lost', async () => {
  // This payment waits before the new one is sent, so seeing it wait later proves nothing.
  const earlier = { ...PENDING, status: 'STILL_BEING_CONFIRMED', can_change_method: true };
  const { become, queries } = await openPayment(earlier, { answers: { 'POST AT/payment/attempts': noAnswer } });
  await press('Change how I pay');
  await press('Airtel Money');
  await press('Pay UGX 95,000');
  act(() => setOnline(true));
  const failed = { status: 'FAILED', can_pay: true, can_change_method: true, blocked_reason: null };
  // First the server stops allowing another method, which alone could make the waiting payment
  // look like ours; only the unchanged number of tries tells. Then the earlier one fails, which
  // must not end the doubt either.
  for (const next of [{ can_change_method: false }, { ...failed, attempts: [attempt({ status: 'FAILED' })] }]) {
    become(next);
    await act(() => queries.refetchQueries());
    await settle();
  }
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000' })).toBeDisabled();
});

it('finds a lost payment also if it shows while something else is being done', async () => {
  const link = { payment_request_id: 'r1', status: 'OPEN', expires_at: '2099-01-01T00:00:00Z' };
  let cancelled = () => undefined as unknown;
  const answers = {
    'POST AT/payment/attempts': noAnswer,
    'DELETE AT/payment-request': () =>
      new Promise((resolve) => {
        // Keeps the cancelling open until the test calls this, so that the lost payment shows up
        // in the middle of another action.
        cancelled = () => resolve({});
      }),
  };
  const { become } = await openPayment({ payment_request: link }, { answers });
  await press('Pay UGX 95,000 with MTN MoMo');
  act(() => setOnline(true));
  become({ ...PENDING, can_change_method: true });
  await press('Cancel link');
  // The server already shows the payment, but the cancelling still runs, so the warning has not
  // gone yet.
  screen.getByText(/^Could not confirm the request/);
  cancelled();
  await settle();
  expect(screen.queryByText(/^Could not confirm the request/)).toBeNull();
});

it('says that an order was closed, also while its payment is in doubt', async () => {
  const answers = { 'POST AT/payment/attempts': noAnswer };
  const { become, queries } = await openPayment({ status: 'FAILED' }, { answers });
  await press('Pay UGX 95,000 with MTN MoMo');
  // A closed order needs its own text: nobody should go on waiting to pay it because of the doubt.
  become(CLOSED);
  act(() => setOnline(true));
  await act(() => queries.refetchQueries());
  await settle();
  screen.getByText('This order takes no payment.');
});

it('warns of a payment without an answer only once it was read', async () => {
  const { orderId } = await openPayment({}, { answers: { 'POST AT/payment/attempts': noAnswer } });
  await press('Pay UGX 95,000 with MTN MoMo');
  act(() => setOnline(true));
  // Replaced when the read starts, which lets the test look at the section before the summary has
  // arrived.
  let answer: (summary: OrderPaymentSummary) => void = () => undefined;
  await openPart(<OrderPaymentDeliverySection orderId={orderId} />, {
    [`GET /consumer/orders/${orderId}/payment`]: () =>
      new Promise<OrderPaymentSummary>((resolve) => {
        answer = resolve;
      }),
  });
  // Until the first read ends, there is no warning, although the payment from the earlier screen
  // is still in doubt.
  expect(screen.queryByText(/^Could not confirm the request/)).toBeNull();
  answer(paymentSummary({ order_id: orderId }));
  await settle();
  screen.getByText(/^Could not confirm the request/);
});
