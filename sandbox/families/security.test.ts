import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

async function signedInAgent() {
  const world = await sandbox.open('agent with devices');
  const token = await world.signIn();
  const post = (path: string, body: object) => world.call('POST', `/auth/marevo/security${path}`, { token, body });
  const overview = async () => (await world.call('GET', '/auth/marevo/security', { token })).body;
  const code = async () => (await world.look('codes'))[0].code;
  return { world, token, post, overview, code };
}

test('two-step codes go on with a code, and devices sign out', async () => {
  const { world, token, post, overview, code } = await signedInAgent();
  const [current, other, ...more] = (await overview()).sessions;
  expect([current.current, other.current, more.length]).toEqual([true, false, 2]);

  await post('/two-step/send-code', { channel: 'EMAIL' });
  expect((await post('/two-step/enable', { channel: 'EMAIL', code: await code() })).status).toBe(200);
  await world.call('DELETE', `/auth/marevo/security/sessions/${other.id}`, { token });
  expect((await post('/sessions/sign-out-others', {})).body).toEqual({ signedOut: 2 });
  expect(await overview()).toMatchObject({ twoStep: { enabled: true }, sessions: [{ id: current.id }] });
});

test('a new address counts from its code on, a phone number at once', async () => {
  const { world, token, post, overview, code } = await signedInAgent();
  const email = { channel: 'EMAIL', value: 'nakato.new@example.com' };
  await post('/contact/send-code', email);
  expect((await overview()).contacts.email.destination).toBe('grace.nakato@example.com');
  await post('/contact/confirm', { ...email, code: await code() });
  await post('/contact/confirm', { channel: 'WHATSAPP', value: '0772 000 111', code: '' });
  expect(await overview()).toMatchObject({
    contacts: { email: { destination: email.value }, whatsapp: { destination: '+256772000111' } },
    sessions: [{ current: true }],
  });

  expect((await post('/contacts/send-code', email)).status).toBe(409);
  const [extra] = (await overview()).extraContacts;
  await world.call('DELETE', `/auth/marevo/security/contacts/${extra.id}`, { token });
  expect((await overview()).extraContacts).toEqual([]);
});

test('the app lock asks for its own secret or for a code', async () => {
  const { world, token, code } = await signedInAgent();
  const put = (body: object) => world.call('PUT', '/auth/security/secret', { token, body });
  const stepUp = async (body: object) => (await world.call('POST', '/auth/step-up', { token, body })).status;

  expect((await put({ kind: 'PATTERN', secret: '1-5-5-9' })).status).toBe(400);
  await put({ kind: 'PATTERN', secret: '1-5-9-6' });
  expect((await world.call('GET', '/auth/security', { token })).body).toEqual({ method: 'APP_PATTERN' });
  expect([await stepUp({ secret: '1-5-9-8' }), await stepUp({ secret: '1-5-9-6' })]).toEqual([400, 200]);
  await world.call('POST', '/auth/step-up/request-code', { token });
  expect(await stepUp({ code: await code() })).toBe(200);
});
