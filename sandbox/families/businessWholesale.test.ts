import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

const BASE = '/consumer/businesses/nansubuga-catering/wholesale';

async function openBusiness() {
  const world = await sandbox.open('a business account');
  const member = async (phone: string) => {
    const { token } = (await world.call('POST', '/auth/dev-login', { body: { actorType: 'CUSTOMER', phone } })).body;
    const send = (method: 'GET' | 'POST' | 'PUT', path: string, body?: unknown) =>
      world.call(method, BASE + path, { token, body });
    return { send, get: async (path: string) => (await send('GET', path)).body };
  };
  return { ...world, owner: await member('0772 345 678'), helper: await member('0701 556 201') };
}

test('a business asks each shop for prices once, and agrees only to the latest', async () => {
  const { owner, helper, pull } = await openBusiness();
  const lines = ['bulk-super-rice-25-kg--owino', 'bulk-sugar-1-kg--kasozi', 'bulk-maize-flour-2-kg--owino'].map(
    (wholesale_offer_id) => ({ wholesale_offer_id, quantity: 10 }),
  );
  const ask = () => owner.send('POST', '/rfqs', { request_key: 'k1', lines });
  await ask();
  await ask();
  expect((await helper.send('POST', '/rfqs', { request_key: 'k2', lines })).status).toBe(403);
  const { businessId, rfqs } = await helper.get('/rfqs');
  expect([businessId, rfqs.length]).toEqual(['nansubuga-catering', 4]);
  expect(rfqs[0]).toMatchObject({ other_party: 'Owino Traders', status: 'OPEN', lines: [{}, {}], can_accept: false });

  await pull('quote-price', { price: 90_000, request: rfqs[0].rfq_id });
  const quoted = (await owner.get('/rfqs')).rfqs[0];
  expect(quoted).toMatchObject({ status: 'QUOTED', can_accept: true, quotes: [{ status: 'ACTIVE' }] });
  const agree = (expected_quote_id: string | null) =>
    owner.send('POST', `/rfqs/${quoted.rfq_id}/accept`, { expected_quote_id });
  expect((await agree(null)).status).toBe(409);
  expect((await agree(quoted.quotes[0].quote_id)).status).toBe(200);
});

test('what is found depends on category, town and shop', async () => {
  const { owner } = await openBusiness();
  const names = async (query: string) =>
    (await owner.get(`/offers?${query}`)).offers.map((one: { wholesale_offer_id: string }) => one.wholesale_offer_id);
  expect(await names('q=rice&supplierId=kasozi')).toEqual(['bulk-super-rice-25-kg--kasozi']);
  expect(await names('q=rice&city_id=gulu&scope=local')).toEqual(['bulk-brown-rice-50-kg--pece-traders']);
  const { children } = await owner.get('/categories');
  const filled = children.find((one: { offer_count: number }) => one.offer_count > 0);
  expect((await owner.get(`/categories?ref=${filled.id}`)).children.length).toBeGreaterThan(0);
});
