/*
 * Runs the wholesale screen against invented server answers, and checks what the user reads and
 * which calls are sent. Each test spreads `ANSWERS` and overrides the routes it is about. An
 * answer may be a function or an object that the test changes later, which is how the server's
 * state moves on between two steps. `press` and `settle` are awaited before the screen is read,
 * while a bare `fireEvent` is used where several actions must come before any answer.
 */
import { keyValueStore } from '@marevo/device';
import { setOnline } from '@marevo/ui';
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import type { BuyTab } from '../navigation/routes';
import { capabilities } from '../testing/capabilities';
import { type Answers, openScreen, press, pressBack, refusal, type SentCall, settle } from '../testing/openScreen';
import { purchaseOrder } from '../testing/purchaseOrder';

/**
 * The id is also the name, so a test can find a shop on the screen by its id.
 */
const shop = (id: string) => ({ merchant_id: id, business_name: id, products: 2, min_order_value: null });

/**
 * Nothing to buy, no lists and no orders: enough for the screen to open without a failure.
 */
const ANSWERS: Answers = {
  'GET /catalogue/tree': { categories: [] },
  'GET /wholesalers/categories': { children: [], breadcrumb: [], leaf: false, buyer_city: 'Kampala', scope: 'local' },
  'GET /sectors/offers': { offers: [], next_offset: null },
  'GET /shopping-lists': { lists: [] },
  'GET /delivery-locations': { locations: [] },
  'GET /purchase-orders': { purchase_orders: [], recent_products: [] },
};

// The connection state is shared by the tests, so one that goes offline must not leave the next
// one there.
afterEach(() => act(() => setOnline(true)));

// The first page names 17 as the next place, which no fixed page size would suggest. The pages
// must therefore follow the server's number, and the way back must return to 0.
it('goes through the shops by the places that the server names', async () => {
  const { calls } = await openScreen(
    'Wholesale',
    { buyTab: 'suppliers' },
    {
      ...ANSWERS,
      'GET /wholesalers': ({ query }: { query: string }) =>
        query.includes('offset=0')
          ? { buyer_city: 'Kampala', wholesalers: [shop('Owino')], next_offset: 17 }
          : { buyer_city: 'Kampala', wholesalers: [shop('Kasozi')], next_offset: null },
    },
  );
  await screen.findByText('Owino');
  await press('More shops');
  screen.getByText('Kasozi');
  expect(screen.queryByText('More shops')).toBeNull();
  await press('Previous shops');
  screen.getByText('Owino');
  expect(calls('GET /wholesalers').map(({ query }) => /offset=(\d+)/.exec(query)?.[1])).toEqual(['0', '17', '0']);
});

// Each answer names 30 as the next place, yet the second step forward must ask for 60 and not for
// 30 again. Changing the area starts over at 0, although the page shown before was at 30.
it('turns the pages of the goods, and leaves them for another area', async () => {
  const { calls } = await openScreen('Wholesale', undefined, {
    ...ANSWERS,
    'GET /sectors/offers': { offers: [], next_offset: 30 },
  });
  await screen.findByText('No goods found here.');
  await press('More products');
  await press('More products');
  await press('Previous products');
  await press('Find goods in all areas');
  const asked = calls('GET /sectors/offers').map(({ query }) => new URLSearchParams(query));
  expect(asked.map((query) => `${query.get('scope')} ${query.get('offset')}`)).toEqual([
    'local 0',
    'local 30',
    'local 60',
    'local 30',
    'all 0',
  ]);
});

it('lets a member try again whose rights could not be read, and refuses only one who has none', async () => {
  const me = (features: string[]) => ({ merchantId: 'm1', permissions: [], capabilities: capabilities({ features }) });
  // This object is changed below while the screen is open, so that "Try again" gets another answer
  // from the same route.
  const answers: Answers = { ...ANSWERS, 'GET /me': refusal(503, 'Marevo is busy.') };
  await openScreen('Wholesale', undefined, answers, { assisted: false });
  const refused = /^Wholesale access is not available/;
  // A failed read says nothing about the rights, so the refusal must not appear until the server
  // has answered with none.
  expect(screen.queryByText(refused)).toBeNull();
  screen.getByText('Marevo is busy.');
  answers['GET /me'] = me([]);
  await press('Try again');
  screen.getByText(refused);

  answers['GET /me'] = me(['procurement.view']);
  await openScreen('Wholesale', undefined, answers, { assisted: false });
  screen.getByText('Buy stock');
});

// The same completed order, still awaiting receipt, is put under different headings: for an agent
// it is a past order, for a member it needs attention. The offer is worded differently as well,
// although the server's answers are the same in both cases.
it.each([
  ['an agent', true, 'See product', 'See past orders (1)'],
  ['a member', false, 'See price & buy', 'Needs your attention (1)'],
])('offers %s only what can be done', async (_, assisted, wayToOffer, uncounted) => {
  const order = {
    purchase_order_id: 'po1',
    wholesaler: 'Owino',
    lifecycle: 'COMPLETED',
    receipt_status: 'AWAITING_RECEIPT',
  };
  const offer = { wholesale_offer_id: 'o1', name: 'Rice', standard_unit_price: '1000', wholesaler: shop('Owino') };
  const permissions = ['purchasing.place', 'purchasing.receive'];
  const answers: Answers = {
    ...ANSWERS,
    'GET /me': { merchantId: 'm1', permissions, capabilities: capabilities({ features: ['procurement.view'] }) },
    'GET /sectors/offers': { offers: [offer], next_offset: null },
    'GET /purchase-orders': { purchase_orders: [order], recent_products: [] },
  };
  await openScreen('Wholesale', undefined, answers, { assisted });
  await screen.findByText(wayToOffer);
  // `Number(assisted)` is 1 for the agent and 0 for the member, so one line checks both that the
  // hint is there and that it is missing.
  expect(screen.queryAllByText(/The business adds new goods in the merchants' app\.$/)).toHaveLength(Number(assisted));
  await press('My orders');
  screen.getByText(uncounted);
});

it('tells an agent what waits in the cart, also what the business has added meanwhile', async () => {
  const cart = { is_cart: true, items: [] as object[] };
  // The first list holds an item but is no cart. Were it counted, the text would not say that the
  // cart is empty.
  const lists = { lists: [{ is_cart: false, items: [{}] }, cart] };
  const { container } = await openScreen('Wholesale', undefined, { ...ANSWERS, 'GET /shopping-lists': () => lists });
  screen.getByText('The cart is empty.');
  act(() => container.navigate('WholesaleOfferDetail', { offerId: 'o1' }));
  // `lists` holds this same object, so the next read of the lists finds the new item. Going back
  // to the screen has to cause that read.
  cart.items = [{}];
  act(() => container.goBack());
  await settle();
  screen.getByText('The cart holds 1 product to order.');
});

it('speaks of the cart and the orders only beside the ways to them', async () => {
  const level = { children: [{ id: 'food', name: 'Food', offer_count: 1 }], breadcrumb: [], leaf: false };
  await openScreen('Wholesale', undefined, { ...ANSWERS, 'GET /wholesalers/categories': level });
  const texts = ['My cart', /^The cart/, /"My orders"/];
  // `queryByText` throws on several matches, so a text that passes the filter stands on the screen
  // exactly once.
  const spoken = () => texts.filter((text) => screen.queryByText(text));
  expect(spoken()).toEqual(texts);
  await press('Food');
  expect(spoken()).toEqual([]);
});

// Two kinds of refusal are told apart. After a 503 the button to the orders must still be there;
// after a 403 the server's words take the place of the cart text, and the orders must open all the
// same.
it('tells an agent why nothing can be bought, and still opens the orders, which may wait for their payment', async () => {
  const open = (refused: Response) =>
    openScreen('Wholesale', undefined, { ...ANSWERS, 'GET /shopping-lists': refused });
  await open(refusal(503, 'Marevo is busy.'));
  screen.getByRole('button', { name: 'My orders' });
  await open(refusal(403, 'No business.'));
  screen.getByText('No business.');
  expect(screen.queryByText('The cart is empty.')).toBeNull();
  await press('My orders');
  screen.getByText('My stock orders');
});

// Each visit opens the screen anew with what the phone has kept, and returns the ids of the orders
// that are visible. A completed order stays hidden behind the closed past orders, so only the ones
// that ended badly can show up.
it('shows a refused order once on this phone, although those of the past are closed', async () => {
  const row = (id: string, lifecycle: string) => ({ purchase_order_id: id, wholesaler: id, lifecycle, lines: 1 });
  const rows = [row('refused', 'REJECTED'), row('done', 'COMPLETED')];
  const visit = async (kept: string | null = null) => {
    // Holds for one read only, so it has to be set before the screen opens.
    jest.mocked(keyValueStore.getItem).mockResolvedValueOnce(kept);
    const orders = { purchase_orders: rows, recent_products: [] };
    await openScreen('Wholesale', { buyTab: 'orders' }, { ...ANSWERS, 'GET /purchase-orders': orders });
    return ['refused', 'late', 'done'].filter((id) => screen.queryByTestId(`po-${id}`));
  };
  expect(await visit()).toEqual(['refused']);
  screen.getByText('1 order ended without goods. See below.');
  // The refused order is shown openly and also counted among the past ones, which makes two.
  screen.getByText('See past orders (2)');
  await press('Find goods');
  await press('My orders');
  // Changing tabs within one visit does not use up the showing.
  screen.getByTestId('po-refused');

  // Taken from the last write to the phone and given to the next visits, as if the app had been
  // started again.
  const kept = jest.mocked(keyValueStore.setItem).mock.lastCall?.[1];
  expect(await visit(kept)).toEqual([]);
  // The new order is unknown to the phone and is shown, while the refused one from the first visit
  // stays hidden.
  rows.push(row('late', 'PAYMENT_EXPIRED'));
  expect(await visit(kept)).toEqual(['late']);
});

it('warns nobody of an order that they have cancelled here', async () => {
  const order = purchaseOrder({ purchase_order_id: 'o1', lifecycle: 'AWAITING_REVIEW' });
  const { container } = await openScreen('Wholesale', undefined, {
    ...ANSWERS,
    'GET /purchase-orders': () => ({ purchase_orders: [{ ...order, wholesaler: 'Owino' }], recent_products: [] }),
    'GET /purchase-orders/o1': () => ({ ...order }),
    'POST /purchase-orders/o1/cancel': () => {
      // The two reads above copy the order at each call, so they report it as cancelled from here
      // on.
      order.lifecycle = 'CANCELLED';
      return {};
    },
  });
  act(() => container.navigate('PurchaseOrder', { id: 'o1' }));
  await settle();
  await press('Cancel order');
  await press('Yes, cancel order');
  // The phone has already noted the order, in case the app is closed here.
  expect(jest.mocked(keyValueStore.setItem).mock.lastCall?.[1]).toMatch(/^o1\b/);
  act(() => container.goBack());
  await press('My orders');
  // The order has moved to the past ones, but without the warning that a refused order gets.
  screen.getByText('See past orders (1)');
  expect(screen.queryByText(/ended without goods/)).toBeNull();
});

it('begins "My orders" without the search of before', async () => {
  await openScreen('Wholesale', { buyTab: 'orders' }, ANSWERS);
  // The search is typed again before each way, since the way before has just emptied it.
  for (const way of [['My orders'], ['Buy again', 'Buy from a past order']]) {
    fireEvent.changeText(screen.getByLabelText('Find order'), 'rice');
    await press('Find goods');
    for (const name of way) await press(name);
    expect(screen.getByLabelText('Find order')).toHaveProp('value', '');
  }
});

// The last line proves that the list is still there too: with no orders read, the word "rice"
// matches nothing, and that message stays.
it('keeps what is typed and read while the connection is away', async () => {
  await openScreen('Wholesale', { buyTab: 'orders' }, ANSWERS);
  fireEvent.changeText(screen.getByLabelText('Find order'), 'rice');
  act(() => setOnline(false));
  await settle();
  screen.getByText('No internet. Connect to find current stock and orders.');
  expect(screen.getByLabelText('Find order').props.value).toBe('rice');
  screen.getByText('No matching orders.');
});

// The second request carries the same parameters as the first. A screen that only looked for a
// difference between them would stay on the goods.
it('opens the tab that is asked for, also when it was asked for before', async () => {
  const { container } = await openScreen('Wholesale', undefined, ANSWERS);
  const ask = async (buyTab: BuyTab) => {
    act(() => container.navigate('Wholesale', { buyTab }));
    await settle();
  };
  await ask('orders');
  screen.getByText('My stock orders');
  await press('Find goods');
  expect(screen.queryByText('My stock orders')).toBeNull();
  await ask('orders');
  screen.getByText('My stock orders');
});

it('opens "My orders" from the cart each time, and once for two taps', async () => {
  const { container } = await openScreen('Wholesale', { buyTab: 'lists' }, ANSWERS);
  // Kept in a variable so that both taps hit the same button before the screen has had time to
  // change.
  const twice = screen.getByRole('button', { name: 'My orders' });
  fireEvent.press(twice);
  fireEvent.press(twice);
  await settle();
  screen.getByText('My stock orders');
  await press('Find goods');
  await press('My cart');
  expect(screen.queryByText('My stock orders')).toBeNull();
  await press('My orders');
  screen.getByText('My stock orders');
  // More than two routes would mean that a second tap or a later visit had stacked one more
  // screen.
  expect(container.getState()?.routes).toHaveLength(2);
});

describe('a cart that is left while its changes are on their way, and opened again', () => {
  // Opens a cart with 4 of rice and 4 of sugar, raises both to 5 and leaves it at once. The
  // server's answers are held back until the test calls `answer`, with a refusal or with nothing
  // for success.
  const openCart = async () => {
    const goods = (id: string, quantity = 4) => ({
      item_id: id,
      wholesale_offer_id: id,
      name: id,
      quantity,
      line_total: '1',
      offer_version: 1,
      available: true,
      available_trade_units: 9,
      wholesaler: shop('Owino'),
    });
    const cart = { list_id: 'cart', is_cart: true, items: [goods('rice'), goods('sugar')], estimated_goods_totals: {} };
    const waiting: ((refused?: object) => void)[] = [];
    const { calls } = await openScreen(
      'Wholesale',
      { buyTab: 'lists' },
      {
        ...ANSWERS,
        'GET /me': {
          merchantId: 'context-1',
          permissions: ['purchasing.place'],
          capabilities: capabilities({ features: ['procurement.place'] }),
        },
        'GET /shopping-lists': () => ({ lists: [cart] }),
        'PUT /shopping-lists/cart/items': ({ body }: SentCall) =>
          new Promise((resolve) =>
            waiting.push((refused) => {
              const { wholesale_offer_id: id, quantity } = body;
              // A refusal leaves the stored number as it was, so a later read of the cart still
              // gives the old one.
              if (!refused) cart.items = cart.items.map((item) => (item.item_id === id ? goods(id, quantity) : item));
              resolve(refused ?? {});
            }),
          ),
        'POST /shopping-lists/cart/order': { results: [], excluded: [] },
      },
    );
    for (const more of screen.getAllByRole('button', { name: 'Increase quantity' })) fireEvent.press(more);
    await press('Find goods');
    const answer = async (refused?: object) => {
      // Lets the waiting change through. If none waits, nothing happens.
      waiting.pop()?.(refused);
      await settle();
    };
    return { calls, answer };
  };
  const line = (id: string) => within(screen.getByTestId(`stock-line-${id}`));

  it('becomes an order only after all of them', async () => {
    const { calls, answer } = await openCart();
    await press('My cart');
    // The changes go out one at a time: one call before the first answer, two after it. As long as
    // either is open, no order can be prepared.
    for (const sent of [1, 2]) {
      expect(calls('PUT /shopping-lists/cart/items')).toHaveLength(sent);
      expect(screen.getByRole('button', { name: /^Prepare this shop order/ })).toBeDisabled();
      expect(calls('POST /shopping-lists/cart/order')).toHaveLength(0);
      await answer();
    }
    await press(/^Prepare this shop order/);
    await press('Prepare orders');
    expect(calls('POST /shopping-lists/cart/order')).toHaveLength(1);
  });

  // Rice goes from 4 to 5 and then to 6, sugar from 4 to 5. The answers arrive while the cart is
  // closed: rice is accepted, sugar refused, rice accepted again. The cart must then show 6 and 4,
  // with the reason beside the sugar.
  it('shows the wanted numbers, goes on from them, and says what was refused meanwhile', async () => {
    const { calls, answer } = await openCart();
    await press('My cart');
    line('rice').getByText(/^5 ×/);
    line('sugar').getByText(/^5 ×/);
    fireEvent.press(line('rice').getByRole('button', { name: 'Increase quantity' }));
    await press('Find goods');
    await answer();
    await answer(refusal(409, 'Only 4 are left.'));
    await answer();
    await press('My cart');
    line('rice').getByText(/^6 ×/);
    line('sugar').getByText(/^4 ×/);
    line('sugar').getByText('Only 4 are left.');
    const sent = calls('PUT /shopping-lists/cart/items').map(({ body }) => body);
    // The last change expects 5, the result of the first one, and not the 4 with which the cart
    // was opened. It also waits its turn behind the sugar.
    expect(sent.map((body) => [body.wholesale_offer_id, body.expected_quantity, body.quantity])).toEqual([
      ['rice', 4, 5],
      ['sugar', 4, 5],
      ['rice', 5, 6],
    ]);
  });
});

it("leads from each tab and category to the goods by the phone's way back, and only then out", async () => {
  // Replaced, so that leaving the app is merely counted.
  const leave = jest.spyOn(BackHandler, 'exitApp').mockImplementation();
  const node = (id: string) => ({ id, name: id, children: [], offer_count: 3 });
  // Found by the `ref` in the query. A call without a known one gets the top level, which holds
  // Food alone.
  const levels: Record<string, object> = {
    Food: { children: [node('Rice')], breadcrumb: [node('Food')], node: node('Food') },
    Rice: { children: [], breadcrumb: [node('Food'), node('Rice')], node: node('Rice') },
  };
  const { container } = await openScreen('Wholesale', undefined, {
    ...ANSWERS,
    'GET /wholesalers/categories': ({ query }: { query: string }) => ({
      leaf: false,
      scope: 'local',
      ...(levels[new URLSearchParams(query).get('ref') ?? ''] ?? { children: [node('Food')], breadcrumb: [] }),
    }),
  });
  // A tab has no button to itself, so the button's return shows that Back has led to the goods.
  for (const tab of ['My cart', 'My orders', 'Find shops', 'Buy again']) {
    await press(tab);
    expect(screen.queryByRole('button', { name: tab })).toBeNull();
    await pressBack();
    screen.getByRole('button', { name: tab });
  }
  await press(/^Food/);
  await press(/^Rice/);
  screen.getByText('Rice (3)');
  await pressBack();
  screen.getByText('Food (3)');
  await pressBack();
  expect(screen.queryByText('Food (3)')).toBeNull();
  // Back takes one step at a time: it first empties the search, and with health stock a second
  // press is needed to leave that area.
  fireEvent.changeText(screen.getByLabelText('What do you want to buy?'), 'rice');
  await pressBack();
  expect(screen.getByLabelText('What do you want to buy?')).toHaveProp('value', '');
  await press('Buy health stock');
  fireEvent.changeText(screen.getByTestId('wholesale-search'), 'pain');
  await pressBack();
  expect(screen.getByLabelText('Find medicines or health products')).toHaveProp('value', '');
  await pressBack();
  screen.getByRole('button', { name: 'Buy health stock' });
  expect(leave).not.toHaveBeenCalled();

  // If another screen has opened a tab, Back leads to that screen.
  act(() => container.dispatch(StackActions.push('Wholesale', { buyTab: 'lists' })));
  await settle();
  await pressBack();
  // The tab was opened on a screen of its own, so Back removes that screen instead of changing its
  // tab to the goods. The next Back finds nothing left to undo and leaves the app.
  expect(container.getState()?.routes).toHaveLength(1);
  expect(leave).not.toHaveBeenCalled();
  await pressBack();
  expect(leave).toHaveBeenCalledTimes(1);
});

it('shows medicines only after a search or at the end of their categories', async () => {
  const { calls } = await openScreen('Wholesale', undefined, ANSWERS);
  // The ordinary goods are read from the same route, so the calls are told apart by their query.
  const asked = () => calls('GET /sectors/offers').filter(({ query }) => query.includes('presentation=HEALTH'));
  await press('Buy health stock');
  screen.getByText('Choose a health category or search for goods');
  expect(asked()).toEqual([]);
  fireEvent.changeText(screen.getByTestId('wholesale-search'), '  pain   relief ');
  fireEvent(screen.getByTestId('wholesale-search'), 'submitEditing');
  await settle();
  // The spaces at the ends and the doubled ones between the words are gone, and the search was
  // sent just once.
  expect(asked().map(({ query }) => new URLSearchParams(query).get('q'))).toEqual(['pain relief']);
  screen.getByText('No matching goods. Try fewer words or check the spelling.');
});

// Buying comes first for a member who may do both, with selling offered as a button. A member who
// may merely apply to sell gets the title of the application.
it.each([
  ['procurement.view', 'Buy stock', null],
  ['procurement.view wholesale.supply.orders', 'Buy stock', 'Selling tools'],
  ['wholesale.apply', 'Sell wholesale', null],
  ['', 'Wholesale', null],
])('opens for a member of a business that may "%s" as "%s"', async (features, title, otherSide) => {
  // Hides the imported helper of the same name, so the features reach the screen exactly as listed
  // in the table.
  const capabilities = { merchantId: 'm1', features: features.split(' '), operatingModels: [] };
  const me = { 'GET /me': { merchantId: 'm1', permissions: [], capabilities } };
  await openScreen('Wholesale', undefined, { ...ANSWERS, ...me }, { assisted: false });
  await screen.findByRole('header', { name: title });
  // Compares presence with presence: the button must be there just when the row names another
  // side.
  expect(screen.queryByRole('button', { name: 'Selling tools' }) !== null).toBe(otherSide !== null);
});
