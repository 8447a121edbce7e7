/*
 * Plays through the cart and the saved lists as a buyer would, against scripted server answers.
 * Many answers are held open by a promise whose `answer` the test calls later, so it can tap,
 * leave or end the session while a request is on its way. Others change the list first and then
 * refuse or give no reply, as when a change arrives but its answer is lost. The tests check what
 * is shown and exactly which requests went out, and some run inside the real navigation to leave a
 * screen and come back.
 */
import { PageScrollContext, setOnline } from '@marevo/ui';
import { writesEnded } from '@marevo/ui/client';
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { AppState } from 'react-native';
import type { StockList, StockListItem } from '../records/StockList';
import { type Answers, noAnswer, openPart, openScreen, press, pressBack, refusal, settle } from '../testing/openScreen';
import { PAID, purchaseOrder } from '../testing/purchaseOrder';
import { ShoppingLists } from './ShoppingLists';

/**
 * By default a line can be ordered: 5 sacks at 1000 each, 100 in stock. The offer's id is derived
 * from the item's, so 'a' belongs to 'offer-a'.
 */
const item = (id: string, shop: string, change: Partial<StockListItem> = {}): StockListItem => ({
  item_id: id,
  wholesale_offer_id: `offer-${id}`,
  name: `Goods ${id}`,
  photo_url: null,
  quantity: 5,
  trade_unit: 'SACK',
  units_per_trade_unit: null,
  buyer_unit_price: '1000',
  line_total: '5000',
  available: true,
  quantity_problem: null,
  available_trade_units: 100,
  offer_version: 3,
  wholesaler: { merchant_id: shop, business_name: `Shop ${shop}` },
  ...change,
});

/**
 * Only the list with the id 'cart' is the cart. Totals start empty, so a test that needs a shop's
 * total must set it.
 */
const list = (list_id: string, items: StockListItem[], change: Partial<StockList> = {}): StockList => ({
  list_id,
  name: list_id,
  is_cart: list_id === 'cart',
  items,
  estimated_goods_totals: {},
  ...change,
});

const me = (merchantId: string) => ({
  merchantId,
  permissions: ['purchasing.place'],
  capabilities: { merchantId, features: ['procurement.place'] },
});

/**
 * Later answers win, so a test can replace the rights or the lists. `saved` opens the saved lists
 * in place of the cart.
 */
const open = (lists: StockList[], answers: Answers = {}, saved = false) =>
  openPart(
    <ShoppingLists initialSaved={saved} />,
    { 'GET /me': me('m1'), 'GET /shopping-lists': { lists }, ...answers },
    { assisted: false },
  );

/**
 * Looks inside one line only, which is needed once two lines have buttons of the same name.
 */
const line = (id: string) => within(screen.getByTestId(`stock-line-${id}`));
const button = (name: string) => screen.getByRole('button', { name });
/**
 * A changed quantity is sent after a short pause and not at the tap, so waiting for a request gets
 * up to 2 s.
 */
const PAUSE = { timeout: 2000 };
/** Taps a button 2 s later: by then, what was in view counts as read. */
const leaveRead = async (name: string) => {
  // The clock is ahead only during the tap. It is restored at once, so that later steps measure
  // real time again.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2000);
  await press(name);
  clock.mockRestore();
};

// The connection state outlives a test, so one that fails while offline would otherwise disable
// the buttons of the next.
afterEach(() => act(() => setOnline(true)));

it('sends quick taps as one change, and builds on it while it is on its way', async () => {
  const cart = list('cart', [item('a', 's1')]);
  let answer = () => undefined as unknown;
  const { calls } = await open([cart], {
    'PUT /shopping-lists/cart/items': ({ body }: { body: { quantity: number } }) =>
      new Promise((resolve) => {
        answer = () => {
          cart.items = [item('a', 's1', { quantity: body.quantity })];
          resolve({});
        };
      }),
  });
  // Each pair is the quantity the screen believed the server had, and the one it wants.
  const put = () => calls('PUT /shopping-lists/cart/items').map(({ body }) => [body.expected_quantity, body.quantity]);
  fireEvent.press(button('Increase quantity'));
  fireEvent.press(button('Increase quantity'));
  // Two taps from 5 make one request to 7, not one to 6 and one to 7.
  await waitFor(() => expect(put()).toEqual([[5, 7]]), PAUSE);
  await press('Increase quantity');
  // The third tap shows 8 at once but has to wait for the first request. It then goes out as 7 to
  // 8, since 5 is no longer what the server holds.
  line('a').getByText('8 × sack');
  act(() => void answer());
  await waitFor(
    () =>
      expect(put()).toEqual([
        [5, 7],
        [7, 8],
      ]),
    PAUSE,
  );
  act(() => void answer());
  await settle();
  // The line's price is back and the order button works, so no change is pending any more.
  line('a').getByText('UGX 5,000');
  expect(button('Prepare this shop order')).toBeEnabled();
});

it.each([
  ['the session ends', () => void writesEnded()],
  [
    'the app is left',
    () => {
      // `addEventListener` is a mock here, so its recorded calls hold the listeners. Each is told
      // 'background', as when the phone leaves the app.
      for (const [, tell] of jest.mocked(AppState.addEventListener).mock.calls) tell('background');
    },
  ],
])('sends a tap at once, and only once, when %s', async (_, end) => {
  const { calls } = await open([list('cart', [item('a', 's1')])], { 'PUT /shopping-lists/cart/items': {} });
  fireEvent.press(button('Increase quantity'));
  act(end);
  await settle();
  expect(calls('PUT /shopping-lists/cart/items')).toHaveLength(1);
  // Leaving the screen also sends what is pending, so a tap that has already gone out must not be
  // sent a second time.
  screen.unmount();
  await settle();
  expect(calls('PUT /shopping-lists/cart/items')).toHaveLength(1);
});

// The second tap falls while the first request is open, and the screen is gone right after.
// Normally it waits its turn; when the session ends there may be no later chance, so it goes out
// beside the first.
it.each([
  ['in turn while the shop stays open', false, [[5, 6]]],
  [
    'at once when the session ends then',
    true,
    [
      [5, 6],
      [6, 7],
    ],
  ],
])('sends the last tap of who has left the cart %s', async (_, isEnding, sentAtOnce) => {
  const cart = list('cart', [item('a', 's1')]);
  let answer = () => undefined as unknown;
  const { calls } = await open([cart], {
    'PUT /shopping-lists/cart/items': () => new Promise((resolve) => (answer = () => resolve({}))),
  });
  const put = () => calls('PUT /shopping-lists/cart/items').map(({ body }) => [body.expected_quantity, body.quantity]);
  fireEvent.press(button('Increase quantity'));
  await waitFor(() => expect(put()).toHaveLength(1), PAUSE);
  fireEvent.press(button('Increase quantity'));
  screen.unmount();
  if (isEnding) void writesEnded();
  // Checked before the first request is answered: this is where the two cases differ. At the end
  // both have sent the same two changes.
  expect(put()).toEqual(sentAtOnce);
  answer();
  await settle();
  expect(put()).toEqual([
    [5, 6],
    [6, 7],
  ]);
});

it('keeps a refusal in view while another line is changed', async () => {
  await open([list('cart', [item('a', 's1'), item('b', 's1')])], {
    'PUT /shopping-lists/cart/items': ({ body }: { body: { wholesale_offer_id: string } }) =>
      body.wholesale_offer_id === 'offer-a' ? refusal(409, 'Only 5 are left.') : {},
  });
  for (const id of ['a', 'b']) fireEvent.press(line(id).getByRole('button', { name: 'Increase quantity' }));
  // The price of line 'b' returns once its change is through. Only then does it mean something
  // that the refusal at 'a' is still there.
  await waitFor(() => line('b').getByText('UGX 5,000'), PAUSE);
  line('a').getByText('Only 5 are left.');
});

it('tells a refused change at its line, and shows what the list holds by now', async () => {
  const cart = list('cart', [item('a', 's1'), item('b', 's1')]);
  await open([cart], {
    'PUT /shopping-lists/cart/items': () => {
      // Someone else has set 9 meanwhile. The line must end at 9, neither at the 6 that was tapped
      // nor at the old 5.
      cart.items = [item('a', 's1', { quantity: 9 }), item('b', 's1')];
      return refusal(409, 'This list has changed. Check it again.');
    },
  });
  fireEvent.press(line('a').getByRole('button', { name: 'Increase quantity' }));
  await waitFor(() => line('a').getByText('This list has changed. Check it again.'), PAUSE);
  await settle();
  line('a').getByText('9 × sack');
});

// The last column tells an enabled button from a disabled one, and undefined stands for no button
// at all. With steps of 5 and a stock of 7, the next step from 5 would be 10, so increasing is
// disabled.
it.each<[string, Partial<StockListItem>, string, boolean | undefined]>([
  ['steps within the stock', { order_multiple: 5, available_trade_units: 7 }, 'Increase quantity', false],
  ['no less than the minimum', { minimum_valid_quantity: 5 }, 'Decrease quantity', false],
  ['the minimum after a problem', { quantity_problem: 'Choose groups of 2.' }, 'Use minimum', true],
  ['no minimum above the stock', { quantity_problem: 'x', available_trade_units: 0 }, 'Use minimum', false],
  ['nothing of what is gone', { available: false }, 'Increase quantity', undefined],
])('offers %s', async (_, change, name, isEnabled) => {
  await open([list('cart', [item('a', 's1', change)])]);
  const control = screen.queryByRole('button', { name });
  // For a missing button the chain yields null, which is why undefined is turned into null on the
  // other side.
  expect(control && !control.props.accessibilityState?.disabled && !control.props['aria-disabled']).toBe(
    isEnabled ?? null,
  );
});

// One step of 2 down from 10 would be 8, still above the stock of 7. The button therefore goes
// straight to 6, the largest multiple of 2 that fits.
it('leads in one step from more than the shop has to the most that it sells', async () => {
  await open([list('cart', [item('a', 's1', { quantity: 10, order_multiple: 2, available_trade_units: 7 })])]);
  line('a').getByText('Only 7 available now.');
  fireEvent.press(button('Decrease quantity'));
  line('a').getByText('6 × sack');
});

// Shop s3 has no goods to sell, which blocks ordering from all shops at once but not from s1
// alone. The sum of 12,000 is made of 5000 and 7000; s3 has no total and adds nothing.
it('adds up all shops, prepares what can be ordered, and tells what became of each shop', async () => {
  const cart = list('cart', [item('a', 's1'), item('b', 's2'), item('c', 's3', { available: false })], {
    estimated_goods_totals: { s1: '5000', s2: '7000' },
  });
  const { calls } = await open([cart], {
    'POST /shopping-lists/cart/order': {
      results: [{ seller_merchant_id: 's1', seller_name: 'Shop s1', purchase_order_id: 'po1' }],
      excluded: [],
    },
  });
  screen.getByText('UGX 12,000');
  screen.getByText('Fix unavailable goods or prepare the other shops separately.');
  expect(button('Prepare all shop orders')).toBeDisabled();
  // The first of these buttons belongs to s1, as the shops appear in the order of their goods.
  fireEvent.press(screen.getAllByRole('button', { name: 'Prepare this shop order' })[0] as never);
  await settle();
  // While the question is open the quantities are locked, also those of another shop, so that what
  // is confirmed is what was asked.
  expect(line('b').getByRole('button', { name: 'Increase quantity' })).toBeDisabled();
  await press('Prepare orders');
  screen.getByText('Your shop orders');
  // The order names the quantity and the offer version the buyer saw, and holds nothing of s2 or
  // s3.
  expect(calls('POST /shopping-lists/cart/order').map(({ body }) => body)).toEqual([
    { cart_groups: [{ seller_merchant_id: 's1', items: [{ item_id: 'a', quantity: 5, offer_version: 3 }] }] },
  ]);
});

it('names no other shops where there is only one', async () => {
  await open([list('cart', [item('a', 's1', { available: false })])]);
  screen.getByText('Fix unavailable goods.');
});

it('asks again only for the shops whose goods are still in the cart after a lost answer', async () => {
  const cart = list('cart', [item('a', 's1'), item('b', 's2')]);
  await open([cart], {
    'POST /shopping-lists/cart/order': () => {
      // The server has taken the goods of s1 out of the cart before the reply is lost, so s1 must
      // not be ordered again.
      cart.items = [item('b', 's2')];
      return noAnswer();
    },
  });
  await press('Prepare all shop orders');
  // Going back closes the question without sending an order; the next tap asks afresh.
  await pressBack();
  expect(screen.queryByText('Prepare 2 shop orders?')).toBeNull();
  await press('Prepare all shop orders');
  await press('Prepare orders');
  screen.getByText(/Check My orders for any order already prepared/);
  // Two shops were asked for, but only the goods of s2 are left, so the question now speaks of
  // one.
  screen.getByText('Prepare 1 shop order?');
});

// An open question locks the lists. Left open behind the saved lists, it would keep their buttons
// disabled with nothing in view to explain it. Both kinds are tried, removing goods and preparing
// an order.
it('closes an open question about the cart once the saved lists are shown, which can then be changed', async () => {
  await open([list('cart', [item('a', 's1')]), list('weekly', [item('b', 's1')])]);
  for (const [ask, question] of [
    ['Remove Goods a', 'Remove these goods?'],
    ['Prepare this shop order: Shop s1', 'Prepare 1 shop order?'],
  ] as const) {
    await press(ask);
    screen.getByText(question);
    await press('My saved stock lists');
    await press('weekly (1)');
    expect(button('Delete saved list')).toBeEnabled();
    await press('See my cart');
    expect(screen.queryByText(question)).toBeNull();
  }
});

it('tells once what became of the shop orders of who has left the cart meanwhile, also above an order that is bought again', async () => {
  let answer = () => undefined as unknown;
  const { container } = await openScreen(
    'PurchaseOrder',
    { id: 'old' },
    {
      'GET /purchase-orders/old': purchaseOrder({ purchase_order_id: 'old', lifecycle: 'COMPLETED', ...PAID }),
      'GET /purchase-orders/old/reorder-preview': { lines: [] },
      'GET /shopping-lists': { lists: [list('cart', [item('a', 's1')])] },
      'GET /purchase-orders': { purchase_orders: [] },
      'POST /shopping-lists/cart/order': () =>
        new Promise((resolve) => (answer = () => resolve({ results: [], excluded: [] }))),
    },
  );
  // The old order stays below in the navigation with its own reorder view open, so the news must
  // reach the cart and not get lost to that screen.
  await press('Buy these goods again');
  act(() => container.navigate('Wholesale', { wholesaleSide: 'BUY', buyTab: 'lists' }));
  await settle();
  await press('Prepare this shop order');
  await press('Prepare orders');
  await press('Find goods');
  // The answer comes while the buyer is looking for goods, so nobody has seen the result yet.
  await act(async () => void answer());
  await settle();
  // The first return to the cart shows the result, the second no longer does.
  for (const isNews of [true, false]) {
    await press('My cart');
    expect(screen.queryByText('Your shop orders') !== null).toBe(isNews);
    await press('Find goods');
  }
});

it('leaves out of a cart that is opened for new goods the orders that an earlier one has told of, and no others', async () => {
  const cart = { wholesaleSide: 'BUY', buyTab: 'lists' } as const;
  let answer = () => undefined as unknown;
  const { container } = await openScreen('Wholesale', cart, {
    'GET /shopping-lists': { lists: [list('cart', [item('a', 's1')])] },
    'GET /purchase-orders': { purchase_orders: [] },
    'POST /shopping-lists/cart/order': () =>
      new Promise((resolve) => (answer = () => resolve({ results: [], excluded: [] }))),
  });
  // Moves through the real navigation and returns whether the result of the order is in view
  // there.
  const go = async (to: Parameters<typeof container.dispatch>[0]) => {
    act(() => container.dispatch(to));
    await settle();
    return screen.queryByText('Your shop orders') !== null;
  };
  await press('Prepare this shop order');
  screen.getByText(/^From Shop s1\. Goods that are successfully moved/);
  await press('Prepare orders');
  // Each push lays another shop screen on top, and the earlier ones stay mounted below. Several
  // carts can therefore exist at the same time.
  const orders = StackActions.push('Wholesale', { wholesaleSide: 'BUY', buyTab: 'orders' });
  await go(orders);
  await act(async () => void answer());
  // The answer arrived while the orders covered the cart, so the first cart opened afterwards
  // tells of it. A further new cart does not repeat it.
  expect(await go(StackActions.push('Wholesale', cart))).toBe(true);
  await go(orders);
  expect(await go(StackActions.push('Wholesale', cart))).toBe(false);
  // Going back two screens leads to the cart that told the news, and there it still stands. Only
  // leaving that cart for the saved lists and returning clears it.
  expect(await go(StackActions.pop(2))).toBe(true);
  for (const name of ['My saved stock lists', 'See my cart']) await press(name);
  expect(screen.queryByText('Your shop orders')).toBeNull();
});

it('says once why something was refused, also when its user was elsewhere by then', async () => {
  const lists = [list('cart', [item('a', 's1')]), list('Monday', [])];
  let answer = () => undefined as unknown;
  const { calls } = await openScreen(
    'Wholesale',
    { wholesaleSide: 'BUY', buyTab: 'lists' },
    {
      'GET /shopping-lists': { lists },
      'GET /purchase-orders': { purchase_orders: [] },
      'POST /shopping-lists/cart/order': noAnswer,
      'PUT /shopping-lists/cart/items': () =>
        new Promise((resolve) => (answer = () => resolve(refusal(409, 'Only 5 are left.')))),
    },
  );
  await press('Prepare this shop order');
  await press('Prepare orders');
  const shows = (text: string | RegExp) => screen.queryByText(text) !== null;
  expect(shows(/Check My orders/)).toBe(true);
  // The message was in view long enough to count as read, so it is gone when the buyer comes back.
  await leaveRead('My orders');
  expect(shows('My cart')).toBe(false);
  await pressBack();
  expect([shows('My cart'), shows(/Check My orders/)]).toEqual([true, false]);

  await press('Back to cart');
  fireEvent.press(button('Increase quantity'));
  // The '…' shows that the change is pending before the cart is left, so its refusal can only
  // arrive while the saved lists are shown.
  await waitFor(() => line('a').getByText('…'));
  await press('My saved stock lists');
  await waitFor(() => expect(calls('PUT /shopping-lists/cart/items')).toHaveLength(1), PAUSE);
  await act(async () => void answer());
  await settle();
  // The first visit to the cart tells of the refusal and lasts long enough to count. On the second
  // it must be gone.
  for (const isNews of [true, false]) {
    await press('My orders');
    await pressBack();
    await press('See my cart');
    expect(shows('Only 5 are left.')).toBe(isNews);
    await leaveRead('My saved stock lists');
  }
});

it('keeps what was refused in the cart and in a saved list until each was seen', async () => {
  // `refuse` belongs to the latest request, so a test must answer one before it starts the next.
  // Cart and saved list get the same words, so only the place tells the two refusals apart.
  let refuse = () => undefined as unknown;
  const late = () => new Promise((resolve) => (refuse = () => resolve(refusal(409, 'Only 5 are left.'))));
  const answer = async () => {
    await act(async () => void refuse());
    await settle();
  };
  const isTold = () => screen.queryByText('Only 5 are left.') !== null;
  const { calls } = await open([list('cart', [item('a', 's1')]), list('Monday', [item('b', 's1')])], {
    'PUT /shopping-lists/cart/items': late,
    'POST /shopping-lists/Monday/order': late,
  });
  fireEvent.press(button('Increase quantity'));
  await press('My saved stock lists');
  await waitFor(() => expect(calls('PUT /shopping-lists/cart/items')).toHaveLength(1), PAUSE);
  await answer();
  // Opening and cancelling the question of a saved list must not use up the refusal that waits in
  // the cart.
  for (const name of ['Monday (1)', 'Buy these goods again', 'Cancel', 'See my cart']) await press(name);
  expect(isTold()).toBe(true);

  // This marks the cart's refusal as read. From here on, the same text can only come from the list
  // 'Monday'.
  await leaveRead('My saved stock lists');
  for (const name of ['Monday (1)', 'Buy these goods again', 'Add ready goods to cart']) await press(name);
  await press('See my cart');
  await answer();
  // The refusal of 'Monday' arrives while the cart is open. It must not appear there, but wait for
  // the saved lists.
  expect(isTold()).toBe(false);
  await press('My saved stock lists');
  expect(isTold()).toBe(true);
});

it('still tells of a refusal that came just as its buyer left', async () => {
  await open([list('cart', [item('a', 's1')])], {
    'PUT /shopping-lists/cart/items': () => refusal(409, 'Only 5 are left.'),
  });
  fireEvent.press(button('Increase quantity'));
  await waitFor(() => line('a').getByText('Only 5 are left.'), PAUSE);
  // These taps follow at once, without the 2 s of `leaveRead`. The refusal was on screen too
  // briefly to count as seen, so it has to be there on return.
  for (const name of ['My saved stock lists', 'See my cart']) await press(name);
  line('a').getByText('Only 5 are left.');
});

// The two cases differ: without a connection the buttons stay but are disabled, as they will work
// again; without the right to order they are not shown at all. The goods can be read in both.
it('keeps everything in view without a connection, and for those who may not order', async () => {
  await open([list('cart', [item('a', 's1')])]);
  act(() => setOnline(false));
  await settle();
  line('a').getByText('5 × sack');
  expect(button('Increase quantity')).toBeDisabled();
  expect(button('Prepare this shop order')).toBeDisabled();
  act(() => setOnline(true));

  await open([list('cart', [item('a', 's1')])], { 'GET /me': { ...me('m1'), permissions: [] } });
  line('a').getByText('5 × sack');
  expect(screen.queryByRole('button', { name: 'Increase quantity' })).toBeNull();
  expect(screen.queryByRole('button', { name: 'Prepare this shop order' })).toBeNull();
});

it('begins the cart at its top, also from the end of a saved list', async () => {
  const page = {
    watch: () => () => undefined,
    now: () => 0,
    goTo: () => undefined,
    show: jest.fn(() => () => undefined),
  };
  await openPart(
    <PageScrollContext value={page}>
      <ShoppingLists initialSaved />
    </PageScrollContext>,
    { 'GET /me': me('m1'), 'GET /shopping-lists': { lists: [list('cart', [item('a', 's1')])] } },
    { assisted: false },
  );
  // Opening the screen must not scroll by itself; only the change from the saved lists to the cart
  // does, and just once.
  expect(page.show).not.toHaveBeenCalled();
  await press('See my cart');
  expect(page.show).toHaveBeenCalledTimes(1);
});

it('copies what is ready of a saved list, and makes and deletes lists', async () => {
  const lists = [list('cart', []), list('Monday', [item('a', 's1'), item('b', 's1', { available: false })])];
  const { calls } = await open(
    lists,
    {
      'POST /shopping-lists/Monday/order': { results: [{ wholesale_offer_id: 'offer-a', status: 'ADDED' }] },
      'POST /shopping-lists': () => {
        // The list is made although no reply comes, so the screen has to find 'Friday' by reading
        // the lists again.
        lists.push(list('Friday', []));
        return noAnswer();
      },
      'DELETE /shopping-lists/Monday': () => {
        // 'Monday' is still at index 1, because 'Friday' was added behind it.
        lists.splice(1, 1);
        return {};
      },
    },
    true,
  );
  await press('Monday (2)');
  await press('Buy these goods again');
  screen.getByText(/^1 of 2 products ready to copy\./);
  await press('Add ready goods to cart');
  screen.getByText('Goods a: Added to cart');
  // Only 'a' is sent; 'b' is unavailable and accounts for the one of two that is not ready.
  expect(calls('POST /shopping-lists/Monday/order')[0]?.body).toEqual({
    copy_to_cart: true,
    items: [{ wholesale_offer_id: 'offer-a', quantity: 5, offer_version: 3 }],
  });

  fireEvent.changeText(screen.getByLabelText('New list name'), ' F ');
  // Spaces around the name don't count, and the single letter that remains is too short.
  expect(button('Create saved list')).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('New list name'), ' Friday ');
  await press('Create saved list');
  // The answer was lost, the list is there.
  expect(screen.getByLabelText('New list name').props.value).toBe('');
  await press('Delete saved list');
  await press('Delete list');
  button('Friday (0)');
  expect(screen.queryByRole('button', { name: /Monday/ })).toBeNull();
});

it('makes a list once, although for a moment nobody could tell whether it is there', async () => {
  const lists = [list('cart', [])];
  let isOnline = true;
  const answers: Answers = {
    'GET /shopping-lists': () => (isOnline ? { lists } : noAnswer()),
    'POST /shopping-lists': () => {
      // The list is stored, but both this reply and the reads after it fail. The screen can't know
      // yet whether 'Friday' exists.
      lists.push(list('Friday', []));
      isOnline = false;
      return noAnswer();
    },
  };
  const { calls, queries } = await open(lists, answers, true);
  fireEvent.changeText(screen.getByLabelText('New list name'), 'Friday');
  await press('Create saved list');
  // The name stays in the field while the outcome is open, so that nothing typed is lost.
  expect(screen.getByLabelText('New list name').props.value).toBe('Friday');
  isOnline = true;
  await act(() => queries.refetchQueries());
  await settle();
  // Once a read shows 'Friday', the field is cleared without another tap, and the one request
  // remains the only one.
  expect(screen.getByLabelText('New list name').props.value).toBe('');
  expect(calls('POST /shopping-lists')).toHaveLength(1);
});

it('reads all that has failed again with one "Try again"', async () => {
  const busy = () => refusal(503, 'Marevo is busy.');
  const answers: Answers = { 'GET /shopping-lists': busy };
  // The business is known, but not what may be done for it right now.
  answers['GET /me'] = () => {
    // The first call replaces its own answer, so the rights can be read once and fail from then
    // on, together with the lists.
    answers['GET /me'] = busy;
    return me('m1');
  };
  await openPart(<ShoppingLists />, answers, { assisted: false });
  // The object that the screen was opened with is changed in place, so the next requests find the
  // new answers. One tap has to repeat both reads, or the order button would stay disabled or
  // missing.
  Object.assign(answers, { 'GET /me': me('m1'), 'GET /shopping-lists': { lists: [list('cart', [item('a', 's1')])] } });
  await press('Try again');
  await settle();
  expect(button('Prepare this shop order')).toBeEnabled();
});
