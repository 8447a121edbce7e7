import { idOf } from '../records/idOf';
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

  // A customer who cancels the order before paying gets the points back.
  const { order } = await send('POST', '/checkout', { fulfillmentType: 'PICKUP' });
  expect(await send('GET', '/rewards')).toMatchObject({ available_points: balance - most });
  const { lines } = await send('GET', `/orders/${order.order_id}`);
  for (const { order_line_id: orderLineId } of lines)
    await send('POST', '/cancellations', { orderLineId, amount: '1' });
  expect(await send('GET', '/rewards')).toMatchObject({ available_points: balance, redeemed_points: 0 });
});

test('an order is bought again, and an item of it reported once', async () => {
  const send = await asAmina();
  const at = `/orders/${idOf('MRV-104231')}`;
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

test('what a customer decides on an order shows in its state', async () => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  const stateOf = async (id: string) =>
    (await get('/orders')).find((one: { order_id: string }) => one.order_id === id).state;
  const at = `/orders/${idOf('MRV-104224')}`;
  const [{ offer_id: offer }] = (await get(`${at}/alternative-offers`)).offers;
  await send('POST', `/alternative-offers/${offer}`, { decision: 'ACCEPT' });
  expect(await stateOf(idOf('MRV-104224'))).toBe('ITEM_UNAVAILABLE');
  // The delivery is paid back, too: the new order has a fee of its own.
  expect((await get(`${at}/refund-decisions`)).refunds).toMatchObject([
    { amount: '85000', refund_status: 'APPROVED' },
    { amount: '5000', refund_status: 'APPROVED' },
  ]);
  await pull('pay-refund', {});
  expect(await stateOf(idOf('MRV-104224'))).toBe('ITEM_UNAVAILABLE');
  await pull('pay-refund', {});
  expect(await stateOf(idOf('MRV-104224'))).toBe('RESOLVED_REFUND');
  // Nobody has received anything, so there are no points.
  expect((await get(at)).lines).toMatchObject([{ line_state: 'ITEM_UNAVAILABLE' }]);
  expect((await get(`${at}/rewards`)).entries).toEqual([]);

  // No client asks about the payment, and still it goes through.
  await pull('update-order', { number: 'MRV-104231', payment: 'AWAITING_PAYMENT' });
  await send('POST', `/orders/${idOf('MRV-104231')}/payment/attempts`, { provider: 'MTN' });
  await pull('skip-time', { seconds: 5 });
  const paid = await get(`/orders/${idOf('MRV-104231')}/structure`);
  expect(paid.merchant_orders[0].status_text).toBe('On the way');
});

test('a substitute for what was cancelled meanwhile has ended, and nothing is paid back twice', async () => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  const at = `/orders/${idOf('MRV-104224')}`;
  const [{ offer_id: offer }] = (await get(`${at}/alternative-offers`)).offers;
  const [{ order_line_id: orderLineId }] = (await get(at)).lines;
  await send('POST', '/cancellations', { orderLineId, amount: 85_000 });
  await pull('accept-cancellation', {});
  expect(await send('POST', `/alternative-offers/${offer}`, { decision: 'ACCEPT' })).toMatchObject({ status: 409 });
  expect((await get(`${at}/alternative-offers`)).offers).toEqual([]);
  expect((await get(`${at}/refund-decisions`)).refunds).toMatchObject([{ amount: '85000' }, { amount: '5000' }]);
});

test('each shop’s part of an order has a state of its own', async () => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  const at = '/orders/order-00104231';
  const news = { number: 'MRV-104231', shop: 'kasozi' };
  const states = async () => {
    const { rollup_state, lines } = await get(at);
    return [rollup_state, ...lines.map((line: { line_state: string }) => line.line_state)];
  };
  await pull('update-order', { ...news, state: 'SUBSTITUTION_OFFERED' });
  expect(await states()).toEqual(['OUT_FOR_DELIVERY', 'SUBSTITUTION_OFFERED', 'OUT_FOR_DELIVERY']);
  for (const { offer_id } of (await get(`${at}/alternative-offers`)).offers) {
    await send('POST', `/alternative-offers/${offer_id}`, { decision: 'DECLINE' });
  }
  expect((await get(`${at}/refund-decisions`)).refunds).toMatchObject([{ amount: '49000' }]);
  expect((await get(`${at}/merchant-cancellations`)).cancellations).toMatchObject([{ refunds: [{ amount: '49000' }] }]);
  expect((await get(`${at}/packages`)).packages).toMatchObject([{ merchant: 'Nakasero Fresh Market' }]);

  // The part that never comes keeps its state. The order takes this state once all its parts have it.
  await pull('advance-order', { number: news.number });
  expect(await states()).toEqual(['MARKED_DELIVERED', 'ITEM_UNAVAILABLE', 'MARKED_DELIVERED']);
  await pull('update-order', { ...news, shop: 'nakasero-fresh', state: 'ITEM_UNAVAILABLE' });
  expect(await states()).toEqual(['ITEM_UNAVAILABLE', 'ITEM_UNAVAILABLE', 'ITEM_UNAVAILABLE']);
});

test.each([
  [true, 'PICKUP', 'Your goods go to Ntinda Pickup Point.', ['3000']],
  [false, 'DELIVERY', 'The rider tries to reach your street again.', []],
])('another pickup point is proposed; accepted: %s', async (accept, fulfillment_type, message, back) => {
  const { send, get } = await sandbox.assist('parcels on the way', '/consumer');
  const at = `/orders/${idOf('MRV-104321')}`;
  const update = async () => (await get(`${at}/logistics`)).updates[0];
  const { case_id, message: proposal } = await update();
  expect(proposal).toContain('You get UGX 3,000 back.');
  await send('POST', `/logistics/cases/${case_id}/reroute-response`, { accept });
  expect(await update()).toMatchObject({ message, can_respond: false });
  expect((await get(at)).order).toMatchObject({ fulfillment_type });
  const { refunds } = await get(`${at}/refund-decisions`);
  expect(refunds.map(({ amount }: { amount: string }) => amount)).toEqual(back);
});

test('a pharmacy asks for a photo of the prescription that its medicine needs, and for no other', async () => {
  const { get } = await sandbox.assist('orders in trouble', '/consumer');
  const asked: string[] = [];
  for (const { order_id } of await get('/orders')) {
    const { needed } = await get(`/orders/${order_id}/prescription-needed`);
    if (needed) asked.push(order_id);
  }
  expect(asked).toEqual([idOf('MRV-104405')]);
});
