import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

type Method = 'GET' | 'POST' | 'DELETE';

async function customer() {
  const { call, pull } = await sandbox.open('two customers');
  const enter = async (phone: string) => {
    const { token } = (await call('POST', '/auth/dev-login', { body: { actorType: 'CUSTOMER', phone } })).body;
    const send = (method: Method, path: string, body?: unknown) => call(method, `/consumer${path}`, { token, body });
    return { send, read: async (path: string) => (await send('GET', path)).body };
  };
  return { pull, amina: await enter('0772 345 678'), charles: await enter('0701 556 201') };
}

test('all that people sell is found once, in its own marketplace', async () => {
  const { amina } = await customer();
  const found: string[] = [];
  for (const presentation of ['MARKET', 'MOTORS']) {
    let cursor = '';
    do {
      const page = await amina.read(`/c2c/listings?presentation=${presentation}&cursor=${cursor}&limit=7`);
      expect(page.presentation).toBe(presentation);
      found.push(...page.items.map((one: { listing_id: string }) => one.listing_id));
      cursor = page.next_cursor;
    } while (cursor);
  }
  expect([found.length, new Set(found).size]).toEqual([45, 45]);

  const titles = async (query: string) =>
    (await amina.read(`/c2c/listings?${query}`)).items.map((one: { title: string }) => one.title);
  expect(await titles('q=phone&condition=USED&maxPrice=50000')).toEqual(['Phone with radio and torch']);
  expect(await titles('q=phone')).toContain('iPhone, 64 GB, with box');
  expect(await titles('categoryId=furniture&cityId=gulu')).toEqual(['Double-decker bed for children']);
  expect(await amina.read('/c2c/listings/car-tyres-set-of-two')).toMatchObject({
    available: true,
    motors_compatibility: { profile: { mode: 'SIZE' }, facts: { part_size: '195/65 R15' } },
    ships_from: { town: 'Kampala', pudo_name: 'Kabalagala Pickup Point' },
  });
});

test('a used phone is bought once, at the price that its buyer has seen', async () => {
  const { amina, charles, pull } = await customer();
  const listingIds = ['used-phone', 'smartphone-128-gb-screen-replaced'];
  for (const { send } of [amina, charles]) {
    for (const listingId of listingIds) await send('POST', '/c2c/basket', { listingId });
  }
  const { options } = (await amina.send('POST', '/c2c/checkout/pickup-points', { listingIds })).body;
  const to = { deliveryMethod: 'PUDO', destinationStationId: options[0].station_id, listingIds };
  const request = async (clientRequestId: string, who = amina) => {
    const quote = (await who.send('POST', '/c2c/checkout/quote', to)).body;
    // The seller of the second phone pays for its delivery.
    expect(quote.total).toBe(240_000 + 310_000 + 2_000);
    return { ...to, clientRequestId, expectedTotal: String(quote.total), routeFingerprint: quote.routeFingerprint };
  };
  const buy = (body: object, who = amina) => who.send('POST', '/c2c/checkout', body);

  const late = await request('late');
  await pull('skip-time', { seconds: 16 * 60 });
  expect((await buy(late)).status).toBe(409);
  expect((await buy({ ...(await request('cheap')), expectedTotal: '1000' })).status).toBe(409);

  const charlesToo = await request('charles', charles);
  const order = await request('amina');
  const placed = await buy(order);
  expect(placed.body.deliveryPin).toMatch(/^\d{4}$/);
  expect((await buy(order)).body).toEqual(placed.body);
  expect((await buy(charlesToo, charles)).status).toBe(409);
  expect((await charles.read('/c2c/basket')).items[0].available).toBe(false);
  expect((await amina.read('/c2c/basket')).items).toEqual([]);

  const path = `/orders/${placed.body.order_id}`;
  expect((await charles.send('GET', path)).status).toBe(404);
  const states = async () =>
    (await amina.read(path)).c2c_collection.map((one: { state: string; station: object }) => [one.state, one.station]);
  const { name, address } = options[0];
  expect(await states()).toEqual(Array(2).fill(['PAYMENT_REQUIRED', { name, address }]));
  await amina.send('POST', `${path}/payment/attempts`, { provider: 'MTN', amount: '552000.00' });
  await pull('skip-time', { seconds: 5 });
  expect((await amina.read(`${path}/payment`)).paid).toBe(true);
  expect((await states())[0][0]).toBe('WAITING_FOR_SELLER');
  // Each seller brings their own phone, and one of them is faster.
  await pull('skip-time', { seconds: 11 });
  expect((await states()).map(([state]: string[]) => state)).toEqual(['READY', 'ON_THE_WAY']);
  expect((await amina.read(path)).rollup_state).toBe('NEW');
  await pull('skip-time', { seconds: 9 });
  expect((await states())[1][0]).toBe('READY');
  expect((await amina.read(path)).rollup_state).toBe('READY_FOR_PICKUP');
  const waiting = async () =>
    (await amina.read('/packages/collections')).stations.map((one: { packages: object[] }) => one.packages.length);
  expect(await waiting()).toEqual([2]);
  // Nobody fetched the parcels, so they went back.
  await pull('skip-time', { seconds: 8 * 24 * 3600 });
  expect(await waiting()).toEqual([]);
});

test('what is brought to the door comes from the same town', async () => {
  const { amina } = await customer();
  const [home] = await amina.read('/saved-locations');
  const quote = async (id: string) => {
    await amina.send('POST', '/c2c/basket', { listingId: id });
    const listingIds = [id];
    const { body } = await amina.send('POST', '/c2c/checkout/pickup-points', { listingIds });
    const to = { deliveryMethod: 'DIRECT', destinationSavedLocationId: home.saved_location_id, listingIds };
    const { status } = await amina.send('POST', '/c2c/checkout/quote', to);
    return [body.direct_delivery_enabled, status];
  };
  expect(await quote('used-sofa')).toEqual([true, 200]);
  expect(await quote('mountain-bike-21-gears')).toEqual([false, 409]);
});

test('buyer and seller write to each other until one of them has enough', async () => {
  const { amina, pull } = await customer();
  const { thread_id } = (await amina.send('POST', '/c2c/listings/used-phone/chat')).body;
  expect((await amina.send('POST', '/c2c/listings/used-phone/chat')).body).toEqual({ thread_id });
  const path = `/c2c/chats/${thread_id}`;
  const write = (text: string, clientMessageId = text) =>
    amina.send('POST', `${path}/messages`, { text, clientMessageId });
  await write('Is it there?');
  await write('Is it there?');
  expect((await write('Call 0772 345 678')).status).toBe(422);
  for (let count = 1; count <= 22; count += 1) await pull('write-message', { from: 'Ronald Kizza', text: `${count}` });

  const newest = await amina.read(path);
  expect(newest).toMatchObject({ you_are: 'BUYER', can_send: true, other_party: { name: 'Ronald Kizza' } });
  expect(newest.messages).toHaveLength(20);
  const older = await amina.read(`${path}?before=${newest.next_before}`);
  expect(older.messages[0]).toMatchObject({ text: 'Is it there?', mine: true });
  expect([older.messages.length, older.next_before]).toEqual([3, null]);
  expect(await amina.read('/chats?q=Ronald')).toMatchObject([{ id: thread_id, kind: 'C2C', role: 'BUYER' }]);

  await amina.send('POST', '/c2c/blocks', { threadId: thread_id });
  expect(await amina.read(path)).toMatchObject({ can_send: false, blocked_by_you: true });
  expect((await write('Hello?')).status).toBe(409);
  await amina.send('DELETE', `/c2c/blocks/${thread_id}`);
  expect((await write('Hello?')).status).toBe(200);
  const report = (subjectType: string) =>
    amina.send('POST', '/c2c/reports', { subjectType, subjectId: thread_id, reason: 'ABUSE' });
  expect([(await report('BUYER')).status, (await report('SELLER')).status]).toEqual([400, 200]);
});

test('the guided conversation finds things, compares them and leads to selling', async () => {
  const { amina, charles } = await customer();
  const say = (text: string, contextId?: string, who = amina) =>
    who.send('POST', '/ai/commerce', { text, contextId, sellerFlow: 'GUIDED' });
  const { context_id, results } = (await say('I want a phone')).body;
  expect(new Set(results.map(({ model }: { model: string }) => model))).toEqual(new Set(['USED', 'NEW']));
  const { comparison } = (await say('compare phone', context_id)).body;
  expect([comparison.new.length, comparison.used.length]).toEqual([3, 3]);
  expect((await say('I want to sell', context_id)).body.actions).toContainEqual({
    label: 'Start selling',
    open: '/selling/start',
  });
  expect((await say('phone', context_id, charles)).status).toBe(404);
});
