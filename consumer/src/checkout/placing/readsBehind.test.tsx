import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ConsumerCart } from '../../api/calls/cart';
import { orderWork } from '../../cart/placed/OrderWork';
import { paymentSummary } from '../../payments/testing/paymentSummary';
import { noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';

const RICE = {
  cart_item_id: 'a',
  merchant_product_id: 'rice',
  productName: 'Rice',
  quantity: 1,
  price_at_add: '90000',
};

const AIRTIME = {
  order: { state: 'NEW', created_at: '' },
  lines: [{ order_line_id: 'l1', line_state: 'NEW', line_subtotal: '90000' }],
  purchased_items: [{ order_line_item_id: 'i1', order_line_id: 'l1', quantity: 1 }],
};

/** Places an order on a server that shows it 2 s later, or never. */
async function order(orderId: string, answer: () => unknown, lateByMs = 2000) {
  jest.useFakeTimers({ advanceTimers: true });
  let showsAt = Number.POSITIVE_INFINITY;
  const isShown = (laterMs = 0) => Date.now() >= showsAt + laterMs;
  const shop = await openScreen('Checkout', undefined, {
    'GET /consumer/cart': () =>
      isShown() ? { cart: null } : { cart: { cart_id: orderId, version: 1, status: 'OPEN' }, items: [RICE] },
    'GET /consumer/cart/pricing': { payable_before_delivery: '90000', promotions: [] },
    'GET /consumer/saved-locations': [{ saved_location_id: 'home', label: 'Home', latitude: 0.33, longitude: 32.57 }],
    'POST /consumer/delivery-quote': {
      mode: 'DOOR',
      items_subtotal: '90000',
      delivery_total: '5000',
      order_total: '95000',
      delivery_quote: { ref: 'q1' },
    },
    [`GET /consumer/orders/${orderId}/payment`]: () =>
      isShown() ? paymentSummary({ order_id: orderId }) : refusal(404, 'No such order.'),
    [`GET /consumer/orders/${orderId}`]: () => (isShown() ? AIRTIME : null),
    [`GET /consumer/orders/${orderId}/non-physical`]: () =>
      isShown(1500) ? { paid: false, items: [{ id: 'i1', kind: 'DIGITAL' }] } : refusal(404, 'No such order.'),
    'POST /consumer/checkout': () => {
      showsAt = Date.now() + lateByMs;
      return answer();
    },
  });
  await settle();
  await press('Continue to payment');
  await settle();
  return shop;
}

// Forgets the orders that the last test left unclear.
beforeEach(() => orderWork('customer-1').ordersSeen());
afterEach(() => {
  jest.useRealTimers();
  act(() => setOnline(true));
});

it('waits for a new order to be shown, and for its cart to be gone', async () => {
  const { queries } = await order('o1', () => ({ order: { order_id: 'o1' }, deliveryPin: '4821' }));
  screen.getByText('Checking your payment…');
  await act(() => jest.advanceTimersByTimeAsync(3000));
  await screen.findByText('MTN Mobile Money');
  // The cart is gone, or its read is: perhaps no page shows it any more.
  expect(queries.getQueryData<ConsumerCart>(['cart'])?.cart ?? null).toBeNull();
});

it('has nobody order airtime again for a PIN that it does not need', async () => {
  await order('o5', () => ({ order: { order_id: 'o5' } }));
  await act(() => jest.advanceTimersByTimeAsync(3000));
  await screen.findByText('MTN Mobile Money');
  await act(() => jest.advanceTimersByTimeAsync(2000));
  await settle();
  expect(screen.queryByText(/order the same again instead of paying/)).toBeNull();
});

it('orders no goods a second time while their cart is still shown', async () => {
  const { container } = await order('o4', () => ({ order: { order_id: 'o4' }, deliveryPin: '4821' }));
  act(() => container.navigate('Cart'));
  await settle();
  screen.getByText('Updating your cart…');
  fireEvent.press(screen.getByTestId('cart-checkout'));
  await settle();
  expect(container.getCurrentRoute()?.name).toBe('Cart');
  await act(() => jest.advanceTimersByTimeAsync(3000));
  screen.getByText('Your cart is empty.');
});

it.each([
  ['o2', 2000, /^Your order may have gone through/],
  ['o3', Number.POSITIVE_INFINITY, /^No order was found/],
])('takes no old cart for the answer to an order whose connection broke: %s', async (orderId, lateByMs, text) => {
  await order(orderId, noAnswer, lateByMs);
  act(() => setOnline(true));
  await settle();
  expect(screen.queryByText(/^No order was found/)).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(5000));
  await settle();
  screen.getByText(text);
});
