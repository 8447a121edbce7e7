import { CommonActions } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { type Answers, lateAnswer, openScreen, press, refusal, type SentCall, settle } from '../../testing/openScreen';

const RICE = {
  cart_item_id: 'rice',
  merchant_product_id: 'rice--kasozi',
  merchantId: 'kasozi',
  merchantBusinessName: 'Kasozi',
  productName: 'Rice',
  quantity: 1,
  price_at_add: '24000.00',
};
const breadOf = (id: string) => ({
  product: { product_id: id, name: 'Bread', category_id: 'food', subcategory_id: 'bread', attributes: {} },
  merchants: [
    {
      merchant_product_id: `${id}--kasozi`,
      merchant_id: 'kasozi',
      business_name: 'Kasozi',
      price: '6000',
      availability_status: 'AVAILABLE',
    },
  ],
  offer_details: {},
});

afterEach(() => jest.useRealTimers());

type Container = Awaited<ReturnType<typeof openScreen>>['container'];

it.each([
  ['opens the cart from the page', (container: Container) => container.navigate('Cart')],
  ['has closed the page', (container: Container) => container.resetRoot({ index: 0, routes: [{ name: 'Cart' }] })],
])(
  'closes the checkout while something is on its way into the cart, and tells whoever %s what did not get in',
  async (_, leave) => {
    let answer = (_: unknown) => undefined as unknown;
    const { container } = await openScreen(
      'ProductDetail',
      { productId: 'bread' },
      {
        'GET /consumer/products/bread': breadOf('bread'),
        'GET /consumer/listings/bread--kasozi/offer': { product_type: 'PHYSICAL' },
        'GET /consumer/cart': { cart: { cart_id: 'c1', version: 1, status: 'OPEN' }, items: [RICE] },
        'POST /consumer/cart/items': () => new Promise((resolve) => (answer = resolve)),
      },
    );
    await settle();
    await press('Add to cart');
    act(() => leave(container));
    await screen.findByTestId('cart-summary');
    await settle();
    expect(screen.getByTestId('cart-checkout')).toBeDisabled();
    await act(async () => void answer(refusal(409, 'Bread is sold out.')));
    await settle();
    screen.getByText('Bread is sold out.');
    expect(screen.getByTestId('cart-checkout')).toBeEnabled();
  },
);

it.each([
  ['while the next one is being read', async () => undefined],
  ['on the page of the next one', settle],
])('tells which size did not get in, also once another one did: %s', async (_, wait) => {
  let refuse = () => undefined as unknown;
  const answersOf = (size: string) => ({
    [`GET /consumer/products/${size}`]: breadOf(size),
    [`GET /consumer/listings/${size}--kasozi/offer`]: { product_type: 'PHYSICAL' },
    [`GET /consumer/listings/${size}--kasozi/variants`]: {
      variants: { dimensions: [], variants: [{ options: { Size: size }, selected: true }] },
    },
  });
  const { container } = await openScreen(
    'ProductDetail',
    { productId: 'small' },
    {
      ...answersOf('small'),
      ...answersOf('large'),
      'GET /consumer/cart': { cart: { cart_id: 'c1', version: 1, status: 'OPEN' }, items: [RICE] },
      'POST /consumer/cart/items': ({ body }: SentCall) =>
        body.merchant_product_id === 'large--kasozi' ||
        new Promise((resolve) => {
          refuse = () => resolve(refusal(409, 'Sold out.'));
        }),
    },
  );
  await settle();
  await press('Add to cart');
  act(() => container.dispatch(CommonActions.replaceParams({ productId: 'large' })));
  await wait();
  await act(async () => void refuse());
  await settle();
  expect(screen.queryByText('Sold out.')).toBeNull();
  await press('Add to cart');
  act(() => container.navigate('Cart'));
  await screen.findByText('Problem with Bread (small)');
});

const OFFER = { merchant_id: 'kasozi', merchant_product_id: 'rice--kasozi' };
const DISH = { ...OFFER, name: 'Rice', price: '24000', menu_price_valid: true, options: [] };
const USUAL = { ...OFFER, merchant_product_id: 'listed before', product_id: 'rice', currently_available: true };

it.each<[string, 'RestaurantMenu' | 'Orders', (string | RegExp)[], Answers]>([
  [
    'a meal',
    'RestaurantMenu',
    ['Choose food', /^Add food/],
    {
      'GET /consumer/restaurants/kasozi': {
        merchant_id: 'kasozi',
        open_now: true,
        checked_at: new Date().toISOString(),
        sections: [{ name: 'Food', items: [DISH] }],
      },
    },
  ],
  [
    'the usual purchase (listed anew)',
    'Orders',
    ['Buy again'],
    {
      'GET /consumer/orders': [],
      'GET /consumer/purchase-history': { usual: USUAL },
      'GET /consumer/products/rice': { merchants: [OFFER] },
    },
  ],
])('looks for %s in the cart until it shows there, although the answer was lost', async (_, route, taps, answers) => {
  jest.useFakeTimers({ advanceTimers: true });
  let addedAt = Number.POSITIVE_INFINITY;
  const { container } = await openScreen(
    route,
    { storeRef: 'kasozi' },
    {
      ...answers,
      'GET /consumer/cart': () => {
        const isShown = Date.now() - addedAt >= 2000;
        return { cart: { cart_id: 'c1', version: isShown ? 2 : 1, status: 'OPEN' }, items: isShown ? [RICE] : [] };
      },
      'POST /consumer/cart/items': (sent: SentCall) => {
        addedAt = Date.now();
        return lateAnswer(sent);
      },
    },
  );
  await settle();
  for (const name of taps) await press(name);
  act(() => container.navigate('Cart'));
  await act(() => jest.advanceTimersByTimeAsync(3500));
  screen.getByTestId('cart-item-rice');
  expect(screen.getByTestId('cart-checkout')).toBeEnabled();
});
