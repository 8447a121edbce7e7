import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

const CATERING = '/consumer/businesses/nansubuga-catering';

async function openBusiness() {
  const { call } = await sandbox.open('a business account');
  const member = async (phone: string) => {
    const { token } = (await call('POST', '/auth/dev-login', { body: { actorType: 'CUSTOMER', phone } })).body;
    return (method: 'GET' | 'POST', path: string, body?: unknown) => call(method, path, { token, body });
  };
  return { owner: await member('0772 345 678'), helper: await member('0701 556 201') };
}

test('who is invited again is the same person, and can’t approve what they once asked for', async () => {
  const { owner, helper } = await openBusiness();
  const email = 'charles.okot@gmail.com';
  const invite = async () =>
    (await owner('POST', `${CATERING}/staff`, { email, tasks: ['purchasing.view', 'purchasing.approve'] })).status;
  expect(await invite()).toBe(409);
  await owner('POST', `${CATERING}/staff/helper`, { action: 'REVOKE', version: 1 });
  expect(await invite()).toBe(200);
  const [invitation] = (await helper('GET', '/consumer/business-invitations')).body;
  await helper('POST', `${CATERING}/invitations/${invitation.id}/respond`, { ...invitation, action: 'ACCEPT' });
  const { requests } = (await helper('GET', `${CATERING}/buying`)).body;
  expect(requests[0]).toMatchObject({ id: 'buying-gas', own: true, canAuthorize: false });
});

test('who belongs to a closed place gets other duties, and nobody else comes there', async () => {
  const { owner } = await openBusiness();
  const assign = async (person: string, version: number) =>
    (await owner('POST', `${CATERING}/staff/${person}`, { action: 'UPDATE', version, locationId: 'wandegeya' })).status;
  await assign('storekeeper', 1);
  await owner('POST', `${CATERING}/units/wandegeya/archive`, { version: 1 });
  expect([await assign('storekeeper', 2), await assign('helper', 1)]).toEqual([200, 400]);
});

test('half a word finds what a business owns', async () => {
  const { owner } = await openBusiness();
  await owner('POST', `${CATERING}/assets`, { name: 'Printer', confirmOwned: true });
  const { assets } = (await owner('GET', `${CATERING}/assets?q=print`)).body;
  expect(assets).toMatchObject([{ name: 'Printer' }]);
});
