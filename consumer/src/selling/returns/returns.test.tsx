/*
 * Drives the returns section, and the screens around it, against a fake server whose answers can
 * be swapped in the middle of a test. Most of the tests make an answer get lost or arrive late,
 * then count the requests and compare their idempotency keys to prove that nothing is paid or
 * listed twice. Payment attempts are kept in a module-level map that survives from test to test,
 * so the payment tests each use case ids of their own.
 */
import { links } from '@marevo/device';
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { SaleFee, SellerReturn, UncollectedItem } from '../../api/calls/sellerReturns';
import {
  type Answers,
  noAnswer,
  openPart,
  openScreen,
  press,
  pressBack,
  refusal,
  settle,
} from '../../testing/openScreen';
import { savedListing, sellingServer } from '../testing/sellingServer';
import { ReturnsSection } from './ReturnsSection';

const RETURNS = 'GET /consumer/selling/returns';
const ITEMS = 'GET /consumer/selling/uncollected';
const payFor = (id: string) => `POST /consumer/selling/returns/${id}/fee/pay`;
const feeOf = (id: string) => `GET /consumer/selling/returns/${id}/fee`;
const WAITING = 'Waiting for payment confirmation. Do not pay again.';

/**
 * By default the return is ready at the pickup point, the state in which its fee can be paid.
 */
const returned = (return_case_id: string, more: Partial<SellerReturn> = {}): SellerReturn => ({
  return_case_id,
  product_name: `Thing ${return_case_id}`,
  state: 'AT_ORIGIN_PUDO',
  ...more,
});
/**
 * The whole answer of the returns request, with one return that owes its fee. The second argument
 * is how its last payment ended, or null if there was none.
 */
const owing = (id: string, payment_status: string | null, more: Partial<SaleFee> = {}) => ({
  returns: [returned(id, { fee: { state: 'OUTSTANDING', amount: '4000', payment_status, ...more } })],
});
const uncollected = (case_id: string, more: Partial<UncollectedItem> = {}): UncollectedItem => ({
  case_id,
  product_name: `Thing ${case_id}`,
  state: 'AT_ORIGIN_PUDO',
  can_get_pin: true,
  ...more,
});

/**
 * Every opened screen is noted here so that its query cache can be emptied after the test.
 */
const opened: Awaited<ReturnType<typeof openPart>>[] = [];
afterEach(() => {
  jest.useRealTimers();
  // `splice(0)` empties the list while handing over its entries, so no cache is cleared again
  // after a later test.
  for (const { queries } of opened.splice(0)) queries.clear();
  // The online state is set outside the rendered screen, so it has to be restored for the next
  // test.
  act(() => setOnline(true));
});

/**
 * Opens the section alone. The returned `answers` is the very object the server reads, so a test
 * changes later replies by assigning to it. Entries in `more` replace the defaults.
 */
async function open(more: Answers, showsCompleted = false) {
  const answers: Answers = {
    [RETURNS]: { returns: [] },
    [ITEMS]: { items: [] },
    'GET /consumer/payment-methods/available': { providers: [{ provider: 'MTN' }], card_brands: [{ brand: 'VISA' }] },
    ...more,
  };
  const shown = await openPart(
    <ReturnsSection showsCompleted={showsCompleted} onToggleCompleted={jest.fn()} mayList onRelisted={jest.fn()} />,
    answers,
  );
  opened.push(shown);
  await settle();
  return { answers, ...shown };
}

/**
 * Pays by mobile money with two quick presses, so each test that counts requests also shows that
 * the second press sends nothing.
 */
async function pay() {
  fireEvent.changeText(screen.getByLabelText('Mobile-money number'), '0772345678');
  const button = screen.getByTestId('c2c-pay');
  fireEvent.press(button);
  fireEvent.press(button);
  await settle();
  await settle();
}

// The old payment had failed, the new one arrives but its answer doesn't. The refresh after the
// error finds it `PENDING`, which marks the attempt as arrived and puts the wait in place of the
// form.
it('pays a fee once when the answer is lost', async () => {
  const { answers, calls } = await open({ [RETURNS]: owing('lost', 'FAILED') });
  // The server takes the payment before the answer is lost, so the next read of the returns
  // already shows it.
  answers[payFor('lost')] = () => {
    answers[RETURNS] = owing('lost', 'PENDING');
    return noAnswer();
  };
  await pay();
  screen.getByText(WAITING);
  expect(screen.queryByTestId('c2c-pay')).toBeNull();
  expect(screen.queryByText(/before trying again/)).toBeNull();
  expect(calls(payFor('lost')).map(({ body }) => body)).toEqual([
    { provider: 'MTN', msisdn: '0772345678', idempotencyKey: expect.stringMatching(/^\d+-[\da-z]+-[\da-z]+-attempt$/) },
  ]);
});

// Follows one fee through three payments. The second repeats the first key, because nothing proved
// that the first had arrived. The third gets a new key, because the server had shown the second as
// pending before it failed.
it('takes no second payment before the server was asked, and a new key only for a failure that it reports', async () => {
  const { answers, calls } = await open({ [RETURNS]: owing('keys', 'FAILED'), [payFor('keys')]: noAnswer });
  // Neither the payment nor the returns get an answer, so the phone can't tell what happened.
  answers[payFor('keys')] = () => {
    answers[RETURNS] = noAnswer;
    return noAnswer();
  };
  await pay();
  screen.getByText(WAITING);
  expect(screen.queryByTestId('c2c-pay')).toBeNull();

  // Back online, the server doesn't know the payment, so the same one goes out again.
  act(() => setOnline(true));
  // This failure may still be the older one from before the first payment, so the attempt keeps
  // its key.
  answers[feeOf('keys')] = { payment_status: 'FAILED' };
  answers[RETURNS] = owing('keys', 'FAILED');
  await press('Check payment: Thing keys');
  answers[payFor('keys')] = () => {
    answers[RETURNS] = owing('keys', 'PENDING');
    return { payment_status: 'PENDING' };
  };
  await pay();
  // Now the failure belongs to the arrived attempt, which `payFee` therefore drops at the next
  // tap.
  answers[RETURNS] = owing('keys', 'FAILED');
  await press('Refresh returns and payments');
  await pay();
  const [first, second, third] = calls(payFor('keys')).map(({ body }) => body.idempotencyKey);
  expect(second).toBe(first);
  expect(third).not.toBe(second);
});

// Without an older failure, the `FAILED` that the returns show must be this payment's, so the next
// tap uses a new key at once: 2 requests. After an older one it is ambiguous, so the old key goes
// out again, is answered with `FAILED`, and the same tap goes on with a new key: 3 requests. Both
// cases use 2 different keys.
it.each([
  ['alone', null, 2],
  ['after an older one', 'FAILED', 3],
])('pays anew at the next tap when a payment has failed unnoticed, %s', async (_, before, tries) => {
  const caseId = `unnoticed-${tries}`;
  const PAY = payFor(caseId);
  const { answers, calls } = await open({ [RETURNS]: owing(caseId, before) });
  answers[PAY] = () => {
    answers[RETURNS] = owing(caseId, 'FAILED');
    return noAnswer();
  };
  await pay();
  act(() => setOnline(true));
  const keys = () => calls(PAY).map(({ body }) => body.idempotencyKey);
  // Like a server that honours the key: a repeated one gets the outcome of the first payment, a
  // new one starts a payment.
  answers[PAY] = () => ({ payment_status: keys().at(-1) === keys()[0] ? 'FAILED' : 'PENDING' });
  await pay();
  expect(keys()).toHaveLength(tries);
  expect(new Set(keys()).size).toBe(2);
});

// The payment is answered, but the returns can't be read afterwards. `withPayment` then writes the
// answer into the cached return: anything except `FAILED` becomes `PENDING` and blocks the form,
// even `PAID`.
it.each([
  ['PENDING', false],
  // The fee itself still reads as owed.
  ['PAID', false],
  ['FAILED', true],
])('takes no second payment where only the look after one that is %s has failed', async (payment_status, isOpen) => {
  const caseId = `unread-${payment_status}`;
  const { answers } = await open({ [RETURNS]: owing(caseId, 'FAILED') });
  answers[payFor(caseId)] = () => {
    answers[RETURNS] = refusal(503, 'Busy');
    return { payment_status };
  };
  await pay();
  expect(screen.queryByText(WAITING) === null).toBe(isOpen);
  expect(screen.queryByTestId('c2c-pay') !== null).toBe(isOpen);
});

// The server says `PENDING`, yet the returns already read `FAILED`. With no older payment that
// settles it. With an older failure the two look alike, so the phone reads on for a while and then
// asks for a check.
it.each([
  ['at once', null, true],
  ['after a check, since the returns read as before it', 'FAILED', false],
])('takes another payment for one that fails in a moment: %s', async (_, before, isOpen) => {
  jest.useFakeTimers({ advanceTimers: true });
  const caseId = `quick-${before}`;
  const { answers, calls } = await open({ [RETURNS]: owing(caseId, before) });
  answers[payFor(caseId)] = () => {
    answers[RETURNS] = owing(caseId, 'FAILED');
    return { payment_status: 'PENDING' };
  };
  await pay();
  // One read on opening and one after the payment: the first look was enough.
  if (isOpen) expect(calls(RETURNS)).toHaveLength(2);
  else {
    // The action is still running while the returns are read again and again, which keeps the form
    // shown but locked.
    expect(screen.getByTestId('c2c-pay')).toBeDisabled();
    // Long enough for the repeated reads to give up, after which the payment is shown as pending.
    await act(() => jest.advanceTimersByTimeAsync(5000));
    screen.getByText(WAITING);
    answers[feeOf(caseId)] = { payment_status: 'FAILED' };
    await press(`Check payment: Thing ${caseId}`);
  }
  await pay();
  const keys = calls(payFor(caseId)).map(({ body }) => body.idempotencyKey);
  expect(new Set(keys).size).toBe(2);
});

// The returns keep showing the old failure here, so waiting for them before opening the page would
// hold up the seller. The fake clock isn't moved on, which leaves that wait unfinished.
it('opens the card page at once, though the returns show the payment a moment later', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const checkout_url = 'https://pay.cards.marevo.test/1';
  await open({ [RETURNS]: owing('card', 'FAILED'), [payFor('card')]: { payment_status: 'PENDING', checkout_url } });
  await press('Visa card');
  fireEvent.press(screen.getByTestId('c2c-pay'));
  await settle();
  expect(links.open).toHaveBeenCalledWith(checkout_url);
});

// A definite refusal means that no payment was made, so `payFee` forgets the attempt and the next
// tap gets a new key.
it('frees the form after a refusal', async () => {
  const { calls } = await open({
    [RETURNS]: owing('no', null),
    [payFor('no')]: refusal(400, 'This number can not pay.'),
  });
  await pay();
  screen.getByText('This number can not pay. Refresh the return before trying again.');
  await pay();
  const [first, second] = calls(payFor('no')).map(({ body }) => body.idempotencyKey);
  expect(second).not.toBe(first);
});

// Each row breaks one condition for paying; only the running card payment offers a button in place
// of the form.
it.each<[string, Partial<SellerReturn>, Partial<SaleFee>]>([
  ['the support looks at it', { reconciliation_required: true }, {}],
  ['it is on its way', { state: 'IN_RETURN_TRANSPORT' }, {}],
  ['it is paid', {}, { state: 'PAID' }],
  ['a card payment runs', {}, { payment_status: 'PENDING', provider: 'CARD' }],
])('offers no payment while %s', async (_, more, fee) => {
  await open({ [RETURNS]: { returns: [returned('r', { fee: { state: 'OUTSTANDING', ...fee }, ...more })] } });
  expect(screen.queryByTestId('c2c-pay')).toBeNull();
  const resume = screen.queryByRole('button', { name: 'Resume existing card payment: Thing r' });
  expect(resume !== null).toBe(fee.provider === 'CARD');
});

// Only the first row meets all conditions of `opensPin`; each other row breaks one.
it.each<[string, Partial<SellerReturn>, boolean]>([
  ['waits there', {}, true],
  ['is on its way', { state: 'IN_RETURN_TRANSPORT' }, false],
  ['needs the support first', { reconciliation_required: true }, false],
  ['is kept by Marevo', { release_required: true }, false],
  ['was paid for', { fee: { state: 'PAID' } }, false],
])('promises a PIN for the sale fee only where it opens one: the thing %s', async (_, more, isPromised) => {
  // `more` is spread last, so a `fee` in it replaces the outstanding one as a whole.
  await open({ [RETURNS]: { returns: [returned('r', { fee: { state: 'OUTSTANDING' }, ...more })] } });
  expect(screen.queryByText('Once it is paid, you get the PIN to collect the item.') !== null).toBe(isPromised);
});

// Completed returns are switched on, since the collected one would otherwise be missing from the
// list.
it.each<[string, Partial<SellerReturn>, string | undefined]>([
  ['is on its way', { state: 'IN_RETURN_TRANSPORT' }, 'It comes to Ntinda. Wait until it is ready there.'],
  ['waits there', {}, 'Collect at Ntinda'],
  ['was collected', { state: 'SELLER_COLLECTED' }, undefined],
  ['needs the support first', { reconciliation_required: true }, undefined],
  ['is kept by Marevo', { state: 'UNCLAIMED', release_required: true }, undefined],
])('sends nobody to a pickup point in vain: the thing %s', async (_, more, text) => {
  await open({ [RETURNS]: { returns: [returned('r', { origin_name: 'Ntinda', ...more })] } }, true);
  // Proves that the card is there, so a missing pickup point text can't come from a missing card.
  screen.getByText('Thing r');
  expect(screen.queryByText(/Ntinda/)?.props.children).toBe(text);
});

// Covers a return and an uncollected item together, because both take their PIN from the same
// single slot in the hook.
it('shows one PIN at a time', async () => {
  await open({
    [RETURNS]: { returns: [returned('r', { can_get_collection_pin: true })] },
    [ITEMS]: { items: [uncollected('u', { status_text: 'At the PUDO. Ask the PUDO.' })] },
    'POST /consumer/selling/returns/r/collection-pin': { return_case_id: 'r', pin: '1111' },
    'POST /consumer/selling/uncollected/u/collection-pin': { case_id: 'u', pin: '2222' },
  });
  // The word occurs twice in the status text, so this fails if only the first one is replaced.
  screen.getByText('At the pickup point. Ask the pickup point.');
  const ENDS_IT = /the old one stops working/;
  expect(screen.queryByText(ENDS_IT)).toBeNull();
  await press('Get collection PIN: Thing r');
  screen.getByText('PIN 1111');
  screen.getByRole('button', { name: 'Get a new PIN: Thing r' });
  await press('Get collection PIN: Thing u');
  screen.getByText('PIN 2222');
  expect(screen.queryByText('PIN 1111')).toBeNull();
  await press('Hide PIN');
  expect(screen.queryByText('PIN 2222')).toBeNull();
  // Said for both, although no PIN is on screen: the seller may have noted one, and a new PIN ends it.
  expect(screen.getAllByText(ENDS_IT)).toHaveLength(2);
});

// The fee is settled while the seller is in the returns. The refresh there also invalidates
// `c2c-listing`, so the listing page reads its new state by the time the seller is back on it.
it('asks for the fee no longer on the page of another item, once it is paid', async () => {
  const { change, answers } = sellingServer(savedListing({ state: 'AWAITING_FEE_PAYMENT' }));
  const shown = await openScreen(
    'SellListing',
    { listingId: 'l1' },
    {
      ...answers,
      'GET /consumer/selling/availability': { has_profile: true, selling_open: true, terms: { accepted: true } },
      'GET /consumer/selling/listings': { listings: [] },
      [RETURNS]: { returns: [] },
      [ITEMS]: { items: [] },
    },
  );
  opened.push(shown);
  const FEE_FIRST = /^First pay the sale fee/;
  screen.getByText(FEE_FIRST);
  await press('My items');
  await press('Returns');
  change({ state: 'ACTIVE' });
  await press('Refresh returns and payments');
  await press('Back to Sell');
  await pressBack();
  expect(shown.container.getCurrentRoute()?.name).toBe('SellListing');
  expect(screen.queryByText(FEE_FIRST)).toBeNull();
});

// Both entries are finished, so they are hidden and the empty state shows until completed ones are
// asked for.
it('leaves out what is over, until it is asked for', async () => {
  const answers = {
    [RETURNS]: { returns: [returned('r', { state: 'REFUND_COMPLETED' })] },
    [ITEMS]: { items: [uncollected('u', { state: 'SELLER_RECEIVED' })] },
  };
  await open(answers);
  screen.getByText('No items waiting to be returned');
  expect(screen.queryByText('Items the buyer did not collect')).toBeNull();
  await open(answers, true);
  // `REFUND_COMPLETED` has no label of its own, so the general one appears.
  screen.getByText('Check return status');
  screen.getByText('Items the buyer did not collect');
});

describe('a thing that is sold again', () => {
  const RELIST = 'POST /consumer/selling/returns/r/relist';
  const SELL_AGAIN = 'Sell this item again: Thing r';
  const over = returned('r', { state: 'SELLER_COLLECTED', can_relist: true });
  // All listings share the title of the returned thing, so the search for the draft must go by
  // state and order: it skips `sold` and takes `new` before `old`.
  const listed = (listing_id: string, state: string) => ({ listing_id, state, title: over.product_name });

  /** A server that would list the thing again at each request. `relist` returns its answer. */
  async function openReturns(relist: (answers: Answers) => unknown) {
    const answers: Answers = {
      'GET /consumer/selling/availability': { has_profile: true, selling_open: true, terms: { accepted: true } },
      'GET /consumer/selling/listings': {
        listings: [listed('sold', 'SOLD'), listed('new', 'DRAFT'), listed('old', 'DRAFT')],
      },
      [RETURNS]: { returns: [over] },
      [ITEMS]: { items: [] },
      // The thing is listed before `relist` decides on the answer, so `can_relist` is already
      // false even when that answer is lost.
      [RELIST]: () => {
        answers[RETURNS] = { returns: [{ ...over, can_relist: false }] };
        return relist(answers);
      },
    };
    const shown = await openScreen('Sell', undefined, answers);
    opened.push(shown);
    await settle();
    await press('Returns');
    await press('See completed returns');
    return { answers, route: () => shown.container.getCurrentRoute(), ...shown };
  }

  it('leads to its draft after a lost answer', async () => {
    const { calls, route } = await openReturns(noAnswer);
    await press(SELL_AGAIN);
    await settle();
    expect(calls(RELIST)).toHaveLength(1);
    expect(route()).toMatchObject({ name: 'SellListing', params: { listingId: 'new' } });
  });

  // After the lost answer the returns can't be read either, so the outcome stays open. The second
  // press must find the existing listing and not send the request again.
  it('is listed once, although nobody could look for it after the lost answer', async () => {
    const { answers, calls, route } = await openReturns((all) => {
      all[RETURNS] = refusal(503, 'Marevo is busy.');
      return noAnswer();
    });
    await press(SELL_AGAIN);
    screen.getByText(/may have gone through/);
    answers[RETURNS] = { returns: [{ ...over, can_relist: false }] };
    act(() => setOnline(true));
    await press(SELL_AGAIN);
    await settle();
    expect(calls(RELIST)).toHaveLength(1);
    expect(route()).toMatchObject({ name: 'SellListing', params: { listingId: 'new' } });
  });

  // The request is held open while the seller leaves and returns.
  it('is listed once by a seller who leaves the returns meanwhile', async () => {
    const { answers, calls, route } = await openReturns(noAnswer);
    // Replaced by the resolver of the pending request, so the test chooses when the answer
    // arrives.
    let arrive = (_: object) => {};
    answers[RELIST] = () => new Promise((resolve) => (arrive = resolve));
    await press(SELL_AGAIN);
    await press('Back to Sell');
    await press('Returns');
    // The screen was left in between, yet the running request still blocks the button.
    expect(screen.getByRole('button', { name: SELL_AGAIN })).toBeDisabled();
    await act(async () => arrive({ listing_id: 'new' }));
    await settle();
    expect(calls(RELIST)).toHaveLength(1);
    // The answer came after the seller had left, so it doesn't pull them over to the new listing.
    expect(route()).toMatchObject({ name: 'Sell' });
  });
});
