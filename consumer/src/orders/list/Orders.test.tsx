import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { orderWork } from '../../cart/placed/OrderWork';
import { type Answers, noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';

const order = (order_id: string, state: string, day: number, rollup_state?: string) => ({
  order_id,
  state,
  rollup_state,
  created_at: `2026-03-0${day}T09:05:00Z`,
  fulfillment_type: 'DELIVERY',
});

const USUAL = {
  usual: {
    product_id: 'sugar',
    merchant_id: 'kasozi',
    merchant_product_id: 'sugar-kasozi',
    purchase_count: 2,
    currently_available: true,
  },
  purchases: [
    { product_id: 'sugar', merchant_id: 'kasozi', purchased_at: '2026-02-01T09:00:00Z', unit_price: '4000' },
    { product_id: 'sugar', merchant_id: 'kasozi', purchased_at: '2026-03-01T09:00:00Z', unit_price: '4500' },
  ],
};
const PRODUCT = 'GET /consumer/products/sugar';
const ADD = 'POST /consumer/cart/items';

const open = (answers: Answers) => openScreen('Orders', undefined, { 'GET /consumer/orders': [], ...answers });

it('finds an order by what it needs and by its number', async () => {
  await open({
    'GET /consumer/orders': [
      order('order-0000ab11', 'PREPARING', 1, 'SUBSTITUTION_OFFERED'),
      order('order-0000ab12', 'RESOLVED_REFUND', 3),
      order('order-0000ef14', 'DELIVERY_FAILED', 4),
      order('order-0000cd13', 'PREPARING', 2),
    ],
  });
  await screen.findByText('2 orders need you');
  const numbers = () => screen.getAllByText(/^Order #/).map(({ props }) => props.children);
  expect(numbers()).toEqual(['Order #0000EF14', 'Order #0000AB12', 'Order #0000CD13', 'Order #0000AB11']);
  screen.getByText('Refund decision recorded');
  await press('Show');
  expect(numbers()).toEqual(['Order #0000EF14', 'Order #0000AB11']);
  expect(screen.queryByText('2 orders need you')).toBeNull();

  const search = screen.getByLabelText('Find an order by number');
  fireEvent.changeText(search, ' #AB12 ');
  screen.getByText('No order matches "#AB12".');
  await press('Look under "All"');
  expect(numbers()).toEqual(['Order #0000AB12']);
  fireEvent.changeText(search, '99');
  await press('Show all orders');
  fireEvent.changeText(search, 'MRV-00ab12');
  expect(numbers()).toEqual(['Order #0000AB12']);
  fireEvent.changeText(search, '#AB1');
  expect(numbers()).toEqual(['Order #0000AB12', 'Order #0000AB11']);

  fireEvent.press(screen.getByRole('tab', { name: 'Cart' }));
  await settle();
  fireEvent.press(screen.getByRole('tab', { name: 'Orders' }));
  await settle();
  expect(numbers()).toEqual(['Order #0000AB12', 'Order #0000AB11']);
  fireEvent.changeText(screen.getByLabelText('Find an order by number'), '#CD13');
  await press('Show');
  expect(numbers()).toEqual(['Order #0000EF14', 'Order #0000AB11']);
});

it('finds an order by the number on its receipt, also beyond one that can’t be read', async () => {
  const numberOf = (id: string) => `GET /consumer/orders/${id}/structure`;
  const { calls } = await open({
    'GET /consumer/orders': ['a', 'b', 'c', 'd'].map((id, index) => order(id, 'COMPLETE', index + 1)),
    [numberOf('d')]: { order_number: 'MRV-104234' },
    [numberOf('c')]: refusal(404, 'Not found'),
    [numberOf('b')]: { order_number: 'MRV-104232' },
    [numberOf('a')]: { order_number: 'MRV-104231' },
  });
  const search = await screen.findByLabelText('Find an order by number');
  fireEvent.changeText(search, 'mrv 104232');
  screen.getByText('Looking for this order…');
  await screen.findByText(/^MRV-104232 · /);
  expect(screen.getAllByText(/^Order #/).map(({ props }) => props.children)).toEqual(['Order #B']);
  expect(calls(numberOf('a'))).toEqual([]);
  fireEvent.changeText(search, 'MRV-999999');
  await screen.findByText('Could not look for this order now.');
  expect(calls(numberOf('d'))).toHaveLength(1);
});

it('asks for no further numbers once the text has changed, or the connection is gone', async () => {
  const answers: ((answer: unknown) => void)[] = [];
  const { sent } = await open({
    'GET /consumer/orders': [order('a', 'COMPLETE', 1), order('b', 'COMPLETE', 2), order('c', 'COMPLETE', 3)],
    'GET /consumer/orders/c/structure': () => new Promise((answer) => answers.push(answer)),
    'GET /consumer/orders/b/structure': noAnswer,
  });
  const asked = () => sent.flatMap(({ call }) => (call.endsWith('/structure') ? call.split('/')[3] : []));
  const search = await screen.findByLabelText('Find an order by number');
  fireEvent.changeText(search, '104231');
  await settle();
  fireEvent.changeText(search, '');
  await act(async () => answers[0]?.({ order_number: 'MRV-104233' }));
  await settle();
  expect(asked()).toEqual(['c']);
  fireEvent.changeText(search, '104231');
  await screen.findByText('Could not look for this order now.');
  expect(asked()).toEqual(['c', 'b']);
});

it.each([
  ['SUBSTITUTION_OFFERED', 'what you need to do'],
  ['ITEM_UNAVAILABLE', 'how they stand'],
])('promises something to do only where an order waits for an answer: %s', async (state, what) => {
  await open({ 'GET /consumer/orders': [order('a', state, 1), order('b', 'DELIVERY_FAILED', 2)] });
  await screen.findByText(`Open these orders to see ${what}.`);
});

it('says that the newest orders may be missing when the list could not be read again', async () => {
  let list: () => unknown = () => [order('order-0000ab11', 'PREPARING', 1)];
  await open({ 'GET /consumer/orders': () => list() });
  await screen.findByText('Order #0000AB11');
  list = () => refusal(503, 'Not now.');
  await act(async () => setOnline(false));
  await act(async () => setOnline(true));
  await screen.findByText('Your newest orders may be missing here.');
  screen.getByText('Order #0000AB11');
});

it('says of nobody that they have not ordered yet, where the list could not be read again', async () => {
  let list: () => unknown = () => [];
  const { queries } = await open({ 'GET /consumer/orders': () => list() });
  await screen.findByText("You haven't placed any orders yet.");
  list = () => refusal(503, 'Not now.');
  await act(() => queries.invalidateQueries({ queryKey: ['orders'] }));
  await screen.findByText('Your newest orders may be missing here.');
  expect(screen.queryByText("You haven't placed any orders yet.")).toBeNull();
});

it('shows no older list to somebody who looks for an order whose answer was lost', async () => {
  const before = [order('order-0000ab11', 'PREPARING', 1)];
  let read: () => unknown = () => before;
  const { queries } = await open({ 'GET /consumer/orders': () => read() });
  await screen.findByText('Order #0000AB11');
  let answer = (_: unknown) => {};
  read = () => new Promise((done) => (answer = done));
  const readAgain = async () => {
    void queries.invalidateQueries({ queryKey: ['orders'] });
    await settle();
  };
  act(() => orderWork('customer-1').set({ unclear: { cartId: 'c1', canBeFound: false } }));
  await readAgain();
  screen.getByLabelText('Loading your orders');
  expect(screen.queryByText('Order #0000AB11')).toBeNull();
  answer([...before, order('order-0000ab12', 'CREATED', 2)]);
  await screen.findByText('Order #0000AB12');

  await readAgain();
  screen.getByText('Order #0000AB12');
  answer(before);
  await settle();
});

it('puts the usual purchase into the cart, in the colour that it names and from the usual seller', async () => {
  const offers = [
    { merchant_id: 'other' },
    { merchant_id: 'kasozi', merchant_product_id: 'brown-sugar-kasozi' },
    { merchant_id: 'kasozi', merchant_product_id: 'sugar-kasozi' },
  ];
  const variants = [{ merchant_product_id: 'sugar-kasozi', options: { Colour: 'white' }, selected: true }];
  const { calls } = await open({
    'GET /consumer/purchase-history': USUAL,
    [PRODUCT]: { product: { name: 'Sugar 1 kg' }, merchants: offers },
    'GET /consumer/listings/sugar-kasozi/variants': { variants: { dimensions: [], variants } },
    [ADD]: {},
  });
  await screen.findByText('Sugar 1 kg (white)');
  await screen.findByText('Your usual — bought 2 times · Last paid UGX 4,500 (may have changed)');
  await press('Buy again');
  expect(calls(ADD).map(({ body }) => body)).toEqual([{ merchant_product_id: 'sugar-kasozi', quantity: 1 }]);
  expect(screen.getByRole('button', { name: 'Added to cart' })).toBeDisabled();
});

it('names no medicine that is bought often, since people beside the phone read it, too', async () => {
  await open({
    'GET /consumer/purchase-history': USUAL,
    [PRODUCT]: { product: { name: 'Pills' }, merchants: [], health_detail: {} },
  });
  screen.getByText('Health product');
  expect(screen.queryByText(/Pills/)).toBeNull();
});

it.each([
  ['a cake, whose size is chosen', {}, { options: [{ key: 'size', type: 'CHOICE' }] }, undefined],
  ['a medicine, which is reviewed', { health_detail: {} }, null, 'HEALTH'],
])('leads to the page of the usual purchase as it is offered today: %s', async (_, more, customization, kind) => {
  const offers = [{ merchant_id: 'kasozi', merchant_product_id: 'listed-anew' }];
  const { calls, container } = await open({
    'GET /consumer/purchase-history': USUAL,
    [PRODUCT]: { merchants: offers, ...more },
    'GET /consumer/listings/listed-anew/offer': { customization },
    [ADD]: {},
  });
  await press('Buy again');
  expect(calls(ADD)).toEqual([]);
  expect(container.getCurrentRoute()).toMatchObject({
    name: 'ProductDetail',
    params: { productId: 'sugar', merchantProductId: 'listed-anew', ...(kind && { presentation: kind }) },
  });
});

it('offers the usual purchase again once it has left the cart, and not before', async () => {
  const offers = [{ merchant_id: 'kasozi', merchant_product_id: 'sugar-kasozi' }];
  const { queries } = await open({
    'GET /consumer/cart': { items: [] },
    'GET /consumer/purchase-history': USUAL,
    [PRODUCT]: { merchants: offers },
    [ADD]: {},
  });
  const isAdded = () => expect(screen.getByRole('button', { name: 'Added to cart' })).toBeDisabled();
  const readCart = async (items: object[]) => {
    queries.setQueryData(['cart'], { items });
    await settle();
  };
  for (const _ of ['first', 'second']) {
    await press('Buy again');
    isAdded();
    await readCart([{ merchant_product_id: 'sugar-kasozi', quantity: 1 }]);
    isAdded();
    await readCart([]);
  }
  expect(screen.getByRole('button', { name: 'Buy again' })).toBeEnabled();
});

it.each<[string, object, unknown, RegExp]>([
  [
    'only another shop has the item',
    { merchants: [{ merchant_id: 'other' }] },
    {},
    /^That item is no longer available/,
  ],
  ['the answer is lost', { merchants: [{ merchant_id: 'kasozi' }] }, noAnswer, /^We could not confirm the addition/],
])('says so when %s', async (_, product, added, text) => {
  await open({ 'GET /consumer/purchase-history': USUAL, [PRODUCT]: product, [ADD]: added });
  await screen.findByRole('button', { name: 'Buy again' });
  await press('Buy again');
  screen.getByText(text);
});

it('follows the payment of an unpaid order in the list and in the cart beside it', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const payment = (order_id: string) => ({
    order_id,
    paid: false,
    status: 'PROCESSING',
    amount_due: '0',
    attempts: [],
  });
  const [first, second] = [payment('first'), payment('second')];
  await open({
    'GET /consumer/cart': { items: [] },
    'GET /consumer/orders': [order('first', 'NEW', 2), order('second', 'NEW', 3)],
    'GET /consumer/orders/first/payment': () => first,
    'GET /consumer/orders/second/payment': () => second,
  });
  expect(screen.getAllByText('Not paid yet')).toHaveLength(2);
  first.paid = true;
  await act(() => jest.advanceTimersByTimeAsync(5100));
  screen.getByText('Placed');

  fireEvent.press(screen.getByRole('tab', { name: 'Cart' }));
  await settle();
  screen.getByText(/was placed\.$/);
  second.paid = true;
  await act(() => jest.advanceTimersByTimeAsync(5100));
  expect(screen.queryByText(/was placed\.$/)).toBeNull();
  jest.useRealTimers();
});

it('leads to an order that was left unpaid when the phone ended the app, and asks about a paid one once', async () => {
  const payment = (order_id: string, paid: boolean) => ({ order_id, paid, amount_due: '0', attempts: [] });
  const { container, calls } = await open({
    'GET /consumer/cart': { items: [] },
    'GET /consumer/orders': [order('unpaid', 'NEW', 2), order('paid', 'NEW', 3), order('packed', 'PREPARING', 4)],
    'GET /consumer/orders/unpaid/payment': payment('unpaid', false),
    'GET /consumer/orders/paid/payment': payment('paid', true),
  });
  const states = () => ['Not paid yet', 'Placed'].map((state) => screen.queryAllByText(state).length);
  expect(states()).toEqual([1, 1]);
  act(() => container.navigate('Cart'));
  await settle();
  screen.getByText('Order #UNPAID was placed.');
  expect(calls('GET /consumer/orders/paid/payment')).toHaveLength(1);
  expect(calls('GET /consumer/orders/packed/payment')).toHaveLength(0);
});
