import { screen } from '@testing-library/react-native';
import { type Answers, openScreen, press, refusal, settle } from '../../testing/openScreen';

const SEED = {
  cart_item_id: 'a',
  merchant_product_id: 'seed',
  productName: 'Maize seed',
  quantity: 1,
  price_at_add: '16000',
  merchantId: 'm',
  merchantBusinessName: 'Jinja Farm Supplies',
};
const MEAL = { ...SEED, productName: 'Rolex', isRestaurant: true };
const HOME = { saved_location_id: 'home', label: 'Home', latitude: 0.42, longitude: 33.21 };
const FARM = { saved_location_id: 'farm', label: 'Farm', latitude: 2.79, longitude: 32.33 };

const NOBODY_COMES = refusal(409, 'Nobody brings orders to this place yet.');

async function openCheckout(item: object, places: object[], more: Answers = {}) {
  await openScreen('Checkout', undefined, {
    'GET /consumer/cart': { cart: { cart_id: 'c', version: 1, status: 'OPEN' }, items: [item] },
    'GET /consumer/cart/pricing': { payable_before_delivery: '16000', promotions: [] },
    'GET /consumer/saved-locations': places,
    'GET /consumer/merchants/m/profile': {
      merchant_id: 'm',
      business_name: 'Jinja Farm Supplies',
      ward_name: 'Bugembe',
    },
    'POST /consumer/delivery-quote': NOBODY_COMES,
    ...more,
  });
  await settle();
}

it.each([
  ['a customer without a place', SEED, []],
  ['one to whose place nobody delivers', SEED, [FARM]],
  ['one to whose place nobody brings a meal', MEAL, [FARM]],
])('tells %s where the merchant is before they pay', async (_, item, places) => {
  await openCheckout(item, places);
  await press(/^(Collect from the store|I will collect)/);
  await settle();
  screen.getByText(/Bugembe/);
});

it('tells it also after a price for another place, to which the merchant does deliver', async () => {
  const shares = [{ merchant: 'Jinja Farm Supplies', merchant_city: 'Jinja', from_another_city: false }];
  const price = { delivery_total: '5000', order_total: '21000', notices: [], nearer_alternatives: [] };
  await openCheckout(MEAL, [HOME, FARM], {
    'POST /consumer/delivery-quote': ({ body }: { body: Record<string, unknown> }) =>
      body.deliverySavedLocationId === 'home' ? { ...price, service_by_merchant: shares } : NOBODY_COMES,
  });
  await press('Farm');
  await settle();
  await press('I will collect');
  await settle();
  screen.getByText(/Bugembe/);
});
