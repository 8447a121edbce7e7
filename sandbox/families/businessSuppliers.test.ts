import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

const BASE = '/consumer/businesses/nansubuga-catering';
const NOTHING = { accepted: 0, damaged: 0, rejected: 0, missing: 0, excess: 0 };

async function openBusiness() {
  const world = await sandbox.open('a business account');
  const member = async (phone: string) => {
    const { token } = (await world.call('POST', '/auth/dev-login', { body: { actorType: 'CUSTOMER', phone } })).body;
    const send = (method: 'GET' | 'POST' | 'DELETE', path: string, body?: unknown) =>
      world.call(method, BASE + path, { token, body });
    return { send, get: async (path: string) => (await send('GET', path)).body };
  };
  return { owner: await member('0772 345 678'), helper: await member('0701 556 201') };
}

test('a business finds supplies line by line, saves their seller, and buys only from approved ones', async () => {
  const { owner, helper } = await openBusiness();
  const needs = 'We need 20 cartons of sugar\nprinter paper';
  const { matches } = (await owner.send('POST', '/find-supplies', { kind: 'SHOP', needs })).body;
  expect(matches).toMatchObject([{ term: 'sugar', query: { kind: 'SHOP', q: 'sugar' } }, { items: [] }]);
  const [{ items, query }] = matches;
  const save = () => helper.send('POST', '/suppliers', { kind: 'SHOP', listingId: items[0].id, query });
  await save();
  await save();

  const { canManage, items: suppliers } = await owner.get('/suppliers');
  expect([canManage, suppliers.length]).toEqual([true, 3]);
  const { id, version } = suppliers[2];
  const strict = { approvedOnly: true, expected: false };
  expect((await owner.send('POST', '/supplier-policy', strict)).status).toBe(409);
  const approve = (by: typeof owner) => by.send('POST', `/suppliers/${id}`, { version, approved: true });
  expect([(await approve(helper)).status, (await approve(owner)).status, (await approve(owner)).status]).toEqual([
    403, 200, 409,
  ]);
  expect((await owner.send('POST', '/supplier-policy', strict)).status).toBe(200);
  expect((await owner.get(`/suppliers/${id}/source`)).items).toMatchObject([{ id: items[0].id }]);
});

test('each marketplace answers a search, and what is found can be kept where that is open', async () => {
  const { owner } = await openBusiness();
  const { kinds } = await owner.get('/marketplace/options');
  for (const { kind, status } of kinds) {
    const found = await owner.send(
      'GET',
      `/marketplace/search?kind=${kind}&cityId=kampala&q=${kind === 'FARM' ? 'seed' : ''}`,
    );
    if (status === 'UNAVAILABLE') expect(found.status).toBe(403);
    else expect([kind, found.body.status]).toEqual([kind, status]);
  }
  const { query, cards, nextCursor } = await owner.get('/marketplace/search?kind=SHOP');
  const next = await owner.get(`/marketplace/search?kind=SHOP&cursor=${nextCursor}`);
  expect(next.cards[0].id).not.toBe(cards[0].id);
  await owner.send('POST', '/marketplace/favourites', { query, listingId: cards[0].id });
  const [saved] = (await owner.get('/marketplace/favourites')).items;
  expect(saved).toMatchObject({ kind: 'SHOP', listingId: cards[0].id, query: { kind: 'SHOP' } });
  await owner.send('DELETE', `/marketplace/favourites/${saved.id}`);
  expect((await owner.get('/marketplace/favourites')).items).toEqual([]);
});

test('an approved order stands under the orders of its business, whose counts end once all is counted', async () => {
  const { owner } = await openBusiness();
  const { requests } = await owner.get('/buying');
  const { version } = requests.find(({ id }: { id: string }) => id === 'buying-monday');
  await owner.send('POST', '/buying/requests/buying-monday/submit', { version });
  const { orders } = await owner.get('/orders');
  expect(orders.slice(0, 2)).toMatchObject([
    { supplier: 'Mukwano Traders', status: 'AWAITING_REVIEW', amount: '768000.00' },
    { supplier: 'Owino Traders', status: 'AWAITING_REVIEW', amount: '420000.00' },
  ]);

  const count = async (lines: object[]) => (await owner.send('POST', '/orders/order-charcoal/receive', { lines })).body;
  await count([{ po_line_id: 'charcoal', expected_outstanding: 12, ...NOTHING, accepted: 12 }]);
  const close = async () => (await owner.send('POST', '/orders/order-charcoal/close-receiving')).status;
  expect(await close()).toBe(409);
  await count([{ po_line_id: 'briquettes', expected_outstanding: 4, ...NOTHING, missing: 4 }]);
  expect(await close()).toBe(200);
});

test('goods that a business has saved can be asked for, and are ordered once that is approved', async () => {
  const { owner, helper } = await openBusiness();
  const { query, cards } = await owner.get('/marketplace/search?kind=SHOP&q=tea');
  const [{ id: listingId, title, seller, price }] = cards;
  await owner.send('POST', '/marketplace/favourites', { query, listingId });
  const source = (await owner.get('/buying')).sources.at(-1);
  expect(source.label).toBe(title);
  const asked = { title: 'Tea', amount: 100_000, sourceKind: source.kind, sourceId: source.id };
  await helper.send('POST', '/buying/requests', asked);
  const act = async (path: string, action?: string) => {
    const [{ id, version }] = (await owner.get('/buying')).requests;
    return (await owner.send('POST', `/buying/requests/${id}${path}`, { version, action })).status;
  };
  expect([await act('', 'AUTHORIZE'), await act('/submit')]).toEqual([200, 200]);
  expect((await owner.get('/orders')).orders[0]).toMatchObject({ supplier: seller, amount: `${price}.00` });
});
