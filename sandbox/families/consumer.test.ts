import { idOf } from '../records/idOf';
import { FARM_PRODUCE } from '../samples/farmCategories';
import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';
type Row = Record<string, unknown>;

async function enter(situation: string) {
  const world = await sandbox.enter(situation);
  const { call, send, get, token } = world;
  /** Opens the named customer, and returns functions that make calls for them. */
  const shopFor = async (name = '') => {
    const { customers } = await get(`/agents/customers?q=${name}`);
    const { reference: customerReference } = customers[0];
    const { body: context } = await send('PUT', `/agents/assistance/${customerReference}`, { customerReference });
    const headers = { 'x-marevo-assistance': context.id };
    const shop = (method: Method, path: string, body?: unknown) =>
      call(method, `/consumer${path}`, { token, headers, body });
    return { context, shop, read: async (path: string) => (await shop('GET', path)).body };
  };
  return { ...world, shopFor };
}

test('only a live context of the agent’s own opens a customer, and public reads go without it', async () => {
  const { call, token, shopFor, pull } = await enter('demo');
  const status = async (path: string, headers: Record<string, string> = {}, by = token) =>
    (await call('GET', path, { token: by, headers })).status;
  expect(await status('/wards')).toBe(200);

  const { context } = await shopFor('Amina');
  const inContext = { 'x-marevo-assistance': context.id };
  expect(await status('/consumer/orders', inContext)).toBe(200);
  expect(await status('/consumer/orders', inContext, '')).toBe(401);
  expect(await status('/consumer/orders')).toBe(403);
  expect(await status('/consumer/orders', { 'x-marevo-assistance': 'assistance-0' })).toBe(403);
  const { body: stranger } = await pull('sign-in', { email: 'joseph.okello@example.com' });
  expect(await status('/consumer/orders', inContext, stranger.token)).toBe(403);

  for (const path of ['/wards', '/catalogue/tree?channel=B2C&presentation=SHOP', '/categories']) {
    expect([await status(path), await status(path, inContext, ''), await status(path, {}, '')]).toEqual([
      400, 400, 200,
    ]);
  }
  await pull('end-context', { seconds: 0 });
  expect(await status('/consumer/orders', inContext)).toBe(403);
});

test('goods wait for an area, which is the customer’s own', async () => {
  const { shopFor, send } = await enter('shopping without an area');
  const { shop } = await shopFor('Amina');
  expect(await shop('GET', '/cart')).toMatchObject({
    status: 409,
    body: { name: 'AreaSelectionRequiredError', error: expect.any(String) },
  });
  const answers = await Promise.all(
    ['/orders', '/products/sugar-1-kg', '/restaurants', '/listings', '/listings?city_id=jinja'].map((path) =>
      shop('GET', path),
    ),
  );
  expect(answers.map(({ status }) => status)).toEqual([200, 200, 200, 409, 200]);
  expect(answers[2]?.body.search_area).toBeNull();
  expect((await shop('PUT', '/area', { wardId: 'atlantis' })).status).toBe(400);
  await shop('PUT', '/area', { wardId: idOf('ntinda') });
  expect((await shop('GET', '/cart')).body).toEqual({ items: [] });

  await send('POST', '/agents/customers', { name: 'Rose Atim', phone: '0701 555 123', address: '' });
  expect((await (await shopFor('Rose')).shop('GET', '/cart')).status).toBe(409);
});

test.each([
  ['Home', 200],
  ['My sister', 409],
])('the area of a place called "%s" answers with %s', async (label, status) => {
  const { shopFor } = await enter('shopping without an area');
  const { shop } = await shopFor('Amina');
  await shop('POST', '/saved-locations', { label, latitude: 0.33, longitude: 32.57, wardId: idOf('wandegeya') });
  expect((await shop('GET', '/cart')).status).toBe(status);
});

test('each customer has an own cart and own orders, which are those that the agent sees', async () => {
  const { shopFor, get, pull } = await enter('two customers');
  const [amina, charles] = [await shopFor('Amina'), await shopFor('Charles')];
  const ids = async ({ read }: typeof amina) => (await read('/orders')).map((one: Row) => one.order_id);
  const names = async ({ read }: typeof amina) => (await read('/cart')).items.map((one: Row) => one.productName);
  expect(await names(amina)).toEqual(['Sugar 1 kg', 'Fresh milk 1 litre']);
  expect(await names(charles)).toEqual(['Fast charger with cable']);

  const recent = await get(`/agents/assistance/${charles.context.id}/orders`);
  expect(await ids(charles)).toEqual(recent.map((one: Row) => one.order_id));
  expect((await amina.shop('GET', `/orders/${recent[0].order_id}`)).status).toBe(404);

  await pull('advance-order', { number: recent[0].order_number });
  expect(await charles.read(`/orders/${recent[0].order_id}`)).toMatchObject({
    rollup_state: 'CUSTOMER_COLLECTED',
    lines: [{ merchant: { business_name: 'Kisenyi Phone Centre' }, line_subtotal: '62000' }],
    purchased_items: [{ product_name: 'Phone with radio and torch', quantity: 1 }],
  });
});

test('a cart change made on an older cart is refused, and the price follows', async () => {
  const { shopFor } = await enter('two customers');
  const { shop, read } = await shopFor('Charles');
  const { cart, items } = await read('/cart');
  const rice = { merchant_product_id: 'super-rice-5-kg--kasozi', quantity: 2 };
  await shop('POST', '/cart/items', rice);
  expect((await shop('POST', '/cart/items', { ...rice, quantity: 39 })).status).toBe(409);

  const line = { merchant_product_id: items[0].merchant_product_id, cart_item_id: items[0].cart_item_id };
  expect((await shop('DELETE', '/cart/items', { ...line, cart_revision: cart })).status).toBe(409);
  const { cart: current } = await read('/cart');
  await shop('DELETE', '/cart/items', { ...line, cart_revision: current });
  await shop('POST', '/cart/promo-codes', { code: 'karibu' });
  expect(await read('/cart/pricing')).toMatchObject({ items_subtotal: '49000', payable_before_delivery: '44100' });
});

test('a cart states what is special about its goods', async () => {
  const { shopFor, pull } = await enter('two customers');
  await pull('fill-cart', {
    customer: 'Charles',
    goods: {
      'front-brake-pads-for-saloon-cars--motor-spares': 1,
      'cement-50-kg--bukoto-hardware': 25,
      'paracetamol-20-tablets--family-pharmacy': 2,
      'amoxicillin-15-capsules--wandegeya-pharmacy': 1,
      'steam-iron--kasozi': 1,
    },
  });
  const { items } = await (await shopFor('Charles')).read('/cart');
  expect(items).toMatchObject([
    { motors_purchase: { compatibility: { fit_verified: false, facts: { part_number: 'D2118-02' } } } },
    { quantity: 25, build_purchase: { pack: { quantity: 50, unit: 'KG' } } },
    { health_purchase: { facts: [{ label: 'Strength', value: '500 mg' }, {}], prescription_category: false } },
    { health_purchase: { facts: [{ value: 'Prescription medicine' }, {}, {}], prescription_category: true } },
    { productName: 'Steam iron' },
  ]);
  expect(Object.keys(items[4]).filter((field) => field.endsWith('_purchase'))).toEqual([]);
});

test('a size is a product of its own: it is found by its number, bought, and kept with the order', async () => {
  const { shopFor } = await enter('two customers');
  const { shop, read } = await shopFor('Charles');
  const found = async (q: string) => (await read(`/search?q=${q}`)).results.map((one: Row) => one.product_id);
  expect(await found('school shoes')).toEqual(['school-shoes-black']);
  expect(await found('shoes size 42')).toEqual(['school-shoes-black-42']);

  const { variants } = await read('/listings/school-shoes-black--owino/variants');
  expect(variants.variants.map(({ options, orderable }: Row) => [options, orderable])).toContainEqual([
    { Size: '34' },
    false,
  ]);

  await shop('POST', '/cart/clear');
  await shop('POST', '/cart/items', { merchant_product_id: 'school-shoes-black-42--owino', quantity: 1 });
  expect((await read('/cart')).items).toMatchObject([{ variantOptions: { Size: '42' } }]);
  const { body: placed } = await shop('POST', '/checkout', { fulfillmentType: 'PICKUP' });
  expect((await read(`/orders/${placed.order.order_id}`)).purchased_items).toMatchObject([
    { variant_options: { Size: '42' } },
  ]);
});

test('three shops sell one phone: new, refurbished with a warranty of its own, and used', async () => {
  const { shopFor } = await enter('two customers');
  const { shop, read } = await shopFor('Charles');
  const { offer_details } = await read('/products/kirabo-plus-128-gb');
  expect(
    Object.values<Row>(offer_details).map(({ facts }) => [
      (facts as Row).condition,
      ((facts as Row).warranty as Row | undefined)?.provider_name,
    ]),
  ).toMatchObject([
    [{ value: 'NEW' }, undefined],
    [{ value: 'REFURBISHED' }, 'Nile Phone Repairers'],
    [{ value: 'USED' }, undefined],
  ]);
  // In lists, only spare parts say that they are new.
  const labels = async (path: string) => (await read(path)).listings.map((one: Row) => one.condition_label);
  const phones = await labels('/listings?category=smartphones--refurbished-smartphones');
  expect(phones).toEqual([undefined, 'Refurbished', 'Used']);
  expect((await labels('/listings?presentation=MOTORS'))[0]).toBe('New');

  const used = 'kirabo-plus-128-gb--owino';
  expect(await read(`/listings/${used}/offer`)).toMatchObject({ condition_grade_label: 'B' });
  await shop('POST', '/cart/items', { merchant_product_id: used, quantity: 1 });
  expect((await read('/cart')).items.at(-1)).toMatchObject({ conditionLabel: 'Used' });
});

test('every product is found by its name, its category and at its shop', async () => {
  const { shopFor, call } = await enter('two customers');
  const { read } = await shopFor('Amina');
  for (const presentation of ['SHOP', 'BUILD', 'HEALTH', 'FARM', 'MOTORS']) {
    const { listings, total } = await read(`/listings?presentation=${presentation}`);
    const { body: tree } = await call('GET', `/catalogue/tree?channel=B2C&presentation=${presentation}`);
    const groups = presentation === 'FARM' ? FARM_PRODUCE.map(([id]) => ({ id })) : [];
    const pages = await Promise.all(
      [...tree.categories, ...groups].map(({ id }: Row) =>
        read(`/listings?presentation=${presentation}&category=${id}`),
      ),
    );
    expect(pages.reduce((sum, page) => sum + page.total, 0)).toBe(total);
    const { results } = await read(`/search?presentation=${presentation}&q=${encodeURIComponent(listings[0].name)}`);
    expect(results[0].merchants[0].merchant_product_id).toBe(listings[0].merchant_product_id);
  }
  expect((await read('/merchants/kasozi/catalog?paged=1&q=rice')).items).toHaveLength(1);
});

test('a search finds what it names and nothing else, and a group has its own picture', async () => {
  const { shopFor, call } = await enter('two customers');
  const { shop, read } = await shopFor('Amina');
  const found = async (q: string, presentation = 'SHOP') =>
    (await read(`/search?q=${encodeURIComponent(q)}&presentation=${presentation}`)).results.map((one: Row) => one.name);
  expect(await found('car', 'HEALTH')).toEqual([]);
  expect(await found('sugar')).toEqual(['Sugar 1 kg']);
  expect(await found('posho')).toEqual(['Maize flour 2 kg']);
  expect(await found('nails', 'BUILD')).toEqual(['Roofing nails 1 kg']);
  expect(await found('kasozi soap')).toEqual(['Laundry soap 1 kg', 'Bathing soap 175 g']);
  expect(await found('phone')).not.toContain('Steam iron');
  expect(await found('fertiliser', 'FARM')).toContain('Fertilizer NPK 17-17-17, 50 kg');
  for (const q of ['bicycle', 'small bicycle'])
    expect((await read(`/c2c/listings?q=${q}`)).items).toMatchObject([{ title: 'Mountain bike, 21 gears' }]);
  expect(await found('mangoes', 'FARM')).toEqual(['Mangoes, 5 pieces']);
  expect(await found('a school uniform')).toEqual(['School uniform, shirt and shorts']);
  expect(await found('2 kilos of sugar')).toEqual(['Sugar 1 kg']);
  for (const [counted, q, market] of [
    ['150 plates', 'plates', 'SHOP'],
    ['sodas 15 crates', 'sodas', 'SHOP'],
    ['two cows', 'cows', 'FARM'],
    ['bricks 2000', 'bricks', 'BUILD'],
    ['ibuprofen 400mg', 'ibuprofen', 'HEALTH'],
  ]) {
    const wanted = await found(String(q), market);
    expect(wanted).not.toEqual([]);
    expect(await found(String(counted), market)).toEqual(wanted);
  }
  expect(await found('beef', 'FARM')).toEqual(['Beef 1 kg', 'Goat meat 1 kg']);
  expect(await found('table', 'HEALTH')).toEqual([]);
  expect((await found('a phone under 300k')).slice(0, 2)).toEqual(['Phone with radio and torch', 'Kirabo 32 GB black']);
  expect(await found('amoxicillin', 'HEALTH')).toEqual(['Amoxicillin, 15 capsules']);
  for (const q of ['used fridge', 'second hand fridge', 'fridge in Gulu']) {
    const { items } = await read(`/c2c/listings?q=${q}`);
    expect(items).toMatchObject([{ title: 'Fridge with one door, 90 litres' }]);
  }
  expect((await read('/c2c/listings?q=phone in Jinja')).items[0].title).toBe('Phone, 32 GB, for parts or repair');
  for (const [q, title] of [
    ['stand fan', 'Standing fan, three speeds'],
    ['sofa set', 'Sofa for three, brown'],
    ['mattress 4x6', 'Mattress, 4 by 6, high density'],
    ['matras', 'Mattress, 4 by 6, high density'],
    ['televison', 'Television, 32 inches'],
    ['lap top', 'Laptop for students, 8 GB memory'],
    ['sofa in Kamukuzi', 'Sofa for three, brown'],
  ])
    expect((await read(`/c2c/listings?q=${q}`)).items[0]).toMatchObject({ title });
  for (const [q, markets] of [
    // The bicycle itself is sold second-hand, and the shops have its chain.
    ['bicycle', ['MARKET', 'MOTORS']],
    ['a tray of eggs', ['SHOP', 'FARM', 'EATS']],
    ['light', ['SHOP', 'MOTORS']],
    ['matress', ['MARKET']],
    ['bus', ['MOTORS']],
    // A syrup for babies is no baby.
    ['baby', ['SHOP', 'HEALTH', 'MARKET']],
  ])
    expect((await shop('POST', '/search-intent', { q })).body.verticals).toEqual(markets);
  expect((await read('/restaurants?q=chapati and beans')).restaurants).toMatchObject([
    { food_preview: [{ name: 'Kikomando' }, {}] },
  ]);
  expect((await read('/restaurants?q=rolex in Kampala')).restaurants).toHaveLength(1);
  expect((await read('/restaurants?q=pilao')).restaurants).toHaveLength(1);
  expect((await read('/restaurants?q=lunch')).restaurants).toHaveLength(5);
  const { restaurants } = await read('/restaurants?q=chicken in Kampala');
  expect((await read('/restaurants?q=rolex%20near%20me')).restaurants).not.toEqual([]);
  for (const { food_preview } of restaurants) expect(food_preview[0].name).toMatch(/chicken/i);
  for (const [market, q] of [
    ['MOTORS', 'a boda'],
    ['MOTORS', 'motor bike'],
    ['MOTORS', 'pick-up'],
    ['PROPERTY', 'a plot in Wakiso'],
  ])
    expect((await read(`/assets/search?vertical=${market}&q=${q}`)).total).toBeGreaterThan(0);
  const { total, results } = await read('/assets/search?vertical=MOTORS&q=toyota%20under%2020m');
  expect(total).toBeGreaterThan(0);
  for (const { askingPrice } of results) expect(Number(askingPrice)).toBeLessThanOrEqual(20_000_000);

  const { body: tree } = await call('GET', '/catalogue/tree?channel=B2C&presentation=SHOP');
  expect(tree.categories).toContainEqual(
    expect.objectContaining({ id: 'home-appliances', image_category_id: 'home-appliances' }),
  );
  const cow = { merchant_product_id: 'friesian-heifer--jinja-farm', quantity: 1 };
  expect((await shop('POST', '/cart/items', cow)).status).toBe(409);
});

test('a category of many goods is filtered, sorted and paged', async () => {
  const { shopFor } = await enter('two customers');
  const { read } = await shopFor('Amina');
  const phones = '/listings?category=smartphones--android-smartphones';
  const ids: string[] = [];
  let cursor: string | null = '';
  while (cursor !== null) {
    const page = await read(`${phones}&sort=RATING&cursor=${cursor}`);
    ids.push(...page.listings.map(({ merchant_product_id }: Row) => merchant_product_id));
    cursor = page.next_cursor;
  }
  const { total, filters } = await read(phones);
  expect([ids.length, new Set(ids).size]).toEqual([total, total]);
  expect(total).toBeGreaterThan(40);
  expect(filters.map(({ type }: Row) => type)).toEqual(['RANGE', 'OPTIONS', 'TOGGLE', 'OPTIONS_SINGLE']);

  const chosen = '&price_max=600000&attr.brand=Simba,Zuri&in_stock=true&ratingMin=4&sort=PRICE_ASC';
  const { listings } = await read(phones + chosen);
  const prices = listings.map(({ price }: Row) => Number(price));
  expect(prices).toEqual([...prices].sort((a, b) => a - b));
  expect(prices.at(-1)).toBeLessThanOrEqual(600_000);
  for (const { name, availability, rating } of listings) {
    expect(name).toMatch(/^(Simba|Zuri) /);
    expect(availability).not.toBe('OUT_OF_STOCK');
    expect(rating.average).toBeGreaterThanOrEqual(4);
  }
});

test('shops and support answer in the customer’s chats', async () => {
  const { shopFor, pull } = await enter('two customers');
  const { shop, read } = await shopFor('Charles');
  const { thread_id: id } = (await shop('POST', '/messages/threads', { merchantId: 'kasozi' })).body;
  const message = { body: 'Is the rice long?', client_message_id: 'm-1', product_id: 'super-rice-5-kg' };
  await shop('POST', `/messages/${id}`, message);
  await shop('POST', `/messages/${id}`, message);
  expect((await shop('POST', `/messages/${id}`, { body: 'Call 0701 234 567' })).body.reason).toBe('MESSAGE_NOT_SENT');
  await pull('write-message', { from: 'Kasozi General Store', text: 'Yes, it is.' });
  expect(await read(`/messages/${id}`)).toMatchObject([
    { mine: true, product_id: 'super-rice-5-kg' },
    { mine: false, body: 'Yes, it is.' },
  ]);

  const start = async () => (await shop('POST', '/support/conversations', { client_request_id: 's-1' })).body;
  const { conversation_id } = await start();
  expect(await start()).toEqual({ conversation_id });
  const ask = async (text: string) => (await shop('POST', '/support/ask', { text, conversation_id })).body.outcome;
  expect([await ask('Where is my order?'), await ask('I want a person'), await ask('Hello?')]).toEqual([
    'ANSWERED',
    'ESCALATED',
    'HUMAN',
  ]);
  expect(await read('/chats')).toMatchObject([
    { id: conversation_id, kind: 'SUPPORT', case_status: 'QUEUED' },
    { id, kind: 'MERCHANT', merchant_id: 'kasozi', unread_count: 1 },
  ]);
  await pull('skip-time', { seconds: 10 });
  expect(await read(`/support/conversations/${conversation_id}`)).toMatchObject({ case: { person_handling: true } });
});

test('a saved place changed elsewhere is not overwritten, and no field of it is dropped without a word', async () => {
  const { shopFor } = await enter('two customers');
  const { shop, read } = await shopFor('Amina');
  const [home] = await read('/saved-locations');
  const { latitude, longitude, version: expectedVersion } = home;
  const sent = { latitude, longitude, landmarks: '', reverseGeocodedText: null, captureMethod: 'PIN_DROP' };
  const save = (label: string, more = {}) =>
    shop('PUT', `/saved-locations/${home.saved_location_id}`, { label, ...sent, expectedVersion, ...more });
  // Clients read the ward as `ward_id`, but send it as `wardId`.
  expect(await save('Home', { ward_id: idOf('ntinda') })).toMatchObject({ status: 400, body: { field: 'ward_id' } });
  expect((await save('Mother’s house')).body).toMatchObject({ landmarks: null, ward_id: idOf('wandegeya') });
  expect((await save('Home')).status).toBe(409);
  expect(await read('/delivery-location')).toMatchObject({ active: { label: 'Mother’s house' } });
  await shop('DELETE', `/saved-locations/${home.saved_location_id}`);
  expect(await read('/delivery-location')).toEqual({ active: null, basis: 'WARD' });
  const areaAt = async (point: string) => (await read(`/mapping/reverse?${point}&limit=1&include_area=1`)).area;
  expect(await areaAt('lat=0.332&lng=32.569')).toEqual({ label: 'Wandegeya, Kampala', wardId: idOf('wandegeya') });
  // The area is called by the nearest name on the map, even if that is no ward.
  expect(await areaAt('lat=0.317&lng=32.62')).toEqual({ label: 'Bugolobi, Kampala', wardId: idOf('kabalagala') });
});

test('a customer of the agent’s list can sign in', async () => {
  const { call } = await sandbox.enter('two customers');
  const body = { actorType: 'CUSTOMER', phone: '0772 345 678' };
  const { token, actor } = (await call('POST', '/auth/dev-login', { body })).body;
  expect(actor.type).toBe('CUSTOMER');
  expect((await call('GET', '/consumer/profile', { token })).body).toMatchObject({ display_name: 'Amina Nansubuga' });
});

test('Home recommends each thing once and many kinds, and nothing that can’t be ordered', async () => {
  const { shopFor } = await enter('two customers');
  const { read } = await shopFor('Amina');
  const { items } = await read('/home/recommendations?vertical=SHOP');
  for (const field of ['title', 'categoryId']) {
    expect(new Set(items.map((item: Record<string, string>) => item[field])).size).toBe(items.length);
  }
  const others = await Promise.all(['FARM', 'EATS'].map((one) => read(`/home/recommendations?vertical=${one}`)));
  const titles = others.flatMap((page) => page.items.map(({ title }: Row) => title));
  expect(titles).toContain('Ripe pineapples');
  for (const gone of ['Boer goat', 'Whole fried tilapia from Lake Victoria']) expect(titles).not.toContain(gone);
});

test('a search tells the product from the budget, the amount and the brand, and asks what it can’t tell', async () => {
  const { shopFor } = await enter('two customers');
  const { read } = await shopFor('Amina');
  const search = (q: string) => read(`/search?q=${encodeURIComponent(q)}`);
  const { results, intent, budget } = await search('under 24000 including delivery 5 kg rice');
  expect(intent).toEqual({
    budget: { max: 24_000, basis: 'DELIVERED_TOTAL' },
    quantity: { amount: 5, unit: 'KG' },
    brand: null,
  });
  expect(budget).toMatchObject({ within: 3, none_within: false });
  expect(results[0].merchants.map((one: Row) => one.budget_status)).toEqual([undefined, 'OVER']);
  expect((await search('oil')).match.clarification.choices).toContain('cooking oil');
  for (const money of ['20000', '20,000 shillings', 'shs 20,000/='])
    expect((await search(`under ${money} cooking oil`)).results).toHaveLength(1);
  for (const [q, reason, choice] of [
    ['nokia phone', 'BRAND_NOT_FOUND', 'Phone with radio and torch'],
    ['maize flour 5 kg', 'AMOUNT_NOT_AVAILABLE', 'Super Rice 5 kg'],
  ]) {
    const { clarification } = (await search(String(q))).match;
    expect(clarification).toEqual({ reason, choices: expect.arrayContaining([choice]) });
  }
  expect((await search('maize flour 4 kg')).match).toEqual({});
});

test('a search says in whose city it looks, or in which other one, and names the shops of that city first', async () => {
  const { shopFor } = await enter('two customers');
  const { shop, read } = await shopFor('Charles');
  await shop('PUT', '/area', { wardId: idOf('pece') });
  const labels = ['/search?q=rice', '/search?q=rice&city_id=jinja'].map(async (path) => (await read(path)).scope.label);
  expect(await Promise.all(labels)).toEqual(['Gulu', 'Jinja']);
  // All restaurants are in Kampala: "Food in Gulu" would lead people to kitchens that are far away.
  const areas = ['/restaurants?q=', '/restaurants?city_id=kampala'].map(async (path) => (await read(path)).search_area);
  expect(await Promise.all(areas)).toEqual([null, { name: 'Kampala' }]);
  const cities = (await read('/listings?q=brown rice')).listings.map((one: Row) => one.merchant_city);
  expect(cities).toEqual(['Gulu', 'Kampala']);
  const { restaurants } = await read('/restaurants?q=rolex');
  const profile = await read(`/merchants/${restaurants[0].merchant_id}/profile`);
  expect([restaurants[0], profile].map((one: Row) => one.ward_name)).toEqual(['Bukoto, Kampala', 'Bukoto, Kampala']);
});
