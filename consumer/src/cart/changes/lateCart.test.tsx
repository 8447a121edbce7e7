import { NetworkUnavailableError } from '@marevo/ui';
import { ApiError } from '@marevo/ui/client';
import type { QueryClient } from '@tanstack/react-query';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { addCartItem, type CartItem, type NewCartItem } from '../../api/calls/cart';
import { openScreen, type SentCall, settle } from '../../testing/openScreen';
import { addOffer } from './addOffer';
import { cartWork, surelyIn } from './CartWork';

const CART = 'GET /consumer/cart';
const PUT = 'PUT /consumer/cart/items';

const item = (id: string, more: object = {}) =>
  ({
    cart_item_id: id,
    merchant_product_id: id,
    productName: id,
    quantity: 1,
    price_at_add: '4000',
    ...more,
  }) as CartItem;
const MEAL = { isRestaurant: true, merchantId: 'kitchen' };
const PART = { motors_purchase: { purchase_kind: 'SPARE_PART' } };

/** How long each write takes. */
let answersInMs = 0;

/** A server whose reads are `lateByMs` behind its writes. */
async function openCart(lateByMs: number, ...items: CartItem[]) {
  jest.useFakeTimers({ advanceTimers: true });
  const held = [{ at: 0, version: 1, items }];
  const write = async ({ body }: SentCall) => {
    if (answersInMs) await new Promise((resolve) => setTimeout(resolve, answersInMs));
    const { version, items: before } = held.at(-1) ?? { version: 0, items: [] };
    const id = body.cart_item_id ?? body.merchant_product_id;
    const others = before.filter(({ cart_item_id }) => cart_item_id !== id);
    const same = before.find(({ cart_item_id }) => cart_item_id === id);
    const quantity = body.cart_item_id ? body.quantity : body.quantity + (same?.quantity ?? 0);
    const changed = item(id, { ...items[0], ...body, cart_item_id: id, quantity });
    held.push({ at: Date.now(), version: version + 1, items: [...others, changed] });
  };
  const shop = await openScreen('Cart', undefined, {
    [CART]: () => {
      const now = held.filter(({ at }) => at === 0 || Date.now() - at >= lateByMs).at(-1);
      return now?.items.length
        ? { cart: { cart_id: 'c1', version: now.version, status: 'OPEN' }, items: now.items }
        : { cart: null };
    },
    'POST /consumer/cart/items': write,
    [PUT]: write,
  });
  await settle();
  return shop;
}

const waitMs = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const quantity = (id: string) => screen.getByTestId(`cart-item-qty-${id}`);
const tap = (id: string, label: string) =>
  fireEvent.press(within(screen.getByTestId(`cart-item-${id}`)).getByLabelText(label));
const plus = (id: string) => tap(id, 'Increase quantity');

afterEach(() => {
  answersInMs = 0;
  jest.useRealTimers();
});

it('waits for what was added, and only for that', async () => {
  const { queries, calls } = await openCart(2000);
  const reads = () => calls(CART).length;
  const before = reads();
  await act(() => cartWork(queries).add(async () => 'all were skipped'));
  await waitMs(6000);
  expect(reads()).toBe(before + 1);
  const tooManyCalls = () => Promise.reject(new ApiError(429, 'Wait a minute.'));
  await act(() =>
    cartWork(queries)
      .add(tooManyCalls)
      .catch(() => undefined),
  );
  await waitMs(6000);
  expect(reads()).toBe(before + 2);
  await act(() => addOffer(queries, { merchant_product_id: 'Rice', quantity: 1 }));
  await waitMs(100);
  screen.getByText('Adding to your cart…');
  await waitMs(2500);
  expect(quantity('Rice')).toHaveTextContent('1');
  expect(screen.getByTestId('cart-checkout')).toBeEnabled();
});

it('shows what was counted, and then what was added', async () => {
  const { queries } = await openCart(2000, item('Beans'));
  plus('Beans');
  await waitMs(600);
  await act(() => addOffer(queries, { merchant_product_id: 'Rice', quantity: 1 }));
  await waitMs(6000);
  expect(quantity('Beans')).toHaveTextContent('2');
  expect(quantity('Rice')).toHaveTextContent('1');
});

it('shows what was added although its answer was lost', async () => {
  const { queries } = await openCart(2000);
  const addAndLose = async () => {
    await addCartItem({ merchant_product_id: 'Rice', quantity: 1 });
    throw new NetworkUnavailableError();
  };
  await act(() =>
    cartWork(queries)
      .add(addAndLose, { offerId: 'Rice' })
      .catch(() => undefined),
  );
  await waitMs(2500);
  expect(quantity('Rice')).toHaveTextContent('1');
});

it('keeps what was added to a line when one more is tapped there', async () => {
  const { queries } = await openCart(2000, item('Soap'));
  await act(() => addOffer(queries, { merchant_product_id: 'Soap', quantity: 2 }));
  plus('Soap');
  await waitMs(6000);
  expect(quantity('Soap')).toHaveTextContent('4');
});

it.each([
  ['on its way', addOffer, 600],
  [
    'not shown yet',
    (queries: QueryClient, more: NewCartItem) =>
      cartWork(queries).add(() => addCartItem(more), { isIn: surelyIn, offerId: 'Soap' }),
    1800,
  ],
])('takes taps on all lines but the one to which something is added that is %s', async (_, add, ms) => {
  const { queries } = await openCart(2000, item('Soap'), item('Beans'));
  answersInMs = 1200;
  act(() => void add(queries, { merchant_product_id: 'Soap', quantity: 2 }));
  await waitMs(ms);
  plus('Soap');
  plus('Beans');
  await waitMs(8000);
  expect(quantity('Soap')).toHaveTextContent('3');
  expect(quantity('Beans')).toHaveTextContent('2');
  plus('Soap');
  await waitMs(8000);
  expect(quantity('Soap')).toHaveTextContent('4');
});

it('counts nothing that was added with other options to a line', async () => {
  const { queries } = await openCart(2000, item('Soap', { customization: [{ label: 'Scent', value: 'Rose' }] }));
  const limes = { merchant_product_id: 'Soap', quantity: 2, customization: { scent: 'LIME' } };
  await act(() => addOffer(queries, limes));
  expect(quantity('Soap')).toHaveTextContent('1');
});

it('shows what was added, also after a tap forth and back on something else', async () => {
  const { queries } = await openCart(2000, item('Beans'));
  await act(() => addOffer(queries, { merchant_product_id: 'Rice', quantity: 1 }));
  plus('Beans');
  tap('Beans', 'Decrease quantity');
  await waitMs(6000);
  expect(quantity('Rice')).toHaveTextContent('1');
});

it('shows each thing that was added right after a tap forth and back', async () => {
  const { queries } = await openCart(2000, item('Beans'));
  plus('Beans');
  tap('Beans', 'Decrease quantity');
  for (const name of ['Rice', 'Salt']) {
    await act(() => addOffer(queries, { merchant_product_id: name, quantity: 1 }));
    await waitMs(1400);
  }
  await waitMs(6000);
  for (const name of ['Rice', 'Salt']) expect(quantity(name)).toHaveTextContent('1');
});

it.each([
  ['the first ones', 0, []],
  ['others', 0, [item('Soap')]],
  ['the first ones, on a slow connection', 1200, []],
])('shows what was added shortly after one another: %s', async (_, ms, held) => {
  const { queries } = await openCart(2000, ...held);
  answersInMs = ms;
  const names = ['Beans', 'Rice', 'Salt'];
  for (const name of names) {
    act(() => void addOffer(queries, { merchant_product_id: name, quantity: 3 }));
    await waitMs(ms + 1400);
  }
  await waitMs(6000);
  for (const name of names) expect(quantity(name)).toHaveTextContent('3');
});

it.each([
  ['goods', {}],
  ['meals', MEAL],
])('sends further taps at once, and never shows an older number: %s', async (_, more) => {
  const { calls } = await openCart(2000, item('Rice', more), item('Beans', more));
  plus('Rice');
  await waitMs(500);
  plus('Beans');
  await waitMs(500);
  expect(calls(PUT).map(({ body }) => [body.cart_item_id, body.quantity])).toEqual([
    ['Rice', 2],
    ['Beans', 2],
  ]);
  for (const ms of [100, 700, 1000, 1500, 3000]) {
    await waitMs(ms);
    for (const id of ['Rice', 'Beans']) expect(quantity(id)).toHaveTextContent('2');
  }
  expect(screen.getByTestId('cart-checkout')).toBeEnabled();
  expect(calls(PUT)).toHaveLength(2);
});

it('names the newest cart in the next change of spare parts', async () => {
  const { calls } = await openCart(2000, item('Tyre', PART), item('Lamp', PART));
  plus('Tyre');
  plus('Lamp');
  await waitMs(6000);
  expect(calls(PUT).map(({ body }) => body.cart_revision.version)).toEqual([1, 2]);
});

it('opens the checkout at once where the server shows all at once', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const cartOf = (cart_id: string, version: number, ...items: CartItem[]) => ({
    [CART]: { cart: { cart_id, version, status: 'OPEN' }, items },
  });
  const rolex = item('Rolex', { quantity: 3 });
  const answers = { ...cartOf('c1', 3, rolex), [PUT]: {}, 'POST /consumer/cart/items': {} };
  const { queries } = await openScreen('Cart', undefined, answers);
  for (const [name, pauseMs, now] of [
    ['Soda', 1500, cartOf('c1', 4, rolex, item('Soda'))],
    ['Salt', 0, cartOf('c1', 5, rolex, item('Salt'))],
    ['Pilau', 0, cartOf('c2', 1, item('Pilau'))],
  ] as const) {
    // This server counts no change that was taken back.
    plus('Rolex');
    tap('Rolex', 'Decrease quantity');
    await waitMs(pauseMs);
    Object.assign(answers, now);
    await act(() => addOffer(queries, { merchant_product_id: name, quantity: 1 }));
    await waitMs(100);
    expect(quantity(name)).toHaveTextContent('1');
    expect(screen.getByTestId('cart-checkout')).toBeEnabled();
  }
});
