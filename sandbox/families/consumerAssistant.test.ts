import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

async function talk(situation = 'an order with everything') {
  const { call, pull } = await sandbox.open(situation);
  const { body } = await call('POST', '/auth/dev-login', { body: { actorType: 'CUSTOMER', phone: '0772 345 678' } });
  const send = async (method: 'GET' | 'POST', path: string, sent?: object) =>
    (await call(method, `/consumer${path}`, { token: body.token, body: sent })).body;
  let turns = 0;
  const turn = async (fields: object) => {
    turns += 1;
    const { messages } = await send('POST', '/assistant/turn', { client_message_id: `turn-${turns}`, ...fields });
    return messages[1].blocks ?? [];
  };
  return { send, turn, pull };
}

test('the assistant answers with all kinds of parts', async () => {
  const { turn } = await talk();
  const questions = [
    'help',
    'cement 10 bags',
    'compare these two',
    'plan a birthday for 300,000',
    'my missions',
    'my cart',
    'remind me',
    'I want a person',
    'where is my order',
    'my order refund',
    'cancel my order',
    'PIN of my order',
    'a Toyota below 15 million',
    'a house',
    'a mechanic',
    'a valuer',
    'rolex',
    'a used phone',
    'a spaceship',
  ];
  const types = [];
  for (const text of questions) for (const { type } of await turn({ text })) types.push(type);
  types.push(...(await turn({ action: { type: 'review_cart' } })).map(({ type }: { type: string }) => type));
  expect([...new Set(types)].sort()).toEqual([
    'basket_plan',
    'brief',
    'budget_check',
    'cancel_proposal',
    'cart_summary',
    'checkout_prompt',
    'compare',
    'delivery_pin',
    'food_results',
    'mission_link',
    'motor_results',
    'motor_service_results',
    'notice',
    'order_status',
    'plan_summary',
    'product_cards',
    'property_results',
    'property_service_results',
    'question_chips',
    'refund_status',
    'reminder_due',
    'support_ticket',
    'used_results',
  ]);
});

test('a wish comes into the cart once, and a plan is changed and confirmed', async () => {
  const { send, turn } = await talk();
  const [{ cards }] = await turn({ text: 'cement 10 bags' });
  expect(cards[0]).toMatchObject({ units_needed: 10 });
  const add = { action: { type: 'add_item', merchant_product_id: cards[0].merchant_product_id, quantity: 10 } };
  const again = { client_message_id: 'same', ...add };
  for (const body of [again, again]) await send('POST', '/assistant/turn', body);
  const [cart] = await turn({ text: 'my cart' });
  expect(cart.items).toMatchObject([{ quantity: 10 }]);

  const basket = (await turn({ text: 'plan a birthday for 300,000' })).at(-1);
  // Three packs of the cheapest sugar, and not of the tea in the same category.
  expect(basket.requirements[1]).toMatchObject({ label: 'Sugar', estimate: { amount: 3 * 4_800 } });
  const [, , drink] = basket.requirements;
  const act = (type: string, more: object = {}) => turn({ action: { type, mission_id: basket.mission_id, ...more } });
  await act('resolve_requirement', { item_id: drink.item_id, category_id: drink.chips[0].category_id });
  const options = await act('confirm_basket');
  expect(options.at(-1)).toMatchObject({ state: 'CONFIRMED', budget_max: 300_000 });
  expect(options.length).toBeGreaterThan(2);
  expect(await send('GET', '/assistant/missions')).toMatchObject([{ title: 'a birthday', status: 'ACTIVE' }]);
});

test('whoever puts goods beside a meal hears that it is ordered alone', async () => {
  const { send, turn } = await talk();
  const add = async (merchant_product_id: string) => {
    await turn({ action: { type: 'add_item', merchant_product_id } });
    return (await send('GET', '/assistant/thread')).messages.map(({ text }: { text: string }) => text);
  };
  expect(await add('rolex')).toContain('Rolex with two eggs is in your cart.');
  const alone = /^Maize flour 2 kg is in your cart\. But food is ordered alone: /;
  expect(await add('maize-flour-2-kg--kasozi')).toContainEqual(expect.stringMatching(alone));
});

test('whole sentences are read: money, pieces, sizes, towns, and several goods with a wrong letter', async () => {
  const { turn } = await talk();
  const first = async (text: string) => (await turn({ text }))[0].cards[0];
  expect(await first('I need a phone under 300,000 shillings')).toMatchObject({ name: 'Phone with radio and torch' });
  expect(await first('I have 50k and want 3 trays of eggs')).toMatchObject({ units_needed: 3 });
  expect(await first('12 exercise books')).toMatchObject({ name: 'Exercise books, 12 pieces', units_needed: 1 });
  expect(await first('airtime 5,000')).toMatchObject({ units_needed: 1 });
  expect(await first('airtime 20,000')).toMatchObject({ units_needed: 2 });
  expect(await first('5 kg of sugar')).toMatchObject({ name: 'Sugar 1 kg', units_needed: 5 });
  expect(await first('school shoes size 40')).toMatchObject({
    product_id: 'school-shoes-black-40',
    quantity_fit: 'CHOOSE',
  });
  expect(await first('a plot in Mukono for 50m')).toMatchObject({ listing_id: 'plot-mukono' });
  expect(await first('boer goat')).toMatchObject({ name: 'Boer goat', availability: 'UNAVAILABLE', actions: [] });
  const several = await turn({ text: 'suger and rice for 20,000' });
  expect(several.map(({ cards }: { cards: { name: string }[] }) => cards[0]?.name)).toEqual([
    'Sugar 1 kg',
    'Brown Rice 1 kg',
  ]);

  const counted = await turn({ text: 'To build a house I need 30 bags of cement and 3,000 bricks' });
  expect(counted.map(({ cards }: { cards?: object[] }) => cards?.[0])).toMatchObject([
    { name: 'Cement 50 kg', units_needed: 30 },
    { name: 'Clay brick', units_needed: 3000 },
  ]);
  const rooms = (await turn({ text: 'I want to paint my house with 3 bedrooms' })).at(-1);
  expect(rooms).toMatchObject({ type: 'basket_plan', title: 'paint my house with 3 bedrooms' });
  const shoes = await turn({ text: 'black and white shoes' });
  expect(shoes.map(({ cards }: { cards?: object[] }) => cards?.[0])).toMatchObject([{ name: 'School shoes, black' }]);

  const dinner = (await turn({ text: 'Plan a dinner for 6 people for 100,000' })).at(-1);
  expect(dinner).toMatchObject({ title: 'a dinner for 6 people', budget_max: 100_000 });
  // A plan counts in packs.
  const { mission_id } = (await turn({ text: 'Plan the new school term' })).at(-1);
  const options = await turn({ action: { type: 'confirm_basket', mission_id } });
  const [books] = options.find(({ cards }: { cards?: { name: string }[] }) =>
    cards?.[0]?.name.startsWith('Exercise'),
  ).cards;
  expect(books).toMatchObject({ units_needed: 2 });
  const painting = await turn({ text: 'Plan to paint my house' });
  expect(painting.at(-1).requirements[0]).toMatchObject({ label: 'Wall paint' });
  // Without a budget, nothing is compared with one.
  expect(painting).not.toContainEqual(expect.objectContaining({ type: 'budget_check' }));
});

test('goods of the customer’s own town come before cheaper ones that would travel', async () => {
  const { turn } = await talk();
  const [{ cards }] = await turn({ text: 'brown rice' });
  expect(cards.map(({ price }: { price: number }) => price)).toEqual([6_500, 5_800]);
  const [{ options }] = await turn({ text: 'compare these two' });
  expect(options).toMatchObject([{ delivery_fee: 5_000 }, { delivery_fee: 17_000 }]);
  // So many are cheaper from far away.
  const many = await turn({ text: 'brown rice 30 packs' });
  expect(many[0].cards[0]).toMatchObject({ price: 5_800, units_needed: 30 });

  // No motorcycle carries these.
  await turn({ text: 'cement 10 bags' });
  const [heavy] = await turn({ text: 'compare' });
  expect(heavy.options).toMatchObject([{ delivery_fee: 9_000, delivery_total: 339_000 }]);

  // Nobody knows where this customer lives.
  const { turn: turnElsewhere } = await talk('shopping without an area');
  await turnElsewhere({ text: 'brown rice' });
  const [compared] = await turnElsewhere({ text: 'compare these two' });
  expect(compared.options).toMatchObject([{ price: 5_800, delivery_fee: 5_000 }, { delivery_fee: 5_000 }]);
});

test.each([
  ['a used car', 'motor_results', 'car'],
  ['used toyota', 'motor_results', 'toyota'],
  ['a second-hand sofa for my house', 'used_results', 'sofa'],
  ['I need a body lotion', 'notice', undefined],
  ['cook pilau for 6 people', 'food_results', 'pilau'],
  ['When will my phone arrive?', 'order_status', undefined],
  ['I have a headache', 'product_cards', undefined],
  ['I need 80 plastic chairs', 'used_results', 'chairs'],
  ['a bicycle', 'used_results', 'bicycle'],
  ['flat iron', 'product_cards', undefined],
  ['Add sugar to my cart', 'product_cards', undefined],
  ['My food is late', 'order_status', undefined],
])('%s is looked for where it is sold', async (text, type, query) => {
  const { turn } = await talk();
  const [block] = await turn({ text });
  expect([block.type, block.query]).toEqual([type, query]);
});

test.each([
  ['two trays of eggs', ['Farm eggs, tray of 30 × 2']],
  ["I'm looking for two bags of cement", ['Cement 50 kg × 2']],
  ['add 2 packs of biscuits to the cart', ['Biscuits, 12 packets × 2']],
  ['phone and charger', ['Phone with radio and torch', 'Fast charger with cable']],
  ['rolex and soda', ['Bukoto Rolex Corner', 'Cola soft drink 500 ml']],
  ['tv and fridge', ['Television, 32 inches', 'Fridge with one door, 90 litres']],
  ['sugar, 3 kg and cement, 10 bags', ['Sugar 1 kg × 3', 'Cement 50 kg × 10']],
  ['A used bicycle and some sugar', ['Mountain bike, 21 gears', 'Sugar 1 kg']],
])('%s: each thing is found, as often as it is wanted', async (text, names) => {
  const { turn } = await talk();
  const found = (await turn({ text })).map(({ cards: [card] }: { cards: Record<string, unknown>[] }) =>
    [card?.name ?? card?.title, card?.units_needed].filter(Boolean).join(' × '),
  );
  expect(found).toEqual(names);
});

test.each([
  ['Soap, salt and matches', 'This is what I found. Not found: matches.'],
  ['Hello, I want soap and salt, please', 'This is what I found.'],
  ['I have 50k and want rice', 'This is what I found.'],
  ['Rice, how much?', 'This is what I found.'],
  ['Rice, Kampala', 'This is what I found.'],
  ['Sofa and television under 400000', 'This is what I found. Not found for UGX 400,000: television.'],
  ['remove sugar from my cart', 'Tap "Open cart" to take it out.'],
  ['Remove the sugar', 'Tap "Open cart" to take it out.'],
  [
    'can I pay on delivery?',
    'You pay in the app when you order, before the shop prepares it. Nobody takes money at the door.',
  ],
])('%s: %s', async (text, answer) => {
  const { send, turn } = await talk();
  await turn({ text });
  expect((await send('GET', '/assistant/thread')).messages[0].text).toBe(answer);
});

test('a person is asked for help, and a reminder is told when it is due', async () => {
  const { send, turn } = await talk();
  const before = (await send('GET', '/support/cases')).length;
  await turn({ text: 'I want to talk to a person' });
  expect(await send('GET', '/support/cases')).toHaveLength(before + 1);

  await turn({ text: 'Remind me in 2 days to buy the gift' });
  await turn({ text: 'Remind me when sugar is below 5,000' });
  expect((await send('GET', '/reminders')).reminders).toMatchObject([
    { trigger_type: 'DATE', note: 'buy the gift', status: 'ACTIVE' },
    { trigger_type: 'PRICE_BELOW', threshold_value: 5_000, status: 'TRIGGERED' },
  ]);
  const [newest] = (await send('GET', '/assistant/thread')).messages;
  expect(newest.blocks).toMatchObject([{ type: 'reminder_due', offer: { name: 'Sugar 1 kg' } }]);
});
