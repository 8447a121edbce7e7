import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;

beforeAll(async () => {
  sandbox = await testSandbox();
});

afterAll(() => sandbox.close());

test('a mistyped number opens a stranger’s account only until it is corrected', async () => {
  const { send, get } = await sandbox.enter('agent with customers and orders');
  const find = async (name: string) => (await get(`/agents/customers?q=${name}`)).customers[0].reference;
  const amina = await find('Amina');
  const orders = async (customerReference: string) => {
    const { id } = (await send('PUT', '/agents/assistance/a', { customerReference })).body;
    return (await get(`/agents/assistance/${id}/orders`)).map((one: Record<string, unknown>) => one.order_number);
  };
  const before = await orders(amina);
  await send('DELETE', `/agents/customers/${amina}`);
  const rose = { name: 'Auntie Rose', phone: '0772 345 678', address: '' };
  const { reference } = (await send('POST', '/agents/customers', rose)).body;
  const afterChange = async (change: Partial<typeof rose>, customer = reference) => {
    await send('PATCH', `/agents/customers/${customer}`, { ...rose, ...change });
    return orders(customer);
  };
  expect(await afterChange({ phone: '+256 772345678', address: 'Ntinda' })).toEqual(before);
  const stranger = (await send('PUT', '/agents/assistance/b', { customerReference: reference })).body;
  expect(await afterChange({ phone: '0789 111 222' })).toEqual([]);
  expect(await get(`/agents/assistance/${stranger.id}/orders`)).toMatchObject({ message: /has ended/ });
  // The stranger's number is still the one of their account.
  expect(await afterChange({ phone: '0772 345 678' })).toEqual(before);
  expect(await afterChange({ phone: '0789 111 222' })).toEqual([]);

  // A customer with orders keeps them, though the new number has an account as well.
  const charles = await find('Charles');
  const his = await orders(charles);
  expect(his).not.toEqual([]);
  expect(await afterChange({ name: 'Charles Okot' }, charles)).toEqual(his);
});

test('a customer who has changed their number keeps their account once the agent corrects it, too', async () => {
  const { call, send, get } = await sandbox.enter('two customers');
  const orders = async (customerReference: string) => {
    const { id } = (await send('PUT', '/agents/assistance/a', { customerReference })).body;
    return get(`/agents/assistance/${id}/orders`);
  };
  const { reference: listed } = (await get('/agents/customers?q=Amina')).customers[0];
  const before = await orders(listed);
  await send('DELETE', `/agents/customers/${listed}`);
  const amina = { name: 'Amina Nansubuga', phone: '0772 345 678', address: '' };
  const { reference } = (await send('POST', '/agents/customers', amina)).body;
  const login = { actorType: 'CUSTOMER', phone: amina.phone };
  const { token } = (await call('POST', '/auth/dev-login', { body: login })).body;
  const contact = { channel: 'WHATSAPP', value: '0772 345 670' };
  await call('POST', '/auth/marevo/security/contact/confirm', { token, body: contact });
  await send('PATCH', `/agents/customers/${reference}`, { ...amina, phone: contact.value });
  expect(before).not.toEqual([]);
  expect(await orders(reference)).toEqual(before);
});
