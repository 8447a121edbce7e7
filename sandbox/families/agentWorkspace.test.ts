import { idOf } from '../records/idOf';
import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

test('an assistance context opens one customer, until it is replaced, ended or over', async () => {
  const { call, send, get, pull, token } = await sandbox.enter('agent with customers and orders');
  const { customers } = await get('/agents/customers?q=0772 345');
  expect(customers).toMatchObject([{ customer: { display_name: 'Amina Nansubuga' } }]);
  const openFor = (tab: string, customerReference = customers[0].reference) =>
    send('PUT', `/agents/assistance/${tab}`, { customerReference });
  const ordersOf = (context: string) => send('GET', `/agents/assistance/${context}/orders`);

  const first = (await openFor('a')).body;
  expect((await ordersOf(first.id)).body.map((one: Record<string, unknown>) => one.order_number)).toEqual([
    'MRV-104231',
    'MRV-104224',
    'MRV-104170',
  ]);
  const page = await get(`/agents/assistance/${first.id}/instalments`);
  const rest = await get(`/agents/assistance/${first.id}/instalments?after=${page.next}`);
  expect([page.purchases.length, rest.purchases.length, rest.next]).toEqual([3, 1, undefined]);

  const second = (await openFor('a')).body;
  expect((await ordersOf(first.id)).status).toBe(403);
  expect((await ordersOf(second.id)).status).toBe(200);
  await send('DELETE', '/agents/assistance/a');
  expect((await ordersOf(second.id)).status).toBe(403);

  const third = (await openFor('b')).body;
  await pull('end-context', { seconds: 5 });
  expect((await ordersOf(third.id)).status).toBe(200);
  await pull('skip-time', { seconds: 5 });
  expect((await ordersOf(third.id)).status).toBe(403);
  const headers = { 'x-marevo-assistance': third.id };
  expect((await call('GET', '/agents/me', { token, headers })).status).toBe(403);
  expect((await openFor('b', 'somebody else’s')).status).toBe(404);
});

test('a customer is found by names in any order, and keeps their orders when they leave the list for a while', async () => {
  const { send, get } = await sandbox.enter('agent with customers and orders');
  const find = async (words = 'nansub am') => (await get(`/agents/customers?q=${words}`)).customers[0].reference;
  expect(await find('amina 772')).toBe(await find('00256 772 345'));
  const orders = async () => {
    const context = await send('PUT', '/agents/assistance/a', { customerReference: await find() });
    return (await send('GET', `/agents/assistance/${context.body.id}/orders`)).body;
  };
  const before = await orders();
  await send('DELETE', `/agents/customers/${await find()}`);
  await send('POST', '/agents/customers', { name: 'Nansubuga Amina', phone: '0772 345 678', address: '' });
  expect(await orders()).toEqual(before);
  expect(before).not.toEqual([]);
});

test('an agent sees the newest orders of a customer first', async () => {
  const { send, get } = await sandbox.enter('orders told in full');
  const { reference: customerReference } = (await get('/agents/customers?q=Amina')).customers[0];
  const { id } = (await send('PUT', '/agents/assistance/a', { customerReference })).body;
  const recent = await get(`/agents/assistance/${id}/orders`);
  const numbers = recent.map((one: Record<string, unknown>) => one.order_number);
  expect(numbers.slice(0, 3)).toEqual(['MRV-104504', 'MRV-104505', 'MRV-104501']);
});

test('an agent keeps each phone number once', async () => {
  const { send, get } = await sandbox.enter('agent with one customer');
  const add = () => send('POST', '/agents/customers', { name: 'Rose Atim', phone: '0701 555 123', address: '' });
  const { body: added } = await add();
  expect(added).toMatchObject({ contact_phone: '+256701555123' });
  expect((await add()).status).toBe(409);
  const path = `/agents/customers/${added.reference}`;
  const edited = { name: 'Rose Atim', phone: '0701555123', address: 'Gulu' };
  expect((await send('PATCH', path, edited)).body).toMatchObject({ address: 'Gulu' });
  await send('DELETE', path);
  expect((await get('/agents/customers?q=')).customers).toHaveLength(1);
});

test('a master application keeps the newer details, and an approval opens the workspace', async () => {
  const { send, get, pull } = await sandbox.enter('nobody yet');
  const details = {
    representativeName: 'Ruth Akello',
    contactPhone: '0701 234 567',
    legalName: 'Gulu Traders Ltd',
    businessAddress: 'Gulu',
    agreementVersion: 'A-1',
    cityId: 'gulu',
    wardIds: [idOf('pece')],
  };
  const save = (version: number | null, change = {}) =>
    send('PUT', '/agents/applications/MASTER', { details: { ...details, ...change }, version });

  const { version } = (await save(null)).body;
  expect((await save(null, { legalName: 'Stale Ltd' })).body).toMatchObject({ code: 'VERSION_CONFLICT' });
  const { body: newer } = await save(version, { wardIds: [] });
  expect((await send('POST', '/agents/applications/MASTER/submit', { version })).status).toBe(409);
  expect((await send('POST', '/agents/applications/MASTER/submit', { version: newer.version })).status).toBe(400);
  const { body: complete } = await save(newer.version);
  await send('POST', '/agents/applications/MASTER/submit', { version: complete.version });
  expect((await save(complete.version + 1)).status).toBe(409);

  await pull('decide-application', {});
  const [{ business }] = (await get('/agents/me')).master;
  expect(business.legal_name).toBe('Gulu Traders Ltd');
  expect((await get(`/agents/master/${business.id}/territories`)).territories).toHaveLength(1);
});

test('a returned request needs a response; once approved it gives a commerce workspace', async () => {
  const { send, get, pull } = await sandbox.enter('nobody yet');
  const submit = (response: string) => send('POST', '/agents/applications/COMMERCE/submit', { response });
  expect((await send('GET', '/agents/customers')).status).toBe(403);
  await submit('');
  expect((await submit('')).status).toBe(409);
  await pull('decide-application', { decision: 'RETURN', note: 'Which city?' });
  expect((await get('/agents/me')).applications).toMatchObject([{ status: 'RETURNED', review_note: 'Which city?' }]);
  expect((await submit(' ')).status).toBe(400);
  await submit('Gulu');
  await pull('decide-application', {});
  expect(await get('/agents/me')).toMatchObject({ commerce: { id: expect.any(String) }, commerceStatus: 'ACTIVE' });
  expect((await send('GET', '/agents/customers')).status).toBe(200);
});

test('a withdrawal is paid once, whatever the client repeats', async () => {
  const { send, get, pull } = await sandbox.enter('master agent of two businesses');
  const [{ business }] = (await get('/agents/me')).master;
  const base = `/agents/master/${business.id}/payouts`;
  const before = await get(base);
  const withdraw = (amount: string, idempotencyKey: string) =>
    send('POST', `${base}/request`, { amount, idempotencyKey });
  expect((await withdraw('4999', 'payout-1')).status).toBe(422);
  expect((await withdraw('9000000', 'payout-1')).status).toBe(422);

  await pull('lose-answer', { path: `${base}/request` });
  await expect(withdraw('40000', 'payout-1')).rejects.toThrow('fetch failed');
  expect((await withdraw('40000', 'payout-1')).body.payout).toMatchObject({ amount: '40000', status: 'SUBMITTED' });
  expect((await withdraw('40000', 'payout-2')).status).toBe(409);

  await pull('skip-time', { seconds: 60 });
  const after = await get(base);
  expect(after.history).toHaveLength(before.history.length + 1);
  expect(after.history[0]).toMatchObject({ amount: '40000', status: 'SUCCESSFUL' });
  expect(Number(before.availableBalance) - Number(after.availableBalance)).toBe(40_500);
});

test('only the code from the e-mail changes where the money goes', async () => {
  const { send, get, look } = await sandbox.enter('agent');
  const base = '/invite-earn/bdp/payout-accounts';
  const add = (code?: string) =>
    send('POST', base, { accountType: 'MOBILE_MONEY', provider: 'AIRTEL', msisdn: '0701234999', code });
  expect((await add()).status).toBe(410);
  expect((await send('POST', `${base}/change-code`, {})).body).toEqual({ sentTo: 'g•••@example.com' });
  const [{ code }] = await look('codes');
  expect((await add(code)).status).toBe(200);
  expect(await get(base)).toMatchObject([{ provider: 'AIRTEL', msisdn: '•••• 4999', isDefault: true }]);
  expect((await get('/invite-earn/bdp/payouts')).payoutAccount).toEqual({ label: '•••• 4999', rail: 'AIRTEL' });
});
