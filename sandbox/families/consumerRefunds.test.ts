import { idOf } from '../records/idOf';
import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

test('who cancels all goods of a shop gets back what was paid for them, with the tax that the shop had added', async () => {
  const { send, get } = await sandbox.assist('shopping in a large city', '/consumer');
  await send('POST', '/cart/clear');
  await send('POST', '/cart/items', { merchant_product_id: 'wall-paint-4-litres--kabalagala-builders', quantity: 1 });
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

test('goods whose money came back with a dispute bring none once more when they are returned', async () => {
  const { send, get, pull } = await sandbox.assist('things to return', '/consumer');
  const at = `/orders/${idOf('MRV-104302')}`;
  const radio = async () => (await get(`${at}/returns`)).items[0];
  const { order_line_item_id: id, quantity: bought } = await radio();
  const line = (await get(at)).purchased_items.find(
    (one: { order_line_item_id: string }) => one.order_line_item_id === id,
  );
  const { options } = await get(`${at}/items/${id}/return-destinations`);
  const choices = (quantity: number) => ({
    quantity,
    reason: 'It does not work',
    reasonCode: 'DEFECTIVE',
    declaredCondition: 'OPENED_UNUSED',
    originalPackagingAvailable: true,
    destinationId: options[0].id,
    acceptedReturnFee: '0',
  });
  const refundFor = async (quantity: number) =>
    Number((await send('POST', `${at}/items/${id}/return-preview`, choices(quantity))).body.refund.estimated_refund);
  const one = await refundFor(1);
  const { return_case_id: caseId } = (await send('POST', `${at}/items/${id}/returns`, choices(1))).body;

  await send('POST', `${at}/disputes`, {
    disputeType: 'OTHER',
    description: 'Broken',
    orderLineId: line.order_line_id,
  });
  await pull('decide-dispute', {});
  expect((await radio()).can_request).toBe(false);
  // The dispute has paid back all but this return's share. Once the return is cancelled, a new one can ask for that.
  await send('POST', `/returns/${caseId}/cancel`);
  expect([(await radio()).can_request, await refundFor(bought)]).toEqual([true, one]);
  await send('POST', `${at}/items/${id}/returns`, choices(1));
  await pull('advance-return', { state: 'REFUND_COMPLETED' });
  expect((await radio()).can_request).toBe(false);
  expect((await send('POST', `${at}/items/${id}/returns`, choices(1))).status).toBe(409);
});
