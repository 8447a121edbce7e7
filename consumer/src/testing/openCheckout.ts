/*
 * Opens the checkout for a test with made-up answers, and offers the steps and checks that tests
 * take there. `openCheckout` builds the answers into the shared `given` and hands that same object
 * to `openScreen`, so a test that changes `given` afterwards changes what it passed. Placing an
 * order also swaps the cart in it for an empty one. `order`, `nameRecipient` and the checks work
 * on the screen opened last.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { orderWork } from '../cart/placed/OrderWork';
import { setDeliveryPinAccount } from '../session/savedDeliveryPins';
import { type Answers, openScreen, press, settle } from './openScreen';

export const ORDER = 'POST /consumer/checkout';
export const CART = 'GET /consumer/cart';
export const FIND_FOOD = 'GET /consumer/food-checkout/c1';
export const PLACED = { order: { order_id: 'o1' }, deliveryPin: '4821' };

export const RICE = {
  cart_item_id: 'a',
  merchant_product_id: 'rice',
  productName: 'Rice',
  quantity: 2,
  price_at_add: '45000',
};
export const MEAL = { ...RICE, isRestaurant: true, merchantId: 'r1' };
export const cart = (item: object = RICE, record: object = {}) => ({
  cart: { cart_id: 'c1', version: 1, status: 'OPEN', ...record },
  items: [item],
});
export const EMPTY = { cart: null, items: [] };

export const pricing = (payable: number) => ({
  currency: 'UGX',
  items_subtotal: String(payable),
  discount_total: '0',
  goods_total: String(payable),
  payable_before_delivery: String(payable),
  tax_added_total: '0',
  tax_included_total: '0',
  promotions: [],
});
/**
 * The fee goes into the total and the reference: 90,000 with the usual fee gives "95000" and
 * "q5000", so a quote with another fee also has another reference.
 */
export const quote = (payable: number, fee = 5000) => ({
  currency: 'UGX',
  mode: 'DOOR',
  items_subtotal: String(payable),
  delivery_total: String(fee),
  order_total: String(payable + fee),
  delivery_quote: { ref: `q${fee}` },
  notices: [],
  nearer_alternatives: [],
});

/**
 * Replaced by each `openCheckout`, so read it after that call and do not keep an older copy.
 */
export let given: Answers;

/** A checkout that is ready to order. The answers can be changed on the way. */
export async function openCheckout(item: object = RICE, more: Answers = {}, options?: { assisted: boolean }) {
  given = {
    [CART]: cart(item),
    'GET /consumer/cart/pricing': pricing(90_000),
    'GET /consumer/saved-locations': [
      { saved_location_id: 'home', label: 'Home', building: 'Plot 5', latitude: 0.33, longitude: 32.57 },
    ],
    'POST /consumer/delivery-quote': quote(90_000),
    'GET /consumer/orders': [],
    // From here on the cart is empty, as after a real order. A test that passes its own answer for
    // `ORDER` in `more` replaces this function, and the cart then stays full.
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

/** An answer that waits until `arrive` is called, however often it is asked for. */
export const late = (answer: unknown) => {
  // The promise runs its callback at once, so `arrive` is the real resolver before `late` returns.
  let arrive = () => {};
  const waits = new Promise<void>((resolve) => (arrive = resolve));
  return { answer: () => waits.then(() => answer), arrive: () => arrive() };
};

export const order = async () => {
  await press('Continue to payment');
  await settle();
};
export const recipient = () => screen.queryByLabelText('Recipient name (optional)');
export const nameRecipient = async (name: string) => {
  await press(/^More options/);
  fireEvent.changeText(screen.getByLabelText('Recipient name (optional)'), name);
};
/**
 * Compares first occurrences in the printed page. A text that is missing has index -1 and gives
 * false; the button itself must be on the page for the answer to mean anything.
 */
export const isBelowButton = (text: string) => {
  const page = JSON.stringify(screen.toJSON());
  return page.indexOf(text) > page.indexOf('Continue to payment');
};
/**
 * Throws if there is no such button, so false means that it is there but disabled.
 */
export const canOrder = () =>
  screen.getByRole('button', { name: 'Continue to payment' }).props.accessibilityState?.disabled !== true;

/** Forgets the orders that the last test left unclear. */
export function forgetOrders() {
  setDeliveryPinAccount('agent:m1:customer-1');
  orderWork('customer-1').ordersSeen();
  for (const id of ['o1', 'o2']) orderWork('customer-1').note(id, { isSettled: true });
}
