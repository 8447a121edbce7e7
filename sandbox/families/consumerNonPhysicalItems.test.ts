import { idOf } from '../records/idOf';
import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

test('digital items are opened once they are paid, and a service has its time', async () => {
  const { send, get, pull } = await sandbox.assist('orders of every kind', '/consumer');
  const read = () => get(`/orders/${idOf('MRV-104316')}/non-physical`);
  const { items } = await read();
  expect(items).toMatchObject([
    { kind: 'SERVICE', state: 'BOOKED', can_open: false },
    { kind: 'DIGITAL', state: 'READY', can_open: true },
    { kind: 'DIGITAL', state: 'READY', can_open: true },
  ]);
  const open = (index: number) => send('POST', `/digital-items/${items[index].id}/open`, {});
  expect((await open(1)).body).toMatchObject({ kind: 'ACCESS', access_instructions: expect.any(String) });
  const { kind, url } = (await open(2)).body;
  expect([kind, (await (await fetch(url)).text()).slice(0, 4)]).toEqual(['DOWNLOAD', '%PDF']);
  expect((await read()).items[2].state).toBe('OPENED');
  expect((await get(`/orders/${idOf('MRV-104316')}/packages`)).packages).toEqual([]);

  await pull('update-order', { number: 'MRV-104316', payment: 'AWAITING_PAYMENT' });
  expect((await open(1)).status).toBe(409);
  expect(await read()).toMatchObject({ paid: false, items: [{ scheduled_for: null }, {}, {}] });
});

test('a code that was cancelled before the rest was paid stays closed', async () => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  await send('POST', '/cart/clear');
  for (const merchant_product_id of ['sugar-1-kg--kasozi', 'airtime-ugx-10-000--phone-clinic'])
    await send('POST', '/cart/items', { merchant_product_id, quantity: 1 });
  const { order } = (await send('POST', '/checkout', { fulfillmentType: 'PICKUP' })).body;
  const at = `/orders/${order.order_id}`;
  const [, airtime] = (await get(at)).lines;
  await send('POST', '/cancellations', { orderLineId: airtime.order_line_id, amount: 10_000 });
  await pull('accept-cancellation', {});
  await pull('update-order', { payment: 'PAID' });
  const { paid, items } = await get(`${at}/non-physical`);
  expect([paid, items]).toMatchObject([true, [{ state: 'LOCKED', can_open: false }]]);
  expect((await send('POST', `/digital-items/${items[0].id}/open`, {})).status).toBe(409);
});
