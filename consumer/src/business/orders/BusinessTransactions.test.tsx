/*
 * Drives the orders screen against a faked server: each test opens an order from the list, presses
 * buttons as a user would, and checks both the words shown and the requests sent. The answers are
 * a plain object that a test changes midway, so the order of assignments and presses decides what
 * the next read finds. Most of the care goes to answers that are lost or late, after which nothing
 * may be paid or counted twice. The last table checks the counting rules directly, without a
 * screen.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { BusinessAccount } from '../../records/business/BusinessAccount';
import type { BusinessOrder, BusinessReceiptLine } from '../../records/business/orders';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../../testing/openScreen';
import { OpenBusinessContext } from '../page/OpenBusinessContext';
import { BusinessTransactions } from './BusinessTransactions';
import { countedLines } from './receiving/receivingCounts';

/**
 * The five counts at zero, used both for what a line has had counted so far and for the counts
 * expected in a request.
 */
const NOTHING = { accepted: 0, damaged: 0, rejected: 0, missing: 0, excess: 0 };
/**
 * Nine sacks were ordered and none counted, so all nine are outstanding.
 */
const rice: BusinessReceiptLine = { id: 'l1', name: 'Rice', quantity: 9, unit: 'sacks', outstanding: 9, ...NOTHING };

/**
 * An unpaid order at version 3 that MTN can pay. The given fields replace whole top-level values:
 * a test that passes payment or receipt must give that object in full, since nothing is merged
 * inside it.
 */
const order = (id: string, fields: Partial<BusinessOrder> = {}): BusinessOrder => ({
  businessId: 'b1',
  id,
  supplier: 'Owino Traders',
  number: 'WPO-1',
  label: 'Pay, and the supplier sends the goods.',
  version: 3,
  total: '945000.00',
  paid: false,
  destination: null,
  lines: [],
  payment: {
    message: '',
    canPay: true,
    canCheck: false,
    canResumeCard: false,
    cardAvailable: false,
    providers: ['MTN'],
    records: [],
  },
  pickup: null,
  lifecycle: 'AWAITING_PAYMENT',
  updates: [],
  testActions: false,
  liveActions: true,
  canPin: false,
  receipt: { status: 'NOT_RECEIVED', canReceive: false, canClose: false, lines: [rice], receipts: [] },
  claims: [],
  ...fields,
});

/** The phone remembers what it does about an order, so each test has an order of its own. */
async function openOrder(now: BusinessOrder, more: Answers) {
  // The keys of more are bare action names: pay for the order "unclear" becomes POST
  // /consumer/businesses/b1/orders/unclear/pay.
  const path = `/consumer/businesses/b1/orders/${now.id}`;
  const row = { id: now.id, supplier: now.supplier, number: now.number, status: 'ACCEPTED', amount: '1', paid: false };
  const answers: Answers = {
    'GET /consumer/businesses/b1/orders': { businessId: 'b1', orders: [row] },
    [`GET ${path}`]: now,
    ...Object.fromEntries(Object.entries(more).map(([action, answer]) => [`POST ${path}/${action}`, answer])),
  };
  const business = { businessId: 'b1', account: {} as BusinessAccount, permissions: [], isOpen: true };
  const server = await openPart(
    <OpenBusinessContext value={business}>
      <BusinessTransactions />
    </OpenBusinessContext>,
    answers,
    { assisted: false },
  );
  await press('See order: WPO-1');
  // The same answers object goes back to the test, so that assigning to a key changes what the
  // server says next. sent gives the bodies posted for one action, oldest first.
  return { answers, path, sent: (action: string) => server.calls(`POST ${path}/${action}`).map(({ body }) => body) };
}

const reconnect = async () => {
  act(() => setOnline(true));
  await settle();
};

/**
 * Stops at the question, before any money is sent: a test presses the Pay button itself.
 */
const choosePayment = async () => {
  await press('MTN Mobile Money');
  fireEvent.changeText(screen.getByLabelText('Mobile Money number'), '0772 345 678');
  await press('Review payment');
};

it('offers no second payment after a lost answer before the order was read again', async () => {
  const now = order('unclear');
  // Changed in place, because passing payment as a field would replace the whole object.
  if (now.payment) now.payment.message = 'The last payment failed.';
  const { answers, path, sent } = await openOrder(now, { pay: noAnswer });
  await choosePayment();
  // The read after the lost answer has to fail as well, or it would settle the doubt that this
  // test is about.
  answers[`GET ${path}`] = refusal(503, 'Busy.');
  const pay = screen.getByRole('button', { name: 'Pay UGX 945,000' });
  // Two presses with no wait between them. The single request expected at the end shows that the
  // second one sent nothing.
  fireEvent.press(pay);
  fireEvent.press(pay);
  await settle();
  await reconnect();
  expect(screen.getByText(/^Your payment may have gone through/)).toBeVisible();
  for (const old of ['Not paid', 'The last payment failed.']) expect(screen.queryByText(old)).toBeNull();
  expect(screen.getByRole('button', { name: 'Review payment' })).toBeDisabled();

  // The payment has not arrived: the typed number is still there, and the order is read again before another is sent.
  answers[`GET ${path}`] = now;
  await press('Check the order');
  expect(screen.queryByText(/may have gone through/)).toBeNull();
  await press('Review payment');
  await press('Go back');
  // Another number does not pay a second time either: the order turns out to be paid.
  fireEvent.changeText(screen.getByLabelText('Mobile Money number'), '0782 345 678');
  await press('Review payment');
  // Set before the press, so that the order is found paid at version 4 when it is read again, and
  // the second number is never sent.
  answers[`GET ${path}`] = order('unclear', { version: 4, paid: true, payment: null });
  await press('Pay UGX 945,000');
  expect(screen.getByText('Payment confirmed')).toBeVisible();
  // One request in all, with the version and total that the user saw and the number just as it was
  // typed, spaces included.
  expect(sent('pay')).toEqual([{ version: 3, total: '945000.00', provider: 'MTN', msisdn: '0772 345 678' }]);
});

it('leads whoever pays by card on to the page of the card', async () => {
  const now = order('card');
  const payment = { message: '', providers: [], records: [], cardAvailable: true, canPay: true };
  // canResumeCard is what makes the outcome ask the user to continue with the card, instead of
  // saying that an attempt was recorded.
  const waiting = { ...payment, canPay: false, canCheck: true, canResumeCard: true };
  const offered = { ...now, payment: { ...payment, canCheck: false, canResumeCard: false } };
  const { answers, path } = await openOrder(offered, { pay: { ...now, version: 4, payment: waiting } });
  await press('Bank card');
  await press('Review payment');
  // Reads must show version 4 too, or the screen would still be waiting for them to catch up with
  // the answer.
  answers[`GET ${path}`] = { ...now, version: 4, payment: waiting };
  await press('Pay UGX 945,000');
  expect(screen.getByText('Not paid yet. Continue the card payment.')).toBeVisible();
});

it('offers no second payment while reads do not show the first', async () => {
  // The faked clock also moves along with real time, so that waits inside the helpers can end. The
  // test still jumps it forward by hand.
  jest.useFakeTimers({ advanceTimers: true });
  const now = order('late');
  const paid = { ...now, version: 4, paid: true, payment: null };
  const { answers, path } = await openOrder(now, {
    pay: () => {
      // The payment is answered at once, but reads go on showing version 3, unpaid, for another
      // 2000 ms.
      setTimeout(() => Object.assign(answers, { [`GET ${path}`]: paid }), 2000);
      return paid;
    },
  });
  await choosePayment();
  await press('Pay UGX 945,000');
  // Holds whether the button is gone or merely disabled: what must not exist is one that can be
  // pressed.
  expect(screen.queryByRole('button', { name: 'Review payment', disabled: false })).toBeNull();
  // 3000 ms goes past the 2000 ms after which reads show the payment.
  await act(() => jest.advanceTimersByTimeAsync(3000));
  screen.getByText('Payment confirmed');
  jest.useRealTimers();
});

it('offers no second payment after it has given up waiting for reads to show the first', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const now = order('behind');
  // Only the answer to the payment says version 4 and paid. Reads stay at version 3 for the whole
  // test, so they never catch up.
  await openOrder(now, { pay: { ...now, version: 4, paid: true, payment: null } });
  await choosePayment();
  await press('Pay UGX 945,000');
  // Long enough for the screen to stop waiting. It must then fall back to the warning, not offer
  // payment again.
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.getByText(/^Your payment may have gone through/)).toBeVisible();
  expect(screen.getByRole('button', { name: 'Review payment' })).toBeDisabled();
  jest.useRealTimers();
});

it('takes another payment at once after one that has failed at once', async () => {
  const now = order('failed');
  // The answer has a newer version, yet canPay is still true and canCheck false: the attempt is
  // over and nothing is left to follow.
  const { answers, path } = await openOrder(now, { pay: { ...now, version: 4 } });
  await choosePayment();
  answers[`GET ${path}`] = { ...now, version: 4 };
  await press('Pay UGX 945,000');
  expect(screen.getByRole('button', { name: 'Review payment' })).toBeEnabled();
});

it('asks for one confirmation at a time', async () => {
  const claim = { id: 'c1', number: 'C-1', kind: 'MISSING', quantity: 1, amount: '105000.00', status: 'OPEN' };
  const rights = { canEscalate: false, canWithdraw: true, updatedAt: '2026-12-23T08:00:00Z' };
  // The payment question and the withdrawal question belong to different cards, so this shows that
  // opening either one closes the other.
  await openOrder(order('confirm', { claims: [{ ...claim, ...rights }] }), {});
  await choosePayment();
  await press('Withdraw report: C-1');
  expect(screen.getByText('Withdraw this problem report?')).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Pay UGX 945,000' })).toBeNull();
  await press('Review payment');
  expect(screen.queryByText('Withdraw this problem report?')).toBeNull();
});

it('keeps what was counted until it is saved, and repeats a save under its key', async () => {
  const receipt = { status: 'NOT_RECEIVED', canReceive: true, canClose: true, lines: [rice], receipts: [] };
  const now = order('count', { paid: true, payment: null, receipt });
  const { answers, path, sent } = await openOrder(now, { receive: noAnswer });
  const good = () => screen.getByLabelText('Good: Rice');
  // The trailing space is deliberate: the field must keep the text as typed, while the request
  // carries the number 4.
  fireEvent.changeText(good(), '4 ');
  // Counting cannot be finished while a typed count is still unsaved.
  expect(screen.getByRole('button', { name: 'Finish counting' })).toBeDisabled();
  await press('Refresh order');
  await press('Save what arrived');
  await reconnect();
  // The save had arrived: five are left, and the four must not be counted once more.
  const counted = { ...receipt, lines: [{ ...rice, accepted: 4, outstanding: 5 }] };
  answers[`GET ${path}`] = { ...now, receipt: counted };
  await press('Refresh order');
  // The new read lowered what is outstanding from 9 to 5, but it must not clear a count whose save
  // is unconfirmed.
  expect(good().props.value).toBe('4 ');
  answers[`POST ${path}/receive`] = { ...now, receipt: counted };
  await press('Save what arrived');
  expect(screen.getByText('Your count was saved. Check the updated receipt.')).toBeVisible();
  expect(good().props.value).toBe('');
  const [first, second] = sent('receive');
  // The repeat must equal the first request in full, key included. It still expects 9 outstanding
  // although the screen now knows of 5: a body built anew would be a different save and could add
  // four more sacks.
  expect(first).toMatchObject({ lines: [{ po_line_id: 'l1', expected_outstanding: 9, ...NOTHING, accepted: 4 }] });
  expect(second).toEqual(first);
});

it('asks before it ends a count of which goods are left, and says why that was refused', async () => {
  const receipt = { status: 'PARTIALLY_RECEIVED', canReceive: true, canClose: true, receipts: [] };
  // Eight of nine are accepted, which leaves the one sack that the question names.
  const lines = [{ ...rice, accepted: 8, outstanding: 1 }];
  const now = order('finish', { paid: true, payment: null, receipt: { ...receipt, lines } });
  const { answers, path, sent } = await openOrder(now, {
    'close-receiving': refusal(409, 'Count all goods first.'),
  });
  await press('Finish counting');
  expect(screen.getByText('Still to count: Rice (1 sacks)')).toBeVisible();
  await press('Go back');
  await press('Finish counting');
  // Opening the question, going back and opening it again has sent nothing so far.
  expect(sent('close-receiving')).toEqual([]);
  await press('Yes, finish');
  expect(screen.getByText('Count all goods first.')).toBeVisible();

  // With nothing outstanding there is nothing to ask, so the next press sends at once. That makes
  // the second of the two requests counted below.
  answers[`GET ${path}`] = { ...now, receipt: { ...receipt, lines: [{ ...rice, accepted: 9, outstanding: 0 }] } };
  await press('Refresh order');
  answers[`POST ${path}/close-receiving`] = {
    ...now,
    receipt: { ...receipt, canClose: false, status: 'CLOSED', lines },
  };
  await press('Finish counting');
  expect(sent('close-receiving')).toHaveLength(2);
  expect(screen.getByText('Receiving closed.')).toBeVisible();
});

// Nine are outstanding on the line. 5 + 3 + 2 makes 10 and is refused, while 9 accepted beside 4
// excess is taken, because excess does not use up what was to come. A single count may reach
// 1000000 and no more.
it.each([
  ['nothing', {}, false],
  ['only zeros', { accepted: '0' }, false],
  ['more than was to come', { accepted: '5', damaged: '3', missing: '2' }, false],
  ['extra goods beside all of them', { accepted: '9', excess: '4' }, true],
  ['too large a number', { excess: '1000001' }, false],
  ['the largest number', { excess: '1000000' }, true],
])('takes a count of %s: %j', (_, typed, isTaken) => {
  // Two lines go in but only l1 is typed, so a count that is taken has length 1: the untouched
  // line is left out. A refused count has no list at all, hence undefined.
  expect(countedLines([rice, { ...rice, id: 'l2' }], { l1: typed })?.length).toBe(isTaken ? 1 : undefined);
});
