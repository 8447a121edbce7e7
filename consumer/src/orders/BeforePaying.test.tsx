import { operationsTheme, setOnline, statusColors } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { orderWork } from '../cart/placed/OrderWork';
import { usedPurchaseWork } from '../cart/placed/UsedPurchaseWork';
import { PENDING, paymentSummary } from '../payments/testing/paymentSummary';
import { saveDeliveryPin, setDeliveryPinAccount } from '../session/savedDeliveryPins';
import { cart, EMPTY, ORDER, order, PLACED, pricing, quote } from '../testing/openCheckout';
import { type Answers, noAnswer, openScreen, press, settle } from '../testing/openScreen';

const sugar = { quantity: 2, name: 'Sugar 1 kg', merchant: 'Owino Traders', unit_price: '12000' };
const IN_CART = { merchant_product_id: 's1', productName: 'Sugar 1 kg', price_at_add: '12000.00', quantity: 2 };

/** An order whose PIN isn't on this phone. */
function openUnpaid(orderId: string, more: Answers = {}, record: object = {}) {
  const at = `/consumer/orders/${orderId}`;
  const order = { order_id: orderId, state: 'NEW', created_at: '2026-01-02T09:05:00Z', fulfillment_type: 'PICKUP' };
  const line = { order_line_id: 'l1', merchant_id: 'm1', line_state: 'NEW', line_subtotal: '24000.00' };
  return openScreen(
    'OrderDetail',
    { orderId },
    {
      'GET /consumer/payment-methods/available': { providers: [{ provider: 'MTN' }], card_brands: [] },
      'GET /consumer/orders': [order],
      [`GET ${at}`]: { order, lines: [line], payment: { state: 'UNPAID' }, ...record },
      [`GET ${at}/payment`]: paymentSummary({ order_id: orderId }),
      [`GET ${at}/reorder`]: {
        message: '',
        summary: { available: 1 },
        items: [{ key: 'sugar', can_add: true, previous: sugar, current: { unit_price: '12000' } }],
      },
      [`POST ${at}/reorder`]: { message: 'The items are in your cart.', next: '' },
      [`GET ${at}/refund-decisions`]: { refunds: [] },
      'POST /consumer/cancellations': { refund_id: orderId },
      [`GET /consumer/refunds/${orderId}/status`]: { status: 'REQUESTED', amount: '24000' },
      'GET /consumer/cart': { items: [] },
      ...more,
    },
  );
}

/** What is read before the first way to pay. */
function beforePaying(): string {
  const texts = screen.getAllByText(/./).map(({ props }) => [props.children].flat().join(''));
  return texts
    .slice(
      0,
      texts.findIndex((text) => /^Pay\sUGX/.test(text)),
    )
    .join('\n');
}

const colourOf = (name: string | RegExp) =>
  StyleSheet.flatten(screen.getAllByRole('button', { name })[0].props.style).backgroundColor;

/** Presses the first "Buy again": another one stands at the end of the page. */
async function buyAgain() {
  fireEvent.press(screen.getAllByText('Buy again')[0]);
  await settle();
  await press('Add 1 to cart');
}

const WANTS_BOTH =
  /You put the same into the cart again\. Pay this order only if you want both, and never without its PIN\./;

afterEach(() => setOnline(true));

it('offers the same as a new order where nobody may have the PIN, and then asks nobody to pay both', async () => {
  const { container } = await openUnpaid('lost');
  expect(beforePaying()).toMatch(/The PIN of this order is not on this phone\. If no other phone has it.*\nBuy again/);
  // Customers go by colour, so neither button may stand out.
  expect(colourOf(/^Pay\sUGX/)).toBe(colourOf('Buy again'));
  await buyAgain();
  expect(beforePaying()).toMatch(WANTS_BOTH);
  expect(beforePaying()).toMatch(/Open cart/);
  act(() => container.navigate('Cart'));
  await settle();
  screen.getByText(WANTS_BOTH);
  expect(screen.queryByText(/Open it to pay/)).toBeNull();
  await openUnpaid('lost');
  expect(beforePaying()).toMatch(WANTS_BOTH);
  expect(beforePaying()).not.toMatch(/Buy again/);
});

it.each([
  ['asked', {}, 'ASSIGNED', true],
  ['used-things', { commerce_model: 'C2C' }, 'QUEUED', true],
  ['answered', {}, 'RESOLVED', false],
])('asks nobody to pay, here or in the cart, what the support may have been asked to cancel: %s', async (...row) => {
  const [orderId, more, status, isWarned] = row;
  const asked = 'Marevo Support was asked about this order. If that was to cancel it, do not pay.';
  orderWork('customer-1').follow({ orderId });
  const order = { order_id: orderId, state: 'NEW', created_at: '2026-01-02T09:05:00Z', fulfillment_type: 'PICKUP' };
  const { container } = await openUnpaid(
    orderId,
    { 'GET /consumer/support/cases': [{ case_id: 'c1', order_id: orderId, status }] },
    { order: { ...order, ...more } },
  );
  expect(beforePaying().includes(asked)).toBe(isWarned);
  act(() => container.navigate('Cart'));
  await settle();
  expect(screen.queryByText(`It is not paid yet. ${asked}`) !== null).toBe(isWarned);
});

it('sends nobody to a new order for the PIN of airtime, which nobody brings, and reads nothing twice for that', async () => {
  const order = { order_id: 'air', state: 'NEW', created_at: '2026-01-02T09:05:00Z', fulfillment_type: 'DELIVERY' };
  const airtime = {
    order,
    lines: [{ order_line_id: 'l1', merchant_id: 'm1', line_state: 'NEW', line_subtotal: '10000' }],
    purchased_items: [{ order_line_item_id: 'i1', order_line_id: 'l1', quantity: 1 }],
  };
  const codes = { paid: false, items: [{ id: 'a1', kind: 'DIGITAL', state: 'LOCKED', can_open: false }] };
  const CODES = 'GET /consumer/orders/air/non-physical';
  const page = await openUnpaid('air', { [CODES]: codes }, airtime);
  expect(beforePaying()).not.toMatch(/PIN|Buy again/);
  expect(colourOf(/^Pay\sUGX/)).not.toBe(colourOf('Buy again'));
  expect([page.calls('GET /consumer/orders/air').length, page.calls(CODES).length]).toEqual([1, 1]);

  let payment = paymentSummary({ order_id: 'air' });
  orderWork('customer-1').showPayment({ orderId: 'air' });
  const checkout = await openScreen('Checkout', undefined, {
    'GET /consumer/payment-methods/available': { providers: [{ provider: 'MTN' }], card_brands: [] },
    'GET /consumer/orders/air': airtime,
    'GET /consumer/orders/air/payment': () => payment,
    'GET /consumer/cart': { items: [] },
    [CODES]: codes,
    'POST /consumer/orders/air/payment/check': () => payment,
  });
  expect(beforePaying()).not.toMatch(/PIN|Buy again/);
  expect([checkout.calls('GET /consumer/orders/air').length, checkout.calls(CODES).length]).toEqual([1, 1]);
  payment = { ...payment, paid: true, can_pay: false };
  await press('Check payment status');
  screen.getByText('Open it for the code or file that was bought.');
});

it('names who was to receive what is to be ordered again', async () => {
  await openUnpaid('hers', {}, { recipient: { name: 'Scovia', phone: '0772 123 456' } });
  expect(beforePaying()).toMatch(/Choose its place again\. Enter its recipient again, too: Scovia, 0772 123 456\./);
});

it('has the cart tell whether the goods are there after "Buy again" got no answer', async () => {
  const { queries } = await openUnpaid('unclear', { 'POST /consumer/orders/unclear/reorder': noAnswer });
  await buyAgain();
  act(() => setOnline(true));
  expect(beforePaying()).not.toMatch(WANTS_BOTH);
  const show = async (items: object[], status = 'OPEN') => {
    act(() => void queries.setQueryData(['cart'], { cart: { cart_id: 'c1', version: 1, status }, items }));
    await settle();
  };
  await show([{ ...IN_CART, price_at_add: '900' }]);
  expect(beforePaying()).not.toMatch(WANTS_BOTH);
  await show([IN_CART]);
  expect(beforePaying()).toMatch(WANTS_BOTH);
  // The customer has taken the goods out again.
  await show([]);
  expect(beforePaying()).toMatch(/order the same again instead of paying/);
  await show([IN_CART]);
  // The cart has become an order.
  await show([], 'ORDERED');
  expect(beforePaying()).toMatch(WANTS_BOTH);
});

it('says that the same was ordered again, once its cart is an order', async () => {
  const again = { ...IN_CART, cart_item_id: 'a' };
  const answers: Answers = {
    'GET /consumer/cart/pricing': pricing(24_000),
    'GET /consumer/saved-locations': [{ saved_location_id: 'home', label: 'Home', latitude: 0.33, longitude: 32.57 }],
    'POST /consumer/delivery-quote': quote(24_000),
    'GET /consumer/cart': () => held,
    'POST /consumer/orders/first/reorder': () => {
      held = cart(again);
      return { message: 'The items are in your cart.', next: '' };
    },
    [ORDER]: () => {
      held = EMPTY;
      return PLACED;
    },
  };
  let held: object = EMPTY;
  const { container, queries } = await openUnpaid('first', answers);
  const go = async (route: 'Cart' | 'Checkout') => {
    act(() => container.navigate(route));
    await settle();
    await settle();
  };
  await buyAgain();
  await go('Cart');
  screen.getByText(WANTS_BOTH);
  await go('Checkout');
  await order();
  await go('Cart');
  screen.getByText('Your cart is empty.');
  const ORDERED = /You ordered the same again\. Pay this order only if you want both, and never without its PIN\./;
  screen.getByText(ORDERED);
  act(() => container.goBack());
  await settle();
  expect(beforePaying()).toMatch(ORDERED);

  // The same is put into the next cart, and taken out of it.
  const show = async (next: object) => {
    act(() => void queries.setQueryData(['cart'], next));
    await settle();
  };
  await show(cart(again, { cart_id: 'c2' }));
  expect(beforePaying()).toMatch(WANTS_BOTH);
  await show({ ...cart(again, { cart_id: 'c2' }), items: [] });
  expect(beforePaying()).toMatch(ORDERED);
});

it('buys nothing again that was paid meanwhile on the own phone of its customer', async () => {
  let payment = paymentSummary({ order_id: 'paid' });
  const { calls } = await openUnpaid('paid', { 'GET /consumer/orders/paid/payment': () => payment });
  payment = { ...payment, paid: true, can_pay: false };
  await buyAgain();
  expect(calls('POST /consumer/orders/paid/reorder')).toEqual([]);
  screen.getByText('Paid');
});

it('tells whoever has cancelled the wrong order that paying does not bring it back', async () => {
  await openUnpaid('wrong');
  await press('Cancel this item');
  await press('Request cancellation');
  expect(beforePaying()).toMatch(/Paying does not take that back.*\nBuy again/);
  await buyAgain();
  expect(beforePaying()).toMatch(/You asked to cancel this order\..*: do not pay this one\./);
});

it('leads nobody to buy all again who has cancelled a part, nor away from the rest of the order', async () => {
  const line = { order_line_id: 'l1', merchant_id: 'm1', line_state: 'NEW', line_subtotal: '24000.00' };
  const lines = ['Owino Traders', 'Bukoto Bakery'].map((business_name) => ({
    ...line,
    order_line_id: business_name,
    merchant: { business_name },
  }));
  const { queries } = await openUnpaid('part', {}, { lines });
  setDeliveryPinAccount('agent:m1:customer-1');
  await saveDeliveryPin('part', '3456');
  await act(() => queries.invalidateQueries());
  await press('Cancel this item: Owino Traders');
  await press('Request cancellation');
  expect(beforePaying()).toMatch(/You asked to cancel a part of this order\./);
  expect(beforePaying()).not.toMatch(/Buy again/);
  // With the button at the end of the page.
  await buyAgain();
  expect(beforePaying()).toMatch(/To pay without it, come back later: .* Pay this order only if you want both\./);
});

it.each([
  ['comes', '3456', /The PIN is here\. You can pay now\./],
  ['vanishes', '', /The PIN of this order is not on this phone\./],
])('has nobody pay while the PIN of an order is on its way, until it %s', async (what, pin, news) => {
  let arrive = () => {};
  const answer = new Promise<void>((resolve) => (arrive = resolve));
  const work = what === 'comes' ? orderWork('customer-1') : usedPurchaseWork();
  void work.run('order', () => answer.then(() => void saveDeliveryPin(what, pin)));
  await openUnpaid(what);
  setDeliveryPinAccount('agent:m1:customer-1');
  const pay = () => screen.getByRole('button', { name: /^Pay\sUGX/ });
  expect(beforePaying()).toMatch(/Wait for the PIN\. It is on its way\./);
  expect(pay()).toBeDisabled();
  await act(async () => arrive());
  await settle();
  expect(beforePaying()).toMatch(news);
  expect(pay()).toBeEnabled();
});

it('tells in green that the PIN is here, unless something speaks against paying', async () => {
  const colourOfNews = async (orderId: string, record?: object) => {
    let arrive = () => {};
    const answer = new Promise<void>((resolve) => (arrive = resolve));
    void orderWork('customer-1').run('order', () => answer.then(() => void saveDeliveryPin(orderId, '3456')));
    await openUnpaid(orderId, {}, record);
    setDeliveryPinAccount('agent:m1:customer-1');
    await act(async () => arrive());
    await settle();
    const { color } = StyleSheet.flatten(screen.getByText(/The PIN is here\. You can pay now\./).props.style);
    screen.unmount();
    return color;
  };
  const late = { order_id: 'late', state: 'NEW', delivery_scheduled_for: '2026-01-03T06:00:00Z' };
  const { fg: green } = statusColors(operationsTheme, 'success');
  expect(await colourOfNews('onTime')).toBe(green);
  expect(await colourOfNews('late', { order: late })).not.toBe(green);
});

it('sends nobody to a new order while the PIN of this one may still come, or its payment is on its way', async () => {
  const isSentOn = () => /order the same again/.test(beforePaying());
  const work = orderWork('customer-1');
  const pending = paymentSummary({ ...PENDING, order_id: 'paying' });
  await openUnpaid('paying', { 'GET /consumer/orders/paying/payment': pending });
  expect(isSentOn()).toBe(false);

  act(() => work.set({ unclear: { cartId: 'c1', canBeFound: true } }));
  await openUnpaid('hammer');
  expect(isSentOn()).toBe(false);
  act(() => work.set({ unclear: undefined, foodCartInFlight: 'c2' }));
  await openUnpaid('sugar');
  expect(isSentOn()).toBe(true);
  await openUnpaid('pilau', {}, { is_restaurant_order: true });
  expect(isSentOn()).toBe(false);

  act(() => work.set({ foodCartInFlight: undefined }));
  await settle();
  // Food is ordered again from its menu, not by this button.
  expect(isSentOn()).toBe(true);
  expect(screen.queryByText('Buy again')).toBeNull();
});

it('offers nothing again beside the ways to pay after a payment got no answer, until that was checked', async () => {
  const payment = paymentSummary({ order_id: 'silent' });
  await openUnpaid('silent', {
    'POST /consumer/orders/silent/payment/attempts': noAnswer,
    'POST /consumer/orders/silent/payment/check': payment,
  });
  fireEvent.press(screen.getAllByRole('button', { name: /^Pay\sUGX/ })[0]);
  await settle();
  act(() => setOnline(true));
  await settle();
  expect(beforePaying()).toMatch(/not on this phone\. An earlier payment may still go through\./);
  expect(beforePaying()).not.toMatch(/Buy again/);
  await press('Check payment');
  expect(beforePaying()).toMatch(/order the same again instead of paying.*\nBuy again/);
});

it('says so also where an order that was found without its PIN waits in its checkout', async () => {
  orderWork('customer-1').showPayment({ orderId: 'found', isFood: true });
  await openScreen('Checkout', undefined, {
    'GET /consumer/payment-methods/available': { providers: [{ provider: 'MTN' }], card_brands: [] },
    'GET /consumer/orders/found/payment': paymentSummary({ order_id: 'found' }),
    'GET /consumer/cart': { items: [] },
  });
  expect(beforePaying()).toMatch(/The PIN of this order is not on this phone\./);
  expect(screen.queryByText('Buy again')).toBeNull();
});

it('has nobody pay in the checkout either while the PIN is on its way', async () => {
  let arrive = () => {};
  const answer = new Promise<void>((resolve) => (arrive = resolve));
  void usedPurchaseWork().run('order', () => answer);
  orderWork('customer-1').showPayment({ orderId: 'soon' });
  await openScreen('Checkout', undefined, {
    'GET /consumer/payment-methods/available': { providers: [{ provider: 'MTN' }], card_brands: [] },
    'GET /consumer/orders/soon/payment': paymentSummary({ order_id: 'soon' }),
    'GET /consumer/cart': { items: [] },
  });
  const way = () => screen.getByRole('button', { name: /Airtel/ });
  expect(beforePaying()).toMatch(/Wait for the PIN\. It is on its way\./);
  expect(way()).toBeDisabled();
  await act(async () => arrive());
  await settle();
  expect(way()).toBeEnabled();
});

it('still leads to an unpaid order whose page was opened while a part waits for a substitute', async () => {
  orderWork('customer-1').follow({ orderId: 'swap' });
  const line = { order_line_id: 'l1', merchant_id: 'm1', line_state: 'SUBSTITUTION_OFFERED', line_subtotal: '24000' };
  const { container } = await openUnpaid('swap', {}, { lines: [line] });
  act(() => container.navigate('Cart'));
  await settle();
  screen.getByText('Order #SWAP was placed.');
});
