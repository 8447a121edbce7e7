import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { orderWork } from '../../cart/placed/OrderWork';
import { paymentSummary } from '../../payments/testing/paymentSummary';
import { readLastDeliveryChoice } from '../../places/lastDeliveryChoice';
import { getDeliveryPin } from '../../session/savedDeliveryPins';
import {
  CART,
  canOrder,
  cart,
  EMPTY,
  forgetOrders,
  given,
  isBelowButton,
  MEAL,
  nameRecipient,
  ORDER,
  openCheckout,
  order,
  PLACED,
  pricing,
  quote,
  RICE,
} from '../../testing/openCheckout';
import { type Answers, noAnswer, press, refusal, settle } from '../../testing/openScreen';

beforeEach(forgetOrders);
afterEach(() => act(() => setOnline(true)));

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
  given[CART] = noAnswer;
  await order();
  expect(isBelowButton('Nothing was ordered: the connection was lost.')).toBe(true);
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

it('names the item for which an order was refused, also in the cart', async () => {
  const gone = { key: 'a', product_name: 'Rice', blocks_checkout: true, message: 'Rice is sold out.' };
  const { container } = await openCheckout(RICE, {
    [ORDER]: () => {
      given['GET /consumer/cart/availability'] = { needs_review: true, summary: { unavailable: 1 }, items: [gone] };
      return refusal(409, 'One item has just gone.');
    },
  });
  await order();
  screen.getByText(/^Something about your order changed .*\sOne item has just gone\.$/);
  expect(screen.getByText('Rice is sold out.')).toBeTruthy();
  act(() => container.goBack());
  act(() => container.navigate('Cart'));
  await settle();
  screen.getByText('Rice is sold out.');
});

it('keeps the way from the cart to an order that is paid after its user has looked at "My orders"', async () => {
  const PAYMENT = 'GET /consumer/orders/o1/payment';
  const { container, queries } = await openCheckout(RICE, { [PAYMENT]: paymentSummary({ order_id: 'o1' }) });
  await order();
  act(() => container.navigate('Orders'));
  await settle();
  act(() => container.goBack());
  given[PAYMENT] = paymentSummary({ order_id: 'o1', paid: true, can_pay: false });
  await act(() => queries.refetchQueries());
  await settle();
  act(() => container.navigate('Cart'));
  await settle();
  screen.getByText('Open it to see its PIN or status.');
});

it('gives the next cart a checkout of its own, and keeps the way to each order until it is paid', async () => {
  const payment = (order_id: string, paid: boolean) => ({ order_id, paid, amount_due: '95000', attempts: [] });
  // The order is paid at once, but nobody has looked at it yet.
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
    // The order was seen before, in the list and then on its own page. Until it is paid, the way to it stays.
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
