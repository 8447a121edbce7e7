import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

test('each way to get the cart has its price, which adds up with what the cart costs', async () => {
  const { call, pull } = await sandbox.open('two customers');
  const { body } = await call('POST', '/auth/dev-login', { body: { actorType: 'CUSTOMER', phone: '0772 345 678' } });
  const customer = { token: body.token };
  const quote = async (request: object) =>
    (await call('POST', '/consumer/delivery-quote', { ...customer, body: request })).body;
  const [home] = (await call('GET', '/consumer/saved-locations', customer)).body;
  const { payable_before_delivery: payable } = (await call('GET', '/consumer/cart/pricing', customer)).body;

  const door = await quote({ deliverySavedLocationId: home.saved_location_id, deliveryTiming: 'ASAP' });
  expect(door).toMatchObject({ delivery_total: '5000', order_total: String(Number(payable) + 5000) });
  await pull('fill-cart', { goods: { 'beef-1-kg--nakasero-fresh': 30 } });
  expect(await quote({ deliverySavedLocationId: home.saved_location_id })).toMatchObject({ delivery_total: '7000' });
  const [slot] = door.schedule_slots;
  const later = { deliverySavedLocationId: home.saved_location_id, deliverySlotStart: slot.start };
  const { scheduled_slot, service_options } = await quote(later);
  const starts = service_options.map((one: { estimate: { earliest: string } }) => one.estimate.earliest);
  expect([scheduled_slot.label, ...new Set(starts)]).toEqual([slot.label, slot.start]);
  await pull('skip-time', { seconds: 5 * 24 * 3600 });
  expect(await quote(later)).toMatchObject({ error: 'This delivery time is no longer available.' });

  const near = `/consumer/pudo-stations?lat=${home.latitude}&lng=${home.longitude}`;
  const [station] = (await call('GET', near, customer)).body;
  expect(station.operator_name).toBe('Wandegeya Pickup Point');
  const pickup = { fulfillmentMode: 'PUDO_PICKUP', pudoStationId: station.station_id };
  expect(await quote(pickup)).toMatchObject({ delivery_total: '2000' });
});

test('a delivery is priced by where it goes, not by where its customer lives', async () => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  await pull('fill-cart', { goods: { 'sugar-1-kg--kasozi': 1 } });
  const [home] = await get('/saved-locations');
  const quote = async (request: object) => {
    const { delivery_total, inter_city, service_by_merchant } = (await send('POST', '/delivery-quote', request)).body;
    return [delivery_total, inter_city, service_by_merchant[0].from_another_city];
  };
  const point = (lat: number, lng: number) => quote({ deliveryCoordinates: { lat, lng } });
  expect(await quote({ deliverySavedLocationId: home.saved_location_id })).toEqual(['5000', false, false]);
  expect(await point(0.354, 32.61)).toEqual(['5000', false, false]);
  const far = ['17000', true, true];
  expect([await point(2.77, 32.3), await point(0.353, 32.755)]).toEqual([far, far]);
  const inJinja = { fulfillmentMode: 'PUDO_PICKUP', pudoStationId: 'pudo-jinja' };
  expect(await quote(inJinja)).toEqual(['2000', true, true]);
  const inGulu = { deliveryCoordinates: { lat: 2.77, lng: 32.3 } };
  const { schedule_slots, service_options } = (await send('POST', '/delivery-quote', inGulu)).body;
  // Nobody promises goods for a day on which they are still on the road.
  expect(Date.parse(schedule_slots[0].start)).toBeGreaterThanOrEqual(Date.parse(service_options[0].estimate.earliest));
  const inBerlin = { deliveryCoordinates: { lat: 52.52, lng: 13.4 } };
  expect(await send('POST', '/delivery-quote', inBerlin)).toMatchObject({ status: 409 });
});

test('a shop brings its goods itself, and goods of a second shop may come from the first', async () => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  const [home] = await get('/saved-locations');
  const door = { fulfillmentType: 'DELIVERY', deliverySavedLocationId: home.saved_location_id };
  const quote = async () => (await send('POST', '/delivery-quote', door)).body;
  expect(await quote()).toMatchObject({
    merchant_provided_delivery: null,
    nearer_alternatives: [{ alternative_merchant_product_id: 'sugar-1-kg--nakasero-fresh', quantity: 2 }],
  });

  // Both shops sell both goods, but one of the shops is in Gulu.
  await pull('fill-cart', { goods: { 'dry-beans-1-kg--kasozi': 1, 'salt-1-kg--pece-traders': 1 } });
  expect(await quote()).toMatchObject({
    nearer_alternatives: [{ alternative_merchant_product_id: 'salt-1-kg--kasozi' }],
  });

  // The only shop of the cart is in Gulu, and one in Kampala sells the same.
  await pull('fill-cart', { goods: { 'salt-1-kg--pece-traders': 1 } });
  expect(await quote()).toMatchObject({
    nearer_alternatives: [{ alternative_merchant_product_id: 'salt-1-kg--kasozi', why: 'NEARBY' }],
  });

  // Both shops sell the iron, both are in Kampala, and the second one asks more for it.
  await pull('fill-cart', { goods: { 'steam-iron--kasozi': 1, 'fast-charger-with-cable--phone-centre': 1 } });
  expect(await quote()).toMatchObject({ nearer_alternatives: [] });

  // The second shop sells this phone only as a used one.
  await pull('fill-cart', { goods: { 'kirabo-plus-128-gb--phone-clinic': 1, 'super-rice-5-kg--owino': 1 } });
  expect(await quote()).toMatchObject({ nearer_alternatives: [] });

  await pull('fill-cart', { goods: { 'sugar-1-kg--kasozi': 2 } });
  const byShop = await quote();
  expect(byShop).toMatchObject({
    merchant_provided_delivery: { available: true, delivery_total: '3000' },
    nearer_alternatives: [],
  });
  const { order } = (await send('POST', '/checkout', { ...door, merchantProvidedDelivery: true })).body;
  expect(await get(`/orders/${order.order_id}`)).toMatchObject({ delivery: { total: '3000' } });
  const [{ estimate }] = (await get(`/orders/${order.order_id}/tracking`)).parcels;
  expect(estimate).toMatchObject(byShop.service_options[0].estimate);
});

test('what was ordered on a truck comes on a truck', async () => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  await pull('fill-cart', { goods: { 'plaster-sand-1-tonne--kabalagala-builders': 1 } });
  const [{ saved_location_id: deliverySavedLocationId }] = await get('/saved-locations');
  const door = { fulfillmentType: 'DELIVERY', deliverySavedLocationId, deliveryVehiclePreference: 'TRUCK' };
  const { delivery_quote } = (await send('POST', '/delivery-quote', door)).body;
  const { order } = (await send('POST', '/checkout', { ...door, deliveryQuoteRef: delivery_quote.ref })).body;
  await pull('update-order', { state: 'OUT_FOR_DELIVERY', payment: 'PAID' });
  const { deliveries } = await get(`/orders/${order.order_id}/delivery-partner`);
  expect(deliveries).toMatchObject([{ current_partner: { vehicle_type: 'Truck' } }]);
});

test('in a large city, the night costs more than tomorrow, and a pickup point may be full', async () => {
  const { send, get, pull } = await sandbox.assist('shopping in a large city', '/consumer');
  const places = await get('/saved-locations');
  expect(places.map(({ confidence }: { confidence: unknown }) => confidence)).toEqual([
    ...[null, null, null, null],
    { level: 'NEEDS_REVIEW' },
  ]);
  const door = { fulfillmentType: 'DELIVERY', deliverySavedLocationId: places[0].saved_location_id };
  const quote = async (request: object) => (await send('POST', '/delivery-quote', request)).body;
  const { timing_options, service_by_merchant } = await quote({ ...door, deliveryTiming: 'ASAP' });
  expect(timing_options).toMatchObject([{ after_hours: true, delivery_total: '9000' }, { delivery_total: '5000' }]);
  expect(service_by_merchant).toContainEqual(expect.objectContaining({ merchant_city: 'Kampala' }));
  expect(await quote({ ...door, deliveryTiming: timing_options[1].timing })).toMatchObject({ delivery_total: '5000' });

  const stations = await get(`/pudo-stations?lat=${places[0].latitude}&lng=${places[0].longitude}`);
  expect(stations).toHaveLength(60);
  const pickup = (index: number) =>
    quote({ fulfillmentMode: 'PUDO_PICKUP', pudoStationId: stations[index].station_id });
  expect(await pickup(0)).toMatchObject({ error: expect.stringContaining('is full') });
  expect(await pickup(30)).toMatchObject({ delivery_total: '2000' });
  await pull('fill-cart', { goods: { 'cement-50-kg--bukoto-hardware': 3 } });
  expect(await pickup(30)).toMatchObject({ error: expect.stringContaining('up to 100 kg') });

  const [unclear] = await get('/orders');
  expect(await get(`/orders/${unclear.order_id}/payment`)).toMatchObject({
    status: 'STILL_BEING_CONFIRMED',
    can_pay: false,
  });

  const tomorrow = { ...door, deliveryTiming: timing_options[1].timing };
  const { delivery_quote, service_options } = await quote(tomorrow);
  const { order } = (await send('POST', '/checkout', { ...tomorrow, deliveryQuoteRef: delivery_quote.ref })).body;
  const { earliest, latest } = service_options[0].estimate;
  expect(await get(`/orders/${order.order_id}`)).toMatchObject({
    order: { delivery_timing: 'SCHEDULED', delivery_scheduled_for: earliest, delivery_window_end: latest },
  });
});

test('a shop adds its tax, a code wants a smallest sum, and the order costs what the cart said', async () => {
  const { send, get, pull } = await sandbox.assist('shopping in a large city', '/consumer');
  const paint = (quantity: number) =>
    pull('fill-cart', { goods: { 'wall-paint-4-litres--kabalagala-builders': quantity } });
  const enterCode = () => send('POST', '/cart/promo-codes', { code: 'SOMA' });
  await paint(1);
  expect(await enterCode()).toMatchObject({ status: 409 });
  await paint(2);
  await enterCode();
  const { taxes, removed_promotions, ...pricing } = await get('/cart/pricing');
  expect(pricing).toMatchObject({ goods_total: '115600', tax_added_total: '20808', payable_before_delivery: '136408' });
  expect([taxes, removed_promotions]).toMatchObject([[{ tax_type: 'VAT', included_in_price: false }], []]);

  const { offer_details } = await get('/products/wall-paint-4-litres');
  expect(offer_details['wall-paint-4-litres--kabalagala-builders'].facts.description).toMatch(/^Price without VAT/);

  const { order } = (await send('POST', '/checkout', { fulfillmentType: 'PICKUP' })).body;
  expect(await get(`/orders/${order.order_id}/payment`)).toMatchObject({ order_total: '136408.00' });
  expect((await get(`/orders/${order.order_id}/pricing`)).taxes).toEqual(taxes);
});

test('a rolex is there within the hour, and each has its own note', async () => {
  const { send, get } = await sandbox.assist('two customers', '/consumer');
  const order = async (note: string) => {
    const { cart } = await get('/cart');
    await send('POST', '/cart/items', {
      merchant_product_id: 'rolex',
      quantity: 1,
      customization: { note },
      expected_food_unit_price: 5000,
      food_cart_revision: { cart_id: cart?.cart_id ?? null, version: cart?.version },
    });
  };
  await send('POST', '/cart/clear');
  await order('No onions');
  await order('Well done');
  const [home] = await get('/saved-locations');
  const door = { fulfillmentType: 'DELIVERY', deliverySavedLocationId: home.saved_location_id };
  const quoted = (await send('POST', '/delivery-quote', door)).body;
  expect(Date.parse(quoted.service_options[0].estimate.latest)).toBeLessThan(Date.now() + 45 * 60_000);
  const placed = await send('POST', '/checkout', { ...door, deliveryQuoteRef: quoted.delivery_quote.ref });
  const { purchased_items } = await get(`/orders/${placed.body.order.order_id}`);
  expect(purchased_items).toMatchObject([
    { food_choices: ['Note for the kitchen: No onions'] },
    { food_choices: ['Note for the kitchen: Well done'] },
  ]);
});

test('a kitchen that has closed since takes no order', async () => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  await pull('fill-cart', { goods: { 'elgon-coffee': 1 } });
  expect((await get('/cart/availability')).items).toMatchObject([
    { blocks_checkout: true, message: 'Nakasero Tea House takes no orders now.' },
  ]);
  expect(await send('POST', '/checkout', { fulfillmentType: 'PICKUP' })).toMatchObject({ status: 409 });
});

test('a large city tells on what the price of a delivery depends', async () => {
  const { send, get, pull } = await sandbox.assist('shopping in a large city', '/consumer');
  const [home, , mother] = await get('/saved-locations');
  const factors = async (place: typeof home, goods: object, deliveryVehiclePreference?: string) => {
    await pull('fill-cart', { goods });
    const { saved_location_id: deliverySavedLocationId } = place;
    const door = { fulfillmentType: 'DELIVERY', deliverySavedLocationId, deliveryVehiclePreference };
    return (await send('POST', '/delivery-quote', door)).body.factors_line;
  };
  expect([
    await factors(home, { 'jerrycan-20-litres--owino': 4 }),
    await factors(mother, { 'super-rice-5-kg--owino': 2 }),
    await factors(mother, { 'super-rice-5-kg--owino': 2 }, 'VAN'),
  ]).toEqual([
    'Price for 6 km, there and back.',
    'Price for 14 km, there and back, and 10 kg.',
    'Price for 14 km, there and back.',
  ]);
});

test('an order comes when the checkout said, and is paid when it was paid', async () => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  const [home] = await get('/saved-locations');
  const door = { fulfillmentType: 'DELIVERY', deliverySavedLocationId: home.saved_location_id };
  const quoted = (await send('POST', '/delivery-quote', { ...door, deliveryService: 'PRIORITY' })).body;
  const priority = quoted.service_options.find(({ service }: { service: string }) => service === 'PRIORITY');
  const ordered = await send('POST', '/checkout', { ...door, deliveryQuoteRef: quoted.delivery_quote.ref });
  const at = `/orders/${ordered.body.order.order_id}`;
  await send('POST', `${at}/payment/attempts`, { provider: 'MTN' });
  await pull('skip-time', { seconds: 5 });
  const [{ date }] = (await get(`${at}/payment/receipts`)).receipts;
  const { parcels, timeline } = await get(`${at}/tracking`);
  expect(parcels[0]).toMatchObject({ service: 'PRIORITY', estimate: priority.estimate });
  expect(timeline).toMatchObject([{ label: 'Order placed' }, { label: 'Payment confirmed', at: date }]);
});

test('an order for a pickup point waits there, and is done when it was collected', async () => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  const to = { fulfillmentType: 'DELIVERY', fulfillmentMode: 'PUDO_PICKUP', pudoStationId: 'pudo-ntinda' };
  const { delivery_quote } = (await send('POST', '/delivery-quote', to)).body;
  const { order } = (await send('POST', '/checkout', { ...to, deliveryQuoteRef: delivery_quote.ref })).body;
  const at = `/orders/${order.order_id}`;
  await pull('update-order', { state: 'READY', payment: 'PAID' });
  const seen: unknown[] = [];
  for (let step = 0; step < 3; step++) {
    await pull('advance-order', {});
    const [pickup] = (await get(`${at}/pickup`)).pickups;
    seen.push([pickup.stationId, pickup.state, (await get(`${at}/packages`)).packages[0].status]);
  }
  expect(seen).toEqual([
    ['pudo-ntinda', 'IN_TRANSIT', 'OUT_FOR_DELIVERY'],
    ['pudo-ntinda', 'READY', 'READY_FOR_COLLECTION'],
    ['pudo-ntinda', 'COLLECTED', 'DELIVERED'],
  ]);
});

test.each([
  ['a heavy cart needs a vehicle', { 'cement-50-kg--bukoto-hardware': 12 }, {}, { vehicle_choice_required: true }],
  [
    'many iron sheets need one, too',
    { 'iron-sheet-3-m--bukoto-hardware': 10 },
    {},
    { vehicle_choice_required: true, vehicle_options: [{ preference: 'TRICYCLE' }, {}, {}] },
  ],
  [
    'a tricycle carries 700 kg at most',
    { 'cement-50-kg--bukoto-hardware': 15 },
    { deliveryVehiclePreference: 'TRICYCLE' },
    { vehicle_choice_required: true, delivery_total: '25000', vehicle_options: [{ preference: 'VAN' }, {}] },
  ],
  [
    'which its buyer chooses',
    { 'cement-50-kg--bukoto-hardware': 12 },
    { deliveryVehiclePreference: 'VAN' },
    { vehicle_choice_required: false, delivery_total: '25000' },
  ],
  [
    'a shop pays for the delivery of a large order',
    { 'super-rice-5-kg--owino': 3 },
    {},
    { merchant_free_delivery: { total: '5000' }, delivery_total: '5000', order_total: '72000' },
  ],
  [
    'nobody brings what is opened or done',
    { 'phone-antivirus-for-1-year--phone-clinic': 1 },
    {},
    { delivery_total: '0', notices: ['Nothing of this order has to be brought to you.'] },
  ],
])('%s', async (_, goods, wish, quoted) => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  await pull('fill-cart', { goods });
  const [home] = await get('/saved-locations');
  const to = { fulfillmentType: 'DELIVERY', deliverySavedLocationId: home.saved_location_id, ...wish };
  const { body: quote } = await send('POST', '/delivery-quote', to);
  expect(quote).toMatchObject(quoted);
  const { body } = await send('POST', '/checkout', { ...to, deliveryQuoteRef: quote.delivery_quote.ref });
  expect((await get(`/orders/${body.order.order_id}/payment`)).order_total).toBe(`${quote.order_total}.00`);
});
