import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { setAuthToken } from '../../api/clientSession';
import { OrderWork, orderWork } from '../../cart/OrderWork';
import { findLostOrders } from '../../orders/lost/findLostOrders';
import { paymentSummary } from '../../payments/testing/paymentSummary';
import { readLastDeliveryChoice } from '../../places/lastDeliveryChoice';
import { getDeliveryPin, setDeliveryPinAccount } from '../../session/savedDeliveryPins';
import { type Answers, noAnswer, openScreen, press, refusal, type SentCall, settle } from '../../testing/openScreen';

const ORDER = 'POST /consumer/checkout';
const CART = 'GET /consumer/cart';
const FIND_FOOD = 'GET /consumer/food-checkout/c1';
const PLACED = { order: { order_id: 'o1' }, deliveryPin: '4821' };

const RICE = {
  cart_item_id: 'a',
  merchant_product_id: 'rice',
  productName: 'Rice',
  quantity: 2,
  price_at_add: '45000',
};
const MEAL = { ...RICE, isRestaurant: true, merchantId: 'r1' };
const cart = (item: object = RICE, record: object = {}) => ({
  cart: { cart_id: 'c1', version: 1, status: 'OPEN', ...record },
  items: [item],
});
const EMPTY = { cart: null, items: [] };

const pricing = (payable: number) => ({
  currency: 'UGX',
  items_subtotal: String(payable),
  discount_total: '0',
  goods_total: String(payable),
  payable_before_delivery: String(payable),
  tax_added_total: '0',
  tax_included_total: '0',
  promotions: [],
});
const quote = (payable: number, fee = 5000) => ({
  currency: 'UGX',
  mode: 'DOOR',
  items_subtotal: String(payable),
  delivery_total: String(fee),
  order_total: String(payable + fee),
  delivery_quote: { ref: `q${fee}` },
  notices: [],
  nearer_alternatives: [],
});

let given: Answers;

/** A checkout that is ready to order. The answers can be changed on the way. */
async function openCheckout(item: object = RICE, more: Answers = {}, options?: { assisted: boolean }) {
  given = {
    [CART]: cart(item),
    'GET /consumer/cart/pricing': pricing(90_000),
    'GET /consumer/saved-locations': [
      { saved_location_id: 'home', label: 'Home', building: 'Plot 5', latitude: 0.33, longitude: 32.57 },
    ],
    'POST /consumer/delivery-quote': quote(90_000),
    'GET /consumer/orders': [],
    [ORDER]: () => {
      given[CART] = EMPTY;
      return PLACED;
    },
    ...more,
  };
  const shop = await openScreen('Checkout', undefined, given, options);
  await settle();
  await settle();
  return { ...shop, orders: () => shop.calls(ORDER).map(({ body }) => body) };
}

/** An answer that waits until it may arrive, however often it is asked for. */
const late = (answer: unknown) => {
  let arrive = () => {};
  const waits = new Promise<void>((resolve) => (arrive = resolve));
  return { answer: () => waits.then(() => answer), arrive: () => arrive() };
};

const order = async () => {
  await press('Continue to payment');
  await settle();
};
const recipient = () => screen.queryByLabelText('Recipient name (optional)');
const nameRecipient = async (name: string) => {
  await press(/^More options/);
  fireEvent.changeText(screen.getByLabelText('Recipient name (optional)'), name);
};
const isBelowButton = (text: string) => {
  const page = JSON.stringify(screen.toJSON());
  return page.indexOf(text) > page.indexOf('Continue to payment');
};
const canOrder = () =>
  screen.getByRole('button', { name: 'Continue to payment' }).props.accessibilityState?.disabled !== true;

beforeEach(() => {
  setDeliveryPinAccount('agent:m1:customer-1');
  // What one test left unclear is no matter for the next.
  orderWork('customer-1').ordersSeen();
  for (const id of ['o1', 'o2']) orderWork('customer-1').note(id, { isSettled: true });
});
afterEach(() => act(() => setOnline(true)));

// The first one here: only until it has sent parts itself does this run of the app not know of the earlier cart.
it('still finds the order that was lost when the app ended, after the next one was placed', async () => {
  const { orders, queries } = await openCheckout(
    { ...RICE, motors_purchase: {} },
    { 'GET /consumer/build-checkout/earlier': { order_id: 'tyres', deliveryPin: '9012' } },
  );
  act(() => new OrderWork('customer-1').set({ unclear: { cartId: 'earlier', canBeFound: true } }));
  await order();
  expect(orders()).toHaveLength(1);
  await act(() => findLostOrders({ customerId: 'customer-1', work: new OrderWork('customer-1'), queries }));
  expect(await getDeliveryPin('tyres')).toBe('9012');
});

it('sends one order, however often the button is tapped, and keeps its PIN', async () => {
  const { orders } = await openCheckout();
  const button = screen.getByRole('button', { name: 'Continue to payment' });
  fireEvent.press(button);
  fireEvent.press(button);
  await settle();
  expect(orders()).toMatchObject([{ deliverySavedLocationId: 'home', deliveryQuoteRef: 'q5000' }]);
  expect(screen.getAllByText('Pay for your order').length).toBeGreaterThan(0);
  screen.getByText('To Home, as soon as possible Plot 5');
  expect(await getDeliveryPin('o1')).toBe('4821');
});

it('asks nobody to pay above an order that is paid', async () => {
  const paid = paymentSummary({ order_id: 'o1', paid: true, can_pay: false });
  await openCheckout(RICE, { 'GET /consumer/orders/o1/payment': paid });
  await order();
  screen.getByText('Your order');
  expect(screen.queryByText('Pay for your order')).toBeNull();
});

it('orders goods only as they are listed, also when their delivery has a newer price', async () => {
  const work = { saved_location_id: 'work', label: 'Work', latitude: 0.32, longitude: 32.58 };
  const { orders } = await openCheckout(RICE, { 'GET /consumer/saved-locations': [work] });
  // The customer takes more on their own phone.
  given[CART] = cart({ ...RICE, quantity: 5 }, { version: 2 });
  given['GET /consumer/cart/pricing'] = pricing(225_000);
  given['POST /consumer/delivery-quote'] = quote(225_000);
  await press('Work');
  await order();
  expect(orders()).toEqual([]);
  expect(screen.getByText(/5 × Rice/)).toBeTruthy();
  // Their price changes, which the key of the last quote doesn't name.
  given[CART] = cart({ ...RICE, quantity: 5, price_at_add: '50000' }, { version: 3 });
  given['GET /consumer/cart/pricing'] = pricing(250_000);
  given['POST /consumer/delivery-quote'] = quote(250_000);
  await order();
  expect(orders()).toEqual([]);
  expect(screen.getByTestId('checkout-total')).toHaveTextContent('UGX 255,000');
  // A promo code raises the version of the same goods.
  given[CART] = cart({ ...RICE, quantity: 5, price_at_add: '50000' }, { version: 4 });
  await order();
  expect(orders()).toMatchObject([{ deliverySavedLocationId: 'work' }]);
});

it.each([
  ['check', 'Checking your last order…'],
  ['price', 'Working out the new total…'],
] as const)('says what an order waits for, and sends none meanwhile: %s', async (running, text) => {
  await openCheckout();
  let end = () => {};
  act(() => void orderWork('customer-1').run(running, () => new Promise<void>((resolve) => (end = resolve))));
  expect(canOrder()).toBe(false);
  screen.getByText(text);
  await act(async () => end());
  expect(canOrder()).toBe(true);
});

it('takes no other choices while the order is on its way', async () => {
  let answer = (_: unknown) => undefined as unknown;
  await openCheckout(RICE, { [ORDER]: () => new Promise((resolve) => (answer = resolve as typeof answer)) });
  await order();
  fireEvent.press(screen.getByTestId('mode-MERCHANT', { includeHiddenElements: true }));
  answer(refusal(429, 'Wait a minute.'));
  await settle();
  expect(screen.getByRole('button', { name: 'Deliver to my door' })).toBeSelected();
  await press('Collect from the store');
  expect(screen.getByRole('button', { name: 'Collect from the store' })).toBeSelected();
});

it('orders food only as it was shown', async () => {
  const { orders } = await openCheckout(MEAL);
  given[CART] = cart(MEAL, { version: 2 });
  await order();
  expect(screen.getByText('Your food changed. Check your cart again.')).toBeTruthy();

  given['GET /consumer/cart/pricing'] = pricing(91_000);
  await order();
  expect(screen.getByText(/^Your food price changed/)).toBeTruthy();

  given['POST /consumer/delivery-quote'] = quote(91_000);
  await press('Check food and delivery price');
  await settle();
  given['POST /consumer/delivery-quote'] = quote(91_000, 7000);
  await order();
  expect(screen.getByText(/^The delivery price changed/)).toBeTruthy();
  expect(orders()).toEqual([]);

  await order();
  expect(orders()).toMatchObject([{ foodCart: { cart_id: 'c1', version: 2 }, deliveryQuoteRef: 'q7000' }]);
  expect(await readLastDeliveryChoice('customer-1')).toBeUndefined();
});

it.each([
  ['goods', RICE],
  ['food', MEAL],
])('tells an agent who orders %s that the customer may have ordered them on her own phone', async (_, item) => {
  const { orders, container } = await openCheckout(item);
  given[CART] = EMPTY;
  await order();
  screen.getByText(/^The cart is empty now\. It may have been ordered on another phone\./);
  expect(orders()).toEqual([]);
  await press('My orders');
  expect(container.getCurrentRoute()).toMatchObject({ name: 'Orders' });
});

it('says so also where the other phone was faster by a moment, and leads to the orders', async () => {
  await openCheckout(RICE, {
    [ORDER]: () => {
      given[CART] = EMPTY;
      return refusal(409, 'Your cart is empty.');
    },
  });
  await order();
  screen.getByText(
    /^Something about your order changed .*\sThe cart is empty now\. It may have been ordered on another/,
  );
  screen.getByText('My orders');
});

it('says at once why an order was refused, though the next answer is lost', async () => {
  await openCheckout(RICE, {
    [ORDER]: () => {
      given[CART] = () => new Promise(() => undefined);
      return refusal(409, 'Rice is sold out.');
    },
  });
  await order();
  screen.getByText(/Rice is sold out/);
});

it('sends no half number of who receives a delivery', async () => {
  const { orders } = await openCheckout();
  await nameRecipient('Scovia');
  fireEvent.changeText(screen.getByLabelText('Recipient phone (optional)'), '0772 123 45');
  await order();
  screen.getByText(/^Type the whole phone number/);
  // Its field stands far below.
  screen.getByText('This number is not complete.');
  expect(orders()).toEqual([]);
  await press('Collect from the store');
  await settle();
  await order();
  expect(orders()).toHaveLength(1);
});

it('asks once more for "Tomorrow morning" where midnight has passed since it was chosen', async () => {
  const timing_options = [
    { timing: 'ASAP', label: 'As soon as possible' },
    { timing: 'NEXT_DAY', label: 'Tomorrow morning' },
  ];
  const { orders } = await openCheckout(RICE, {
    'POST /consumer/delivery-quote': { ...quote(90_000), timing_options },
  });
  await press('Tomorrow morning');
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 24 * 3_600_000);
  await order();
  screen.getByText('It is another day now. Choose again when to deliver.');
  await order();
  expect(orders()).toEqual([]);
  await press('Tomorrow morning');
  await order();
  expect(orders()).toMatchObject([{ deliveryTiming: 'NEXT_DAY' }]);
  now.mockRestore();
});

it('shows the new price of goods, and a later failure in its place', async () => {
  await openCheckout(RICE, { [ORDER]: refusal(409, 'Conflict', { newPrice: '50000' }) });
  given['POST /consumer/delivery-quote'] = quote(100_000);
  await order();
  expect(screen.getByText(/now UGX 50,000/)).toBeTruthy();
  expect(screen.getByText('UGX 105,000')).toBeTruthy();
  given[ORDER] = refusal(429, 'Wait a minute.');
  await order();
  expect(screen.getByText('Wait a minute.')).toBeTruthy();
  expect(screen.queryByText('A price changed')).toBeNull();
});

it('shows the new total once a promo code has ended, and orders at that', async () => {
  const { orders } = await openCheckout(RICE, {
    [ORDER]: refusal(409, 'Your code has ended.', { error_code: 'PROMO_CHANGED' }),
  });
  given['POST /consumer/delivery-quote'] = quote(95_000, 5001);
  await order();
  screen.getByText(/Your code has ended\.$/);
  expect(screen.getByTestId('checkout-total')).toHaveTextContent('UGX 100,001');
  await order();
  expect(orders()).toMatchObject([{ deliveryQuoteRef: 'q5000' }, { deliveryQuoteRef: 'q5001' }]);
});

it('says in words that an order was refused without a reason', async () => {
  await openCheckout(RICE, { [ORDER]: refusal(403, '') });
  await order();
  screen.getByText('Could not place your order.');
});

it('tells beside the button what the next tap may mend, and all else at the top', async () => {
  await openCheckout(RICE, { [ORDER]: refusal(403, 'Not today.') });
  await order();
  expect(isBelowButton('Not today.')).toBe(false);
  given[CART] = refusal(503, 'Request failed with status 503');
  await order();
  expect(isBelowButton('Marevo could not answer. Try again.')).toBe(true);
});

it.each([
  ['a meal', MEAL, 'Bring my food'],
  ['goods', RICE, 'Collect from the store'],
])('does not take a price of %s that could not be read for another one', async (_, item, way) => {
  const { orders } = await openCheckout(item);
  await press(way);
  given['GET /consumer/cart/pricing'] = refusal(503, 'Request failed with status 503');
  await order();
  expect(isBelowButton('Marevo could not answer. Try again.')).toBe(true);
  given['GET /consumer/cart/pricing'] = pricing(90_000);
  await order();
  expect(orders()).toHaveLength(1);
});

it('orders goods for which no price of the cart was ever read', async () => {
  const { orders } = await openCheckout(RICE, {
    'GET /consumer/cart/pricing': refusal(503, 'Request failed with status 503'),
  });
  await press('Collect from the store');
  await order();
  expect(orders()).toHaveLength(1);
});

it('names the item for which an order was refused', async () => {
  const gone = { key: 'a', product_name: 'Rice', blocks_checkout: true, message: 'Rice is sold out.' };
  await openCheckout(RICE, {
    [ORDER]: () => {
      given['GET /consumer/cart/availability'] = { needs_review: true, summary: { unavailable: 1 }, items: [gone] };
      return refusal(409, 'One item has just gone.');
    },
  });
  await order();
  screen.getByText(/^Something about your order changed .*\sOne item has just gone\.$/);
  expect(screen.getByText('Rice is sold out.')).toBeTruthy();
});

it('orders goods again after a lost answer only while the cart is still there', async () => {
  const { orders, container } = await openCheckout(RICE, {
    [ORDER]: () => {
      given[CART] = () => refusal(502, 'Down');
      return noAnswer();
    },
  });
  await order();
  act(() => setOnline(true));
  await settle();
  given[CART] = cart();
  await press('Check again');
  expect(screen.getByText(/^No order was found/)).toBeTruthy();
  expect(canOrder()).toBe(true);

  given[ORDER] = () => {
    given[CART] = cart(RICE, { cart_id: 'c2' });
    return refusal(502, 'Bad gateway');
  };
  await order();
  expect(screen.getByText(/^Your order may have gone through/)).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Check again' })).toBeNull();
  expect(canOrder()).toBe(false);
  expect(orders()).toHaveLength(2);

  given['GET /consumer/cart/pricing'] = pricing(95_000);
  given['POST /consumer/delivery-quote'] = quote(95_000);
  await press('Check My Orders');
  await settle();
  act(() => container.goBack());
  await settle();
  expect(canOrder()).toBe(true);
  expect(screen.getByText('UGX 100,000')).toBeTruthy();
});

const down = () => refusal(503, 'Busy');
let failures = 0;

it.each<[string, () => unknown, () => void]>([
  ['the connection is gone for a while', noAnswer, () => act(() => setOnline(true))],
  ['the first looks fail', () => (failures-- > 0 ? down() : cart()), () => undefined],
])('finds out by itself that an order did not arrive, also when %s', async (_, read, comeBack) => {
  failures = 2;
  await openCheckout(RICE, {
    [ORDER]: () => {
      given[CART] = read;
      return down();
    },
  });
  await order();
  if (read === noAnswer) given[CART] = cart();
  comeBack();
  await settle();
  screen.getByText(/^No order was found/);
  expect(canOrder()).toBe(true);
});

it('does not send anybody to "My orders" again who has seen them while the cart was looked for', async () => {
  const cartRead = late(EMPTY);
  const { container } = await openCheckout(RICE, {
    [ORDER]: () => {
      given[CART] = cartRead.answer;
      return down();
    },
  });
  await order();
  await press('Check My Orders');
  await settle();
  await act(async () => cartRead.arrive());
  act(() => container.goBack());
  await settle();
  expect(screen.queryByText(/^Your order may have gone through/)).toBeNull();
});

it.each(['ordered', 'emptied'])(
  'calls no cart that was %s here one of another phone, though it is read late',
  async (how) => {
    const cartRead = late(EMPTY);
    const removal = late({});
    const { container } = await openCheckout(RICE, {
      [CART]: cart(RICE, { cart_id: how }),
      [ORDER]: () => {
        given[CART] = cartRead.answer;
        return PLACED;
      },
      'DELETE /consumer/cart/items': removal.answer,
    });
    if (how === 'ordered') await order();
    act(() => container.navigate('Cart'));
    await settle();
    if (how === 'ordered') fireEvent.press(screen.getByTestId('cart-checkout'));
    else {
      await press('Remove Rice');
      act(() => container.goBack());
    }
    await settle();
    expect(container.getCurrentRoute()?.name).toBe('Checkout');
    if (how === 'emptied') given[CART] = EMPTY;
    await act(async () => {
      cartRead.arrive();
      removal.arrive();
    });
    await settle();
    await settle();
    screen.getByText('Your cart is empty.');
    expect(screen.queryByText(/another phone/)).toBeNull();
  },
);

it('leads from the cart to an order that may have been made, until its user has looked', async () => {
  const lose = () => {
    given[CART] = EMPTY;
    return refusal(502, 'Bad gateway');
  };
  const { container } = await openCheckout(RICE, { [ORDER]: lose });
  await order();
  act(() => container.navigate('Cart'));
  await settle();
  expect(screen.getByText(/^Your last order may have gone through/)).toBeTruthy();
  await press('Check My Orders');
  await settle();
  act(() => container.goBack());
  await settle();
  expect(screen.queryByText(/^Your last order may have gone through/)).toBeNull();
});

it('gives the next cart a checkout of its own, and keeps the way to each order until it is paid', async () => {
  const payment = (order_id: string, paid: boolean) => ({ order_id, paid, amount_due: '95000', attempts: [] });
  // It is paid at once, but not seen.
  const { container, orders } = await openCheckout(RICE, { 'GET /consumer/orders/o1/payment': payment('o1', true) });
  await nameRecipient('Okello');
  fireEvent.changeText(screen.getByLabelText('Recipient phone (optional)'), '0772 345 678 ');
  await order();
  Object.assign(given, {
    [CART]: cart(RICE, { cart_id: 'c2' }),
    [ORDER]: { ...PLACED, order: { order_id: 'o3' } },
    'GET /consumer/orders/o3/payment': payment('o3', false),
  });
  act(() => container.navigate('Cart'));
  await settle();
  expect(screen.getByText('Your order was placed.')).toBeTruthy();
  screen.getByText('Open it to see its PIN or status.');
  fireEvent.press(screen.getByTestId('cart-checkout'));
  await settle();
  await settle();
  await order();
  const [first, second] = orders();
  expect(first).toMatchObject({ recipientName: 'Okello', recipientPhone: '0772 345 678' });
  expect(Object.keys(second).filter((field) => field.startsWith('recipient'))).toEqual([]);

  const listed = (order_id: string) => ({ order_id, state: 'NEW', created_at: '2026-03-02T09:05:00Z' });
  given['GET /consumer/orders'] = [listed('o1'), listed('o3')];
  act(() => container.navigate('Cart'));
  await settle();
  for (const id of ['O1', 'O3']) expect(screen.getByText(`Order #${id} was placed.`)).toBeTruthy();
  act(() => container.navigate('Orders'));
  await settle();
  expect(screen.getAllByText('Not paid yet')).toHaveLength(1);
  for (const isPaid of [false, true]) {
    given['GET /consumer/orders/o3'] = { order: listed('o3'), lines: [], payment: { state: isPaid ? 'PAID' : null } };
    act(() => container.goBack());
    await settle();
    // It was seen in the list, and then on its own page.
    await press('See my order');
    await settle();
  }
  act(() => container.goBack());
  await settle();
  expect(screen.queryByText('Your order was placed.')).toBeNull();
});

it('shows the PIN of an order that was just paid, and where it goes, also to who is offline by then', async () => {
  await openCheckout(RICE, {
    'GET /consumer/orders/o1/payment': { order_id: 'o1', paid: true, amount_due: '0', attempts: [] },
    'GET /consumer/orders/o1': {
      order: { order_id: 'o1', state: 'NEW', created_at: '2026-03-02T09:05:00Z', fulfillment_type: 'DELIVERY' },
      lines: [],
      payment: { state: 'PAID' },
    },
  });
  await order();
  given['GET /consumer/orders/o1'] = noAnswer;
  act(() => setOnline(false));
  await press('See my order');
  await settle();
  screen.getByLabelText('Confirmation PIN 4 8 2 1');
  screen.getByText('To Home Plot 5');
});

describe('who receives the order', () => {
  const lookIntoCart = async (container: Awaited<ReturnType<typeof openCheckout>>['container']) => {
    act(() => container.goBack());
    act(() => container.navigate('Cart'));
    await settle();
    fireEvent.press(screen.getByTestId('cart-checkout'));
    await settle();
  };

  it('stays with the cart until it is ordered, also when nobody heard of that order', async () => {
    const { container, orders } = await openCheckout(RICE, { [ORDER]: refusal(409, 'Conflict') });
    await nameRecipient('Okello');
    await press('Send as a gift');
    await order();
    await lookIntoCart(container);
    expect(recipient()).toHaveProp('value', 'Okello');
    given[ORDER] = () => {
      given[CART] = cart(RICE, { cart_id: 'c2' });
      return refusal(502, 'Bad gateway');
    };
    await order();
    expect(orders()).toMatchObject(Array(2).fill({ recipientName: 'Okello', gift: {} }));
    await lookIntoCart(container);
    expect(recipient()).toBeNull();
  });

  it('can be corrected after a look into the cart: the field stays when it is emptied', async () => {
    const { container } = await openCheckout();
    await nameRecipient('Okello');
    await lookIntoCart(container);
    fireEvent.changeText(screen.getByLabelText('Recipient name (optional)'), '');
    expect(recipient()).toHaveProp('value', '');
  });

  it('is nobody whom the last customer has named', async () => {
    await openCheckout(RICE, {}, { assisted: false });
    await nameRecipient('Okello');
    setAuthToken('next-token', 'customer-2');
    await press('Deliver to a PUDO near me');
    await press(/^More options/);
    expect(recipient()).toHaveProp('value', '');
  });
});

it.each([
  ['more is in the cart', { ...RICE, quantity: 10 }, 450_000, 'UGX 450,000'],
  ['the cart holds something else at this price', { ...RICE, merchant_product_id: 'beans' }, 90_000, 'UGX 90,000'],
  ['a promo code has ended', RICE, 100_000, 'UGX 100,000'],
])('orders goods to be collected only as they are shown, and not when %s', async (_, item, payable, total) => {
  const { orders } = await openCheckout();
  await press('Collect from the store');
  given[CART] = cart(item);
  given['GET /consumer/cart/pricing'] = pricing(payable);
  await order();
  expect(screen.getByText(/^Your cart changed/)).toBeTruthy();
  expect(orders()).toEqual([]);
  expect(screen.getByTestId('checkout-total')).toHaveTextContent(total);
  await order();
  expect(orders()).toEqual([{ fulfillmentType: 'PICKUP' }]);
});

const QUOTE = 'POST /consumer/delivery-quote';
const PART = { ...RICE, motors_purchase: {} };
const withOwnDelivery = (fee: string) => ({
  ...quote(90_000),
  merchant_provided_delivery: { available: true, delivery_total: fee },
});

it.each<[string, object, RegExp, Answers]>([
  ['parts that have changed in the cart', PART, /^Bring to me/, { [CART]: cart({ ...PART, quantity: 3 }) }],
  ['parts to be collected', PART, /^Collect from/, { 'GET /consumer/cart/pricing': pricing(99_000) }],
  ["parts by a shop's own delivery", PART, /^Delivered by/, { [QUOTE]: withOwnDelivery('15000') }],
  ["goods by a shop's own delivery", RICE, /^Delivered by/, { [QUOTE]: withOwnDelivery('15000') }],
])('does not order %s at another price than the one on screen', async (_, item, way, changes) => {
  const { orders } = await openCheckout(item, { [QUOTE]: withOwnDelivery('3000') });
  await press(way);
  await settle();
  Object.assign(given, changes);
  await order();
  expect(orders()).toEqual([]);
  await order();
  expect(orders()).toHaveLength(1);
});

it('looks for the order of reviewed goods until it is found', async () => {
  const FIND = 'GET /consumer/build-checkout/c1';
  const { container } = await openCheckout(
    { ...RICE, motors_purchase: {} },
    { [ORDER]: refusal(502, 'Down'), [FIND]: {} },
  );
  await order();
  expect(canOrder()).toBe(false);
  const find = async () => {
    fireEvent.press(screen.getAllByRole('button', { name: 'Find my order' })[0]);
    await settle();
  };
  await find();
  expect(screen.getByText('No confirmed order found yet. Check again or open My Orders.')).toBeTruthy();
  given[FIND] = { order_id: 'o1', deliveryPin: '4821' };
  await find();
  expect(container.getCurrentRoute()).toMatchObject({ name: 'OrderDetail', params: { orderId: 'o1' } });
  await settle();
  expect(await getDeliveryPin('o1')).toBe('4821');
});

it('tells why a new place is refused, and saves it once, also when the order must be sent again', async () => {
  const PLACES = 'GET /consumer/saved-locations';
  const SAVE = 'POST /consumer/saved-locations';
  const { orders, calls } = await openCheckout(RICE, {
    [ORDER]: refusal(409, 'Conflict'),
    [SAVE]: refusal(409, 'There is another place called "Work".'),
    'GET /wards': [{ ward_id: 'w1', name: 'Wandegeya' }],
  });
  await press('Deliver here');
  await press('Save this place');
  // Nobody knows what stands there: it is no "Home" by itself.
  screen.getByText('Choose a name for the new place to continue.');
  await press('Work');
  expect(canOrder()).toBe(false);
  await press('Which area is this?');
  fireEvent.press(screen.getByRole('menuitem', { name: 'Wandegeya' }));
  fireEvent.changeText(screen.getByLabelText('Help us find you (optional)'), 'Blue gate');
  await order();
  screen.getByText('There is another place called "Work".');
  // Nobody knows whether it was saved, but nothing was ordered.
  given[SAVE] = () => new Response('{"saved_loc');
  given[PLACES] = refusal(503, 'Not now.');
  await order();
  expect(isBelowButton('The new place may not be saved yet, and nothing was ordered. Try again.')).toBe(true);
  given[PLACES] = [];
  given[SAVE] = ({ body }: SentCall) => {
    given[PLACES] = [{ saved_location_id: 'new', ...body }];
    given['POST /consumer/delivery-quote'] = { ...quote(90_000), delivery_quote: { ref: 'new' } };
    return { saved_location_id: 'new' };
  };
  await order();
  await order();
  expect(calls(SAVE)).toMatchObject(Array(3).fill({ body: { deliveryInstructions: 'Blue gate' } }));
  const toNewPlace = { deliverySavedLocationId: 'new', deliveryQuoteRef: 'new' };
  expect(orders()).toMatchObject([toNewPlace, toNewPlace]);
});

it('asks where a new place is before it is described', async () => {
  await openCheckout(RICE);
  await press('Add a place');
  await press('Save this place');
  screen.getByText('Use your location, or choose it on the map.');
  await press('Use my location');
  expect(screen.queryByText('Use your location, or choose it on the map.')).toBeNull();
});

it('asks nothing for a new place in the name of whoever is served next', async () => {
  const PLACES = 'GET /consumer/saved-locations';
  const { orders, calls } = await openCheckout(
    RICE,
    {
      'POST /consumer/saved-locations': ({ body }: SentCall) => {
        given[PLACES] = () => {
          setAuthToken('next-token', 'customer-2');
          return [{ saved_location_id: 'new', ...body }];
        };
        return { saved_location_id: 'new' };
      },
      'GET /wards': [{ ward_id: 'w1', name: 'Wandegeya' }],
    },
    { assisted: false },
  );
  await press('Add a place');
  await press('Use my location');
  await press('Save this place');
  await press('Work');
  await press('Which area is this?');
  fireEvent.press(screen.getByRole('menuitem', { name: 'Wandegeya' }));
  await order();
  expect(calls('POST /consumer/delivery-quote').map(({ body }) => body.deliverySavedLocationId)).not.toContain('new');
  expect(orders()).toEqual([]);
});

describe('food whose order got lost', () => {
  const lose = async (find: unknown) => {
    const shop = await openCheckout(MEAL, { [ORDER]: refusal(502, 'Down'), [FIND_FOOD]: find });
    await order();
    expect(screen.getByText('Did your food order go through?')).toBeTruthy();
    return shop;
  };

  it('can be ordered again when the server knows no order and the cart is still there', async () => {
    await lose({});
    given[CART] = cart({ ...MEAL, isRestaurant: false }, { version: 2 });
    await press('Find my food order');
    expect(screen.getByText(/^No order was found/)).toBeTruthy();
  });

  it('does not lock the customer out when the cart is another one by now', async () => {
    await lose({});
    given[CART] = cart(RICE, { cart_id: 'c2' });
    await press('Find my food order');
    expect(screen.getByText(/^No order confirmed yet/)).toBeTruthy();
    await press('Continue without it');
    await press('Go on');
    expect(canOrder()).toBe(true);
  });

  it('is no matter after a refusal', async () => {
    await openCheckout(MEAL, { [ORDER]: refusal(409, 'Changed', { error_code: 'CART_CHANGED' }) });
    await order();
    expect(screen.getByText(/^Your cart changed/)).toBeTruthy();
    expect(canOrder()).toBe(true);
  });
});
