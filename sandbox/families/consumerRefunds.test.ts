import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

test('who cancels all goods of a shop gets back what was paid for them, with the tax that the shop had added', async () => {
  const { send, get } = await sandbox.assist('two customers', '/consumer');
  await send('POST', '/cart/clear');
  await send('POST', '/cart/items', { merchant_product_id: 'school-shoes-black-42--school-centre', quantity: 1 });
  const { order } = (await send('POST', '/checkout', { fulfillmentType: 'PICKUP' })).body;
  const { lines } = await get(`/orders/${order.order_id}`);
  const [{ order_line_id: orderLineId, line_subtotal }] = lines;
  const { order_total } = await get(`/orders/${order.order_id}/payment`);
  const refundOf = async (amount: number) => {
    const { body } = await send('POST', '/cancellations', { orderLineId, amount });
    return Number((await get(`/refunds/${body.refund_id}/status`)).amount);
  };
  expect(await refundOf(Number(line_subtotal))).toBe(Number(order_total));
  expect(await refundOf(1000)).toBe(1000);
});
