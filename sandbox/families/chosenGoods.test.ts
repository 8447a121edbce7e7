import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

const CAKE = 'birthday-cake--kasozi';
const customization = {
  size: 'For 30 people',
  taste: 'Chocolate',
  extras: ['Candles', 'Sugar flowers'],
  words: 'Happy birthday Brian',
};

test('an order names what was chosen for its goods, and buying it again takes the same', async () => {
  const { send, get, pull } = await sandbox.assist('two customers', '/consumer');
  await send('POST', '/cart/clear');
  await send('POST', '/cart/items', { merchant_product_id: CAKE, quantity: 1, customization });
  const [ordered] = (await get('/cart')).items;
  const { order } = (await send('POST', '/checkout', { fulfillmentType: 'PICKUP' })).body;
  const at = `/orders/${order.order_id}`;
  expect((await get(at)).purchased_items[0].variant_options).toEqual({
    Size: 'For 30 people',
    Taste: 'Chocolate',
    Extras: 'Candles, Sugar flowers',
    'Words on the cake': 'Happy birthday Brian',
  });

  const { items, notice } = await get(`${at}/reorder`);
  const [item] = items;
  // Whoever orders the cake with other words must not pay for this one, too.
  expect(notice).toMatch(/^What was chosen or written comes again\..* cancel the old one/);
  await pull('update-order', { payment: 'PAID' });
  expect((await get(`${at}/reorder`)).notice).not.toMatch(/cancel/);
  expect(item).toMatchObject({ price_changed: false, current: { unit_price: ordered.price_at_add } });
  await send('POST', `${at}/reorder`, { itemKeys: [item.key] });
  const { price_at_add, customization: chosen } = ordered;
  expect((await get('/cart')).items).toMatchObject([{ price_at_add, customization: chosen }]);
});

test('Marevo AI puts nothing into the cart without the size that it needs', async () => {
  const { call } = await sandbox.open('two customers');
  const login = { actorType: 'CUSTOMER', phone: '0772 345 678' };
  const { token } = (await call('POST', '/auth/dev-login', { body: login })).body;
  const action = { type: 'add_item', merchant_product_id: CAKE };
  const sent = { token, body: { client_message_id: 'one', action } };
  const { messages } = (await call('POST', '/consumer/assistant/turn', sent)).body;
  // Its button opens the page of the product.
  expect(messages[1].blocks[0].cards).toMatchObject([{ merchant_product_id: CAKE, quantity_fit: 'CHOOSE' }]);
  const { items } = (await call('GET', '/consumer/cart', { token })).body;
  expect(items).not.toContainEqual(expect.objectContaining({ merchant_product_id: CAKE }));
});

test('of two cakes in one order, the one that was chosen is bought again', async () => {
  const { send, get } = await sandbox.assist('two customers', '/consumer');
  await send('POST', '/cart/clear');
  for (const words of ['For Brian', 'For Joan'])
    await send('POST', '/cart/items', {
      merchant_product_id: CAKE,
      quantity: 1,
      customization: { ...customization, words },
    });
  const { order } = (await send('POST', '/checkout', { fulfillmentType: 'PICKUP' })).body;
  const at = `/orders/${order.order_id}/reorder`;
  const [, second] = (await get(at)).items;
  await send('POST', at, { itemKeys: [second.key] });
  const chosen = expect.arrayContaining([{ label: 'Words on the cake', value: 'For Joan' }]);
  expect((await get('/cart')).items).toMatchObject([{ quantity: 1, customization: chosen }]);

  const [{ order_line_id: orderLineId }] = (await get(`/orders/${order.order_id}`)).lines;
  await send('POST', '/cancellations', { orderLineId, amount: 1 });
  // Nobody is told to cancel what they have asked to cancel.
  expect((await get(at)).notice).not.toMatch(/cancel/);
});

test('what a shop offers for a request is not used up while a choice is missing', async () => {
  const { send, get, call, pull } = await sandbox.assist('two customers', '/consumer');
  const [{ category_id: categoryId }] = (await call('GET', '/categories')).body;
  await send('POST', '/product-requests', { productName: 'Birthday cake', categoryId });
  await pull('skip-time', { seconds: 5 });
  const read = async () => (await get('/product-requests')).requests[0].offers[0];
  const offer = await read();
  expect(offer).toMatchObject({ can_accept: false, cannot_accept_reason: expect.stringMatching(/^Size is required/) });
  expect(await send('POST', `/product-request-offers/${offer.offer_id}/accept`)).toMatchObject({ status: 400 });
  expect(await read()).toMatchObject({ status: 'SUBMITTED' });
});
