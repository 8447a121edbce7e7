import { answers as phone } from '@marevo/device/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openScreen, press, settle } from '../testing/openScreen';

const line = (id: string) => ({
  cart_item_id: `line ${id}`,
  merchant_product_id: id,
  productName: id,
  quantity: 1,
  price_at_add: '45000',
});

/** The server keeps a customer's cart, and its id, even after all goods were taken out. */
const cartOf = (...goods: string[]) => ({
  cart: { cart_id: 'c1', version: 1, status: 'OPEN' },
  items: goods.map(line),
});

const nearer = {
  current_merchant_product_id: 'Sugar',
  alternative_merchant_product_id: 'Near sugar',
  current_price: '45000',
  alternative_price: '44000',
  quantity: 1,
  why: 'IN_CART',
};

/** Sugar goes to the sister at work. */
async function chooseForSugar() {
  const answers: Record<string, unknown> = {
    'GET /consumer/cart': cartOf('Sugar'),
    'GET /consumer/cart/pricing': { payable_before_delivery: '45000', promotions: [] },
    'GET /consumer/saved-locations': [
      { saved_location_id: 'home', label: 'Home', latitude: 0.33, longitude: 32.57 },
      { saved_location_id: 'work', label: 'Work', latitude: 0.31, longitude: 32.58 },
    ],
    'GET /consumer/pudo-stations': [],
    'POST /consumer/delivery-quote': {
      delivery_total: '5000',
      order_total: '50000',
      delivery_quote: { ref: 'q1' },
      notices: [],
      nearer_alternatives: [nearer],
    },
    'POST /consumer/cart/items': null,
    'DELETE /consumer/cart/items': () => {
      answers['GET /consumer/cart'] = cartOf('Near sugar');
    },
  };
  const shop = await openScreen('Checkout', undefined, answers);
  await settle();
  await press('Work');
  await press(/^More options/);
  fireEvent.changeText(screen.getByLabelText('Recipient name (optional)'), 'Sister Agnes');
  return { ...shop, answers };
}

type Shop = Awaited<ReturnType<typeof chooseForSugar>>;

const open = async ({ container }: Shop, route: 'Cart' | 'Checkout' | 'SavedLocations') => {
  act(() => container.navigate(route));
  await settle();
  await settle();
};

const leaveFor = async (shop: Shop, ...goods: string[]) => {
  act(() => shop.container.goBack());
  shop.answers['GET /consumer/cart'] = cartOf(...goods);
  await open(shop, 'Cart');
  await open(shop, 'Checkout');
};

const endApp = async ({ answers }: Shop) => {
  await settle();
  const kept = [...phone.secureItems];
  screen.unmount();
  const { container } = await openScreen('Home', undefined, answers);
  for (const [name, item] of kept) phone.secureItems.set(name, item);
  act(() => container.navigate('Checkout'));
  await settle();
  await settle();
};

const SISTER = ['Work', 'Sister Agnes'];
const NOBODY = ['Home', undefined];

it.each<[string, (shop: Shop) => Promise<void>, (string | undefined)[]]>([
  ['more goods after a look into the cart', (shop) => leaveFor(shop, 'Sugar', 'Rice'), SISTER],
  ['other goods in the same cart', (shop) => leaveFor(shop, 'Rice'), SISTER],
  [
    'other goods once the checkout is back in front',
    async (shop) => {
      await open(shop, 'SavedLocations');
      shop.answers['GET /consumer/cart'] = cartOf('Rice');
      await act(() => shop.queries.invalidateQueries({ queryKey: ['cart'] }));
      await open(shop, 'Checkout');
    },
    SISTER,
  ],
  [
    'other goods after the phone ended the app',
    async (shop) => {
      shop.answers['GET /consumer/cart'] = cartOf('Rice');
      await endApp(shop);
    },
    NOBODY,
  ],
  [
    'another cart that comes under the eyes of its user',
    async ({ answers, queries }) => {
      answers['GET /consumer/cart'] = { ...cartOf('Rice'), cart: { cart_id: 'c2', version: 1, status: 'OPEN' } };
      await act(() => queries.invalidateQueries({ queryKey: ['cart'] }));
      await settle();
    },
    SISTER,
  ],
  ['the same goods of a nearer merchant', () => press('Switch to the nearer merchant'), SISTER],
  [
    'these after the phone ended the app',
    async (shop) => {
      await press('Switch to the nearer merchant');
      await endApp(shop);
    },
    SISTER,
  ],
  [
    'these where the checkout was left meanwhile',
    async (shop) => {
      let arrive = () => {};
      shop.answers['POST /consumer/cart/items'] = () => new Promise<void>((resolve) => (arrive = resolve));
      await press('Switch to the nearer merchant');
      act(() => shop.container.goBack());
      await act(async () => arrive());
      await settle();
      await open(shop, 'Checkout');
    },
    SISTER,
  ],
])('knows where to and to whom the order goes: %s', async (_, goOn, [place, receiver]) => {
  const shop = await chooseForSugar();
  await goOn(shop);
  expect(screen.getByRole('button', { name: place })).toBeSelected();
  expect(screen.queryByLabelText('Recipient name (optional)')?.props.value).toBe(receiver);
});
