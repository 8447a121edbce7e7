import { idOf } from '../records/idOf';
import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

test('a return is previewed, requested, handed over and paid', async () => {
  const { call, pull, get } = await sandbox.enter('things to return');
  const { body } = await call('POST', '/auth/dev-login', { body: { actorType: 'CUSTOMER', phone: '0772 345 678' } });
  const send = async (method: 'GET' | 'POST', path: string, sent?: object) =>
    (await call(method, `/consumer${path}`, { token: body.token, body: sent })).body;
  const at = `/orders/${idOf('MRV-104302')}`;
  const radio = async () => (await send('GET', `${at}/returns`)).items[0];

  const { order_line_item_id: id } = await radio();
  const item = `${at}/items/${id}`;
  const { options } = await send('GET', `${item}/return-destinations`);
  const choices = {
    quantity: 2,
    reasonCode: 'CHANGED_MIND',
    declaredCondition: 'UNOPENED',
    originalPackagingAvailable: true,
    destinationId: options[0].id,
  };
  const { decision, refund } = await send('POST', `${item}/return-preview`, choices);
  expect([decision.cost.customer_part, refund.estimated_refund]).toEqual(['3000', '121000']);
  const request = { ...choices, reason: 'I changed my mind' };
  expect(await send('POST', `${item}/returns`, { ...request, acceptedReturnFee: '0' })).toHaveProperty('error');
  const { return_case_id: caseId } = await send('POST', `${item}/returns`, { ...request, acceptedReturnFee: '3000' });
  expect(await radio()).toMatchObject({ can_request: false, return: { state: 'RETURN_REQUESTED', quantity: 2 } });
  expect(await send('POST', `${item}/return-preview`, { ...choices, quantity: 1 })).toMatchObject({
    can_request: false,
  });

  expect(await send('POST', `/item-returns/${caseId}/hand-over`, { pin: '1111' })).toHaveProperty('error');
  await send('POST', `/item-returns/${caseId}/hand-over`, { pin: '2468' });
  expect(await send('POST', `/returns/${caseId}/cancel`)).toHaveProperty('error');
  await pull('advance-return', { state: 'MERCHANT_APPROVED_PAYBACK' });
  expect((await radio()).return.available_choices).toEqual(['REFUND']);
  await send('POST', `/returns/${caseId}/payout-choice`, { choice: 'REFUND' });
  expect((await radio()).return).toMatchObject({ refund_payout_status: 'PROVIDER_SENT', available_choices: [] });
  const refundsOnHome = async () =>
    (await get('/agents/order-updates')).find(
      ({ order_number }: Record<string, string>) => order_number === 'MRV-104302',
    ).refund_states;
  expect(await refundsOnHome()).toEqual(['PROCESSING']);
  await pull('advance-return', {});
  expect(await refundsOnHome()).toEqual(['COMPLETED']);
  expect(await radio()).toMatchObject({
    can_request: true,
    return: { state: 'REFUND_COMPLETED', refund_payout_status: 'PAID' },
  });
  expect(await send('POST', `${item}/return-preview`, choices)).toMatchObject({ can_request: false });
});

test.each([
  ['collected', { fulfillmentMode: 'PUDO_PICKUP', pudoStationId: 'pudo-gulu' }, true],
  ['brought', { deliveryCoordinates: { lat: 2.77, lng: 32.3 } }, false],
])('what was %s in another town can go back there', async (_, way, original) => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  await pull('fill-cart', { goods: { 'sugar-1-kg--kasozi': 1 } });
  const request = { fulfillmentType: 'DELIVERY', ...way };
  const { delivery_quote } = (await send('POST', '/delivery-quote', request)).body;
  const { order } = (await send('POST', '/checkout', { ...request, deliveryQuoteRef: delivery_quote.ref })).body;
  const at = `/orders/${order.order_id}`;
  const [{ order_line_item_id: id }] = (await get(`${at}/returns`)).items;
  const { options } = await get(`${at}/items/${id}/return-destinations`);
  expect(options).toMatchObject([{ name: 'Gulu Pickup Point', original }]);
});

test.each([
  ['Ntinda', { lat: 0.3541, lng: 32.6119 }, ['Ntinda Pickup Point']],
  ['Masaka', { lat: -0.3411, lng: 31.7361 }, []],
])('only a pickup point near the door is called the nearest: %s', async (_, deliveryCoordinates, near) => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  await pull('fill-cart', { goods: { 'sugar-1-kg--kasozi': 1 } });
  const request = { fulfillmentType: 'DELIVERY', deliveryCoordinates };
  const { delivery_quote } = (await send('POST', '/delivery-quote', request)).body;
  const { order } = (await send('POST', '/checkout', { ...request, deliveryQuoteRef: delivery_quote.ref })).body;
  const at = `/orders/${order.order_id}`;
  const [{ order_line_item_id: id }] = (await get(`${at}/returns`)).items;
  const { options } = await get(`${at}/items/${id}/return-destinations`);
  const marked = options.filter(({ nearest }: { nearest: boolean }) => nearest);
  expect(marked.map(({ name }: { name: string }) => name)).toEqual(near);
  expect(options.length).toBeGreaterThan(1);
});

test('the way back costs no more than was paid for what goes back', async () => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  await pull('fill-cart', { goods: { 'candles-6-pieces--kasozi': 1 } });
  await send('PUT', '/cart/points', { points: 60 });
  const request = { fulfillmentType: 'DELIVERY', fulfillmentMode: 'PUDO_PICKUP', pudoStationId: 'pudo-gulu' };
  const { delivery_quote } = (await send('POST', '/delivery-quote', request)).body;
  const { order } = (await send('POST', '/checkout', { ...request, deliveryQuoteRef: delivery_quote.ref })).body;
  const at = `/orders/${order.order_id}`;
  const [{ order_line_item_id: id }] = (await get(`${at}/returns`)).items;
  const { decision, refund } = (
    await send('POST', `${at}/items/${id}/return-preview`, {
      quantity: 1,
      reasonCode: 'CHANGED_MIND',
      declaredCondition: 'UNOPENED',
      originalPackagingAvailable: true,
    })
  ).body;
  expect([decision.cost.fee, refund.estimated_refund]).toEqual(['2400', '0']);
  expect(refund.note).toMatch(/Points .* come back, too/);
});

test('a used thing goes back to the pickup point where its buyer has collected it', async () => {
  const { send, get } = await sandbox.assist('two customers', '/consumer');
  await send('POST', '/c2c/basket', { listingId: 'used-phone' });
  const to = { listingIds: ['used-phone'], deliveryMethod: 'PUDO', destinationStationId: 'pudo-gulu' };
  const { total, routeFingerprint } = (await send('POST', '/c2c/checkout/quote', to)).body;
  const bought = { ...to, routeFingerprint, expectedTotal: String(total), clientRequestId: 'one' };
  const { order_id } = (await send('POST', '/c2c/checkout', bought)).body;
  const [item] = (await get(`/orders/${order_id}/returns`)).items;
  expect(item.return_point).toMatchObject({ name: 'Gulu Pickup Point' });
});

test('food that is fetched at its restaurant has a list of returns, too', async () => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  await pull('fill-cart', { goods: { rolex: 1 } });
  const { order } = (await send('POST', '/checkout', { fulfillmentType: 'PICKUP' })).body;
  expect((await get(`/orders/${order.order_id}/returns`)).items).toHaveLength(1);
});

test.each([{}, { reasonCode: 'BROKEN' }, { declaredCondition: 'NEW' }])(
  'takes only known codes for a return: %j',
  async (unknown) => {
    const { send, get } = await sandbox.assist('things to return', '/consumer');
    const at = `/orders/${idOf('MRV-104302')}`;
    const { items } = await get(`${at}/returns`);
    const { status } = await send('POST', `${at}/items/${items[0].order_line_item_id}/return-preview`, {
      quantity: 1,
      reasonCode: 'DEFECTIVE',
      declaredCondition: 'UNOPENED',
      originalPackagingAvailable: true,
      ...unknown,
    });
    expect(status).toBe(Object.keys(unknown).length > 0 ? 400 : 200);
  },
);

test('what was collected at the shop goes back there, for nothing', async () => {
  const { send, get } = await sandbox.assist('orders of every kind', '/consumer');
  const at = `/orders/${idOf('MRV-104318')}`;
  const returns = async () => (await get(`${at}/returns`)).items[0];
  const item = `${at}/items/${(await returns()).order_line_item_id}`;
  expect(await get(`${item}/return-destinations`)).toMatchObject({
    original_method: 'MERCHANT',
    options: [{ name: 'Kisenyi Motor Spares', address: 'Plot 21, Kisenyi Road, Kisenyi' }],
  });
  const { status, body } = await send('POST', `${item}/returns`, {
    reason: 'I changed my mind',
    quantity: 1,
    reasonCode: 'CHANGED_MIND',
    declaredCondition: 'UNOPENED',
    originalPackagingAvailable: true,
    acceptedReturnFee: '0',
  });
  const { destination, packaging } = (await returns()).return;
  expect([status, destination.name]).toEqual([200, 'Kisenyi Motor Spares']);
  expect(packaging.instructions).toContain('Write MRV-104318 on it.');
  await send('POST', `/item-returns/${body.return_case_id}/hand-over`, { pin: '2468' });
  expect((await returns()).return.state).toBe('AWAITING_MERCHANT_DECISION');
});
