import { screen } from '@testing-library/react-native';
import { openScreen, press, refusal, settle } from '../../testing/openScreen';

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
const FARM = { saved_location_id: 'farm', label: 'Farm', latitude: 2.79, longitude: 32.33 };

it.each([
  ['a customer without a place', SEED, []],
  ['one to whose place nobody delivers', SEED, [FARM]],
  ['one to whose place nobody brings a meal', MEAL, [FARM]],
])('tells %s where the merchant is before they pay', async (_, item, places) => {
  await openScreen('Checkout', undefined, {
    'GET /consumer/cart': { cart: { cart_id: 'c', version: 1, status: 'OPEN' }, items: [item] },
    'GET /consumer/cart/pricing': { payable_before_delivery: '16000', promotions: [] },
    'GET /consumer/saved-locations': places,
    'GET /consumer/merchants/m/profile': {
      merchant_id: 'm',
      business_name: 'Jinja Farm Supplies',
      ward_name: 'Bugembe',
    },
    'POST /consumer/delivery-quote': refusal(409, 'Nobody brings orders to this place yet.'),
  });
  await settle();
  await press(/^(Collect from the store|I will collect)/);
  await settle();
  screen.getByText(/Bugembe/);
});
