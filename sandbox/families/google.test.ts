import { type TestWorld, testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

const returnUri = 'marevo-agents://google-auth';
const device = { label: 'Marevo Agents', platform: 'android' };

const start = (world: TestWorld, body: object = {}) =>
  world.call('POST', '/auth/marevo/google/start', { body: { app: 'MAREVO_AGENT', returnUri, ...body } });

/** Opens Google's page as a browser does and takes the link with this text. */
async function choose(authorizationUrl: string, text: string): Promise<string | null> {
  const page = await (await fetch(authorizationUrl)).text();
  const link = page.split('<a ').find((part) => part.includes(text));
  const address = new URL(/href="([^"]+)"/.exec(link ?? '')?.[1] ?? '');
  expect(address.href).toContain(returnUri);
  return address.searchParams.get('marevo_google_code');
}

async function finish(world: TestWorld, text: string) {
  const { finishToken, authorizationUrl } = (await start(world)).body;
  const returnCode = await choose(authorizationUrl, text);
  return (await world.call('POST', '/auth/marevo/google/finish', { body: { finishToken, returnCode, device } })).body;
}

test('an agent signs in with a two-step code, looks at the security page and signs out', async () => {
  const world = await sandbox.open('demo');
  const { status, result } = await finish(world, 'Joseph Okello');
  expect({ status, result }).toMatchObject({ status: 'SIGNED_IN', result: { twoStepRequired: true } });

  const { challengeToken, destination } = result;
  const verify = (code: string) =>
    world.call('POST', '/auth/marevo/login/two-step', { body: { challengeToken, code, device } });
  expect((await verify('000000')).status).toBe(400);
  const [sent] = await world.look('codes');
  expect(sent.to).toBe(destination);
  const { token, actor, expiresAt } = (await verify(sent.code)).body;
  expect(actor.type).toBe('MAREVO_AGENT');
  expect(Date.parse(expiresAt)).toBeGreaterThan(Date.now());
  expect((await verify(sent.code)).status).toBe(410);

  const { body: overview } = await world.call('GET', '/auth/marevo/security', { token });
  expect(overview.sessions).toEqual([expect.objectContaining({ current: true, deviceLabel: device.label })]);
  expect(overview.recentActivity.map(({ type }: { type: string }) => type)).toEqual([
    'SIGNED_IN_GOOGLE',
    'SIGN_IN_FAILED',
  ]);

  await world.call('POST', '/auth/logout', { token });
  expect((await world.call('GET', '/auth/marevo/security', { token })).status).toBe(401);
});

test('the other people end as their situation says', async () => {
  const world = await sandbox.open('demo');
  expect(await finish(world, 'Cancel')).toEqual({ status: 'CANCELLED' });
  expect(await finish(world, 'Aisha Nalubega')).toMatchObject({ result: { actor: { type: 'CUSTOMER' } } });

  const { linkToken } = await finish(world, 'Peter Mugisha');
  const [{ code }] = await world.look('codes');
  const linked = await world.call('POST', '/auth/marevo/google/link/verify', { body: { linkToken, code, device } });
  expect(linked.body.actor.type).toBe('MAREVO_AGENT');
  expect(await finish(world, 'Peter Mugisha')).toMatchObject({ status: 'SIGNED_IN' });
});

test('a new person opens an account, and a refusal names the field', async () => {
  const world = await sandbox.open('new person');
  const { status, googleSignupToken, registrationIdentity } = await finish(world, 'Sarah Namutebi');
  expect({ status, registrationIdentity }).toEqual({
    status: 'SIGNUP_REQUIRED',
    registrationIdentity: expect.stringMatching(/^[0-9a-f]{64}$/),
  });
  const details = {
    googleSignupToken,
    fullName: 'Sarah Namutebi',
    dateOfBirth: '2000-02-29',
    phoneNumber: '+256701234567',
    region: 'WESTERN',
    administrativeUnitId: 'mbarara',
    device,
  };
  const signUp = (change: object) =>
    world.call('POST', '/auth/marevo/google/signup', { body: { ...details, ...change } });
  const young = `${new Date().getFullYear() - 17}-01-01`;
  for (const wrong of [
    { fullName: ' ' },
    { dateOfBirth: '2001-02-29' },
    { dateOfBirth: young },
    { phoneNumber: '+256001234567' },
    { region: 'NOWHERE' },
    { administrativeUnitId: 'gulu' },
    { invitationCode: 'WRONG' },
  ]) {
    expect(await signUp(wrong)).toMatchObject({ status: 400, body: { field: Object.keys(wrong)[0] } });
  }
  expect((await signUp({ invitationCode: 'nakato24' })).body.actor.type).toBe('MAREVO_AGENT');
  expect(await finish(world, 'Sarah Namutebi')).toMatchObject({ status: 'SIGNED_IN' });
});

test('a return code works once, and only for the start that it belongs to', async () => {
  const world = await sandbox.open('agent');
  const [mine, foreign] = [(await start(world)).body, (await start(world)).body];
  const returnCode = await choose(mine.authorizationUrl, 'Grace Nakato');
  const end = ({ finishToken }: { finishToken: string }) =>
    world.call('POST', '/auth/marevo/google/finish', { body: { finishToken, returnCode } });
  expect((await end(foreign)).status).toBe(400);
  expect((await end(mine)).status).toBe(200);
  expect((await end(mine)).status).toBe(410);
});

test('codes and steps run out, and a new code has to wait', async () => {
  const world = await sandbox.open('agent with two-step code');
  const { challengeToken, resendAfterSeconds } = (await finish(world, 'Joseph Okello')).result;
  const resend = () => world.call('POST', '/auth/marevo/login/two-step/resend', { body: { challengeToken } });
  expect(resendAfterSeconds).toBe(30);
  expect((await resend()).status).toBe(429);
  await world.pull('skip-time', { seconds: 30 });
  expect((await resend()).body).toEqual({ resendAfterSeconds: 30 });
  await world.pull('skip-time', { seconds: 600 });
  expect(await resend()).toMatchObject({ status: 410, body: { code: 'AUTH_FLOW_EXPIRED' } });
});

test.each([
  ['marevo-agents://google-auth', 200],
  ['http://localhost:8081/sign-in', 200],
  ['marevo://google-auth', 400],
  ['http://localhost.example.com/', 400],
  ['http://localhost:8081@example.com/', 400],
  ['javascript:alert(1)', 400],
])('Google may send people back to %s: %i', async (address, status) => {
  expect((await start(await sandbox.open('agent'), { returnUri: address })).status).toBe(status);
});
