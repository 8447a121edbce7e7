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
