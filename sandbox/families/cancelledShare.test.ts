import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

test.each([
  ['before the payment', false],
  ['after it', true],
])('the points that paid for goods come back once these are cancelled %s', async (_, isPaid) => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  await pull('fill-cart', { goods: { 'sugar-1-kg--kasozi': 10, 'raw-milk-5-litres--jinja-farm': 1 } });
  const { available_points: before } = await get('/rewards');
  await send('PUT', '/cart/points', { points: 59 });
  const { order } = (await send('POST', '/checkout', { fulfillmentType: 'PICKUP' })).body;
  const at = `/orders/${order.order_id}`;
  const pay = async () => {
    await send('POST', `${at}/payment/attempts`, { provider: 'MTN' });
    await pull('skip-time', { seconds: 5 });
  };
  if (isPaid) await pay();
  const { lines } = await get(at);
  const milk = lines.find((one: { merchant_id: string }) => one.merchant_id === 'jinja-farm');
  await send('POST', '/cancellations', { orderLineId: milk.order_line_id, amount: 11_000 });
  await pull('accept-cancellation', {});
  if (!isPaid) await pay();
  const { order_total } = await get(`${at}/payment`);
  const { refunds } = await get(`${at}/refund-decisions`);
  const back = refunds.reduce((sum: number, { amount }: { amount: string }) => sum + Number(amount), 0);
  const { available_points, activity } = await get('/rewards');
  const used = activity.find(({ type }: { type: string }) => type === 'REDEEMED');
  // The milk costs 11,000 of 59,000. A point is worth UGX 10.
  expect([before - available_points, used.points, Number(order_total) - back]).toEqual([48, -48, 48_000 - 480]);
});
