import { idOf } from '../records/idOf';
import { testSandbox } from '../testWorld';

test("the network of the customer's own number is offered first", async () => {
  const sandbox = await testSandbox();
  const { call, send, get, token } = await sandbox.enter('orders of every kind');
  const { reference: customerReference } = (await get('/agents/customers?q=Amina')).customers[0];
  const { id } = (await send('PUT', `/agents/assistance/${customerReference}`, { customerReference })).body;
  const read = async (path: string) =>
    (await call('GET', path, { token, headers: { 'x-marevo-assistance': id } })).body;
  const codes = ({ providers }: { providers: { provider: string }[] }) => providers.map(({ provider }) => provider);
  const [deal] = (await read('/consumer/assets/deals')).deals;
  const offered = async () => [
    (await read(`/consumer/orders/${idOf('MRV-104318')}/payment`)).providers,
    codes(await read('/consumer/payment-methods/available')),
    codes(await read('/agents/wholesale-discovery/payment-methods/available')),
    (await read(`/consumer/assets/deals/${deal.deal_id}/checkout`)).payInApp.methods.slice(0, 2),
  ];
  expect(await offered()).toEqual(Array(4).fill(['MTN', 'AIRTEL']));
  const corrected = { name: 'Amina Nansubuga', phone: '0701 345 679', address: '' };
  await send('PATCH', `/agents/customers/${customerReference}`, corrected);
  expect(await offered()).toEqual(Array(4).fill(['AIRTEL', 'MTN']));
  await sandbox.close();
});
