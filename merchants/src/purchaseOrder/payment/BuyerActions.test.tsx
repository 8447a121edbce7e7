/*
 * Opens the purchase order screen on prepared answers, presses what a buyer would press, and
 * checks both the words on screen and the calls that were sent. The tests cover paying an order no
 * more than once, copying an earlier order into the cart, and the questions asked before paying or
 * cancelling. An answer can be a function that changes the order or a flag, so that a later read
 * or call sees another state. The tests with a late payment run on a faked clock.
 */
import { links } from '@marevo/device';
import { noAnswer } from '@marevo/ui/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { type Answers, openScreen, press, pressBack, refusal, type SentCall, settle } from '../../testing/openScreen';
import { PAID, purchaseOrder } from '../../testing/purchaseOrder';
import { waysToPay } from './orderPayment';

const APPROVED = {
  can_submit: true,
  centre_missing: false,
  cost_centres: [],
  required: false,
  current: false,
  can_decide: false,
};

/**
 * `OTHER` is there to be left out: the test of the payment limit expects only MTN, AIRTEL and VISA
 * on offer.
 */
const METHODS = {
  available: [{ method: 'MOBILE_MONEY' }],
  providers: [{ provider: 'MTN' }, { provider: 'AIRTEL' }, { provider: 'OTHER' }],
  card_brands: [{ brand: 'VISA' }],
};

/**
 * The part of an order that tells of its payment, here still unpaid. A test either opens the order
 * with it or puts it in later, as if the server had only then recorded the payment.
 */
const payment = (state: string, provider = 'MTN') => ({
  order_id: 'o1',
  paid: false,
  payment: { state, provider },
  refunds: [],
});

/** The app remembers the payment of an order, so each test has an order of its own. */
async function openOrder(id: string, fields: Partial<WholesalePurchaseOrder> = {}, answers: Answers = {}, who = {}) {
  // Each read of the order returns this same object, so a test that changes it decides what the
  // next read shows. `fields` replace whole top-level values, not parts of them.
  const order = purchaseOrder({ purchase_order_id: id, payment_review: { approval: APPROVED }, ...fields });
  const all = { [`GET /purchase-orders/${id}`]: () => order, 'GET /payment-methods/available': METHODS, ...answers };
  const open = async () => {
    const server = await openScreen('PurchaseOrder', { id }, all, who);
    await settle();
    return server;
  };
  // `open` is also returned by itself, so that a test can open the same order a second time with
  // the same answers.
  return { order, open, ...(await open()) };
}

/**
 * More than one match makes `queryByText` throw, so a text checked here must not be on screen
 * twice.
 */
const shows = (text: string | RegExp) => screen.queryByText(text) !== null;

// After a lost answer nobody knows whether the money was taken, so the way to a second payment
// must stay shut until the server has answered a status check.
it('offers no second payment after a lost answer, also on a screen opened anew, until the first was checked', async () => {
  let isChecked = false;
  const { calls, open } = await openOrder(
    'lost',
    {},
    {
      'POST /purchase-orders/lost/pay': noAnswer,
      'POST /purchase-orders/lost/payment-status': () => (isChecked ? {} : noAnswer()),
    },
  );
  const asksForNetwork = () => shows('Ask the customer first whether their number is with Airtel Money.');
  await press('Airtel Money');
  await press('Review payment');
  expect(asksForNetwork()).toBe(true);
  // Another way to pay replaces the open question: the words about Airtel must be gone, and the
  // new question must name MTN.
  await press('MTN Mobile Money');
  await press('Review payment');
  expect(shows('Pay UGX 455,000 with MTN · customer mobile money?')).toBe(true);
  expect(asksForNetwork()).toBe(false);
  const pay = screen.getByRole('button', { name: 'Yes, pay UGX 455,000' });
  // Two presses with no wait between them stand for a double tap, and the list below allows just
  // one call. The total and version in its body are those the buyer agreed to.
  fireEvent.press(pay);
  fireEvent.press(pay);
  await settle();
  expect(calls('POST /purchase-orders/lost/pay').map(({ body }) => body)).toEqual([
    { msisdn: '', provider: 'MTN', expected_total: '455000.00', expected_version: 3 },
  ]);
  await open();
  expect([
    shows('Check the existing payment. Do not pay again.'),
    shows('Check payment status before trying again.'),
    shows('How will you pay?'),
    shows('Cancel order'),
  ]).toEqual([true, true, false, false]);
  // The loop sets the outer `isChecked`, which the status answer reads. In the first round that
  // answer is lost too, and the ways to pay stay hidden; in the second it arrives, and they come
  // back.
  for (isChecked of [false, true]) {
    await press('Check payment');
    expect(shows('How will you pay?')).toBe(isChecked);
  }
});

// Between the answer to the payment and the order that shows it lies a gap. A check within it
// would find no payment and offer the ways to pay once more.
it('lets nobody check a payment before the order shows it, and so make another one', async () => {
  // With `advanceTimers` the faked clock also moves along with real time, so that waiting for the
  // screen doesn't hang.
  jest.useFakeTimers({ advanceTimers: true });
  const { order } = await openOrder(
    'late',
    {},
    {
      'POST /purchase-orders/late/pay': () => {
        // The order shows the payment two seconds after the call. The button is off before that,
        // and the three seconds advanced below go past it.
        setTimeout(() => Object.assign(order, { order: payment('PROVIDER_REQUEST_SENT') }), 2000);
        return { state: 'PROVIDER_REQUEST_SENT' };
      },
      'POST /purchase-orders/late/payment-status': {},
    },
  );
  for (const name of ['MTN Mobile Money', 'Review payment', /^Yes, pay/]) await press(name);
  const check = () => screen.getByRole('button', { name: 'Check payment' });
  expect(check()).toBeDisabled();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  fireEvent.press(check());
  await settle();
  expect(shows('How will you pay?')).toBe(false);
  jest.useRealTimers();
});

// The order already holds the failed payment when the first call is answered, so there is nothing
// to wait for. After the second call it holds an equal one, which can't be told from the first.
it('lets a payment that has failed at once be checked at once, and the next one once the order shows it', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const { order } = await openOrder(
    'failed',
    {},
    {
      'POST /purchase-orders/failed/pay': () => {
        order.order = payment('FAILED');
        return { state: 'FAILED' };
      },
      'POST /purchase-orders/failed/payment-status': {},
    },
  );
  // A function, because the button isn't there yet, and `getByRole` throws when it finds nothing.
  const check = () => screen.getByRole('button', { name: 'Check payment' });
  await press('MTN Mobile Money');
  for (const name of ['Review payment', /^Yes, pay/]) await press(name);
  expect(check()).toBeEnabled();
  await press('Check payment');
  // The order looks the same whether or not it shows the second payment.
  for (const name of ['Review payment', /^Yes, pay/]) await press(name);
  expect(check()).toBeDisabled();
  // The order's content stays equal during these six seconds, so the button must not wait for a
  // difference that would never come.
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(check()).toBeEnabled();
  jest.useRealTimers();
});

// The first value of a row is both the order's id and the end of the test's name, so each row has
// an order of its own.
it.each([
  ['request', { order: payment('PROVIDER_REQUEST_SENT') }, /^Check the phone that is paying/],
  ['card', { order: payment('INTENT_CREATED', 'CARD') }, /^Finish the existing card payment/],
  // Another device pays, and the order does not say how.
  ['pending', { payment_pending: true }, 'Check payment status before trying again.'],
])('follows a payment under way in place of another: %s', async (id, fields, text) => {
  await openOrder(id, fields);
  expect(['Check your payment', text, 'See payment'].map(shows)).toEqual([true, true, true]);
  expect(['How will you pay?', 'Go to payment', 'Cancel order'].map(shows)).toEqual([false, false, false]);
});

// A question belongs to the number it was asked for. The first number is too short to get a
// question at all, and changing one digit of the second closes the question until the payment is
// reviewed again.
it('asks a member of the business for the number that pays, and anew once it is another', async () => {
  const me = {
    merchantId: 'm1',
    permissions: ['purchasing.pay'],
    capabilities: { merchantId: 'm1', features: ['procurement.view'] },
  };
  const { calls } = await openOrder(
    'member',
    {},
    { 'GET /me': me, 'POST /purchase-orders/member/pay': refusal(409, 'The total has changed.') },
    { assisted: false },
  );
  await press('Airtel Money');
  const type = (number: string) => fireEvent.changeText(screen.getByLabelText('Mobile Money number'), number);
  type('0772 345');
  await press('Review payment');
  expect(shows(/^Yes, pay/)).toBe(false);
  type('0772 345 678');
  await press('Review payment');
  type('0772 345 679');
  expect(shows(/^Yes, pay/)).toBe(false);
  await press('Review payment');
  await press(/^Yes, pay/);
  expect(calls('POST /purchase-orders/member/pay').map(({ body }) => body.msisdn)).toEqual(['0772 345 679']);
  // Even a refused payment leaves the check in place of the ways to pay, next to the server's
  // reason.
  expect([shows('The total has changed.'), shows('Check payment'), shows('How will you pay?')]).toEqual([
    true,
    true,
    false,
  ]);
});

// Only the page named by the order may open. The answer to the payment names one on another host,
// so at first nothing opens and the buyer is told so; continuing then uses the page from the
// order.
it('opens the secure card page and no other, and finds it again through the order', async () => {
  const pay = 'POST /purchase-orders/card-page/pay';
  const page = 'https://pay.cards.marevo.test/1';
  const { order, calls } = await openOrder(
    'card-page',
    {},
    {
      [pay]: () => {
        Object.assign(order, {
          order: payment('INTENT_CREATED', 'CARD'),
          payment_review: { approval: APPROVED, checkout_url: page },
        });
        return { state: 'INTENT_CREATED', checkout_url: 'https://example.com/1' };
      },
    },
  );
  await press('Visa card');
  await press('Review payment');
  await press(/^Yes, pay/);
  expect(calls(pay).map(({ body }) => body)).toEqual([
    { provider: 'CARD', cardBrand: 'VISA', expected_total: '455000.00', expected_version: 3 },
  ]);
  expect(links.open).not.toHaveBeenCalled();
  expect(shows(/^Could not open the secure card page/)).toBe(true);
  await press('Continue card payment');
  expect(links.open).toHaveBeenCalledWith(page);
  expect(shows(/^Could not open the secure card page/)).toBe(false);
});

// The quoted fee is UGX 15,000, as the first row's text shows. In the last row the locked fee is
// 0.00, yet no change is told, because the shop pays.
it.each([
  ['dearer', { locked_fee: '18000.00' }, 'Delivery: UGX 18,000', 'from UGX 15,000 to UGX 18,000'],
  ['unchanged', { locked_fee: '15000' }, 'Delivery: UGX 15,000', undefined],
  ['paid-by-shop', { locked_fee: '0.00', fee_payer: 'WHOLESALER' } as const, 'Shop pays delivery', undefined],
])('says before the payment what the delivery costs, and how that has changed: %s', async (id, fields, fee, change) => {
  await openOrder(id, { delivery: { ...purchaseOrder().delivery, ...fields } });
  screen.getByText(fee);
  // Without an expected change, the pattern matches any sentence that starts this way, so a count
  // of 0 rules them all out.
  const said = change ? `Delivery changed ${change}. Check the final amount above.` : /^Delivery changed/;
  expect(screen.queryAllByText(said)).toHaveLength(change ? 1 : 0);
});

// The limit itself still counts as within: at 5,000,000 mobile money is offered, and at 5,000,001
// only the card is left.
it('takes mobile money up to the limit of the order, and cards above it', () => {
  const at = (total: string) => waysToPay(purchaseOrder({ total, payment_limit: '5000000.00' }), METHODS).offered;
  expect([at('5000000'), at('5000001')]).toEqual([['MTN', 'AIRTEL', 'VISA'], ['VISA']]);
});

/**
 * Without `canCopy` the shop no longer sells the product; with false it does, but the product
 * can't be copied. The quantity was 2 and is 3 today, so a test can tell which of them is sent.
 */
const earlierLine = (id: string, canCopy?: boolean) => ({
  merchant_product_id: id,
  name: id,
  photo_url: null,
  wholesale_offer_id: id,
  previous: { quantity: 2, unit_price: '9000' },
  current:
    canCopy === undefined
      ? null
      : { quantity: 3, trade_unit: 'SACK', unit_price: '9500', can_copy: canCopy, offer_version: 7 },
});

// Of four products only Rice and Oil are ready. The first answer is lost, so both are sent again
// in the same way; after that only Oil is, since Rice was added and Oil was not.
it('puts into the cart what the shop still sells of an earlier order', async () => {
  const copy = 'POST /purchase-orders/old/reorder';
  let isLost = true;
  const { calls, container } = await openOrder(
    'old',
    { lifecycle: 'COMPLETED', ...PAID },
    {
      'GET /purchase-orders/old/reorder-preview': {
        lines: [earlierLine('Rice', true), earlierLine('Beans', false), earlierLine('Salt'), earlierLine('Oil', true)],
      },
      [copy]: ({ body }: SentCall) => {
        if (isLost) return noAnswer();
        const results = [
          { wholesale_offer_id: 'Rice', status: 'ADDED', reason: 'Added 2: no more are left.' },
          { wholesale_offer_id: 'Oil', status: 'KEPT', reason: 'Only 2 left.' },
        ];
        // Answers for as many products as were sent, counted from the end: both for two, and Oil
        // alone for one.
        return { results: results.slice(-body.items.length) };
      },
    },
  );
  await press('Buy these goods again');
  expect(shows(/^2 products ready to copy/)).toBe(true);
  await press('Add ready goods to cart');
  isLost = false;
  await press('Add ready goods to cart');
  const item = (id: string) => ({ wholesale_offer_id: id, quantity: 3, offer_version: 7 });
  const body = { copy_to_cart: true, items: [item('Rice'), item('Oil')] };
  expect(calls(copy).map((call) => call.body)).toEqual([body, body]);
  expect([shows('Cart updated'), shows('Rice: Added 2: no more are left.')]).toEqual([true, true]);
  // The buyer may have ordered the rice by then, so it is not copied again.
  for (const _ of [1, 2]) await press('Add ready goods to cart');
  expect(calls(copy).map((call) => call.body.items.length)).toEqual([2, 2, 1, 1]);
  // The later answers speak only of Oil, so the result for Rice must be kept from the earlier one.
  expect([shows('Rice: Added 2: no more are left.'), shows('Oil: Only 2 left.')]).toEqual([true, true]);
  await press('See my cart');
  expect(container.getCurrentRoute()?.params).toEqual({ wholesaleSide: 'BUY', buyTab: 'lists' });
});

it('reads the goods of an earlier order again after a failed try', async () => {
  let isBusy = true;
  await openOrder(
    'unread',
    { lifecycle: 'COMPLETED', ...PAID },
    {
      'GET /purchase-orders/unread/reorder-preview': () =>
        isBusy ? refusal(503, 'Busy.') : { lines: [earlierLine('Rice', true)] },
    },
  );
  await press('Buy these goods again');
  isBusy = false;
  await press('Try again');
  expect([shows('Busy.'), shows(/^1 product ready to copy/)]).toEqual([false, true]);
});

// The copy is refused for offer version 7 and accepted for version 8.
it('says when nothing got into the cart, and tries again at the new price', async () => {
  const copy = 'POST /purchase-orders/dearer/reorder';
  const line = earlierLine('Rice', true);
  const { calls } = await openOrder(
    'dearer',
    { lifecycle: 'COMPLETED', ...PAID },
    {
      'GET /purchase-orders/dearer/reorder-preview': () => ({ lines: [line] }),
      [copy]: ({ body }: SentCall) => {
        const isNew = body.items[0].offer_version === 8;
        // The preview returns this same line, so the next read shows the new price and version.
        if (line.current) Object.assign(line.current, { unit_price: '9900', offer_version: 8 });
        const refused = { status: 'REFUSED', reason: 'The price has changed.' };
        return { results: [{ wholesale_offer_id: 'Rice', ...(isNew ? { status: 'ADDED' } : refused) }] };
      },
    },
  );
  await press('Buy these goods again');
  await press('Add ready goods to cart');
  expect([shows('Cart updated'), shows('See my cart'), shows('Rice: The price has changed.')]).toEqual([
    false,
    false,
    true,
  ]);
  // Nothing was pressed since the refusal, so the screen has to read the preview again by itself.
  expect(shows('Today: 3 sack × UGX 9,900')).toBe(true);
  await press('Add ready goods to cart');
  // This answer gives no reason, so the app's own words stand after the name. With nothing left to
  // copy, the button goes away.
  expect([shows('Rice: Added to cart'), shows('See my cart'), shows('Add ready goods to cart')]).toEqual([
    true,
    true,
    false,
  ]);
  expect(calls(copy)).toHaveLength(2);
});

// The answer is held back until the buyer is already in the cart, so its result must outlive the
// screen that asked for it.
it('tells in the cart what did not get in, once the earlier order was left', async () => {
  let answer = (_: unknown) => {};
  const { container } = await openOrder(
    'left',
    { lifecycle: 'COMPLETED', ...PAID },
    {
      'GET /me': { merchantId: 'm1', permissions: [], capabilities: { features: [] } },
      'GET /shopping-lists': { lists: [] },
      'GET /purchase-orders/left/reorder-preview': { lines: [earlierLine('Rice', true)] },
      'POST /purchase-orders/left/reorder': () =>
        new Promise((resolve) => {
          answer = resolve;
        }),
    },
  );
  await press('Buy these goods again');
  await press('Add ready goods to cart');
  act(() => container.navigate('Wholesale', { wholesaleSide: 'BUY', buyTab: 'lists' }));
  await settle();
  expect(shows('Adding goods to your cart…')).toBe(true);
  const results = [{ wholesale_offer_id: 'Rice', status: 'SKIPPED', reason: 'Only 2 left.' }];
  await act(async () => answer({ results }));
  await settle();
  expect([shows('Your cart is empty.'), shows('Rice: Only 2 left.')]).toEqual([true, true]);
});

it("closes a question by the phone's way back, and stays with the order", async () => {
  const { container } = await openOrder('asked');
  await press('MTN Mobile Money');
  // Back must close the open question first; the route shows that the order itself was not left.
  for (const [ask, question] of [
    ['Review payment', /^Pay UGX 455,000 with MTN/],
    ['Cancel order', 'Cancel this order?'],
  ] as const) {
    await press(ask);
    expect(shows(question)).toBe(true);
    await pressBack();
    expect([shows(question), container.getCurrentRoute()?.name]).toEqual([false, 'PurchaseOrder']);
  }
});

it('says that an order was not cancelled, and asks afresh the next time', async () => {
  await openOrder('kept', {}, { 'POST /purchase-orders/kept/cancel': refusal(504, '') });
  await press('Cancel order');
  await press('Yes, cancel order');
  expect(shows('Marevo could not answer. Try again.')).toBe(true);
  // The question stays open with its failure until the buyer closes it. Asked again, it must not
  // show the old failure.
  await press('Keep order');
  await press('Cancel order');
  expect([shows('Cancel this order?'), shows('Marevo could not answer. Try again.')]).toEqual([true, false]);
});
