/*
 * Opens the checkout with a delivery price that depends on the request, for tests of how choices
 * change the total. `answers` holds the usual replies, `openCheckout` passes them on and returns
 * them as `given`, and `lookIntoCart` takes that result to leave and return.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openScreen, settle } from './openScreen';

export const RICE = {
  cart_item_id: 'a',
  merchant_product_id: 'rice',
  productName: 'Rice',
  quantity: 2,
  price_at_add: '45000',
};
export const QUOTE = {
  currency: 'UGX',
  items_subtotal: '90000',
  delivery_quote: { ref: 'q1' },
  notices: [],
  nearer_alternatives: [],
};
export const PLACES = [
  { saved_location_id: 'work', label: 'Work', latitude: 0.31, longitude: 32.58 },
  { saved_location_id: 'home', label: 'Home', latitude: 0.33, longitude: 32.57 },
];

/** The delivery price follows what is asked for. */
export const quote = ({ body }: { body: Record<string, unknown> }) => {
  // A pickup station costs 2000 whatever the service. To the door it is 5000, or 8000 with "FAST",
  // which makes the order's total 98000.
  const fee = body.pudoStationId ? 2000 : 5000 + (body.deliveryService === 'FAST' ? 3000 : 0);
  // The price of "1" on both services differs from the fee of the quote, so a page that shows it
  // has read the option and not the quote.
  const services = ['STANDARD', 'FAST'].map((service) => ({
    service,
    label: service,
    delivery_total: '1',
    available: true,
  }));
  return { ...QUOTE, delivery_total: String(fee), order_total: String(90_000 + fee), service_options: services };
};

export const answers = (given: Record<string, unknown> = {}): Record<string, unknown> => ({
  'GET /consumer/cart': { cart: { cart_id: 'c', version: 1, status: 'OPEN' }, items: [RICE] },
  'GET /consumer/cart/pricing': { payable_before_delivery: '90000', promotions: [] },
  'GET /consumer/saved-locations': PLACES,
  'GET /consumer/pudo-stations': [
    { station_id: 's1', operator_name: 'Wandegeya', address: 'Bombo Road', distance_meters: 1234 },
  ],
  'POST /consumer/delivery-quote': quote,
  ...given,
});

export async function openCheckout(given?: Record<string, unknown>, options?: { assisted: boolean }) {
  const all = answers(given);
  const shop = await openScreen('Checkout', undefined, all, options);
  await settle();
  await settle();
  return { ...shop, given: all };
}

/** Leaves the checkout for the cart, and comes back. */
export const lookIntoCart = async ({ container }: Awaited<ReturnType<typeof openCheckout>>) => {
  // Goes back to Home, which `openScreen` put beneath the checkout, so the checkout is left before
  // the cart opens.
  act(() => container.goBack());
  act(() => container.navigate('Cart'));
  await settle();
  fireEvent.press(screen.getByTestId('cart-checkout'));
  await settle();
  await settle();
};
