import { answers as phone } from '@marevo/device/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { keepLastDeliveryChoice } from '../places/lastDeliveryChoice';
import { openScreen, press, settle } from '../testing/openScreen';
import { answers, lookIntoCart, openCheckout, PLACES, RICE } from '../testing/pricedCheckout';

const AIRTIME = { ...RICE, cart_item_id: 'b', merchant_product_id: 'airtime', productName: 'Airtime' };
const cartOf = (...items: object[]) => ({ cart: { cart_id: 'c', version: 1, status: 'OPEN' }, items });
const NO_PLACE = {
  'GET /consumer/saved-locations': [],
  'GET /consumer/listings/airtime/offer': { product_type: 'DIGITAL', digital: {} },
  'GET /consumer/listings/rice/offer': { product_type: 'PHYSICAL' },
};
const continues = () => screen.getByRole('button', { name: 'Continue to payment' });

it('asks a customer without a place for none if only codes are bought, and for one with the next goods', async () => {
  const shop = await openCheckout({
    ...NO_PLACE,
    'GET /consumer/cart': cartOf(AIRTIME),
    'POST /consumer/checkout': () => {
      shop.given['GET /consumer/cart'] = { ...cartOf(RICE), cart: { cart_id: 'next', version: 1, status: 'OPEN' } };
      return { order: { order_id: 'o1' } };
    },
  });
  screen.getByText('Codes come with the order');
  expect(screen.queryByText(/delivery PIN/)).toBeNull();
  await press('Continue to payment');
  await settle();
  expect(shop.calls('POST /consumer/checkout')).toHaveLength(1);
  screen.getByText('Pay only in Marevo.');
  expect(screen.queryByText(/PIN/)).toBeNull();

  await lookIntoCart(shop);
  expect(screen.getByTestId('mode-DOOR')).toBeSelected();
  screen.getByText(/delivery PIN/);
  expect(continues()).toBeDisabled();
});

it('asks where to deliver what is added to codes', async () => {
  const shop = await openCheckout({ ...NO_PLACE, 'GET /consumer/cart': cartOf(AIRTIME) });
  expect(continues()).toBeEnabled();
  shop.given['GET /consumer/cart'] = cartOf(AIRTIME, RICE);
  await lookIntoCart(shop);
  expect(screen.getByTestId('mode-DOOR')).toBeSelected();
  expect(continues()).toBeDisabled();
});

it('asks neither how nor where to bring codes, and waits for nothing that was begun for other goods', async () => {
  const shop = await openCheckout({ ...NO_PLACE, 'GET /consumer/saved-locations': PLACES });
  phone.position = new Promise(() => undefined) as never;
  await press('Deliver here');
  expect(continues()).toBeDisabled();
  shop.given['GET /consumer/cart'] = cartOf(AIRTIME);
  await lookIntoCart(shop);
  expect(screen.queryByText('How will you get it?')).toBeNull();
  await press('Continue to payment');
  expect(shop.calls('POST /consumer/checkout')).toMatchObject([{ body: { fulfillmentType: 'PICKUP' } }]);
});

it('has nothing brought to who was to receive other goods, once only codes are left', async () => {
  const shop = await openCheckout({
    ...NO_PLACE,
    'GET /consumer/saved-locations': PLACES,
    'GET /consumer/cart': cartOf(AIRTIME, RICE),
  });
  await press(/^More options/);
  fireEvent.changeText(screen.getByLabelText('Recipient name (optional)'), 'Agnes');
  shop.given['GET /consumer/cart'] = cartOf(AIRTIME);
  await lookIntoCart(shop);
  expect(screen.queryByText('How will you get it?')).toBeNull();
  await press('Continue to payment');
  expect(shop.calls('POST /consumer/checkout')).toMatchObject([{ body: { fulfillmentType: 'PICKUP' } }]);
});

it.each<[string, object]>([
  ['a code beside it', { product_type: 'PHYSICAL', digital: {} }],
  ['an appointment', { product_type: 'SERVICE', digital: {}, service: { cancellation_terms: 'Free' } }],
])('asks where to bring what has %s', async (_, offer) => {
  await openCheckout({
    ...NO_PLACE,
    'GET /consumer/cart': cartOf(AIRTIME),
    'GET /consumer/listings/airtime/offer': offer,
  });
  expect(continues()).toBeDisabled();
});

it('keeps the field for who receives a code while it is used, though the phone learns only then that it is one', async () => {
  let tell = (_offer: object): void => undefined;
  await openCheckout({
    ...NO_PLACE,
    'GET /consumer/cart': cartOf(AIRTIME),
    'GET /consumer/listings/airtime/offer': () => new Promise((resolve) => (tell = resolve)),
  });
  await press(/^More options/);
  const name = () => screen.getByLabelText('Recipient name (optional)');
  fireEvent.changeText(name(), 'Agnes');
  tell({ product_type: 'DIGITAL', digital: {} });
  await settle();
  expect(name()).toHaveDisplayValue('Agnes');
  fireEvent.changeText(name(), '');
  await settle();
  expect(name()).toHaveDisplayValue('');
});

it('brings no airtime to the home of a customer who has looked at its page, and reads nothing more for that', async () => {
  const type = 'GET /consumer/listings/airtime/offer';
  const given = answers({ 'GET /consumer/cart': cartOf(AIRTIME), [type]: NO_PLACE[type] });
  const page = { productId: 'airtime', merchantProductId: 'airtime' };
  const { calls, container } = await openScreen('ProductDetail', page, given);
  // The place for goods was chosen on "My places".
  await keepLastDeliveryChoice('customer-1', { mode: 'DOOR', chosenAt: Date.now() });
  act(() => container.goBack());
  await settle();
  act(() => container.navigate('Checkout'));
  await settle();
  await settle();
  screen.getByText('Codes come with the order');
  expect(continues()).toBeEnabled();
  expect(calls(type)).toHaveLength(1);
});
