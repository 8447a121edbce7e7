/*
 * Checks through requests, as a client would send them, that the samples in the demo world fit
 * together: checkout, wholesale orders, refunds and carts. The tests share one sandbox, opened
 * before the first and closed after the last. They reach the demo in three ways: assisting a
 * customer, signed in as a business, or as the agent.
 */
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

  // The total comes as a string, such as '2000', and `toBeGreaterThan` needs numbers.
  const fee = async (lat: number) => {
    const deliveryCoordinates = { lat, lng: home.longitude };
    return Number((await quote({ fulfillmentType: 'DELIVERY', deliveryCoordinates })).delivery_total);
  };
  // 0.05 degrees of latitude are about 5.5 km. The longitude stays the same, so the two quotes
  // differ in nothing but the place.
  expect(await fee(home.latitude + 0.05)).toBeGreaterThan(await fee(home.latitude));
});

test('the checkout offers nobody to pay bit by bit, which nobody can begin', async () => {
  const { get } = await sandbox.assist('demo', '/consumer');
  expect(await get('/instalments/preview?path=goods-cart&source=cart')).toEqual({ groups: [] });
});

/** Charles Okot, in his business. */
async function buyer() {
  const { call, pull } = await sandbox.open('demo');
  // Signs in by phone as a merchant. The token is handed back because `call` does not add it by
  // itself: the tests pass it with each request.
  const { token } = (await call('POST', '/auth/dev-login', { body: { actorType: 'MERCHANT', phone: '0701 556 201' } }))
    .body;
  return { call, pull, token };
}

test('an accepted wholesale order can be paid', async () => {
  const { call, pull, token } = await buyer();
  const base = '/merchants/wholesale/purchase-orders';
  const { purchase_orders } = (await call('GET', base, { token })).body;
  // Needs an order that still waits for its answer. Without one, `waiting` is undefined and the
  // next line throws.
  const waiting = purchase_orders.find(({ lifecycle }: { lifecycle: string }) => lifecycle === 'AWAITING_REVIEW');
  const path = `${base}/${waiting.purchase_order_id}`;
  await pull('answer-purchase-order', { order: waiting.purchase_order_id });
  // Read after the answer, because the payment sends back the version and the total as what the
  // buyer expects. Values from before could be out of date.
  const { version: expected_version, total: expected_total } = (await call('GET', path, { token })).body;
  const body = { expected_version, expected_total, provider: 'MTN', msisdn: '0701556201' };
  expect(await call('POST', `${path}/pay`, { token, body })).toMatchObject({ status: 200 });
});

test('who is told of a wholesale refund finds the problem that was reported', async () => {
  const { call, token } = await buyer();
  const read = async (path: string) => (await call('GET', `/merchants/wholesale${path}`, { token })).body;
  const [problem] = (await read('/claims')).claims;
  const { order } = await read(`/purchase-orders/${problem.purchase_order_id}`);
  // The claim and the refund come from separate answers. `toEqual` on the whole array also fails
  // if the order has a second refund.
  expect(order.refunds).toEqual([{ amount: problem.amount_claimed, status: 'PROCESSING' }]);
});

test('agents find one wholesale cart to order for each customer, and none for those whom they add', async () => {
  const { call, send, get, token } = await sandbox.enter('demo');
  // Gives the number of carts, or the status if the answer has no `lists`. A count of 0 stays 0,
  // as `??` replaces only null and undefined.
  const carts = async (customerReference: string) => {
    // Puts the customer in the agent's tab. The id of that context goes along as a header, so that
    // the next request is made for this customer.
    const { body: context } = await send('PUT', '/agents/assistance/tab', { customerReference });
    const headers = { 'x-marevo-assistance': context.id };
    const { status, body } = await call('GET', '/agents/wholesale-discovery/shopping-lists', { token, headers });
    return body.lists?.filter((list: { is_cart: boolean }) => list.is_cart).length ?? status;
  };
  const { customers } = await get('/agents/customers');
  for (const { reference } of customers) expect(await carts(reference)).toBe(1);

  const add = async () =>
    (await send('POST', '/agents/customers', { name: 'Rose Atim', phone: '0701 555 123' })).body.reference;
  const added = await add();
  expect(await carts(added)).toBe(403);
  // The same name and phone are added again after the removal, and the new entry must not get a
  // cart either.
  await send('DELETE', `/agents/customers/${added}`);
  expect(await carts(await add())).toBe(403);
});
