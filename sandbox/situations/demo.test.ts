import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

test('the first customer’s checkout finds a pickup point that takes the order, and a longer way costs more', async () => {
  const { get, send } = await sandbox.assist('demo', '/consumer');
  const [home] = await get('/saved-locations');
  const quote = async (request: object) => (await send('POST', '/delivery-quote', request)).body;
  const [nearest] = await get(`/pudo-stations?lat=${home.latitude}&lng=${home.longitude}`);
  const collected = await quote({ fulfillmentMode: 'PUDO_PICKUP', pudoStationId: nearest.station_id });
  // At a pickup point, fresh food brings no notice: it waits there, so nobody has to be at home.
  expect(collected).toMatchObject({ delivery_total: '2000', notices: [] });

  const fee = async (lat: number) => {
    const deliveryCoordinates = { lat, lng: home.longitude };
    return Number((await quote({ fulfillmentType: 'DELIVERY', deliveryCoordinates })).delivery_total);
  };
  expect(await fee(home.latitude + 0.05)).toBeGreaterThan(await fee(home.latitude));
});

test('the checkout offers nobody to pay bit by bit, which nobody can begin', async () => {
  const { get } = await sandbox.assist('demo', '/consumer');
  expect(await get('/instalments/preview?path=goods-cart&source=cart')).toEqual({ groups: [] });
});

test('an accepted wholesale order can be paid', async () => {
  const { call, pull } = await sandbox.open('demo');
  const { token } = (await call('POST', '/auth/dev-login', { body: { actorType: 'MERCHANT', phone: '0701 556 201' } }))
    .body;
  const base = '/merchants/wholesale/purchase-orders';
  const { purchase_orders } = (await call('GET', base, { token })).body;
  const waiting = purchase_orders.find(({ lifecycle }: { lifecycle: string }) => lifecycle === 'AWAITING_REVIEW');
  const path = `${base}/${waiting.purchase_order_id}`;
  await pull('answer-purchase-order', { order: waiting.purchase_order_id });
  const { version: expected_version, total: expected_total } = (await call('GET', path, { token })).body;
  const body = { expected_version, expected_total, provider: 'MTN', msisdn: '0701556201' };
  expect(await call('POST', `${path}/pay`, { token, body })).toMatchObject({ status: 200 });
});
