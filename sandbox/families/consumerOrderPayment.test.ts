import { idOf } from '../records/idOf';
import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

test('an order is paid once: a payment waits, fails or succeeds, and only then another may begin', async () => {
  const { call, send, get, token, pull } = await sandbox.enter('two customers');
  const { customers } = await get('/agents/customers?q=Amina');
  const { reference: customerReference } = customers[0];
  const { body: context } = await send('PUT', `/agents/assistance/${customerReference}`, { customerReference });
  const headers = { 'x-marevo-assistance': context.id };
  const number = 'MRV-104231';
  const at = `/consumer/orders/${idOf('MRV-104231')}/payment`;
  await pull('update-order', { number, payment: 'AWAITING_PAYMENT' });

  const summary = async () => (await call('GET', at, { token, headers })).body;
  const pay = async (body: object) => (await call('POST', `${at}/attempts`, { token, headers, body })).status;
  const { amount_due: amount, ...before } = await summary();
  expect(before).toMatchObject({ status: 'NOT_STARTED', can_pay: true, paid: false });

  expect(await pay({ amount: '1.00', provider: 'MTN' })).toBe(409);
  await pull('fail-payment', { number, message: 'Not enough money.' });
  expect(await pay({ amount, provider: 'MTN' })).toBe(200);
  expect(await pay({ amount, provider: 'AIRTEL' })).toBe(409);
  expect(await summary()).toMatchObject({ blocked_reason: 'PAYMENT_PENDING', can_pay: false, status: 'PROCESSING' });

  await pull('skip-time', { seconds: 5 });
  expect(await summary()).toMatchObject({
    status: 'FAILED',
    can_pay: true,
    attempts: [{ failure: { message: 'Not enough money.' } }],
  });
  await pull('leave-payment-unclear', { number });
  await pay({ amount, provider: 'AIRTEL' });
  expect(await summary()).toMatchObject({ can_change_method: false });
  await pull('skip-time', { seconds: 5 });
  expect(await summary()).toMatchObject({ status: 'STILL_BEING_CONFIRMED', can_pay: false, can_change_method: true });
  expect(await pay({ amount, provider: 'MTN' })).toBe(200);
  await pull('skip-time', { seconds: 5 });
  const { attempts, ...paid } = await summary();
  expect(paid).toMatchObject({ paid: true, can_pay: false });
  expect(attempts.map(({ status }: { status: string }) => status)).toEqual(['SUCCEEDED', 'FAILED', 'FAILED']);
  expect(await pay({ amount, provider: 'MTN' })).toBe(409);
  const { receipts } = (await call('GET', `${at}/receipts`, { token, headers })).body;
  expect(receipts).toMatchObject([
    { text: expect.stringMatching(/\nBuyer: Amina Nansubuga\nSold by .+\n\d+ x .+: UGX/) },
  ]);
});

test('a number that pays is asked through its own network, unless another one is chosen', async () => {
  const number = 'MRV-104231';
  const { send, get, pull } = await sandbox.assist('two customers', `/consumer/orders/${idOf(number)}/payment`);
  await pull('update-order', { number, payment: 'AWAITING_PAYMENT' });
  const networkOf = async (body: object) => {
    await pull('fail-payment', { number, message: 'Not enough money.' });
    await send('POST', '/attempts', body);
    await pull('skip-time', { seconds: 5 });
    return (await get('')).attempts[0].provider;
  };
  expect(await networkOf({ msisdn: '0701 234 567' })).toBe('AIRTEL');
  expect(await networkOf({})).toBe('MTN');
  expect(await networkOf({ msisdn: '0701 234 567', provider: 'MTN' })).toBe('MTN');
});
