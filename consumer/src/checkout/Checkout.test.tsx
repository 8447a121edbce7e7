import { keyValueStore } from '@marevo/device';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { keepLastDeliveryChoice } from '../places/lastDeliveryChoice';
import { openScreen, press, refusal, type SentCall, settle } from '../testing/openScreen';
import { answers, lookIntoCart, openCheckout, PLACES, QUOTE, quote, RICE } from '../testing/pricedCheckout';

it('prices the way home at once, and each other way when it is tapped', async () => {
  const { calls } = await openCheckout();
  expect(screen.getByRole('button', { name: 'Home', selected: true })).toBeTruthy();
  expect(screen.getByText('UGX 95,000')).toBeTruthy();
  await press('FAST');
  await settle();
  expect(screen.getByText('UGX 98,000')).toBeTruthy();
  await press('Deliver to a PUDO near me');
  expect(screen.getByText('UGX 92,000')).toBeTruthy();
  expect(screen.getByText('1.2 km')).toBeTruthy();
  expect(calls('GET /consumer/pudo-stations').map(({ query }) => query)).toEqual(['lat=0.33&lng=32.57']);
  await press('Collect from the store');
  expect(screen.queryByText('Delivery')).toBeNull();
});

it('asks for a price at once, though the places that the cart has read are read again', async () => {
  const given = answers();
  const { calls } = await openScreen('Cart', undefined, given);
  await settle();
  given['GET /consumer/saved-locations'] = () => new Promise(() => undefined);
  fireEvent.press(screen.getByTestId('cart-checkout'));
  await settle();
  expect(calls('POST /consumer/delivery-quote')).not.toHaveLength(0);
});

it('leads to where the place of the order is checked on the map, and shows the price to where it stands then', async () => {
  const [work, home] = PLACES;
  const { given, container } = await openCheckout({
    'GET /consumer/saved-locations': [
      { ...work, confidence: { level: 'NEEDS_REVIEW' } },
      { ...home, confidence: { level: 'HIGH' } },
    ],
    'PUT /consumer/saved-locations/work': {},
  });
  expect(screen.queryByText('Please check this place on the map.')).toBeNull();
  await press('Work');
  screen.getByText('Please check this place on the map.');
  await press('My places');
  await press('More: Work');
  await press('Change place');
  given['GET /consumer/saved-locations'] = [{ ...work, latitude: 0.4 }, home];
  given['POST /consumer/delivery-quote'] = { ...QUOTE, delivery_total: '9000', order_total: '99000' };
  await press('Save place');
  act(() => container.goBack());
  await settle();
  expect(screen.getByTestId('checkout-total')).toHaveTextContent('UGX 99,000');
  expect(screen.queryByText('Please check this place on the map.')).toBeNull();
});

it('tells saved places that could not be read from none, and offers them afterwards', async () => {
  const { given } = await openCheckout({ 'GET /consumer/saved-locations': () => refusal(503, 'Busy') });
  expect(screen.getByText('Could not load the saved places')).toBeTruthy();
  given['GET /consumer/saved-locations'] = [{ ...PLACES[1], reverse_geocoded_text: 'Bombo Road' }];
  await press('Try again');
  expect(screen.getByRole('button', { name: 'Home', selected: true })).toHaveTextContent('HomeBombo Road');
});

it('keeps the options in place while another price is on its way, or when it is refused', async () => {
  await openCheckout({
    'POST /consumer/delivery-quote': (sent: { body: Record<string, unknown> }) =>
      sent.body.deliveryService === 'FAST' ? refusal(409, 'No rider is free.') : quote(sent),
  });
  await press('FAST');
  expect(screen.getAllByText('No rider is free.')).toHaveLength(2);
  await press('Work');
  await settle();
  expect(screen.getAllByText('No rider is free.')).toHaveLength(2);
  await press('STANDARD');
  await settle();
  expect(screen.getByText('UGX 95,000')).toBeTruthy();
});

it('shows what was offered for the last place until the next one has its price, but orders nothing by it', async () => {
  const PRICE = 'POST /consumer/delivery-quote';
  const priced = (sent: { body: Record<string, unknown> }) => ({ ...quote(sent), notices: ['Fresh food'] });
  const { given, calls } = await openCheckout({ [PRICE]: priced });
  /** Whether the old offers are still there, and can be chosen. */
  const offers = () =>
    ['FAST', 'Fresh food'].map((text) =>
      screen.queryByText(text) ? 'open' : screen.queryByText(text, { includeHiddenElements: true }) && 'closed',
    );
  const expectNoPrice = async () => {
    expect(screen.getByTestId('checkout-total')).toHaveTextContent('—');
    await press('Continue to payment');
    expect(calls('POST /consumer/checkout')).toEqual([]);
  };
  let fail = () => {};
  const failure = new Promise((resolve) => (fail = () => resolve(refusal(503, 'Busy'))));
  given[PRICE] = () => failure;
  await press('Work');
  expect(offers()).toEqual(['closed', 'closed']);
  await expectNoPrice();
  given[PRICE] = refusal(503, 'Busy');
  await act(async () => fail());
  await settle();
  screen.getByText('Busy');
  expect(offers()).toEqual(['closed', 'closed']);
  await expectNoPrice();
  given[PRICE] = priced;
  await press('Try again');
  await settle();
  expect(offers()).toEqual(['open', 'open']);

  // What was offered for the old cart is not shown for the new one.
  given['GET /consumer/cart'] = {
    cart: { cart_id: 'c', version: 2, status: 'OPEN' },
    items: [{ ...RICE, quantity: 3 }],
  };
  given[PRICE] = refusal(503, 'Busy');
  await press('Continue to payment');
  await settle();
  screen.getByText('3 × Rice');
  expect(offers()).toEqual([null, null]);
  await expectNoPrice();
});

it('takes a promo code off the total of a place whose first price is still on its way', async () => {
  const PRICE = 'POST /consumer/delivery-quote';
  const code = { code: 'KARIBU', name: 'Welcome', validity: 'Today', discount_amount: '9000' };
  const { given } = await openCheckout({
    'POST /consumer/cart/promo-codes': { payable_before_delivery: '81000', promotions: [code] },
  });
  await press(/^More options/);
  fireEvent.changeText(screen.getByLabelText('Enter a promo code'), 'KARIBU');
  let answer = () => {};
  const late = new Promise<void>((resolve) => (answer = resolve));
  given[PRICE] = (sent: { body: Record<string, unknown> }) => late.then(() => quote(sent));
  await press('Work');
  given[PRICE] = (sent: { body: Record<string, unknown> }) => ({ ...quote(sent), order_total: '86000' });
  await press('Apply');
  answer();
  await settle();
  expect(screen.getByTestId('checkout-total')).toHaveTextContent('UGX 86,000');
});

it('draws only the part that a letter is typed into, and not all of the checkout', async () => {
  await openCheckout();
  for (const name of [/^More options/, 'Add a place', 'Save this place']) await press(name);
  for (const label of ['Enter a promo code', 'Recipient name (optional)', 'Help us find you (optional)']) {
    fireEvent.changeText(screen.getByLabelText(label), 'K');
    const drawn = screen.getByTestId('checkout-total').props;
    fireEvent.changeText(screen.getByLabelText(label), 'KA');
    expect(screen.getByTestId('checkout-total').props).toBe(drawn);
  }
});

it('takes a promo code that ends meanwhile out of the summary, as it is out of the total, and says why', async () => {
  let discount = 9000;
  const { given } = await openCheckout({
    'POST /consumer/delivery-quote': (sent: SentCall) => {
      const priced = quote(sent);
      return { ...priced, order_total: String(Number(priced.order_total) - discount) };
    },
    'GET /consumer/cart/pricing': {
      payable_before_delivery: '81000',
      discount_total: '9000',
      promotions: [{ code: 'KARIBU', name: 'Welcome', validity: 'Today', discount_amount: '9000' }],
      taxes: [],
    },
  });
  screen.getByText('Promo discount');
  discount = 0;
  const removed_promotions = [{ code: 'KARIBU', message: 'It has expired.' }];
  given['GET /consumer/cart/pricing'] = { payable_before_delivery: '90000', promotions: [], removed_promotions };
  await press('Work');
  await settle();
  expect(screen.getByTestId('checkout-total')).toHaveTextContent('UGX 95,000');
  expect(screen.queryByText('Promo discount')).toBeNull();
  screen.getByText('KARIBU: It has expired. It was removed from your order.');
});

it('goes back to the usual service where the chosen one is refused after a look at a pickup point', async () => {
  const priced = (isFastGone: boolean) => (sent: { body: Record<string, unknown> }) => {
    if (sent.body.pudoStationId) return { ...quote(sent), service_options: undefined };
    return isFastGone && sent.body.deliveryService === 'FAST' ? refusal(409, 'No rider is free.') : quote(sent);
  };
  const { given } = await openCheckout({ 'POST /consumer/delivery-quote': priced(false) });
  await press('FAST');
  await press('Deliver to a PUDO near me');
  // The customer takes more on their own phone.
  given['GET /consumer/cart'] = {
    cart: { cart_id: 'c', version: 2, status: 'OPEN' },
    items: [{ ...RICE, quantity: 3 }],
  };
  given['POST /consumer/delivery-quote'] = priced(true);
  await press('Continue to payment');
  await press('Deliver to my door');
  await settle();
  expect(screen.getByRole('button', { name: 'Continue to payment' })).toBeEnabled();
});

it('reads the prices of all ways again that could not be read', async () => {
  const { given } = await openCheckout({ 'POST /consumer/delivery-quote': refusal(503, 'Busy') });
  expect(screen.getAllByText(/Check delivery price$/)).toHaveLength(2);
  given['POST /consumer/delivery-quote'] = quote;
  await press('Try again');
  await settle();
  screen.getByText(/^Fastest · UGX 5,000$/);
  screen.getByText(/^Cheaper.* · UGX 2,000$/);
});

it('has an empty cart once another phone has ordered it, and no price that is refused for ever', async () => {
  const { given } = await openCheckout();
  given['GET /consumer/cart'] = { cart: null };
  given['POST /consumer/delivery-quote'] = refusal(409, 'The cart is empty.');
  await press('Work');
  await settle();
  screen.getByText('Your cart is empty.');
  screen.getByText(/^The cart is empty now\. It may have been ordered on another phone\./);
  expect(screen.queryByText('UGX 0')).toBeNull();
  expect(screen.queryByText('The cart is empty.')).toBeNull();
});

it('asks for no choices once the cart is empty', async () => {
  await openCheckout({ 'GET /consumer/cart': { cart: null } });
  screen.getByText('Your cart is empty.');
  expect(screen.queryByText('How will you get it?')).toBeNull();
});

/** Goods from other cities wait in the town of this place. */
const TO_HOME = { 'GET /consumer/delivery-location': { active: PLACES[1] } };

it('still offers the way between cities where the door is refused', async () => {
  await openCheckout({
    ...TO_HOME,
    'GET /consumer/pudo-stations': [],
    'POST /consumer/delivery-quote': (sent: { body: Record<string, unknown> }) =>
      sent.body.deliverySavedLocationId === 'work' ? refusal(409, 'Too far.') : { ...quote(sent), inter_city: true },
  });
  await press('Work');
  await press('Collect at the Marevo PUDO');
  await settle();
  await press('Deliver to my door');
  await settle();
  expect(screen.getAllByText('Too far.')).toHaveLength(2);
  expect(screen.getByTestId('mode-PUDO_TRANSFER')).toBeTruthy();
});

it('offers no pickup point of the own town for an order that goes to another one, or if nobody knows that town', async () => {
  const { given, queries } = await openCheckout({
    ...TO_HOME,
    'GET /consumer/saved-locations': [
      ...PLACES,
      { ...PLACES[0], saved_location_id: 'aunt', label: 'Aunt', latitude: 2.77 },
    ],
    'POST /consumer/delivery-quote': (sent: SentCall) => ({ ...quote(sent), inter_city: true }),
  });
  const isOffered = () => screen.queryByTestId('mode-PUDO_TRANSFER') !== null;
  expect(isOffered()).toBe(true);
  await press('Aunt');
  await settle();
  expect(isOffered()).toBe(false);
  await press('Work');
  await settle();
  expect(isOffered()).toBe(true);
  given['GET /consumer/delivery-location'] = { active: null, basis: 'WARD' };
  await act(() => queries.invalidateQueries());
  expect(isOffered()).toBe(false);
});

it('still offers it where its own price has failed, too, after a change of the cart', async () => {
  const { given } = await openCheckout({
    ...TO_HOME,
    'GET /consumer/pudo-stations': [],
    'POST /consumer/delivery-quote': (sent: { body: Record<string, unknown> }) => ({
      ...quote(sent),
      inter_city: true,
    }),
  });
  await press('Collect at the Marevo PUDO');
  await settle();
  given['GET /consumer/cart'] = {
    cart: { cart_id: 'c', version: 2, status: 'OPEN' },
    items: [{ ...RICE, quantity: 3 }],
  };
  given['POST /consumer/delivery-quote'] = ({ body }: { body: Record<string, unknown> }) =>
    body.fulfillmentMode ? refusal(503, 'Busy') : refusal(409, 'Too far.');
  await press('Continue to payment');
  await settle();
  await press('Deliver to my door');
  await settle();
  expect(screen.getAllByText('Too far.')).toHaveLength(2);
  screen.getByTestId('mode-PUDO_TRANSFER');
});

it('lets a day be taken back where none can be chosen', async () => {
  const slots = [{ day: 'd1', start: 's1', label: 'Mon 4 Jan, 10:00 to 12:00' }];
  await openCheckout({
    'POST /consumer/delivery-quote': (sent: { body: Record<string, unknown> }) => ({
      ...quote(sent),
      schedule_slots: sent.body.deliverySavedLocationId === 'home' ? slots : [],
    }),
  });
  await press('Choose a day and time');
  await press('Work');
  await settle();
  await press('As soon as possible');
  expect(screen.queryByText('When to deliver')).toBeNull();
});

describe('after a look into the cart', () => {
  it('still goes to a place that was not saved, and waits for the promo code that was typed', async () => {
    const shop = await openCheckout();
    await press('Deliver here');
    await press('FAST');
    await press(/^More options/);
    fireEvent.changeText(screen.getByLabelText('Enter a promo code'), 'KARIBU');
    shop.sent.length = 0;
    await lookIntoCart(shop);
    const quoted = shop.calls('POST /consumer/delivery-quote').map(({ body }) => body);
    expect(quoted[0]).toMatchObject({ deliveryCoordinates: {}, deliveryService: 'FAST' });
    expect(screen.getByRole('button', { name: 'Continue to payment' })).toBeDisabled();
    fireEvent.changeText(screen.getByLabelText('Enter a promo code'), '');
    expect(screen.getByRole('button', { name: 'Continue to payment' })).toBeEnabled();
  });

  it('brings what is left as usual once the goods that a van was chosen for are gone', async () => {
    const PRICE = 'POST /consumer/delivery-quote';
    const cement = { ...RICE, cart_item_id: 'b', merchant_product_id: 'cement', productName: 'Cement' };
    const cartOf = (items: object[]) => ({ cart: { cart_id: 'c', version: items.length, status: 'OPEN' }, items });
    const vehicle_options = [{ preference: 'VAN', label: 'Van', delivery_total: '25000' }];
    const shop = await openCheckout({
      'GET /consumer/cart': cartOf([RICE, cement]),
      'GET /consumer/pudo-stations': [],
      [PRICE]: (sent: SentCall) => ({ ...quote(sent), vehicle_options }),
    });
    await press('Van');
    const wanted = () => shop.calls(PRICE).at(-1)?.body.deliveryVehiclePreference;
    expect(wanted()).toBe('VAN');
    Object.assign(shop.given, { 'GET /consumer/cart': cartOf([RICE]), [PRICE]: quote });
    await lookIntoCart(shop);
    expect(wanted()).toBe('AUTO');
    expect(screen.getByRole('button', { name: /^More options/ })).toBeCollapsed();
  });

  it('asks for another time where the chosen one is gone', async () => {
    const slot = { day: 'd1', start: 's1', label: 'Mon 4 Jan, 10:00 to 12:00' };
    const shop = await openCheckout({
      'POST /consumer/delivery-quote': (sent: { body: Record<string, unknown> }) => ({
        ...quote(sent),
        schedule_slots: [slot],
      }),
    });
    await press('Choose a day and time');
    await press('Day');
    fireEvent.press(screen.getByRole('menuitem', { name: 'Mon 4 Jan' }));
    await press('Time');
    fireEvent.press(screen.getByRole('menuitem', { name: '10:00 to 12:00' }));
    await settle();
    shop.given['POST /consumer/delivery-quote'] = (sent: { body: Record<string, unknown> }) =>
      sent.body.deliverySlotStart
        ? refusal(409, 'This delivery time is no longer available.')
        : { ...quote(sent), schedule_slots: [{ ...slot, start: 's2' }] };
    await lookIntoCart(shop);
    expect(screen.getByText('Choose a day and a time to see the delivery cost for it.')).toBeTruthy();
  });
});

it('says when a meal comes, and why it costs more at night, unless its price is not known or its restaurant brings it', async () => {
  const meal = { ...RICE, isRestaurant: true, merchantId: 'm' };
  const estimate = { earliest: '2026-12-30T17:37:00Z', latest: '2026-12-30T17:47:00Z' };
  const answer = (sent: { body: Record<string, unknown> }) => ({
    ...quote(sent),
    merchant_provided_delivery: { available: true, delivery_total: '3000' },
    timing_options: [{ timing: 'ASAP', label: 'As soon as possible', after_hours: true, delivery_total: '9000' }],
    service_options: [{ service: 'STANDARD', label: 'Standard', delivery_total: '9000', available: true, estimate }],
  });
  const { given } = await openCheckout({
    'GET /consumer/cart': { cart: { cart_id: 'c', version: 1, status: 'OPEN' }, items: [meal] },
    'POST /consumer/delivery-quote': answer,
  });
  const told = /^Delivered now, outside daytime hours\sEstimated: .*20:37.*\sStandard: UGX 9,000$/;
  screen.getByText(told);
  given['POST /consumer/delivery-quote'] = refusal(422, 'Too far from the restaurant.');
  await press('Work');
  expect(screen.queryByText(told)).toBeNull();
  given['POST /consumer/delivery-quote'] = answer;
  await press('Home');
  screen.getByText(told);
  await press(/^Delivered by the merchant/);
  expect(screen.queryByText(told)).toBeNull();
});

it('names neither a free delivery nor prices by the hour beside one that the merchant brings itself', async () => {
  await openCheckout({
    'POST /consumer/delivery-quote': (sent: { body: Record<string, unknown> }) => ({
      ...quote(sent),
      merchant_free_delivery: { total: '5000' },
      merchant_provided_delivery: { available: true, delivery_total: '3000' },
      timing_options: [
        { timing: 'ASAP', label: 'As soon as possible', delivery_total: '9000' },
        { timing: 'NEXT_DAY', label: 'Tomorrow morning', delivery_total: '5000' },
      ],
      schedule_slots: [{ day: 'd1', start: 's1', label: 'Mon 4 Jan, 10:00 to 12:00' }],
      scheduled_slot: { label: 'Mon 4 Jan, 10:00 to 12:00' },
    }),
  });
  expect(screen.getByText('Free delivery from the merchant')).toBeTruthy();
  screen.getByText('UGX 4,000');
  await press(/^Delivered by the merchant/);
  expect(screen.queryByText('Free delivery from the merchant')).toBeNull();
  expect(screen.queryByText('UGX 4,000')).toBeNull();
  expect(screen.getByTestId('mode-DOOR')).toHaveTextContent(/UGX 3,000$/);
  await press('Choose a day and time');
  await press('Day');
  fireEvent.press(screen.getByRole('menuitem', { name: 'Mon 4 Jan' }));
  await press('Time');
  fireEvent.press(screen.getByRole('menuitem', { name: '10:00 to 12:00' }));
  await settle();
  screen.getByText('Delivery Mon 4 Jan, 10:00 to 12:00. Delivery times are estimates, not guarantees.');
});

it('starts with the way the last order came, but only with a pickup point that is still there', async () => {
  const cart = answers()['GET /consumer/cart'];
  const { calls } = await openCheckout({
    'GET /consumer/cart': async () => {
      await keepLastDeliveryChoice('customer-1', { mode: 'PUDO', pudoStationId: 'closed' });
      return cart;
    },
  });
  expect(screen.getByText('UGX 92,000')).toBeTruthy();
  expect(calls('POST /consumer/delivery-quote').map(({ body }) => body.pudoStationId)).not.toContain('closed');
});

it('brings a meal although a slow phone tells only then how the goods before it were fetched', async () => {
  const { container, given, queries } = await openCheckout();
  act(() => container.goBack());
  let tell = (_: string) => {};
  jest.mocked(keyValueStore.getItem).mockReturnValueOnce(new Promise((resolve) => (tell = resolve)));
  act(() => container.navigate('Checkout'));
  await settle();
  const meal = { ...RICE, cart_item_id: 'meal', isRestaurant: true, merchantId: 'r' };
  given['GET /consumer/cart'] = { cart: { cart_id: 'c', version: 2, status: 'OPEN' }, items: [meal] };
  await act(() => queries.invalidateQueries({ queryKey: ['cart'] }));
  await act(async () => tell(JSON.stringify({ mode: 'MERCHANT' })));
  screen.getByRole('button', { name: 'Bring my food', selected: true });
});
