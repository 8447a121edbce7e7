/*
 * Opens the purchase order screen with canned answers, keyed by method and path, and checks the
 * words, buttons and reads that follow. Most tests go through openOrder or openScreen, press a
 * button and then let the screen settle. A test that needs the order to change keeps its answers
 * object and replaces an entry midway, so that the next read gets the new answer. The online state
 * and the fake timers are shared by the whole file and are put back after each test.
 */
import { PageScrollContext, setOnline } from '@marevo/ui';
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { WholesalePurchaseOrder } from '../records/PurchaseOrder';
import { capabilities } from '../testing/capabilities';
import { type Answers, noAnswer, openPart, openScreen, press, refusal, settle } from '../testing/openScreen';
import { PAID, purchaseOrder } from '../testing/purchaseOrder';
import { ShopOrder } from './ShopOrder';
import { useOrderRead } from './useOrderRead';

/**
 * Serves both as the key of a canned answer and as the name under which calls() lists the requests
 * made, so the two must match to the letter.
 */
const ORDER = 'GET /purchase-orders/po1';
const PIN = 'POST /purchase-orders/po1/delivery-pin';

/**
 * Spreads the answers last, so a test can add paths or replace the order's own answer. Without
 * options the screen opens as it does for an agent, which the texts naming "Back to Agent" and
 * "Chat with Support" depend on.
 */
const openOrder = (order: Partial<WholesalePurchaseOrder>, answers: Answers = {}) =>
  openScreen('PurchaseOrder', { id: 'po1' }, { [ORDER]: purchaseOrder(order), ...answers });

/**
 * Gives a plain boolean, so that a list of texts can be mapped and compared with one list of
 * expected values. queryByText throws when several elements match, so each text must be unique on
 * the screen.
 */
const shows = (text: string | RegExp) => screen.queryByText(text) !== null;

// Both settings outlive a single test. One that ends offline or with fake timers would hand that
// on to the next.
afterEach(() => {
  act(() => setOnline(true));
  jest.useRealTimers();
});

it('shows a draft as something to finish', async () => {
  await openOrder({ status: 'DRAFT', lifecycle: 'DRAFT', submitted_at: null });
  await settle();
  expect(shows('Finish order')).toBe(true);
  expect(['Check order status', 'Your goods'].map(shows)).toEqual([false, false]);
});

// Looks for the "sent to shop" line before and after the press, since its presence afterwards
// alone would not show that the button brought it.
it('tells how far an order is, and keeps its papers behind a button', async () => {
  await openOrder({ lifecycle: 'COMPLETED', ...PAID });
  expect(shows('Order complete — now')).toBe(true);
  expect(shows(/sent to shop/)).toBe(false);
  await press('Order details and invoice');
  expect(shows('5 Sept 2026 · sent to shop · Before noon')).toBe(true);
});

// One flag answers for both texts: an order awaiting review must show the pair, a cancelled one
// neither of them.
it.each([
  ['AWAITING_REVIEW', true],
  ['CANCELLED', false],
] as const)('says where goods go only while they may come: %s', async (lifecycle, isTold) => {
  await openOrder({ lifecycle });
  expect(['Deliver to', 'Marevo delivers'].map(shows)).toEqual([isTold, isTold]);
});

it('waits with no agent for a count that only members make, and names the way to Marevo', async () => {
  await openOrder({ lifecycle: 'COMPLETED', receipt_status: 'AWAITING_RECEIPT', ...PAID });
  expect(['Buy these goods again', /"Chat with Support" reaches Marevo\.$/].map(shows)).toEqual([true, true]);
});

// Undefined permissions mean an agent: assisted becomes true for that row and false for the rows
// with a list. The fourth column is the instruction expected for the pair of person and lifecycle.
it.each([
  ['an agent', 'DELIVERED', undefined, 'A member of the business must count and record these goods.'],
  ['a storekeeper', 'DELIVERED', ['purchasing.receive'], /^Count and check the goods/],
  ['a storekeeper', 'DISPATCHED', ['purchasing.receive'], /^Someone allowed to order .* must show the PIN\.$/],
  ['whoever only pays', 'DELIVERED', ['purchasing.pay'], 'A member of the business must count and record these goods.'],
] as const)('tells %s what they may do with goods that are %s', async (_, lifecycle, permissions, instruction) => {
  const me = { merchantId: 'm1', permissions, capabilities: capabilities({ features: ['procurement.view'] }) };
  const answers = { 'GET /me': me, [ORDER]: purchaseOrder({ lifecycle, ...PAID }) };
  await openScreen('PurchaseOrder', { id: 'po1' }, answers, { assisted: !permissions });
  await settle();
  // Only the first permission counts here, which is enough as each row has at most one. The
  // agent's undefined list gives false, and so the wording that merely lets one see problems.
  const mayCount = permissions?.[0] === 'purchasing.receive';
  const wayToProblems = mayCount ? 'Report a problem / see refunds' : 'See problems and refunds';
  expect([instruction, wayToProblems].map(shows)).toEqual([true, true]);
});

it('leads back to the list as it was left, or from elsewhere to all orders', async () => {
  const { container } = await openScreen(
    'Wholesale',
    { buyTab: 'orders' },
    { [ORDER]: purchaseOrder(), 'GET /purchase-orders': { purchase_orders: [], recent_products: [] } },
  );
  fireEvent.changeText(screen.getByLabelText('Find order'), 'rice');
  // Pushes the given screens on the stack, opens the order above them and leaves by its back link.
  // Each push has its own act, so that one screen is in place before the next goes on top.
  const openFrom = async (...below: { name: 'Wholesale' | 'WholesalerCatalogue'; params?: object }[]) => {
    for (const { name, params } of below) act(() => container.dispatch(StackActions.push(name, params)));
    act(() => container.navigate('PurchaseOrder', { id: 'po1', side: 'BUYER' }));
    await settle();
    await press('Buy stock', 'link');
  };
  // With nothing between, the list lies directly below the order and the link goes back to that
  // same screen, so the typed "rice" is still there.
  await openFrom();
  expect(screen.getByLabelText('Find order').props.value).toBe('rice');
  // Now the catalogue lies directly below the order. The link must skip it and land on the list
  // with the orders tab chosen.
  await openFrom({ name: 'WholesalerCatalogue', params: { merchantId: 'owino' } });
  expect(container.getCurrentRoute()).toMatchObject({ name: 'Wholesale', params: { buyTab: 'orders' } });
});

it('keeps the last known order below a failed read', async () => {
  const answers: Answers = { [ORDER]: purchaseOrder() };
  await openScreen('PurchaseOrder', { id: 'po1' }, answers);
  // The first read has succeeded by now, so the refusal meets a screen that already holds an
  // order. The error and the goods must then show together.
  answers[ORDER] = () => refusal(503, 'Marevo is busy.');
  await press('Check order status');
  expect(["Couldn't load the purchase order", 'Marevo is busy.', 'Your goods'].map(shows)).toEqual([true, true, true]);
  expect(shows(/^Last known status/)).toBe(true);
  act(() => setOnline(false));
  expect(["Couldn't load the purchase order", /^Connect to see the current order/].map(shows)).toEqual([false, true]);
});

it.each([
  ['a business that also sells', ['procurement.view', 'wholesale.supply.orders'], true],
  ['a business that only buys', ['procurement.view'], false],
])('looks for an order that it did not buy among the sales of %s', async (_, features, isFound) => {
  const sale = purchaseOrder({ buyer: { business_name: 'Nansubuga Shop' }, lifecycle_label: 'Get paid' });
  const me = { merchantId: 'm1', permissions: [], capabilities: { features } };
  // Both rows get the same refusal for the purchase and the same answer for the sale. Only the
  // feature wholesale.supply.orders differs, so it alone decides whether the sale is shown or the
  // refusal stands.
  const answers = { 'GET /me': me, [ORDER]: refusal(404, 'Not yours.'), 'GET /sales/po1': sale };
  await openScreen('PurchaseOrder', { id: 'po1' }, answers, { assisted: false });
  expect([shows('Nansubuga Shop'), shows('Not yours.')]).toEqual([isFound, !isFound]);
  expect(shows(/^Delivery: .* to My business, Bombo Road$/)).toBe(isFound);
});

/**
 * Renders the shop's view by itself, inside whatever page context the test provides. It yields
 * nothing until the read has brought an order.
 */
function Sale() {
  const { order, query } = useOrderRead({ id: 'po1', side: 'SELLER', isCounting: false });
  return order && <ShopOrder order={order} query={query} isFresh />;
}

it('stays where it is when a shop hides the details of an order that is packed', async () => {
  // Records each wish to scroll something into view. It returns a function because the page's own
  // show is expected to hand one back.
  const show = jest.fn(() => () => undefined);
  const page = { watch: () => () => undefined, now: () => 0, goTo: () => undefined, show };
  await openPart(
    <PageScrollContext value={page}>
      <Sale />
    </PageScrollContext>,
    {
      'GET /me': { merchantId: 'm1', capabilities: { features: ['wholesale.supply.orders'] } },
      'GET /sales/po1': purchaseOrder({ lifecycle: 'READY_FOR_DISPATCH', ...PAID }),
    },
    { assisted: false },
  );
  await press('Order details and invoice');
  // Forgets the calls made while the order opened and its details unfolded, so that the last check
  // sees just those caused by hiding them. Hiding also takes the packing card away, which must not
  // move the page.
  show.mockClear();
  await press('Hide order details');
  expect(show).not.toHaveBeenCalled();
});

it('reads a moving order each minute, but not while goods are counted', async () => {
  // Leaves setTimeout and the promise queues real, so that waiting for answers still ends by
  // itself. Intervals and the clock move only when the test advances them.
  jest.useFakeTimers({ doNotFake: ['setTimeout', 'setImmediate', 'queueMicrotask', 'nextTick'] });
  const { calls } = await openOrder({ lifecycle: 'DISPATCHED', ...PAID });
  const minutes = async (count: number) => {
    act(() => jest.advanceTimersByTime(count * 60_000));
    await settle();
  };
  // Opening the order makes the first call and this minute the second. Were the timed read to go
  // on during the count, the three minutes below would bring the total to five instead of two.
  await minutes(1);
  expect(calls(ORDER)).toHaveLength(2);
  await press('See received goods');
  await minutes(3);
  expect(calls(ORDER)).toHaveLength(2);
});

it('asks anew whether goods may be counted once they were handed over, also where the count was open before', async () => {
  const SHEET = 'GET /purchase-orders/po1/receiving';
  // The first answer forbids counting, and the screen has it before the goods are handed over. If
  // it were kept, the check for "Check your goods" at the end would fail.
  const sheet = { can_receive: false, receipt_status: 'AWAITING_RECEIPT', lines: [], receipts: [] };
  const answers: Answers = { [ORDER]: purchaseOrder({ lifecycle: 'DISPATCHED', ...PAID }), [SHEET]: sheet };
  await openScreen('PurchaseOrder', { id: 'po1' }, answers);
  await press('See received goods');
  expect(shows(/^A member of the business can count the goods after the handover\./)).toBe(true);
  expect(shows(/^Get help with this order: go "Back to Agent"/)).toBe(true);
  // Both answers change before the press, so that whatever the screen reads from then on agrees
  // with goods that were delivered.
  answers[ORDER] = purchaseOrder({ lifecycle: 'DELIVERED', ...PAID });
  answers[SHEET] = { ...sheet, can_receive: true };
  await press('Check order status');
  await settle();
  expect(shows('Check your goods')).toBe(true);
});

it('also reads the count and the problems that are open when its user checks the order', async () => {
  const line = { line_id: 'oil', product_name: 'Oil', trade_unit: 'CARTON', units_per_trade_unit: 6 };
  // Builds the whole sheet around one product, with only its counts left to the caller. The counts
  // are spread last and so win over the zeros.
  const sheet = (counts: object) => ({
    can_receive: true,
    receipt_status: 'PARTIALLY_RECEIVED',
    lines: [{ ...line, damaged: 0, rejected: 0, base_units_posted: 0, ...counts }],
    receipts: [],
  });
  const answers: Answers = {
    [ORDER]: purchaseOrder({ lifecycle: 'DELIVERED', ...PAID }),
    'GET /purchase-orders/po1/receiving': sheet({ outstanding: 4, accepted: 0, missing: 0 }),
  };
  await openScreen('PurchaseOrder', { id: 'po1' }, answers);
  await press('See received goods');
  // The order itself stays the same, so the new text can come only from reading the sheet again.
  // Accepted 1 gives "1 good", and damaged 0, rejected 0 and missing 3 add up to the 3 of the
  // second figure.
  answers['GET /purchase-orders/po1/receiving'] = sheet({ outstanding: 0, accepted: 1, missing: 3 });
  await press('Check order status');
  await settle();
  expect(shows(/^1 good · 3 damaged, wrong or missing/)).toBe(true);
});

it('moves nothing on the page while a timed read takes long', async () => {
  jest.useFakeTimers({ doNotFake: ['setTimeout', 'setImmediate', 'queueMicrotask', 'nextTick'] });
  const answers: Answers = { [ORDER]: purchaseOrder({ lifecycle: 'DISPATCHED', ...PAID }) };
  await openScreen('PurchaseOrder', { id: 'po1' }, answers);
  // This promise stays pending for good, which keeps the timed read under way for the rest of the
  // test.
  answers[ORDER] = () => new Promise(() => undefined);
  act(() => jest.advanceTimersByTime(60_000));
  // Waits a real second, as setTimeout isn't faked here. A notice that appears after a short delay
  // would have had time to push the page about.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  expect(screen.getByRole('button', { name: 'Check order status' })).toBeBusy();
  expect(shows(/^Last known status/)).toBe(false);
});

describe('the delivery PIN', () => {
  const arriving = { lifecycle: 'DISPATCHED', ...PAID } as const;
  // The label spells the digits apart, so the answer "4378" is found as "4 3 7 8".
  const pin = () => screen.queryByLabelText('Delivery PIN 4 3 7 8');

  // Presses the confirming button twice before anything settles, as an impatient thumb would. The
  // same element is used for both presses, and the first test below expects a single request from
  // them.
  const showPin = async (answers: Answers = {}) => {
    const opened = await openOrder(arriving, { [PIN]: { pin: '4378' }, ...answers });
    await press('Goods are here — show PIN');
    const yes = screen.getByRole('button', { name: 'Yes, show PIN' });
    fireEvent.press(yes);
    fireEvent.press(yes);
    await settle();
    return opened;
  };

  it('is asked for once, and the same one is there again after a time offline', async () => {
    const { calls } = await showPin();
    expect(pin()).not.toBeNull();
    // Being offline hides the PIN and shows a reassurance in its place. Back online it must return
    // without a second request.
    act(() => setOnline(false));
    expect([pin(), shows(/^Your PIN is safe/)]).toEqual([null, true]);
    act(() => setOnline(true));
    await settle();
    expect(pin()).not.toBeNull();
    expect(calls(PIN)).toHaveLength(1);
  });

  it('stands while the order is read again, and goes with the next state of the order', async () => {
    const answers: Answers = { [ORDER]: purchaseOrder(arriving) };
    answers[PIN] = { pin: '4378' };
    await openScreen('PurchaseOrder', { id: 'po1' }, answers);
    await press('Goods are here — show PIN');
    await press('Yes, show PIN');
    // Does nothing until the screen reads the order, because only then is the promise made and its
    // resolve stored here. The press must therefore come before the call of answer, and the time
    // between is the read in progress.
    let answer = (_: WholesalePurchaseOrder) => undefined as unknown;
    answers[ORDER] = () => new Promise((resolve) => (answer = resolve));
    await press('Check order status');
    expect(pin()).not.toBeNull();
    // Ends the held read with another lifecycle. The PIN belonged to the earlier state, so it goes
    // and the button to ask for one is offered again.
    await act(async () => answer(purchaseOrder({ ...arriving, lifecycle: 'AT_PUDO' })));
    await settle();
    expect(pin()).toBeNull();
    expect(shows('Goods are here — show PIN')).toBe(true);
  });

  it('can be asked for again as soon as its answer was lost', async () => {
    await showPin({ [PIN]: noAnswer });
    expect(shows(/^No answer from Marevo/)).toBe(true);
    expect(screen.getByRole('button', { name: 'Goods are here — show PIN' })).toBeEnabled();
  });

  it('says why there is none', async () => {
    await showPin({ [PIN]: refusal(409, 'The goods are not there yet.') });
    expect(['The goods are not there yet.', 'Goods are here — show PIN'].map(shows)).toEqual([true, true]);
  });
});
