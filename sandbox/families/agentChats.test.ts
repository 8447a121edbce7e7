import { picture } from '../samples/picture';
import { testSandbox } from '../testWorld';

const BASE = '/agents/commerce';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

async function open(situation: string) {
  const world = await sandbox.enter(situation);
  const post = (path: string, body?: unknown) => world.send('POST', BASE + path, body);
  const get = (path: string) => world.get(BASE + path);
  const start = async () => (await post('/chat/support', { subject: 'Order problem', clientRequestId: 'sup-1' })).body;
  return { ...world, post, get, start };
}

type Message = { body: string; mine: boolean; status: string };

test('a message whose answer got lost stands once, also after a new sign-in, and the support answers', async () => {
  const { post, get, start, pull, signIn, call } = await open('agent');
  const { thread_id: id } = await start();
  expect(await start()).toEqual({ thread_id: id });

  const message = { body: 'Where is it?', client_message_id: 'm-1' };
  await pull('lose-answer', { path: '*/messages' });
  await expect(post(`/chat/threads/${id}/messages`, message)).rejects.toThrow('fetch failed');
  const token = await signIn();
  await call('POST', `${BASE}/chat/threads/${id}/messages`, { token, body: message });
  const own = async () => (await get(`/chat/threads/${id}`)).messages.filter(({ mine }: Message) => mine);
  expect(await own()).toMatchObject([{ body: 'Where is it?', status: 'SENT' }]);

  await pull('skip-time', { seconds: 10 });
  expect(await own()).toMatchObject([{ status: 'READ' }]);
  expect(await get('/chat/inbox?kind=SUPPORT')).toMatchObject([{ id, unread_count: 1, case_status: 'OPEN' }]);
  const newest = (await get(`/chat/threads/${id}`)).messages.at(-1);
  await post(`/chat/threads/${id}/read`, { through: newest.created_at });
  expect(await get('/chat/inbox')).toMatchObject([{ unread_count: 0 }]);
});

test('photos are kept and served, and only real ones', async () => {
  const { post, get, start, url } = await open('agent');
  const { thread_id: id } = await start();
  const send = (data: Buffer, key: string) =>
    post(`/chat/threads/${id}/messages`, {
      body: '',
      client_message_id: key,
      photos: [{ dataBase64: data.toString('base64') }],
    });
  expect((await send(Buffer.from('<svg/>'), 'm-1')).status).toBe(422);
  await send(picture('parcel'), 'm-2');

  const [{ photos }] = (await get(`/chat/threads/${id}`)).messages;
  const renewed = (await post(`/chat/threads/${id}/photos/${photos[0].photo_id}/refresh`)).body;
  for (const link of [photos[0].url, renewed.url]) {
    const file = await fetch(url + link);
    expect(file.headers.get('content-type')).toBe('image/jpeg');
    expect(Buffer.from(await file.arrayBuffer()).equals(picture('parcel'))).toBe(true);
  }
  expect(renewed.url).not.toBe(photos[0].url);
});

test('a chat deleted for one side comes back with what is written later', async () => {
  const { post, get, pull } = await open('agent with customers and orders');
  const { thread_id: id } = (await post('/chat/network')).body;
  await post(`/chat/threads/${id}/delete`);
  const ids = async () => (await get('/chat/inbox')).map((entry: { id: string }) => entry.id);
  expect(await ids()).not.toContain(id);

  await pull('write-message', { from: 'Owino Market Traders Ltd', text: 'Are you there?' });
  expect(await ids()).toContain(id);
  expect((await get(`/chat/threads/${id}`)).messages).toMatchObject([{ body: 'Are you there?', mine: false }]);
});

test('messages against the rules are refused for good, with a reason that can be appealed', async () => {
  const { post, get, pull } = await open('agent with customers and orders');
  const [{ id, order_id }] = await get('/chat/inbox?q=MRV-104226');
  // The row shows the end of the order's id.
  expect(await get(`/chat/inbox?q=${order_id.slice(-6).toUpperCase()}`)).toMatchObject([{ id }]);
  const write = (body: string) => post(`/chat/threads/${id}/messages`, { body, client_message_id: body });
  expect(await write('Call me: 0701 234 567')).toMatchObject({
    status: 422,
    body: { reason: 'MESSAGE_NOT_SENT', incident_id: expect.any(String) },
  });
  await pull('restrict-messaging', { message: 'Not today.' });
  expect(await write('Hello')).toMatchObject({
    status: 403,
    body: { reason: 'MESSAGING_RESTRICTED', error: 'Not today.', restriction_id: expect.any(String) },
  });
  expect((await get(`/chat/threads/${id}`)).messages).toHaveLength(3);
});

test('a chat about an order takes photos once the order is paid', async () => {
  const { get, pull } = await open('agent with customers and orders');
  const [{ id }] = await get('/chat/inbox?q=MRV-104226');
  const photos = async () => (await get(`/chat/threads/${id}`)).photos;
  expect(await photos()).toEqual({ allowed: false, locked_reason: 'Photos can be sent once the order is paid.' });
  await pull('update-order', { number: 'MRV-104226', payment: 'PAID' });
  expect(await photos()).toEqual({ allowed: true });
});

test('a long chat comes in pages without a gap', async () => {
  const { get } = await open('busy chats');
  const inbox = await get('/chat/inbox');
  expect(inbox).toHaveLength(500);
  const seen: string[] = [];
  let cursor: string | null = '';
  while (cursor !== null) {
    const page = await get(`/chat/threads/${inbox[0].id}?before=${cursor}`);
    seen.unshift(...page.messages.map(({ body }: Message) => body.split('.')[0]));
    cursor = page.older_cursor;
  }
  expect(seen).toEqual(Array.from({ length: 2000 }, (_, index) => String(index + 1)));
});

test('the assistant answers from the records, and the answer stands there also when it got lost', async () => {
  const { post, get, pull } = await open('agent with customers and orders');
  await pull('lose-answer', { path: '*/assistant/turn' });
  await expect(post('/assistant/turn', { text: 'Where is the order of Charles?' })).rejects.toThrow('fetch failed');
  const [{ conversation_id: id, unread_count }] = await get('/assistant/threads?q=');
  expect(unread_count).toBe(1);
  expect((await get(`/assistant/threads/${id}/messages`)).messages.slice(-2)).toMatchObject([
    { direction: 'INBOUND', text: 'Where is the order of Charles?' },
    { direction: 'OUTBOUND', text: 'MRV-104229 for Charles Okot is ready for pickup.' },
  ]);
  expect((await post('/assistant/turn', { text: 'Where is the food of Charles Okot?' })).body.text).toContain(
    'MRV-104229 for Charles Okot',
  );
  expect((await post('/assistant/turn', { text: 'How much can I withdraw?' })).body).toMatchObject({
    conversation_id: id,
    text: expect.stringContaining('UGX 66,000'),
  });
  expect((await post('/assistant/turn', { text: 'where is the PIN of my aunt' })).body.text).toContain('Recent orders');
  expect((await post('/assistant/turn', { text: 'do i get paid for helping people' })).body.text).toMatch(
    /^For each order .*UGX 1,500/,
  );
  const answers = [];
  for (const text of ['Where can I buy sugar for my customer?', 'Where do I find my customers?']) {
    answers.push((await post('/assistant/turn', { text })).body.text);
  }
  expect(answers).toEqual([
    'Open the customer, tap "Shop for customer" and search there.',
    expect.stringMatching(/^You have 23 customers/),
  ]);
});

test('who asks what is not paid yet hears of these orders only, with what they cost', async () => {
  const { post, pull } = await open('agent with customers and orders');
  const ask = async (text: string) => (await post('/assistant/turn', { text })).body.text;
  const debts = [
    'Open the order to pay it. These are not paid yet, UGX 20,000 in all:',
    'MRV-104226 for Esther Nabirye: UGX 20,000',
  ].join('\n');
  expect(await ask('Which orders are not paid yet?')).toBe(debts);
  expect(await ask('Esther Nabirye owes how much')).toBe(debts);
  expect(await ask('Betty Achieng owes how much')).toBe('All orders of Betty Achieng are paid.');
  expect(await ask('Do I lose money if a customer does not pay?')).toMatch(/you lose nothing/);
  await pull('update-order', { number: 'MRV-104226', payment: 'PROCESSING' });
  expect(await ask('Has Esther paid?')).toMatch(/payment processing\. Check it there before anybody pays again\.$/);
});

test.each([
  ['What is the price of cement?', 'Cement 50 kg: UGX 33,000 at Bukoto Hardware, Kampala.'],
  ['Is rice available?', 'Super Rice 5 kg: UGX 24,000 at Owino Traders, Kampala.'],
  ['Cheapest phone', 'Phone with radio and torch: UGX 62,000 at Kisenyi Phone Centre, Kampala.\nKirabo 32 GB'],
  ['Cheapest eggs in Jinja', 'Farm eggs, tray of 30: UGX 12,500 at Jinja Farm Supplies, Jinja.\n'],
  ['Can I pay with my own phone?', 'Customers pay with their own mobile money number'],
  ['Buy airtime for Esther', 'tap "Shop for customer"'],
  ['Cancel the order of Nabirye', 'you can cancel, return goods or get help.\nMRV-104226'],
  ['Which customer owes me money?', 'MRV-104226 for Esther Nabirye: UGX 20,000'],
  ['What is the phone number of Charles?', '+256701556201'],
  ['Find customer 0774 902213', 'Betty Achieng: +256774902213'],
  ["How do I change a customer's phone number?", 'tap "Edit details"'],
  ['What do I get for a new customer?', 'you may earn UGX 1,500'],
  ['Where is the rider?', 'MRV-104231 for Amina Nansubuga is out for delivery.'],
  ['The rider has not come', 'MRV-104231 for Amina Nansubuga is out for delivery.'],
  ['The rider does not pick the phone', 'I can’t answer that'],
  ['Order MRV-104224', 'is waiting for the customer to accept a substitute.'],
  ['Order not delivered', 'The latest:\nMRV-'],
  ['Order #00104229', 'MRV-104229 for Charles Okot is ready for pickup.'],
  ['The PIN is wrong', 'tap "Get help with PIN"'],
  ['The rider wants the PIN before he comes', 'only to the person who hands over the goods'],
  ['Esther says she never got it', 'There you can cancel, return goods or get help.'],
  ['I paid, but there is no PIN', 'before anybody pays again'],
  ['Esther has paid already', 'before anybody pays again'],
  ['It says waiting for approval, can she pay?', 'before anybody pays again'],
  ['The order is late, should I order again?', 'before anybody pays again'],
  ['She entered her PIN and nothing happened', 'before anybody pays again'],
  ['Money was withdrawn from her phone', 'before anybody pays again'],
  ['Hello', 'Happy to help. Ask me about'],
  ["Which customers haven't ordered in a month?", 'I can’t answer that'],
  ['How long does delivery take?', 'I can’t answer that'],
  ['The number of customer care', 'I can’t answer that'],
])('an agent asks "%s", and the assistant says "%s"', async (question, answer) => {
  const { post } = await open('agent with customers and orders');
  expect((await post('/assistant/turn', { text: question })).body.text).toContain(answer);
});

test('a customer named "New Customer" is not meant by each question about a customer', async () => {
  const { send, post } = await open('agent with customers and orders');
  await send('POST', '/agents/customers', { name: 'New Customer', phone: '0701 555 123' });
  const { text } = (await post('/assistant/turn', { text: 'Where is the order of my customer?' })).body;
  expect(text).toMatch(/^You follow 8 orders/);
});
