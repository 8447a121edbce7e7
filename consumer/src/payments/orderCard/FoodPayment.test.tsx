/*
 * Tests the payment card of an order against an imitated server, above all that one order is not
 * paid twice. openCard mounts the card with a summary that the server keeps and returns on each
 * read; become changes it behind the screen's back, and payments lists the bodies of the attempts
 * sent. Most cases choose a method, alter the server and press the pay button, then count the
 * attempts. Cases about polling use fake timers, which are set back after each test together with
 * the network state.
 */
import { links, share } from '@marevo/device';
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import type { OrderPaymentSummary } from '../../records/payments/orderPaymentSummary';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../../testing/openScreen';
import { attempt, CLOSED, PENDING, paymentSummary } from '../testing/paymentSummary';
import { FoodPayment } from './FoodPayment';
import { foodPaymentMethods } from './foodPaymentMethods';

const METHODS = 'GET /consumer/payment-methods/available';
/**
 * Each card gets an order id of its own, because the app remembers a lost answer per order even
 * after the screen is gone. Tests that need the id beforehand use made + 1, so they must build
 * their answers before calling openCard.
 */
let made = 0;

/** The card of a new order, and the server's summary of its payment, which a test may change on the way. */
async function openCard(first: Partial<OrderPaymentSummary> = {}, { own = false, answers = {} as Answers } = {}) {
  const orderId = `order-${++made}`;
  const at = `/consumer/orders/${orderId}/payment`;
  let summary = paymentSummary({ order_id: orderId, ...first });
  // The answers of a test are spread in last and so replace the defaults. AT in their keys becomes
  // the path of this order, which the test does not know when it writes them.
  const given: Answers = {
    [METHODS]: { providers: [{ provider: 'MTN' }], card_brands: [{ brand: 'VISA' }] },
    // A function, not a value, so that each read returns the summary as it is at that moment,
    // including later changes by become.
    [`GET ${at}`]: () => summary,
    [`POST ${at}/check`]: () => summary,
    // By default an attempt succeeds and leaves the order waiting. The reply itself is empty, so
    // the card has to learn of the new state from a later read.
    [`POST ${at}/attempts`]: () => {
      summary = { ...summary, ...PENDING };
      return {};
    },
    ...Object.fromEntries(Object.entries(answers).map(([call, answer]) => [call.replace('AT', at), answer])),
  };
  const card = <FoodPayment orderId={orderId} foodOrder={false} onTrack={() => undefined} />;
  // The card is opened by an agent who helps a customer unless a test asks for own.
  const shop = await openPart(card, given, { assisted: !own });
  return {
    ...shop,
    given,
    at,
    // This changes only what the server would say. The screen notices at its next read, which lets
    // a test make the screen out of date on purpose.
    become: (fields: Partial<OrderPaymentSummary>) => {
      summary = { ...summary, ...fields };
    },
    payments: () => shop.calls(`POST ${at}/attempts`).map(({ body }) => body),
  };
}

afterEach(() => {
  jest.useRealTimers();
  setOnline(true);
});

it('pays once with the customer’s mobile money, however often the button is tapped', async () => {
  const { payments } = await openCard();
  expect(screen.queryByText('Other ways to pay')).toBeNull();
  expect(screen.queryByRole('button', { name: 'Visa card' })).toBeNull();
  // The button stays disabled until a method is chosen.
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000' })).toBeDisabled();
  await press('MTN Mobile Money');
  expect(screen.getByText('The customer approves payment on their own mobile money phone.')).toBeVisible();
  const pay = screen.getByRole('button', { name: 'Pay UGX 95,000' });
  // Both taps come before the test lets the request settle, so a guard that waits for the server's
  // reply would be too late.
  fireEvent.press(pay);
  fireEvent.press(pay);
  await settle();
  // The amount goes out as the server wrote it, "95000.00", not as the "95,000" on the button.
  expect(payments()).toEqual([{ amount: '95000.00', provider: 'MTN' }]);
  expect(screen.getByText('Waiting for payment')).toBeVisible();
  expect(screen.queryByRole('button', { name: /^Pay / })).toBeNull();
});

it('has the agent ask before a request goes to a network that may not know the number', async () => {
  const { payments } = await openCard({ providers: ['MTN', 'AIRTEL'] });
  await press('Airtel Money');
  screen.getByText('Ask the customer first whether their number is with Airtel Money.');
  await press('Pay UGX 95,000');
  expect(payments()).toMatchObject([{ provider: 'AIRTEL' }]);
});

it.each<[string, Partial<OrderPaymentSummary>, string | RegExp]>([
  ['somebody else has paid meanwhile', { paid: true, can_pay: false }, 'Paid'],
  ['a payment waits already', PENDING, /Do not pay again while payment is being checked/],
  ['the order has closed', CLOSED, /^No payment was started/],
  ['the total has changed', { amount_due: '96000.00' }, /Review the new amount before paying/],
  ['the network is gone', { providers: ['AIRTEL'] }, /no longer available/],
  ['the answer is about another order', { order_id: 'another' }, /Please check again/],
])('sends no payment when %s', async (_, change, text) => {
  const { become, payments } = await openCard();
  await press('MTN Mobile Money');
  // The change comes after the card has been read and a method chosen. Only a fresh look at the
  // summary right before paying can notice it, and then nothing must be sent.
  become(change);
  await press('Pay UGX 95,000');
  expect(payments()).toEqual([]);
  expect(screen.getByText(text)).toBeVisible();
});

it('lets nobody pay again after a lost answer until the provider was asked, also on another screen', async () => {
  const { payments, given, at } = await openCard({}, { answers: { 'POST AT/attempts': noAnswer } });
  await press('MTN Mobile Money');
  await press('Pay UGX 95,000');
  expect(screen.getByText(/Check the payment status before trying again/)).toBeVisible();
  screen.getByText('Your payment may have gone through.');
  expect(screen.queryByText('Pay to have your order prepared.')).toBeNull();
  // With the connection back, the button is still disabled, so it is the unanswered attempt that
  // blocks it and not the network.
  act(() => setOnline(true));
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000' })).toBeDisabled();

  // A check that was itself refused settles nothing, so the block has to stay.
  given[`POST ${at}/check`] = refusal(409, 'Later');
  await press('Check payment status');
  expect(screen.getByText(/Could not check with the payment provider/)).toBeVisible();
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000' })).toBeDisabled();

  // Now the check returns the same summary as a read. That shows the order still unpaid, since the
  // lost attempt never changed it, and an answered check is what allows another payment.
  given[`POST ${at}/check`] = given[`GET ${at}`];
  await press('Check payment status');
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000' })).toBeEnabled();
  screen.getByText('Pay to have your order prepared.');
  expect(payments()).toHaveLength(1);
});

it('says after a lost answer that the payment may have gone through, also to a user who comes back much later', async () => {
  const { given, at } = await openCard({}, { answers: { 'POST AT/attempts': noAnswer } });
  await press('MTN Mobile Money');
  await press('Pay UGX 95,000');
  act(() => setOnline(true));
  screen.unmount();
  // The path splits into an empty part, "consumer", "orders" and the id, so index 3 is the order
  // id. Mounting the same order anew shows that the doubt is not kept in the state of the
  // component.
  await openPart(<FoodPayment orderId={String(at.split('/')[3])} />, given);
  screen.getByText('Your payment may have gone through.');
  expect(screen.queryByText('Pay to have your order prepared.')).toBeNull();
});

const FAILED = { attempts: [attempt({ status: 'FAILED' })] };

// The number is how many payments go out after the failed check. An order without attempts has
// nothing to lose and may be paid; one with an earlier attempt may not, even if that attempt is
// shown as failed. The last two rows refuse the first read, so the card knows no summary when the
// check fails.
it.each<[string, Partial<OrderPaymentSummary>, number, Answers]>([
  ['can be paid that nobody has tried to pay', {}, 1, {}],
  ['waits for a check whose money may be gone', FAILED, 0, {}],
  ['can be paid that was not read before the check', {}, 1, { 'GET AT': refusal(503, 'Busy') }],
  [
    'waits for a check that was not read before, and whose money may be gone',
    FAILED,
    0,
    { 'GET AT': refusal(503, 'Busy') },
  ],
])('after a check without an answer, an order %s', async (_, first, times, unread) => {
  const answers = { 'POST AT/check': refusal(502, 'Bad gateway'), ...unread };
  const { payments, given, at } = await openCard(first, { answers });
  // From here on reads work and show the order as it was described at first, so what decides is
  // the failed check and what the order's attempts show.
  given[`GET ${at}`] = paymentSummary({ order_id: at.split('/')[3], ...first });
  await press('Check payment status');
  await press('MTN Mobile Money');
  await press('Pay UGX 95,000');
  expect(payments()).toHaveLength(times);
});

it('tells an agent once why nothing can be done for the customer any more, wherever that is refused', async () => {
  const text = 'Your time with this customer has ended.';
  const { given, at } = await openCard({}, { answers: { 'POST AT/check': refusal(403, text) } });
  await press('MTN Mobile Money');
  await press('Check payment status');
  // getByText throws when several elements match, so this line also proves that the reason stands
  // there only once.
  screen.getByText(text);
  // The same refusal now meets the look before a payment, the second place where the agent could
  // be told.
  given[`GET ${at}`] = refusal(403, text);
  await press('Pay UGX 95,000');
  screen.getByText(text);
  expect(screen.queryByText(/Do not pay again/)).toBeNull();
});

it('takes a payment for made when its answer was lost but the server shows it', async () => {
  const { payments, become } = await openCard(
    {},
    {
      answers: {
        'POST AT/attempts': () => {
          // The server records the payment first and then fails to say so. The card must find the
          // waiting payment by reading the summary, without sending the customer to check it.
          become(PENDING);
          return refusal(502, 'Bad gateway');
        },
      },
    },
  );
  await press('MTN Mobile Money');
  await press('Pay UGX 95,000');
  expect(screen.getByText('Waiting for payment')).toBeVisible();
  expect(screen.queryByText(/We could not confirm/)).toBeNull();
  expect(payments()).toHaveLength(1);
});

it('says why a payment was refused, and sends nobody to check it', async () => {
  const reason = 'This number can pay up to UGX 50,000.';
  // A 422 is a clear no, unlike a lost answer or a 502: no payment has begun. The button therefore
  // stays enabled and no check is asked for.
  await openCard({}, { answers: { 'POST AT/attempts': refusal(422, reason) } });
  await press('MTN Mobile Money');
  await press('Pay UGX 95,000');
  screen.getByText(reason);
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000' })).toBeEnabled();
});

it('says why the last payment failed where another one is made, and not while that one waits', async () => {
  const reason = 'Not enough money on this number.';
  await openCard({ attempts: [attempt({ status: 'FAILED', failure: { message: reason } })] });
  screen.getByText(reason);
  await press('MTN Mobile Money');
  await press('Pay UGX 95,000');
  screen.getByText('Waiting for payment');
  expect(screen.queryByText(reason)).toBeNull();
});

it('says only once why the last payment failed, if the message of the order holds it, too', async () => {
  const reason = 'Not enough money on this number.';
  const message = `${reason} The next request goes to +256772345678.`;
  await openCard({ message, attempts: [attempt({ status: 'FAILED', failure: { message: reason } })] });
  screen.getByText(message);
  // A string matches the whole text of an element, so this finds the reason only where it stands
  // alone, not inside the longer message above.
  expect(screen.queryByText(reason)).toBeNull();
});

it('reads out the answer to each check, also where nothing was paid', async () => {
  await openCard(PENDING);
  // The text is the same before and after the check, so the live region is what has a screen
  // reader speak. It starts as "none", since nobody asked for an answer yet.
  const spoken = () => screen.getByText(PENDING.message ?? '').props.accessibilityLiveRegion;
  expect(spoken()).toBe('none');
  await press('Check payment status');
  expect(spoken()).toBe('polite');
});

it('tells that a check was answered, also where nothing has changed, and not after one that was not', async () => {
  const { given, at } = await openCard(PENDING);
  await press('Check payment status');
  screen.getByText(/^Checked \d\d:\d\d$/);
  // The time of the earlier check must go once a later one fails, or it would read as the time of
  // that failed one.
  given[`POST ${at}/check`] = refusal(502, 'Bad gateway');
  await press('Check payment status');
  expect(screen.queryByText(/^Checked/)).toBeNull();
});

// The first number is how many reads fail from the first tap on, the second how many payments have
// been sent after the second tap.
it.each([
  ['the next tap pays', 1, 1],
  ['a check is needed where it still can’t be read', 2, 0],
])('pays nothing when its look before a payment has failed: %s', async (_, failures, paid) => {
  const { given, at, payments } = await openCard();
  const read = given[`GET ${at}`] as () => unknown;
  let left = failures;
  // With one failure, left goes from 1 to 0 and the next read passes, so the card recovers by
  // itself. With two, the following read is refused as well.
  given[`GET ${at}`] = () => (left-- > 0 ? refusal(503, 'Busy') : read());
  await press('MTN Mobile Money');
  await press('Pay UGX 95,000');
  expect(payments()).toEqual([]);
  // The rendered tree is cut at the heading of the payment methods to test where the request to
  // check again stands. It belongs above them only when the second read has failed too.
  const [aboveWays = ''] = JSON.stringify(screen.toJSON()).split('Choose how to pay');
  expect(aboveWays.includes('Please check again')).toBe(failures > 1);
  await press('Pay UGX 95,000');
  expect(payments()).toHaveLength(paid);
});

it.each([
  [503, 2],
  [403, 1],
])('reads again what became of a payment after a failed read, unless it was refused: %i', async (status, times) => {
  jest.useFakeTimers({ advanceTimers: true });
  const { calls, given, at } = await openCard();
  const read = given[`GET ${at}`];
  await press('MTN Mobile Money');
  // The extra one is the look at the summary that precedes each payment, so the expectation below
  // counts only reads made after the attempt.
  const before = calls(`GET ${at}`).length + 1;
  given[`POST ${at}/attempts`] = () => {
    given[`GET ${at}`] = () => {
      // For 503 the working answer is put back after one refusal, which gives two reads: the
      // failed one and its repetition. A 403 stays in place, and a single read is expected, as
      // asking again would not change a refusal.
      if (status === 503) given[`GET ${at}`] = read;
      return refusal(status, 'Not now');
    };
    return {};
  };
  await press('Pay UGX 95,000');
  await act(() => jest.advanceTimersByTimeAsync(11_000));
  expect(calls(`GET ${at}`)).toHaveLength(before + times);
});

// The number is the delay in milliseconds until the server shows the new payment. Infinity means
// that it never does, and -1 that it would at once, if the first read did not fail.
it.each<[string, number, string | RegExp]>([
  ['the server shows it later', 2000, 'Waiting for payment'],
  ['the server never shows it', Number.POSITIVE_INFINITY, /^We could not confirm that action/],
  ['the first read after it fails', -1, 'Waiting for payment'],
])('begins no second payment where %s', async (_, lateByMs, text) => {
  jest.useFakeTimers({ advanceTimers: true });
  const { given, at, payments } = await openCard();
  const open = paymentSummary({ order_id: at.split('/')[3] });
  await press('MTN Mobile Money');
  given[`POST ${at}/attempts`] = () => {
    const paidAt = Date.now();
    let mayFail = lateByMs < 0;
    given[`GET ${at}`] = () => {
      if (mayFail) {
        mayFail = false;
        return refusal(503, 'Busy');
      }
      return Date.now() < paidAt + lateByMs ? open : { ...open, ...PENDING };
    };
    return {};
  };
  // The button is pressed every second for seven seconds whenever it is on screen. Success of the
  // attempt is thus not enough: the card must hold back until the server shows the payment, or
  // says nothing of it for too long.
  for (let seconds = 0; seconds < 7; seconds++) {
    const pay = screen.queryByRole('button', { name: 'Pay UGX 95,000' });
    if (pay) fireEvent.press(pay);
    await act(() => jest.advanceTimersByTimeAsync(1000));
  }
  expect(payments()).toHaveLength(1);
  screen.getByText(text);
  // Only the row in which the payment never appears gives its text as a pattern, and only there
  // may the warning stand, exactly once.
  expect(screen.queryAllByText(/^We could not confirm/)).toHaveLength(typeof text === 'string' ? 0 : 1);
});

it('begins no third payment while the server shows only the first one that waits', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const { given, at, become, payments } = await openCard({ ...PENDING, can_change_method: true });
  given[`POST ${at}/attempts`] = () => {
    // The new attempt appears two seconds after it was accepted. Until then the summary shows just
    // the older one, which also waits and could be mistaken for it.
    setTimeout(() => become({ attempts: [attempt({ attempt_id: 'attempt-2' }), attempt()] }), 2000);
    return {};
  };
  const change = () => screen.getByRole('button', { name: 'Change how I pay' });
  await press('Change how I pay');
  await press('MTN Mobile Money');
  await press('Pay UGX 95,000');
  // Changing the method again now would begin a third payment, so the button is held until
  // attempt-2 is in the summary.
  expect(change()).toBeDisabled();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(change()).toBeEnabled();
  expect(payments()).toHaveLength(1);
});

it('follows a payment that waits every five seconds until it is confirmed', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const asked = [attempt({ paying_number: '+256772345678' })];
  const { become, calls, at } = await openCard({ ...PENDING, attempts: asked });
  screen.getByText('The request went to +256772345678.');
  become({ paid: true, blocked_reason: null, attempts: [attempt({ status: 'SUCCEEDED' })] });
  // Slightly more than the interval of five seconds, so that one more read has taken place.
  await act(() => jest.advanceTimersByTimeAsync(5100));
  expect(screen.queryByText('Waiting for payment')).toBeNull();
  expect(screen.getByText('Your payment is confirmed.')).toBeVisible();
  screen.getByText('Open it to write its PIN down for the customer.');
  expect(screen.getByText('Your payment is confirmed.')).toHaveProp('accessibilityLiveRegion', 'polite');
  const reads = calls(`GET ${at}`).length;
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  // Twenty seconds would hold four more reads, but a paid order must no longer be followed.
  expect(calls(`GET ${at}`)).toHaveLength(reads);
  fireEvent.press(screen.getByRole('button', { name: 'See payment record' }));
  expect(screen.getByText('Reference: attempt-1')).toBeVisible();
});

it('warns nobody any more of a payment that has failed meanwhile', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const { become } = await openCard();
  await press('MTN Mobile Money');
  // The waiting payment was begun elsewhere. The look before paying finds it, so this tap leads to
  // a warning instead of an attempt.
  become(PENDING);
  await press('Pay UGX 95,000');
  screen.getByText(/Do not pay again/);
  become({ status: 'FAILED', can_pay: true, can_change_method: true, blocked_reason: null });
  await act(() => jest.advanceTimersByTimeAsync(5100));
  expect(screen.getByRole('button', { name: 'Pay UGX 95,000' })).toBeEnabled();
  expect(screen.queryByText(/Do not pay again/)).toBeNull();
});

describe('a customer who shops alone', () => {
  it('pays by card on the provider’s page', async () => {
    const answers = { 'POST AT/attempts': { checkout_url: 'https://pay.cards.marevo.test/1' } };
    const { payments } = await openCard({}, { own: true, answers });
    await press('Visa card');
    await press('Pay UGX 95,000');
    expect(payments()).toEqual([{ provider: 'CARD', cardBrand: 'VISA', amount: '95000.00' }]);
    expect(links.open).toHaveBeenCalledWith('https://pay.cards.marevo.test/1');
  });

  it('lets another number pay, or somebody else through a link', async () => {
    const link = { payment_request_id: 'r1', status: 'OPEN', expires_at: '2099-01-01T00:00:00Z' };
    // openCard raises the counter when it is called, so the order opened on the next line has the
    // number made + 1.
    const answers = { [`POST /consumer/orders/order-${made + 1}/payment-request`]: { path: '/pay/r1', ...link } };
    const { payments, become } = await openCard({}, { own: true, answers });
    await press('Other ways to pay');
    become({ payment_request: link });
    await press('Ask someone else to pay');
    // The style is read anew on each call, so the colour before the payment can be compared with
    // the one after it.
    const colour = () =>
      StyleSheet.flatten(screen.getByRole('button', { name: 'Share payment link' }).props.style).backgroundColor;
    const loud = colour();
    await press('Share payment link');
    expect(share.text).toHaveBeenCalledWith({ message: 'https://api.test/pay/r1' });

    await press('MTN Mobile Money');
    fireEvent.changeText(screen.getByLabelText('Another phone number (optional)'), ' 0772 123456 ');
    await press('Pay UGX 95,000');
    // Blanks around the typed number are removed, while the one inside it is sent as typed.
    expect(payments()).toEqual([{ amount: '95000.00', provider: 'MTN', msisdn: '0772 123456' }]);
    // While this payment waits, nobody is urged to have somebody else pay as well.
    expect(colour()).not.toBe(loud);
  });

  it('keeps the field of another number while that is deleted and typed anew', async () => {
    const { payments } = await openCard({}, { own: true });
    const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Another phone number (optional)'), text);
    await press('Other ways to pay');
    type('0772 123456');
    await press('Hide other ways to pay');
    // The other ways are hidden by now, and the field stays only because it holds a number.
    // Emptying it must not remove it, or the next call of type would find no field.
    type('');
    type('0772 654321');
    await press('MTN Mobile Money');
    await press('Pay UGX 95,000');
    expect(payments()).toMatchObject([{ msisdn: '0772 654321' }]);
  });

  it('questions a typed number that looks like one of another network than the chosen one', async () => {
    await openCard({}, { own: true });
    await press('Other ways to pay');
    fireEvent.changeText(screen.getByLabelText('Another phone number (optional)'), '0701 234567');
    // A card has no network to compare the number with, so the hint must wait until mobile money
    // is chosen.
    await press('Visa card');
    expect(screen.queryByText(/^This looks like/)).toBeNull();
    await press('MTN Mobile Money');
    screen.getByText('This looks like an Airtel number. Check the network above.');
  });

  it.each([
    ['shared', 1000, 1],
    ['looked for', 6000, 0],
  ])('lets a link that the payment names later be %s', async (_, laterMs, isToShare) => {
    jest.useFakeTimers({ advanceTimers: true });
    const link = { payment_request_id: 'r2', status: 'OPEN', expires_at: '2099-01-01T00:00:00Z' };
    // The order already has an open link r1 when r2 is requested. The old one must not be taken
    // for the new one while the summary still names it.
    const old = { ...link, payment_request_id: 'r1' };
    const answers = {
      [`POST /consumer/orders/order-${made + 1}/payment-request`]: () => {
        // The summary names the link after one or six seconds, and the test looks after 5.5. The
        // early link can be shared by then; the late one is on the server at 6.5 seconds, but the
        // card finds it only through the check of the payment.
        setTimeout(() => become({ payment_request: link }), laterMs);
        return { path: '/pay/r2', payment_request_id: 'r2' };
      },
    };
    const { become } = await openCard({ payment_request: old }, { own: true, answers });
    await press('Other ways to pay');
    await press('Ask someone else to pay');
    expect(screen.getByRole('button', { name: 'Ask someone else to pay' })).toBeDisabled();
    await act(() => jest.advanceTimersByTimeAsync(5500));
    expect(screen.queryAllByText('Share payment link')).toHaveLength(isToShare);
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(screen.queryByText(/^We could not confirm/)).toBeNull();
    await press('Check payment status');
    screen.getByText('Share payment link');
  });
});

it('offers the networks that it knows, once each, and then the cards', () => {
  // CASH is dropped because it is no network known here, and the second AIRTEL because each is
  // offered once. The order of the server is kept, and the cards follow.
  expect(foodPaymentMethods({ providers: ['AIRTEL', 'CASH', 'MTN', 'AIRTEL'] }, ['VISA'])).toEqual([
    'AIRTEL',
    'MTN',
    'VISA',
  ]);
  // Before the summary has been read there are no networks to offer, and that must give an empty
  // list instead of an error.
  expect(foodPaymentMethods(undefined, [])).toEqual([]);
});
