import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

/** An agent who buys for the first customer. */
async function buy() {
  const world = await sandbox.enter('stock to buy');
  const { customers } = await world.get('/agents/customers');
  const { body: context } = await world.send('PUT', '/agents/assistance/tab', {
    customerReference: customers[0].reference,
  });
  const headers = { 'x-marevo-assistance': context.id };
  const send = (method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE', path: string, body?: unknown) =>
    world.call(method, `/agents/wholesale-discovery${path}`, { token: world.token, headers, body });
  return { ...world, context, send, get: async (path: string) => (await send('GET', path)).body };
}

test('goods are found, priced by quantity and compared', async () => {
  const { get, context } = await buy();
  expect((await get('/me')).merchantId).toBe(context.id);
  const { offers } = await get('/sectors/offers?q=rice&sort=price_asc&scope=local&limit=30&offset=0');
  expect(offers.map((one: { name: string }) => one.name)).toEqual(['Super Rice 25 kg', 'Super Rice 25 kg']);
  const at = `/wholesalers/offers/${offers[0].wholesale_offer_id}`;
  expect((await get(at)).quote).toMatchObject({
    quantity: 2,
    line_total: '224000.00',
    next_tier: { min_quantity: 10 },
  });
  expect((await get(`${at}?quantity=10`)).quote).toMatchObject({ unit_price: '109800.00', price_source: 'TIER' });
  expect((await get('/compare?q=rice&quantity=2')).offers).toHaveLength(3);
  const { children } = await get('/wholesalers/categories?scope=all');
  expect(children[0]).toMatchObject({ id: 'food', offer_count: 8 });
  expect((await get('/wholesalers/categories?scope=all&ref=grains-flour-cereals--rice')).leaf).toBe(true);
  expect((await get('/wholesalers?q=&scope=local')).wholesalers).toHaveLength(5);
  expect((await get('/wholesalers/owino/catalogue?q=&offset=0&categoryId=')).products).toHaveLength(3);
});

test('a cart becomes an order for each shop, once', async () => {
  const { send, get } = await buy();
  const [cart] = (await get('/shopping-lists')).lists;
  const change = { wholesale_offer_id: cart.items[0].wholesale_offer_id, quantity: 5 };
  expect((await send('PUT', `/shopping-lists/${cart.list_id}/items`, { ...change, expected_quantity: 9 })).status).toBe(
    409,
  );
  expect((await send('PUT', `/shopping-lists/${cart.list_id}/items`, { ...change, expected_quantity: 4 })).status).toBe(
    200,
  );

  const cart_groups = ['owino', 'kasozi'].map((seller_merchant_id) => ({
    seller_merchant_id,
    items: cart.items.filter((one: typeof cart) => one.wholesaler.merchant_id === seller_merchant_id),
  }));
  const prepare = async () =>
    (await send('POST', `/shopping-lists/${cart.list_id}/order`, { cart_groups })).body.results;
  expect((await prepare()).every((one: object) => 'purchase_order_id' in one)).toBe(true);
  expect((await prepare()).every((one: object) => 'reason' in one)).toBe(true);
  expect((await get('/purchase-orders')).purchase_orders).toHaveLength(3);
});

test('an order is sent, accepted, paid and handed over', async () => {
  const { send, get, pull } = await buy();
  const [cart] = (await get('/shopping-lists')).lists;
  const items = cart.items.slice(0, 1);
  const { body } = await send('POST', `/shopping-lists/${cart.list_id}/order`, {
    cart_groups: [{ seller_merchant_id: 'owino', items }],
  });
  const at = `/purchase-orders/${body.results[0].purchase_order_id}`;
  const change = async (fields: object) =>
    (await send('PATCH', at, { ...fields, expected_version: (await get(at)).version })).status;

  expect(await change({ destination_type: 'PUDO_STATION', pudo_station_id: 'pudo-ntinda', delivery_options: {} })).toBe(
    200,
  );
  expect((await send('PATCH', at, { delivery_mode: 'MAREVO_DELIVERY', expected_version: 1 })).status).toBe(409);
  expect(await change({ delivery_mode: 'MAREVO_DELIVERY' })).toBe(200);
  const line = { merchant_product_id: `stock-${items[0].wholesale_offer_id}` };
  expect(await change({ lines: [{ ...line, quantity: items[0].available_trade_units + 1 }] })).toBe(422);

  const submit = async () => {
    const { total, version } = await get(`${at}/quote`);
    return { expected_total: total, expected_version: version };
  };
  const stale = await submit();
  await pull('change-wholesale-offer', { offer: items[0].wholesale_offer_id, price: 120_000 });
  expect((await send('POST', `${at}/submit`, stale)).status).toBe(409);
  expect((await send('POST', `${at}/submit`, await submit())).status).toBe(200);

  await pull('answer-purchase-order', {});
  const { total, version, lifecycle } = await get(at);
  expect([total, lifecycle]).toEqual(['495000.00', 'AWAITING_PAYMENT']);
  const payment = { msisdn: '', provider: 'MTN', expected_total: total, expected_version: version };
  expect((await send('POST', `${at}/pay`, payment)).status).toBe(200);
  expect((await send('POST', `${at}/pay`, payment)).status).toBe(409);
  expect(await get(at)).toMatchObject({ payment_pending: true });
  await pull('settle-purchase-payment', {});
  expect((await send('POST', `${at}/delivery-pin`, {})).status).toBe(409);
  await pull('advance-purchase-order', { lifecycle: 'AT_PUDO' });
  const pins = [await send('POST', `${at}/delivery-pin`, {}), await send('POST', `${at}/delivery-pin`, {})];
  expect(pins[0]?.body.pin).toMatch(/^\d{4}$/);
  expect(pins[0]?.body.pin).not.toBe(pins[1]?.body.pin);

  // Last week's order had the same rice, which is listed only once.
  const bought = (await get('/purchase-orders')).recent_products.map((one: { offer_id: string }) => one.offer_id);
  expect(bought).toEqual([...new Set(bought)]);
});

test('a live heifer rides on a truck all the way, and not through pickup points', async () => {
  const { send, get } = await buy();
  const { body } = await send('POST', '/purchase-orders', {
    operation_id: 'heifer',
    seller_merchant_id: 'jinja-farm',
    lines: [{ wholesale_offer_id: 'bulk-friesian-heifer--jinja-farm', quantity: 1 }],
  });
  const at = `/purchase-orders/${body.purchase_order_id}`;
  const delivery = async () => (await get(`${at}/quote`)).delivery_options.MAREVO_DELIVERY;
  await send('PATCH', at, { destination_type: 'MERCHANT_LOCATION', expected_version: 1 });
  expect(await delivery()).toMatchObject({ vehicle_choice_required: true, inter_city: false });
  const onTruck = { delivery_mode: 'MAREVO_DELIVERY', delivery_options: { vehicle_preference: 'PICKUP' } };
  await send('PATCH', at, { ...onTruck, expected_version: 2 });
  expect(await delivery()).toMatchObject({ available: true, fee: '35000.00' });
});

test('an order stays open when its place is removed, where no other can go any more', async () => {
  const { send, get } = await buy();
  const [cart] = (await get('/shopping-lists')).lists;
  const cart_groups = [{ seller_merchant_id: 'owino', items: cart.items.slice(0, 1) }];
  const { results } = (await send('POST', `/shopping-lists/${cart.list_id}/order`, { cart_groups })).body;
  const at = `/purchase-orders/${results[0].purchase_order_id}`;
  const shop = { label: 'Nyendo shop', address: 'Opposite the petrol station', latitude: -0.33, longitude: 31.75 };
  const { delivery_location_id } = (await send('POST', '/delivery-locations', shop)).body;
  const sendThere = async (expected_version: number) =>
    (await send('PATCH', at, { destination_type: 'MERCHANT_LOCATION', delivery_location_id, expected_version })).status;
  expect(await sendThere(1)).toBe(200);
  await send('POST', `/delivery-locations/${delivery_location_id}/archive`, {});
  expect((await get(at)).delivery.destination.label).toBe('Nyendo shop');
  expect([await sendThere(2), (await get('/delivery-locations')).locations.length]).toEqual([404, 1]);
});

test('goods are counted once, and a member of the business adds them to its stock', async () => {
  const { send, get, call } = await buy();
  const [{ purchase_order_id: id }] = (await get('/purchase-orders')).purchase_orders;
  const at = `/purchase-orders/${id}`;
  const { lines } = await get(`${at}/receiving`);
  const count = { po_line_id: lines[0].line_id, expected_outstanding: lines[0].outstanding, accepted: 3, damaged: 1 };
  const receive = async (idempotency_key: string) =>
    (await send('POST', `${at}/receipts`, { idempotency_key, lines: [count] })).status;
  expect([await receive('r-1'), await receive('r-1'), await receive('r-2')]).toEqual([200, 200, 409]);
  const sheet = await get(`${at}/receiving`);
  expect(sheet.lines[0]).toMatchObject({ outstanding: 0, accepted: 3, damaged: 1 });
  expect((await get('/claims')).claims).toHaveLength(1);

  const { body } = await call('POST', '/auth/dev-login', { body: { actorType: 'MERCHANT', phone: '0772 345 678' } });
  const post = `/merchants/wholesale/receipts/${sheet.receipts[0].lines[0].receipt_line_id}/post`;
  await call('POST', post, { token: body.token, body: { buyer_merchant_product_id: 'shelf' } });
  expect((await get(`${at}/receiving`)).lines[0].base_units_posted).toBe(3);
});

test('a member of the business finds the same orders, and nobody else does', async () => {
  const { call, token } = await buy();
  const { body } = await call('POST', '/auth/dev-login', { body: { actorType: 'MERCHANT', phone: '0772 345 678' } });
  const orders = await call('GET', '/merchants/wholesale/purchase-orders', { token: body.token });
  expect(orders.body.purchase_orders).toHaveLength(1);
  expect((await call('GET', '/merchants/wholesale/purchase-orders', { token })).status).toBe(403);
  expect((await call('GET', '/agents/wholesale-discovery/purchase-orders', { token })).status).toBe(403);
});

test('a heavy draft needs a vehicle, and one of a business with spending groups a group', async () => {
  const world = await sandbox.open('demo');
  const { body } = await world.call('POST', '/auth/dev-login', {
    body: { actorType: 'MERCHANT', phone: '0701 556 201' },
  });
  const send = async (method: 'GET' | 'PATCH' | 'POST', path: string, sent?: object) =>
    (await world.call(method, `/merchants/wholesale/purchase-orders${path}`, { token: body.token, body: sent })).body;
  const { purchase_orders } = await send('GET', '');
  const draft = purchase_orders.find((one: { lifecycle: string }) => one.lifecycle === 'DRAFT');
  const at = `/${draft.purchase_order_id}`;
  const quote = () => send('GET', `${at}/quote`);
  expect(await quote()).toMatchObject({
    total: null,
    delivery_options: { MAREVO_DELIVERY: { available: false, vehicle_choice_required: true, inter_city: true } },
    approval: { centre_missing: true, can_submit: false },
  });
  const choices = { delivery_mode: 'MAREVO_DELIVERY', delivery_options: { vehicle_preference: 'PICKUP' } };
  await send('PATCH', at, { ...choices, expected_version: 1 });
  const { total: expected_total, version: expected_version } = await quote();
  expect(await send('POST', `${at}/submit`, { expected_total, expected_version })).toMatchObject({
    error: 'Choose a spending group first.',
  });
  await send('PATCH', at, { cost_centre: 'Market stall', expected_version });
  await send('POST', `${at}/submit`, { expected_total, expected_version: expected_version + 1 });
  expect(await send('GET', at)).toMatchObject({ lifecycle: 'AWAITING_REVIEW', cost_centre: 'Market stall' });
});
