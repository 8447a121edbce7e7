import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

test('a cart becomes one order, at the price that its customer has seen', async () => {
  const { call, pull } = await sandbox.open('two customers');
  const { body } = await call('POST', '/auth/dev-login', { body: { actorType: 'CUSTOMER', phone: '0772 345 678' } });
  const customer = { token: body.token };
  const read = async (path: string) => (await call('GET', path, customer)).body;
  const [home] = await read('/consumer/saved-locations');
  const { cart } = await read('/consumer/cart');
  const request = async () => {
    const to = { fulfillmentType: 'DELIVERY', deliverySavedLocationId: home.saved_location_id };
    const quote = await call('POST', '/consumer/delivery-quote', { ...customer, body: to });
    return { ...to, deliveryQuoteRef: quote.body.delivery_quote.ref };
  };
  const send = (order: object) => call('POST', '/consumer/checkout', { ...customer, body: order });

  const atOldPrice = await request();
  await pull('change-price', { offer: 'sugar-1-kg--kasozi', price: 5000 });
  expect(await send(atOldPrice)).toMatchObject({ status: 409, body: { newPrice: '5000' } });
  expect(await send(atOldPrice)).toMatchObject({ status: 409, body: { error_code: 'DELIVERY_QUOTE_CHANGED' } });
  expect(await send({ ...(await request()), buildCart: cart })).toMatchObject({ body: { error_code: 'CART_CHANGED' } });

  const placed = await send(await request());
  expect(placed.body).toMatchObject({ deliveryPin: expect.stringMatching(/^\d{4}$/), recovered: false });
  expect((await read('/consumer/cart')).items).toEqual([]);
  const { order_id } = placed.body.order;
  expect(await read(`/consumer/build-checkout/${cart.cart_id}`)).toMatchObject({ order_id });
  expect(await send({ buildCart: cart })).toMatchObject({ body: { ...placed.body, recovered: true } });
});
