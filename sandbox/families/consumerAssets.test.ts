import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

type Row = Record<string, unknown>;

const assist = (situation = 'vehicles and property') => sandbox.assist(situation, '/consumer/assets');

test('the market finds by words, kind, budget, place and price, page by page', async () => {
  const { get, send } = await assist('agent with one customer');
  const search = (query: string) => get(`/search?vertical=MOTORS&view=cards&limit=20&${query}`);
  const pages = await Promise.all([0, 20, 40].map((offset) => search(`offset=${offset}`)));
  const shown = pages.flatMap(({ results }) => results.map(({ listingId }: Row) => listingId));
  expect([pages[0].results.length, new Set(shown).size]).toEqual([20, pages[0].total]);

  const titles = async (query: string) => (await search(query)).results.map(({ title }: Row) => title);
  expect(await titles('q=toyota&kind=CAR%2CSUV&max_price=15000000&sort=price_desc')).toEqual([
    'Toyota Vitz 2010',
    'Toyota Wish 2007',
    'Toyota Corolla 2004',
  ]);
  expect(await titles('city_id=gulu&transmission=MANUAL')).toEqual(['Honda XL 125 2018']);

  const found = await get('/compare?ids=toyota-vitz-2010,toyota-wish-2007,house-ntinda,sold&motors=true');
  expect(found.listings.map(({ listingId }: Row) => listingId)).toEqual(['toyota-vitz-2010', 'toyota-wish-2007']);
  await send('POST', '/searches', { name: 'Vehicle search', filters: { vertical: 'MOTORS', q: 'bus' }, alerts: true });
  expect((await get('/searches?vertical=MOTORS')).searches[0]).toMatchObject({ name: 'Vehicle search', alerts: true });
});

test.each([
  ['3 bedroom house under 200m', ['house-gulu', 'unit-wakiso']],
  ['two bedroom flat', ['flat-bukoto', 'unit-entebbe']],
  ['5 acres', ['farm-lira']],
  ['quarter acre', ['plot-mukono']],
  ['.25 acres', ['plot-mukono']],
  ['land 50x100', ['plot-masaka']],
  // None is as large: buyers see the true size of what is there.
  ['1 acre Masaka', ['plot-masaka']],
])('rooms and land are found by their number and size: %s', async (q, ids) => {
  const { get } = await assist('agent with one customer');
  const { results } = await get(`/search?vertical=PROPERTY&q=${q}`);
  expect(results.map(({ listingId }: Row) => listingId)).toEqual(ids);
});

test('a question opens one conversation, which the seller answers; a repeat is not sent twice', async () => {
  const { get, send, pull } = await assist();
  const ask = (message: string, request_id: string) =>
    send('POST', '/listings/toyota-rav4-2012/contact', { message, request_id });
  const { leadId } = (await ask('Is this vehicle still available?', 'q1')).body;
  expect((await ask('Is this vehicle still available?', 'q1')).body).toEqual({ leadId });
  await pull('skip-time', { seconds: 5 });
  const thread = await get(`/leads/${leadId}?paged=1&limit=50`);
  expect(thread).toMatchObject({ you_are: 'BUYER', messages: [{ mine: true }, { mine: false }], older_cursor: null });

  expect(await ask('My number is 0772 345 678', 'q2')).toMatchObject({ status: 422 });
  expect((await send('POST', '/listings/own-spacio/contact', { message: 'Hello', request_id: 'q3' })).status).toBe(403);

  const seen: Row[] = [];
  let cursor: string | null = '';
  while (cursor !== null) {
    const page = await get(`/leads/lead-premio?paged=1&limit=50${cursor && `&before=${cursor}`}`);
    seen.unshift(...page.messages);
    cursor = page.older_cursor;
  }
  expect(new Set(seen.map(({ message_id }) => message_id)).size).toBe(130);
  expect(seen).toEqual([...seen].sort((a, b) => (String(a.created_at) < String(b.created_at) ? -1 : 1)));
});

test('a visit moves only as its sides and its time allow, and only from the version that was seen', async () => {
  const { get, send, pull } = await assist();
  const tomorrow = new Date(Date.now() + 24 * 3600_000).toISOString();
  const asked = await send('POST', '/listings/toyota-rav4-2012/appointments', {
    kind: 'TEST_DRIVE',
    starts_at: tomorrow,
  });
  const { appointment_id: id } = asked.body;
  const visits = async () => (await get('/appointments?vertical=MOTORS')).appointments;
  const move = async (state: string, expected_version: number, visit = id) =>
    (await send('POST', `/appointments/${visit}`, { state, expected_version })).status;

  expect((await visits())[0]).toMatchObject({ role: 'BUYER', requested_by: 'BUYER', state: 'REQUESTED', version: 1 });
  expect(await move('CONFIRMED', 1)).toBe(409);
  await pull('answer-visit', { state: 'RESCHEDULE_PROPOSED', startsAt: tomorrow });
  expect(await move('CONFIRMED', 1)).toBe(409);
  expect(await move('CONFIRMED', 2)).toBe(200);
  expect((await visits())[0]).toMatchObject({ state: 'CONFIRMED', version: 3 });

  const sold = (await visits()).find(({ role, state }: Row) => role === 'SELLER' && state === 'CONFIRMED');
  expect([await move('COMPLETED', 1, sold.appointment_id), await move('ATTENDED', 1, sold.appointment_id)]).toEqual([
    409, 200,
  ]);
});

test('an agreed price comes from an offer on what both have seen, and closes the listing to others', async () => {
  const { get, send, pull } = await assist();
  const offers = async () => get('/motor-offers?offset=0&listingId=toyota-premio-2008');
  const offer = async (fields: Row = {}) => {
    const seen = { expected_asking_price: '25000000', expected_currency: 'UGX', confirm: true, request_id: 'o1' };
    return (await send('POST', '/listings/toyota-premio-2008/offers', { amount: '22000000', ...seen, ...fields }))
      .status;
  };
  expect((await offers()).context).toMatchObject({ canOffer: true, negotiable: true, askingPrice: '25000000' });
  await pull('change-listing', { listing: 'toyota-premio-2008', price: 26_000_000 });
  expect(await offer()).toBe(409);
  expect(await offer({ expected_asking_price: '26000000' })).toBe(200);
  expect(await offer({ expected_asking_price: '26000000' })).toBe(200);
  expect((await offers()).offers).toHaveLength(1);
  expect(await offer({ expected_asking_price: '26000000', request_id: 'o2' })).toBe(409);

  await pull('answer-offer', { action: 'COUNTER', amount: 24_000_000 });
  const [counter, own] = (await offers()).offers;
  expect([counter, own]).toMatchObject([
    { from_party: 'SELLER', role: 'BUYER', amount: '24000000', state: 'SUBMITTED' },
    { state: 'COUNTERED' },
  ]);
  const agree = async (expected_amount: string) => {
    const body = { action: 'ACCEPT', confirm: true, expected_amount, expected_currency: 'UGX' };
    return (await send('POST', `/offers/${counter.offer_id}/respond`, body)).status;
  };
  expect([await agree('22000000'), await agree('24000000'), await agree('24000000')]).toEqual([409, 200, 409]);

  const after = await offers();
  expect(after).toMatchObject({ context: { canOffer: false }, offers: [{ state: 'ACCEPTED', deal_open: true }, {}] });
  const { deals } = await get('/deals?vertical=MOTORS');
  expect(deals).toContainEqual(expect.objectContaining({ deal_id: after.offers[0].deal_id, agreed_price: '24000000' }));
});
