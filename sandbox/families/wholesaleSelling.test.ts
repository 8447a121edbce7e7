import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

const WHOLESALE = '/merchants/wholesale';

/** A shop, and a business that buys from it. */
async function trade() {
  const world = await sandbox.open('goods to sell');
  const member = async (phone: string) => {
    const { token } = (await world.call('POST', '/auth/dev-login', { body: { actorType: 'MERCHANT', phone } })).body;
    const send = (method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE', path: string, body?: unknown) =>
      world.call(method, path, { token, body });
    return { send, get: async (path: string) => (await send('GET', path)).body };
  };
  return { ...world, shop: await member('0772 345 678'), buyer: await member('0701 556 201') };
}

interface Sale {
  purchase_order_id: string;
  lifecycle: string;
}

const statuses = async (calls: Promise<{ status: number }>[]) => (await Promise.all(calls)).map(({ status }) => status);

test('a product gets wholesale terms, and its buyers a price of their own', async () => {
  const { shop, buyer } = await trade();
  const unoffered = `${WHOLESALE}/seller/offers?paged=1&q=android phone&filter=unoffered`;
  const [row] = (await shop.get(unoffered)).listings;
  const terms = { unit_price: '10000', trade_unit: 'BOX', units_per_trade_unit: '6', enabled: true };
  const save = (change: object) =>
    shop.send('PUT', `${WHOLESALE}/offers/${row.merchant_product_id}`, { ...terms, ...change });
  expect(
    await statuses([
      save({ expected_version: 3 }),
      save({ unit_price: '1,000' }),
      save({ tiers: [{ min_quantity: 10, unit_price: '10000' }] }),
    ]),
  ).toEqual([409, 422, 422]);
  const { body: offer } = await save({ expected_version: null, tiers: [{ min_quantity: 10, unit_price: '9000' }] });
  expect((await shop.get(unoffered)).listings).toEqual([]);
  expect(
    (await shop.get(`/merchants/products/${row.merchant_product_id}/commission-rate?channel=WHOLESALE`)).rate,
  ).toBe('0.125');

  const [relationship] = (await shop.get(`${WHOLESALE}/relationships`)).relationships;
  const at = `${WHOLESALE}/relationships/${relationship.relationship_id}/negotiated-prices`;
  const price = { wholesale_offer_id: offer.wholesale_offer_id, unit_price: '8500.50', valid_until: null };
  const seen = { expected_version: null, expected_offer_version: 1 };
  expect((await shop.send('PUT', at, { ...price, ...seen, expected_offer_version: 2 })).status).toBe(409);
  expect((await shop.send('PUT', at, { ...price, ...seen })).status).toBe(200);
  const { quote } = await buyer.get(`${WHOLESALE}/wholesalers/offers/${offer.wholesale_offer_id}`);
  expect(quote).toMatchObject({ unit_price: '8500.50', price_source: 'NEGOTIATED' });

  const { body: cart } = await buyer.send('POST', `${WHOLESALE}/shopping-lists`, { cart: true });
  const item = { wholesale_offer_id: offer.wholesale_offer_id, quantity: 2, expected_quantity: null };
  await buyer.send('PUT', `${WHOLESALE}/shopping-lists/${cart.list_id}/items`, item);
  const [{ items }] = (await buyer.get(`${WHOLESALE}/shopping-lists`)).lists;
  expect(items).toMatchObject([{ buyer_unit_price: '8500.50', line_total: '17001.00' }]);
});

test('a delivery that the shop pays is free for the buyer, and taken from what the shop receives', async () => {
  const { shop, buyer } = await trade();
  const [{ purchase_order_id: id }] = (await shop.get(`${WHOLESALE}/sales`)).sales;
  await shop.send('POST', `${WHOLESALE}/sales/${id}/accept`, { expected_version: 1, pay_delivery: true });
  expect(await shop.get(`${WHOLESALE}/sales/${id}`)).toMatchObject({
    delivery: { fee_payer: 'WHOLESALER', locked_fee: '15000.00' },
    seller_money: { order_value: '43000.00', you_receive: '22625.00' },
  });
  expect((await buyer.get(`${WHOLESALE}/purchase-orders/${id}`)).total).toBe('43000.00');
});

test('a shop that brings goods itself hands them over for the PIN, and an accepted problem is refunded', async () => {
  const { shop, buyer, pull } = await trade();
  const sent = (await shop.get(`${WHOLESALE}/sales`)).sales.find((one: Sale) => one.lifecycle === 'DISPATCHED');
  const sale = `${WHOLESALE}/sales/${sent.purchase_order_id}`;
  const order = `${WHOLESALE}/purchase-orders/${sent.purchase_order_id}`;
  expect((await shop.send('POST', `${sale}/deliver`, { pin: '2580' })).body.pin_result.result).toBe('SUCCESS');

  const { lines } = await buyer.get(`${order}/receiving`);
  const count = { po_line_id: lines[0].line_id, expected_outstanding: 3, accepted: 2, damaged: 1 };
  await buyer.send('POST', `${order}/receipts`, { idempotency_key: 'count', lines: [count] });
  const problem = async () => (await buyer.get(`${WHOLESALE}/claims`)).claims[0];
  const { claim_id, updated_at } = await problem();
  const answer = { decision: 'ACCEPT', response: '', expected_updated_at: updated_at };
  await shop.send('POST', `${WHOLESALE}/seller/claims/${claim_id}/respond`, answer);
  const money = async () => (await buyer.get(`${order}/reconciliation`)).money;
  expect(await problem()).toMatchObject({ outcome: 'ACCEPTED', refund_status: 'REQUESTED', payout_status: null });
  expect(await money()).toMatchObject({ refunded: '0.00', refunds_pending: '21500.00' });

  await pull('advance-purchase-refund', {});
  await pull('advance-purchase-refund', {});
  expect(await problem()).toMatchObject({ payout_status: 'PAID', payout_amount: '21500.00' });
  expect(await money()).toMatchObject({ refunded: '21500.00', refunds_pending: '0.00' });
  expect((await shop.get(sale)).seller_money.after_refunds.order_value).toBe('43000.00');
});

test('an order is accepted, paid, packed, sent and handed over', async () => {
  const { shop, pull } = await trade();
  const [waiting, paid] = (await shop.get(`${WHOLESALE}/sales`)).sales;
  const at = `${WHOLESALE}/sales/${waiting.purchase_order_id}`;
  expect(await shop.get(at)).toMatchObject({
    version: 1,
    buyer: { business_name: 'Okot Traders' },
    seller_money: { order_value: '43000.00', commission: '5375.00', you_receive: '37625.00', basis: 'ESTIMATED' },
  });
  const accept = (expected_version: number) => shop.send('POST', `${at}/accept`, { expected_version });
  expect([(await accept(2)).status, (await accept(1)).status, (await accept(2)).status]).toEqual([409, 200, 409]);

  const sheet = `${WHOLESALE}/sales/${paid.purchase_order_id}`;
  const { version, pick_list } = await shop.get(`${sheet}/warehouse`);
  const lines = pick_list.map(({ line_id, remaining }: { line_id: string; remaining: number }) => ({
    po_line_id: line_id,
    quantity: remaining,
  }));
  const pack = (expected_po_version: number) =>
    shop.send('POST', `${sheet}/shipments`, { lines, package_count: 3, expected_po_version, packed: true });
  const { body: packed } = await pack(version);
  expect(packed).toMatchObject({
    lifecycle: 'READY_FOR_DISPATCH',
    shipments: [{ status: 'PACKED', package_count: 3 }],
  });
  expect((await pack(version)).status).toBe(409);
  const [{ shipment_id }] = packed.shipments;
  const undo = () => shop.send('POST', `${sheet}/shipments/${shipment_id}`, { action: 'CANCEL', version: 1 });
  expect([(await undo()).status, (await undo()).status]).toEqual([200, 409]);
  await pull('advance-purchase-order', { order: paid.purchase_order_id, lifecycle: 'DISPATCHED' });
  expect((await shop.send('POST', `${sheet}/deliver`, { pin: '0000' })).body.pin_result.result).toBe('WRONG_PIN');
});

test('a price is agreed between both sides, and an order made of it', async () => {
  const { shop, buyer } = await trade();
  const latest = async (side: typeof shop, path: string) => (await side.get(WHOLESALE + path)).rfqs[0];
  const request = await latest(shop, '/seller/rfqs');
  const rate = `/merchants/products/${request.lines[0].merchant_product_id}/commission-rate`;
  expect((await shop.get(rate)).rate).toBe('0.125');
  const price = (expected_quote_id: string | null) => ({
    expected_quote_id,
    valid_until: '2099-01-01T00:00:00Z',
    lines: [{ ...request.lines[0], unit_price: '9500' }],
  });
  const quote = (seen: string | null) =>
    shop.send('POST', `${WHOLESALE}/seller/rfqs/${request.rfq_id}/quote`, price(seen));
  expect([(await quote(null)).status, (await quote(null)).status]).toEqual([200, 409]);
  const quoted = await latest(buyer, '/rfqs');
  expect(quoted).toMatchObject({ status: 'QUOTED', can_accept: true, quotes: [{ goods_total: '285000.00' }] });
  const at = `${WHOLESALE}/rfqs/${request.rfq_id}`;
  expect((await buyer.send('POST', `${at}/order`, {})).status).toBe(409);
  await buyer.send('POST', `${at}/accept`, { expected_quote_id: quoted.quotes[0].quote_id });
  const { body } = await buyer.send('POST', `${at}/order`, {});
  const order = await buyer.get(`${WHOLESALE}/purchase-orders/${body.purchase_order_id}`);
  expect(order).toMatchObject({
    rfq_id: request.rfq_id,
    lines: [{ unit_price: '9500.00', price_source: 'NEGOTIATED' }],
  });
});

test('businesses can buy what the shop counts', async () => {
  const { shop, buyer } = await trade();
  const goods = `${WHOLESALE}/seller/collection/STORE`;
  const [charger] = (await shop.get(`${goods}?q=fast charger`)).items;
  const change = { action: 'SET_STOCK', value: '70', ids: [charger.id] };
  const { operationId } = (await shop.send('POST', `${goods}/preview`, change)).body;
  await shop.send('POST', `${goods}/apply`, { operationId, idempotencyKey: 'once' });
  const { availability } = await buyer.get(`${WHOLESALE}/wholesalers/offers/bulk-${charger.id}`);
  expect(availability).toEqual({ available_trade_units: 7 });
});

test('a shop brings goods for nothing where and from when its profile says so, and sends them once all is packed', async () => {
  const { shop, buyer, pull } = await trade();
  const lines = [{ wholesale_offer_id: 'bulk-fast-charger-with-cable--phone-centre', quantity: 2 }];
  const draft = { operation_id: 'own', seller_merchant_id: 'phone-centre', lines };
  const id = (await buyer.send('POST', `${WHOLESALE}/purchase-orders`, draft)).body.purchase_order_id;
  const order = `${WHOLESALE}/purchase-orders/${id}`;
  await buyer.send('PATCH', order, { destination_type: 'MERCHANT_LOCATION', expected_version: 1 });
  const isOffered = async (expected_version: number, terms: object) => {
    const free_delivery = { offered: true, min_order_value: null, city_ids: ['kampala'], ...terms };
    await shop.send('PUT', `${WHOLESALE}/profile`, { section: 'delivery', free_delivery, expected_version });
    return (await buyer.get(`${order}/quote`)).delivery_options.WHOLESALER_FREE_DELIVERY.available;
  };
  expect([
    await isOffered(1, { city_ids: ['gulu'] }),
    await isOffered(2, { min_order_value: '43001' }),
    await isOffered(3, { relationship_only: true }),
    await isOffered(4, { min_order_value: '43000' }),
  ]).toEqual([false, false, false, true]);

  await buyer.send('PATCH', order, { delivery_mode: 'WHOLESALER_FREE_DELIVERY', expected_version: 2 });
  await buyer.send('POST', `${order}/submit`, { expected_total: '43000.00', expected_version: 3 });
  const sale = `${WHOLESALE}/sales/${id}`;
  await shop.send('POST', `${sale}/accept`, { expected_version: 4 });
  await pull('settle-purchase-payment', { order: id });
  const pack = async (quantity: number) => {
    const { version, pick_list } = await shop.get(`${sale}/warehouse`);
    const packed = { package_count: 1, packed: true, expected_po_version: version };
    const po_lines = [{ po_line_id: pick_list[0].line_id, quantity }];
    return (await shop.send('POST', `${sale}/shipments`, { ...packed, lines: po_lines })).body;
  };
  expect((await pack(1)).lifecycle).toBe('PROCESSING');
  const { lifecycle, shipments } = await pack(1);
  expect(lifecycle).toBe('READY_FOR_DISPATCH');
  const undo = { action: 'CANCEL', version: 1 };
  const undone = await shop.send('POST', `${sale}/shipments/${shipments[0].shipment_id}`, undo);
  expect(undone.body.lifecycle).toBe('PROCESSING');
  await pack(1);
  expect((await shop.send('POST', `${sale}/dispatch`)).status).toBe(200);
});

test('accepted goods leave the stock until the order is refused after all', async () => {
  const { shop, buyer, pull } = await trade();
  const goods = `${WHOLESALE}/seller/collection/STORE`;
  const charger = async () => (await shop.get(`${goods}?q=fast charger`)).items[0];
  const change = { action: 'SET_STOCK', value: '74', ids: [(await charger()).id] };
  const { operationId } = (await shop.send('POST', `${goods}/preview`, change)).body;
  await shop.send('POST', `${goods}/apply`, { operationId, idempotencyKey: 'once' });
  const left = async () =>
    (await buyer.get(`${WHOLESALE}/wholesalers/offers/bulk-fast-charger-with-cable--phone-centre`)).availability
      .available_trade_units;

  const [{ purchase_order_id: id }] = (await shop.get(`${WHOLESALE}/sales`)).sales;
  const answer = (word: string, expected_version: number, more = {}) =>
    shop.send('POST', `${WHOLESALE}/sales/${id}/${word}`, { expected_version, ...more });
  const seen = [await left()];
  await answer('accept', 1);
  seen.push(await left());
  await answer('reject', 2);
  seen.push(await left());
  // Two boxes are wanted, and one is left.
  await pull('change-wholesale-offer', { offer: 'bulk-fast-charger-with-cable--phone-centre', stock: 1 });
  expect((await answer('accept', 3, { reaccept: true })).status).toBe(422);
  expect([...seen, await left()]).toEqual([7, 5, 7, 1]);
});

test('buyers are told the smallest order that the shop has set', async () => {
  const { shop, buyer } = await trade();
  const draft = {
    operation_id: 'small',
    seller_merchant_id: 'phone-centre',
    lines: [{ wholesale_offer_id: 'bulk-fast-charger-with-cable--phone-centre', quantity: 2 }],
  };
  const { purchase_order_id: id } = (await buyer.send('POST', `${WHOLESALE}/purchase-orders`, draft)).body;
  const isEnough = async (expected_version: number, min_order_value: string) => {
    await shop.send('PUT', `${WHOLESALE}/profile`, { section: 'orders', min_order_value, expected_version });
    return (await buyer.get(`${WHOLESALE}/purchase-orders/${id}/quote`)).meets_minimum_order_value;
  };
  expect([await isEnough(1, '43001'), await isEnough(2, '43000'), await isEnough(3, '')]).toEqual([false, true, true]);
});

test('settings are refused on top of an older version', async () => {
  const { shop } = await trade();
  const profile = (expected_version: number) =>
    shop.send('PUT', `${WHOLESALE}/profile`, {
      section: 'orders',
      selling_terms: '',
      min_order_value: '7000',
      expected_version,
    });
  expect([(await profile(1)).status, (await profile(1)).status]).toEqual([200, 409]);
  const { policy } = await shop.get(`${WHOLESALE}/procurement/policy`);
  const limit = () =>
    shop.send('PUT', `${WHOLESALE}/procurement/policy`, {
      approval_threshold: '200000',
      expected_updated_at: policy.updated_at,
    });
  expect([policy.approval_threshold, (await limit()).status, (await limit()).status]).toEqual(['150000.50', 200, 409]);
  const terms = { enabled: true, initialBps: 2500, completionDays: 30, expectedVersion: 1 };
  const instalments = () => shop.send('PUT', '/merchants/instalments/settings', terms);
  expect([(await instalments()).status, (await instalments()).status]).toEqual([200, 409]);
  const [agreement] = (await shop.get('/merchants/instalments/agreements?side=seller')).agreements;
  const extend = { expectedVersion: 1, deadlineAt: Date.parse(agreement.deadline) + 1000 };
  expect((await shop.send('POST', `/merchants/instalments/agreements/${agreement.id}/extend`, extend)).status).toBe(
    200,
  );
});

test('goods for a farm come in pages that name the question', async () => {
  const { shop } = await trade();
  const at = `${WHOLESALE}/sectors/offers?presentation=FARM&scope=all&limit=24&offset=`;
  const first = await shop.get(`${at}0`);
  expect(first).toMatchObject({ presentation: 'FARM', offset: 0, limit: 24, next_offset: 24, category_id: null });
  expect(first.offers).toHaveLength(24);
  const rest = await shop.get(`${at}24`);
  expect([rest.next_offset, 24 + rest.offers.length]).toEqual([null, first.total]);
  const level = await shop.get(`${WHOLESALE}/wholesalers/categories?presentation=FARM&scope=all&ref=farm-seeds`);
  expect([level.node.id, level.children.length]).toEqual(['farm-seeds', 2]);
  const near = await shop.get(`${WHOLESALE}/wholesalers/categories?presentation=FARM&scope=local`);
  expect(near.children).not.toEqual([]);
  expect(near.children).not.toContainEqual(expect.objectContaining({ offer_count: 0 }));
});

test('a business chooses its categories, chats about an order, and finds its other tools open', async () => {
  const { shop, buyer, pull } = await trade();
  const at = '/merchants/me/business-categories';
  const ask = () => shop.send('POST', `${at}/requests`, { categoryId: 'mobile-phones-accessories' });
  expect([(await ask()).status, (await ask()).status]).toEqual([200, 409]);
  await pull('decide-category', { category: 'mobile-phones-accessories' });
  expect((await shop.get(at)).buyingCategoryIds).toEqual(['food', 'mobile-phones-accessories']);

  const [sale] = (await shop.get(`${WHOLESALE}/sales`)).sales;
  const open = async (side: typeof shop) =>
    (await side.send('POST', '/merchants/chat/wholesale-order', { purchaseOrderId: sale.purchase_order_id })).body
      .thread_id;
  const thread = await open(shop);
  expect(await open(buyer)).toBe(thread);
  expect(await buyer.get(`/merchants/chat/threads/${thread}`)).toMatchObject({
    counterpart: 'Kisenyi Phone Centre',
    commerce_context: { id: sale.purchase_order_id, side: 'BUYER' },
  });
  expect((await shop.send('PUT', '/merchants/hours/override', { state: 'CLOSED' })).status).toBe(200);
  expect((await shop.send('GET', `${WHOLESALE}/no-such-path`)).status).toBe(404);
});
