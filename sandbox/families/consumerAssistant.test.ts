import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

async function talk() {
  const { call, pull } = await sandbox.open('an order with everything');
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
  // Three packs of the cheapest sugar, and not of the tea that stands beside it.
  expect(basket.requirements[1]).toMatchObject({ label: 'Sugar', estimate: { amount: 3 * 4_800 } });
  const [, , drink] = basket.requirements;
  const act = (type: string, more: object = {}) => turn({ action: { type, mission_id: basket.mission_id, ...more } });
  await act('resolve_requirement', { item_id: drink.item_id, category_id: drink.chips[0].category_id });
  const options = await act('confirm_basket');
  expect(options.at(-1)).toMatchObject({ state: 'CONFIRMED', budget_max: 300_000 });
  expect(options.length).toBeGreaterThan(2);
  expect(await send('GET', '/assistant/missions')).toMatchObject([{ title: 'a birthday', status: 'ACTIVE' }]);
});
