import { picture } from '../samples/picture';
import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
type Row = Record<string, unknown>;

/** Opens the first customer, and returns functions that make calls for them, alone and with the agent. */
async function enter(situation: string) {
  const { call, pull, send, get, token } = await sandbox.enter(situation);
  const { customers } = await get('/agents/customers');
  const { reference: customerReference } = customers[0];
  const { body: context } = await send('PUT', `/agents/assistance/${customerReference}`, { customerReference });
  const caller = (options: { token: string; headers?: Record<string, string> }) => ({
    shop: (method: Method, path: string, body?: unknown) => call(method, `/consumer${path}`, { ...options, body }),
    sell: (method: Method, path: string, body?: unknown) =>
      call(method, `/consumer/selling${path}`, { ...options, body }),
    read: async (path: string) => (await call('GET', `/consumer/selling${path}`, options)).body,
  });
  const signIn = async (phone: string) =>
    caller({ token: (await call('POST', '/auth/dev-login', { body: { actorType: 'CUSTOMER', phone } })).body.token });
  const agent = caller({ token, headers: { 'x-marevo-assistance': context.id } });
  const own = await signIn('0772 345 678');
  return { pull, agent, signIn, own, send: own.shop };
}

const PHOTO = { file: picture('parcel').toString('base64') };

const ITEM = {
  title: 'Television, 24 inches',
  description: 'Clear picture, with remote control.',
  categoryId: 'televisions--smart-tvs',
  condition: 'USED',
  price: '100000',
  originStationId: 'pudo-ntinda',
  clientRequestId: 'one-attempt',
};

test('a thing is listed once, changed only on its newest version, and checked before it goes on sale', async () => {
  const { own, agent, pull, signIn } = await enter('two customers');
  expect((await own.sell('POST', '/listings', ITEM)).status).toBe(403);
  const { current } = await own.read('/terms');
  await own.sell('POST', '/profile', { termsVersionId: current.terms_version_id });
  expect(await own.read('/availability')).toMatchObject({ has_profile: true, terms: { accepted: true } });

  const problems = [
    { price: '0' },
    { title: 'TV' },
    { categoryId: 'electronics' },
    { categoryId: 'smartphones--android-smartphones' },
    { facts: { part_size: 'L' } },
  ];
  for (const problem of problems) {
    expect((await own.sell('POST', '/listings', { ...ITEM, ...problem })).status).toBe(400);
  }
  const { body: draft } = await agent.sell('POST', '/listings', ITEM);
  expect(draft).toMatchObject({ state: 'DRAFT', price: '100000.00', recovered_request: false });
  const again = await agent.sell('POST', '/listings', { ...ITEM, title: 'Television' });
  expect(again.body).toMatchObject({ ...draft, recovered_request: true });
  expect((await own.read('/listings?tab=ALL')).listings).toHaveLength(1);

  const path = `/listings/${draft.listing_id}`;
  const save = (expectedVersion: number) => agent.sell('PATCH', path, { price: '90000', expectedVersion });
  await pull('change-item', {});
  expect((await save(draft.version)).body.code).toBe('VERSION_CONFLICT');
  expect((await save(draft.version + 1)).body).toMatchObject({ price: '90000.00', version: draft.version + 2 });

  expect((await agent.sell('POST', `${path}/assisted-review`)).status).toBe(409);
  for (const _ of [1, 2]) expect((await agent.sell('POST', `${path}/photos`, PHOTO)).status).toBe(200);
  expect((await agent.sell('POST', `${path}/assisted-review`)).status).toBe(200);
  const reason = async () => (await own.read('/listings?tab=ALL')).listings[0].reason;
  expect(await reason()).toBe('Marevo is checking this item.');
  expect((await agent.sell('POST', `${path}/submit`)).status).toBe(409);
  await pull('review-item', {});
  expect(await reason()).toBe('Marevo has agreed. Put it on sale.');
  expect((await agent.sell('POST', `${path}/submit`)).body).toMatchObject({ state: 'ACTIVE', photos: [{}, {}] });
  expect(await reason()).toBeNull();
  expect((await agent.sell('GET', `${path}/direct-pickup`)).status).toBe(403);

  const other = await signIn('0701 556 201');
  await other.sell('POST', '/profile', { termsVersionId: current.terms_version_id });
  expect((await other.sell('GET', path)).status).toBe(404);
});

test('a seller has something in each state', async () => {
  const { own } = await enter('things to sell');
  const { listings, action_count } = await own.read('/listings?tab=ALL');
  expect([...new Set(listings.map(({ state }: Row) => state))].sort()).toEqual([
    'ACTIVE',
    'AWAITING_FEE_PAYMENT',
    'DRAFT',
    'PENDING_REVIEW',
    'REJECTED',
    'REMOVED',
    'RESERVED',
    'SOLD',
    'UNAVAILABLE',
  ]);
  expect((await own.read('/listings?tab=ACTION')).listings).toHaveLength(action_count);
  expect(await own.read('/home')).toEqual({ handover: 2, returns: 3, unread: 4, available_to_withdraw: '267500.00' });
});

test('a sold thing is handed over for a PIN, and its money comes when the buyer keeps it', async () => {
  const { own, pull } = await enter('things to sell');
  const open = async () => {
    const { sales } = await own.read('/earnings');
    return sales.filter(({ dropoff_status }: Row) => dropoff_status === 'OPEN');
  };
  const [parcel, direct] = await open();
  const handOver = (line: Row, pin: string) => own.sell('POST', `/sales/${line.order_line_id}/dropoff`, { pin });
  expect((await handOver(parcel, '9999')).status).toBe(400);
  expect((await handOver(parcel, '1234')).status).toBe(200);
  expect((await handOver(parcel, '1234')).status).toBe(409);

  expect((await handOver(direct, '1234')).status).toBe(409);
  await own.sell('POST', `/sales/${direct.order_line_id}/direct-ready`);
  await pull('skip-time', { seconds: 11 });
  expect((await handOver(direct, '1234')).status).toBe(200);
  expect(await open()).toEqual([]);

  const before = Number((await own.read('/home')).available_to_withdraw);
  await pull('update-order', { number: parcel.order_number, state: 'CUSTOMER_COLLECTED' });
  expect((await own.read('/earnings')).held).toBe('218500.00');
  await pull('skip-time', { seconds: 14 * 24 * 3600 + 1 });
  const { available_to_withdraw } = await own.read('/home');
  // 5 % of both, the home theatre and the school uniforms, stay with Marevo.
  expect(Number(available_to_withdraw) - before).toBe(0.95 * 230_000);
});

test('the fee of a return is paid once, and then the thing can be fetched', async () => {
  const { own, pull } = await enter('things to sell');
  const find = async () =>
    (await own.read('/returns')).returns.find(({ product_name }: Row) => product_name === 'Leather shoes, size 42');
  const { return_case_id, fee, reconciliation_required } = await find();
  expect(reconciliation_required).toBe(false);
  expect(fee).toMatchObject({ state: 'OUTSTANDING', amount: '4000.00', payment_status: 'FAILED' });
  expect(await own.read('/availability')).toMatchObject({ new_listings_paused: true });
  const path = `/returns/${return_case_id}`;
  const pay = (idempotencyKey: string, msisdn = '0772 345 678') =>
    own.sell('POST', `${path}/fee/pay`, { provider: 'MTN', msisdn, idempotencyKey });

  expect((await pay('0', '12')).status).toBe(400);
  const first = await pay('1');
  expect(first.body.payment_status).toBe('PENDING');
  expect((await pay('1')).body).toEqual(first.body);
  expect((await pay('2')).status).toBe(409);
  expect((await own.sell('POST', `${path}/collection-pin`)).status).toBe(409);
  await pull('settle-sale-fee', { failed: true });
  expect((await pay('2')).status).toBe(200);
  await pull('settle-sale-fee', {});
  expect(await find()).toMatchObject({ fee: { state: 'PAID' }, can_get_collection_pin: true });
  expect((await own.sell('POST', `${path}/collection-pin`)).body.pin).toMatch(/^\d{4}$/);
  expect(await own.read('/availability')).toMatchObject({ new_listings_paused: false });
});

test('a boost costs what its package says, once, and a place on Home what was quoted', async () => {
  const { own, send, pull } = await enter('things to sell');
  const { listings } = await own.read('/listings?tab=ALL');
  const table = listings.find(({ title }: Row) => title === 'Dining table with four chairs').listing_id;
  const options = (await send('GET', '/advertising/options?vertical=C2C&homePlacement=HOME_TOP&q=table')).body;
  expect(options.items).toEqual([{ id: table, title: 'Dining table with four chairs' }]);
  const [{ productCode, subjectTypes, options: offers }] = options.products;
  const subjects = [{ subjectType: subjectTypes[0], subjectId: table }];
  const boost = { vertical: 'C2C', productCode, subjects, name: 'Boost table', billingModel: 'FIXED_DURATION' };
  const { packageCode, price } = offers[0].packages[1];

  const path = '/advertising/campaigns';
  const { campaignId, ...draft } = (await send('POST', path, { ...boost, packageCode })).body;
  expect(draft).toMatchObject({ state: 'DRAFT', lifetimeBudget: price.toFixed(2), durationDays: 7 });
  const submit = async () => (await send('POST', `${path}/${campaignId}/submit`)).status;
  expect([await submit(), await submit()]).toEqual([200, 409]);
  expect((await own.read('/home')).available_to_withdraw).toBe('257500.00');
  expect((await send('GET', '/c2c/listings?q=dining')).body.items[0]).toMatchObject({
    listing_id: table,
    sponsored: true,
  });
  await pull('skip-time', { seconds: 7 * 24 * 3600 });
  expect((await send('GET', `${path}/${campaignId}`)).body.state).toBe('COMPLETED');

  const [{ placementCode }] = options.homePlacements;
  const place = { ...boost, billingModel: 'CPC', productCode: 'HOME_PLACEMENT', placementCodes: [placementCode] };
  const terms = { ...place, bidAmount: '200', lifetimeBudget: '5000' };
  expect((await send('POST', `${path}/quote`, { ...terms, bidAmount: '50' })).status).toBe(400);
  const { homeTerms: expectedHomeQuote } = (await send('POST', `${path}/quote`, terms)).body;
  expect((await send('POST', path, { ...terms, lifetimeBudget: '9000', expectedHomeQuote })).status).toBe(409);
  const placed = (await send('POST', path, { ...terms, expectedHomeQuote })).body;
  expect((await send('POST', `${path}/${placed.campaignId}/submit`)).body.state).toBe('PENDING_REVIEW');
});
