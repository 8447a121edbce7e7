import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

async function asAmina() {
  const { call } = await sandbox.open('two customers');
  const { body } = await call('POST', '/auth/dev-login', { body: { actorType: 'CUSTOMER', phone: '0772 345 678' } });
  return async (method: 'GET' | 'POST' | 'PUT', path: string, sent?: object) =>
    (await call(method, `/consumer${path}`, { token: body.token, body: sent })).body;
}

test('points lower the price of the cart and of its delivery, as far as they go', async () => {
  const send = await asAmina();
  const before = await send('GET', '/cart/pricing');
  const { max_points: most, balance } = before.rewards;
  expect(balance).toBe((await send('GET', '/rewards')).available_points);
  expect(await send('PUT', '/cart/points', { points: most + 1 })).toHaveProperty('error');
  await send('PUT', '/cart/points', { points: most });
  const after = await send('GET', '/cart/pricing');
  expect(after.rewards).toMatchObject({ applied_points: most, discount_amount: String(most * 10) });
  expect(Number(before.payable_before_delivery) - Number(after.payable_before_delivery)).toBe(most * 10);
  const quote = await send('POST', '/delivery-quote', { fulfillmentMode: 'PUDO_PICKUP', pudoStationId: 'pudo-ntinda' });
  expect(Number(quote.order_total)).toBe(Number(after.payable_before_delivery) + Number(quote.delivery_total));
});

test('an order is bought again, and an item of it reported once', async () => {
  const send = await asAmina();
  const at = '/orders/order-00104231';
  const { items, summary } = await send('GET', `${at}/reorder`);
  expect(summary.available).toBe(2);
  await send('POST', `${at}/reorder`, { itemKeys: [items[0].key] });
  const { items: lines } = await send('GET', '/cart');
  expect(lines.at(-1)).toMatchObject({ merchant_product_id: items[0].key, quantity: items[0].previous.quantity });

  const report = { merchantProductId: items[0].key };
  await send('POST', `${at}/authenticity-reports`, report);
  expect((await send('GET', `${at}/pricing`)).items[0].authenticity_report).toBe('IN_REVIEW');
  expect(await send('POST', `${at}/authenticity-reports`, report)).toHaveProperty('error');
});
