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
  const [slot] = door.schedule_slots;
  const later = { deliverySavedLocationId: home.saved_location_id, deliverySlotStart: slot.start };
  expect(await quote(later)).toMatchObject({ scheduled_slot: { label: slot.label } });
  await pull('skip-time', { seconds: 5 * 24 * 3600 });
  expect(await quote(later)).toMatchObject({ error: 'This delivery time is no longer available.' });

  const near = `/consumer/pudo-stations?lat=${home.latitude}&lng=${home.longitude}`;
  const [station] = (await call('GET', near, customer)).body;
  expect(station.operator_name).toBe('Wandegeya Pickup Point');
  const pickup = { fulfillmentMode: 'PUDO_PICKUP', pudoStationId: station.station_id };
  expect(await quote(pickup)).toMatchObject({ delivery_total: '2000' });
});
