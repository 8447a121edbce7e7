import { idOf } from '../../records/idOf';
import { order } from '../../records/order';
import { refundsIn } from '../../records/refund';
import { ordered } from '../../samples/customerShopping';
import { World } from '../../server/World';
import { testSandbox } from '../../testWorld';
import { cancelByShop } from './cancelByShop';
import { beginPayment } from './orderPayment';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

test.each([
  ['PAID', ['14000'], ['PROCESSING']],
  ['AWAITING_PAYMENT', [], []],
])(
  'when a shop cancels its part, what was paid for it comes back, as its agent sees: %s',
  async (payment, back, told) => {
    const { get, pull } = await sandbox.assist('two customers');
    const number = 'MRV-104231';
    await pull('update-order', { number, payment, shop: 'nakasero-fresh', state: 'CANCELLED' });
    const { refunds } = await get(`/consumer/orders/${idOf(number)}/refund-decisions`);
    expect(refunds.map(({ amount }: { amount: string }) => amount)).toEqual(back);
    const updates: { order_number: string; refund_states: string[] }[] = await get('/agents/order-updates');
    expect(updates.find(({ order_number }) => order_number === number)?.refund_states).toEqual(told);
  },
);

test('what came back with a reported problem does not come back once more when its shop cancels', async () => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  const number = 'MRV-104231';
  const at = `/orders/${idOf(number)}`;
  const part = (await get(at)).lines.find((one: { merchant_id: string }) => one.merchant_id === 'nakasero-fresh');
  await send('POST', `${at}/disputes`, {
    disputeType: 'OTHER',
    description: 'Broken',
    orderLineId: part.order_line_id,
  });
  await pull('decide-dispute', {});
  await pull('update-order', { number, shop: 'nakasero-fresh', state: 'CANCELLED' });
  expect((await get(`${at}/refund-decisions`)).refunds).toMatchObject([{ amount: '14000' }]);
});

test('a payment that has gone through comes back, also if nobody has read it yet', () => {
  const world = new World('w1');
  const placed = order({ payment: 'AWAITING_PAYMENT', items: ordered(world, { 'sugar-1-kg--kasozi': 2 }) });
  beginPayment(world, placed, { decidedAt: world.timeIn(4) });
  world.skip(5);
  cancelByShop(world, placed, { state: 'CANCELLED' });
  expect(refundsIn(world).map(({ amount }) => amount)).toEqual([9_600, 5_000]);
  expect(placed.refundStates).toEqual(['PROCESSING']);
});
