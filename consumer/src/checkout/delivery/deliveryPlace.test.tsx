import { location } from '@marevo/device';
import { answers as phone } from '@marevo/device/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { keepLastDeliveryChoice } from '../../places/lastDeliveryChoice';
import { press, refusal, type SentCall, settle, tapMap } from '../../testing/openScreen';
import { answers, lookIntoCart, openCheckout, PLACES, quote, RICE } from '../../testing/pricedCheckout';

it('waits for the position of the agent, also after a look into the cart, unless another place is tapped', async () => {
  const shop = await openCheckout();
  const pay = () => screen.getByRole('button', { name: 'Continue to payment' });
  /** Taps "Deliver here", and returns a function that lets the phone find its position or give up. */
  const deliverHere = async () => {
    let answer = (_: unknown) => undefined as unknown;
    const position = new Promise((resolve) => (answer = resolve as typeof answer));
    jest.mocked(location.currentPosition).mockReturnValueOnce(position as ReturnType<typeof location.currentPosition>);
    await press('Deliver here');
    return async (found: unknown) => {
      answer(found);
      await settle();
    };
  };
  const answer = await deliverHere();
  await lookIntoCart(shop);
  expect(screen.getByText('Finding your location…')).toBeTruthy();
  expect(pay()).toBeDisabled();
  await press('Work');
  expect(pay()).toBeEnabled();
  await answer({ latitude: 0.3, longitude: 32.6 });
  expect(screen.getByRole('button', { name: 'Work' })).toBeSelected();

  await (await deliverHere())(Promise.reject(new Error('No position within the time limit.')));
  expect(screen.getByText(/^Could not find your location/)).toBeTruthy();
  expect(pay()).toBeEnabled();
  await press('Deliver here');
  expect(screen.getByRole('button', { name: 'Add a place' })).toBeSelected();
  expect(screen.queryByText(/^Could not find your location/)).toBeNull();

  // The agent is told once, even if they had left the page when the phone gave up.
  const giveUp = await deliverHere();
  act(() => shop.container.goBack());
  await giveUp(Promise.reject(new Error('No position within the time limit.')));
  for (const times of [1, 0]) {
    await lookIntoCart(shop);
    expect(screen.queryAllByText(/^Could not find your location/)).toHaveLength(times);
  }
});

it('leaves the map open on which a place is marked while the position of the agent is looked for', async () => {
  await openCheckout();
  await press('Add a place');
  let answer = (_: unknown) => undefined as unknown;
  const position = new Promise((resolve) => (answer = resolve as typeof answer));
  jest.mocked(location.currentPosition).mockReturnValueOnce(position as ReturnType<typeof location.currentPosition>);
  await press('Deliver here');
  await press('Choose on map');
  // Three taps zoom in.
  for (let tap = 0; tap < 4; tap++) tapMap('location-use-map');
  answer({ latitude: 0.3, longitude: 32.6 });
  await settle();
  screen.getByText('Is the red mark in the right place?');
  expect(screen.getByRole('button', { name: 'Continue to payment' })).toBeDisabled();
});

it('closes the map once the agent is found, also at the same spot as before', async () => {
  await openCheckout();
  await press('Deliver here');
  await press('Choose on map');
  for (let tap = 0; tap < 4; tap++) tapMap('location-use-map');
  await press('Deliver here');
  await settle();
  expect(screen.queryByText('Is the red mark in the right place?')).toBeNull();
  expect(screen.getByRole('button', { name: 'Continue to payment' })).toBeEnabled();
});

it('keeps what is being saved of the place where the agent stands, and chooses the one that is saved there', async () => {
  await openCheckout();
  const deliverHere = async (latitude: number) => {
    phone.position = { latitude, longitude: 32.61, accuracyMeters: 20 };
    await press('Deliver here');
    await settle();
  };
  await deliverHere(0.355);
  await press('Save this place');
  await press('School');
  fireEvent.changeText(screen.getByLabelText('Help us find you (optional)'), 'Blue gate');
  // Indoors, a phone finds a slightly different spot each time.
  await deliverHere(0.356);
  expect(screen.getByLabelText('Help us find you (optional)')).toHaveProp('value', 'Blue gate');
  expect(screen.getByRole('button', { name: 'School' })).toBeSelected();
  await deliverHere(0.365);
  expect(screen.queryByLabelText('Help us find you (optional)')).toBeNull();

  phone.position = { latitude: 0.3302, longitude: 32.5702 };
  await press('Deliver here');
  await settle();
  expect(screen.getByRole('button', { name: 'Home' })).toBeSelected();
});

it('waits for the place that was chosen on "My places" just before, and tells there if it is refused', async () => {
  let answer = (_: unknown) => undefined as unknown;
  const { container, calls } = await openCheckout({
    'GET /consumer/delivery-location': { active: { saved_location_id: 'home' } },
    'PUT /consumer/delivery-location': () => new Promise((resolve) => (answer = resolve)),
  });
  const pay = () => screen.getByRole('button', { name: 'Continue to payment' });
  const deliverToWork = async () => {
    act(() => container.navigate('Home'));
    act(() => container.navigate('SavedLocations'));
    await settle();
    await press('Deliver here');
    act(() => container.navigate('Checkout'));
    await settle();
    await settle();
    expect(pay()).toBeDisabled();
    screen.getByText('Saving your place…');
  };
  await deliverToWork();
  await act(async () => void answer(refusal(409, 'Not now.')));
  await settle();
  screen.getByText('Not now.');
  expect(pay()).toBeEnabled();

  await deliverToWork();
  expect(screen.queryByText('Not now.')).toBeNull();
  await act(async () => void answer({ active: { saved_location_id: 'work' } }));
  await settle();
  await settle();
  await press('Continue to payment');
  expect(calls('POST /consumer/checkout').map(({ body }) => body.deliverySavedLocationId)).toEqual(['work']);
});

it('asks where to deliver once the customer has removed the place at which somebody was to wait', async () => {
  const [WORK, HOME] = PLACES;
  const { given, queries } = await openCheckout({ 'GET /consumer/delivery-location': { active: WORK } });
  await press(/^More options/);
  fireEvent.changeText(screen.getByLabelText('Recipient name (optional)'), 'Sister Agnes');
  given['GET /consumer/saved-locations'] = [HOME];
  given['GET /consumer/delivery-location'] = { active: null };
  await act(() => queries.invalidateQueries());
  await settle();
  screen.getByText('Choose where to deliver to continue.');
});

it('finds the pickup points near a place that is chosen on the way', async () => {
  const { calls, given } = await openCheckout({
    'GET /consumer/saved-locations': PLACES.slice(0, 1),
    'GET /consumer/pudo-stations': () => refusal(502, 'Down'),
  });
  await press('Deliver to a PUDO near me');
  expect(screen.getByText('Choose a place to see the pickup points near it.')).toBeTruthy();
  expect(calls('GET /consumer/pudo-stations')).toEqual([]);
  await press('Work');
  given['GET /consumer/pudo-stations'] = [];
  await press('Try again');
  expect(screen.getByText(/^No PUDO is near you yet/)).toBeTruthy();
  expect(screen.getByText('Choose another way to get your order.')).toBeTruthy();
  given['GET /consumer/pudo-stations'] = answers()['GET /consumer/pudo-stations'];
  await press('Add a place');
  await press('Use my location');
  await settle();
  expect(screen.getByText('UGX 92,000')).toBeTruthy();
});

const PICKUP = 'Deliver to a PUDO near me';

it('goes on with the pickup point of the last order while the customer has no place', async () => {
  const shop = await openCheckout({
    'GET /consumer/saved-locations': [],
    'POST /consumer/checkout': () => {
      shop.given['GET /consumer/cart'] = { cart: { cart_id: 'next', version: 1, status: 'OPEN' }, items: [RICE] };
      return { order: { order_id: 'o1' } };
    },
  });
  await press(PICKUP);
  await press('Add a place');
  await press('Use my location');
  await settle();
  screen.getByText('1.2 km');
  await press('Continue to payment');
  await settle();

  await lookIntoCart(shop);
  expect(screen.getByRole('button', { name: 'Wandegeya' })).toBeSelected();
  screen.getByText('You collect at Wandegeya');
  screen.getByText('To collect somewhere else, choose a place near there.');
  expect(screen.queryByText('1.2 km')).toBeNull();
  // Whoever is named to receive the order waits there, also after a look into the cart.
  await press(/^More options/);
  fireEvent.changeText(screen.getByLabelText('Recipient name (optional)'), 'Sister Agnes');
  await lookIntoCart(shop);
  screen.getByText('Sister Agnes collects at Wandegeya');

  await press('Add a place');
  screen.getByText('Choose a PUDO to continue.');
  shop.given['POST /consumer/delivery-quote'] = refusal(409, 'Wandegeya is full.');
  await shop.queries.invalidateQueries({ queryKey: ['delivery-quote'] });
  await press('Wandegeya');
  await settle();
  expect(screen.getByTestId('mode-PUDO')).toHaveTextContent(/Choose another pickup point$/);
});

it.each<[string, object]>([
  ['has a place, but none in use', { 'GET /consumer/saved-locations': PLACES.slice(0, 1) }],
  ['has chosen a place for all orders', { 'GET /consumer/delivery-location': { active: PLACES[0] } }],
  ['may have places that could not be read', { 'GET /consumer/saved-locations': refusal(503, 'Busy') }],
  ['may have chosen a place for all orders', { 'GET /consumer/delivery-location': refusal(503, 'Busy') }],
])('asks where to collect if the customer %s', async (_, known) => {
  const cart = answers()['GET /consumer/cart'];
  const pudoStation = { station_id: 's1', operator_name: 'Wandegeya', address: 'Bombo Road' };
  await openCheckout({
    'GET /consumer/saved-locations': [],
    ...known,
    'GET /consumer/cart': async () => {
      await keepLastDeliveryChoice('customer-1', { mode: 'PUDO', pudoStationId: 's1', pudoStation });
      return cart;
    },
  });
  expect(screen.getByRole('button', { name: PICKUP })).toBeSelected();
  expect(screen.queryByText('Wandegeya')).toBeNull();
});

it('leaves the order to the merchant again after a look at a place where the merchant does not deliver', async () => {
  await openCheckout({
    'POST /consumer/delivery-quote': (sent: SentCall) => ({
      ...quote(sent),
      merchant_provided_delivery: { available: sent.body.deliverySavedLocationId === 'home', delivery_total: '2500' },
    }),
  });
  await press(/^Delivered by the merchant/);
  for (const [place, total] of [
    ['Work', 'UGX 95,000'],
    ['Home', 'UGX 92,500'],
  ] as const) {
    await press(place);
    await settle();
    expect(screen.getByTestId('checkout-total')).toHaveTextContent(total);
  }
});

it('shows a few of many pickup points, and the one that was searched for', async () => {
  const points = Array.from({ length: 60 }, (_, at) => ({
    station_id: `s${at}`,
    operator_name: `Point ${at}`,
    address: 'Bombo Road',
    distance_meters: 400 + at * 100,
  }));
  const { calls } = await openCheckout({ 'GET /consumer/pudo-stations': points });
  await press('Deliver to a PUDO near me');
  expect(screen.getAllByText(/^Point/)).toHaveLength(3);
  await press('Where will you collect?');
  fireEvent.changeText(screen.getByLabelText(/^Search/), 'Gulu');
  expect(screen.getByText(/another town, add a place there under "Deliver to my door"/)).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText(/^Search/), 'Point 41');
  fireEvent.press(screen.getByText('Point 41 · Bombo Road'));
  await settle();
  expect(screen.getAllByText(/^Point \d+$/)).toHaveLength(4);
  expect(screen.getByRole('button', { name: 'Point 41' })).toBeSelected();
  expect(calls('POST /consumer/delivery-quote').at(-1)?.body.pudoStationId).toBe('s41');
});
