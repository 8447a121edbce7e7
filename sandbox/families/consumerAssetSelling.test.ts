import { picture } from '../samples/picture';
import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

const SELLING = '/selling/listings';
const data = picture('parcel').toString('base64');

test('a vehicle is listed from the first photo to the market, each change on the version that was seen', async () => {
  const { get, send, pull } = await sandbox.assist('agent with one customer', '/consumer/assets');
  const start = {
    vertical: 'MOTORS',
    asset_kind: 'CAR',
    seller_type: 'PRIVATE_OWNER',
    relationship_to_owner: 'OWNER',
    request_key: 'k1',
  };
  const { body: draft } = await send('POST', SELLING, start);
  expect((await send('POST', SELLING, start)).body).toEqual(draft);
  const at = `${SELLING}/${draft.listing_id}`;
  const read = () => get(at);
  const change = async (method: 'POST' | 'PATCH' | 'DELETE', path: string, body: object) => {
    const expected_version = (await read()).listing.version;
    return (await send(method, at + path, { expected_version, ...body })).status;
  };
  const review = { confirm_details: true, confirm_authority: true };

  const { completeness, motorSelling } = await read();
  expect([completeness.missingFields.length, motorSelling.requiredDocuments]).toEqual([11, []]);
  expect(await change('POST', '/media', { slot: 'FRONT', data })).toBe(200);
  const details = { make: 'Toyota', model: 'Ipsum', model_year: '2003', fuel_type: 'PETROL', transmission: 'MANUAL' };
  const condition = { condition: 'NEW', import_status: 'LOCAL_USED', mileage: '161000', mileage_unit: 'KM' };
  const papers = { logbook_available: 'YES', outstanding_finance: 'NO' };
  expect(await change('PATCH', '', { title: 'Toyota Ipsum 2003', spec: details, expected_version: 1 })).toBe(409);
  expect(await change('PATCH', '', { title: 'Toyota Ipsum 2003', spec: { ...details, ...condition } })).toBe(200);
  expect(await change('PATCH', '', { asking_price: '12000000', negotiable: false, town: 'Lira', spec: papers })).toBe(
    200,
  );
  expect(await change('POST', '/assisted-review', review)).toBe(409);
  expect(await change('POST', '/documents', { category: 'LOGBOOK', data })).toBe(200);
  expect((await read()).inconsistencies).toEqual(['The vehicle is new, but it has been used.']);
  expect(await change('POST', '/assisted-review', review)).toBe(409);
  expect(await change('PATCH', '', { spec: { condition: 'GOOD' } })).toBe(200);

  expect(await change('POST', '/submit', review)).toBe(409);
  expect(await change('POST', '/assisted-review', review)).toBe(200);
  const { version: expected_version } = (await read()).listing;
  await pull('review-listing', {});
  expect(await change('POST', '/submit', { ...review, expected_version })).toBe(200);
  expect((await get('/search?vertical=MOTORS&q=ipsum')).results).toMatchObject([
    { title: 'Toyota Ipsum 2003', town: 'Lira', vehicle: { model_year: 2003 }, media: [{ slot: 'FRONT' }] },
  ]);
  expect(await change('POST', '/withdraw', {})).toBe(200);
  expect((await get('/search?vertical=MOTORS&q=ipsum')).total).toBe(0);
});

test('what only the customer reads is closed to the agent', async () => {
  const { get, send, call } = await sandbox.assist('vehicles and property', '/consumer/assets');
  const closed = ['/selling/leads', '/shared-documents'].map((path) => `${path}?vertical=MOTORS`);
  for (const path of [...closed, '/documents/paper-logbook/open']) expect((await send('GET', path)).status).toBe(403);
  expect((await get(`${SELLING}?vertical=MOTORS&limit=20&offset=0`)).total).toBe(11);

  const phone = { actorType: 'CUSTOMER', phone: '0772 345 678' };
  const { token } = (await call('POST', '/auth/dev-login', { body: phone })).body;
  const own = async (path: string) => (await call('GET', `/consumer/assets${path}`, { token })).body;
  expect((await own('/selling/leads?vertical=MOTORS')).leads).toMatchObject([{ lead_id: 'lead-spacio' }]);
  const [paper] = (await own('/shared-documents?vertical=MOTORS')).documents;
  expect((await own(`/documents/${paper.document_id}/open`)).url).toMatch(/^\/files\//);
});
