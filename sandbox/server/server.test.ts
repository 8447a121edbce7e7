/*
 * Drives the sandbox over HTTP the way a client would, and checks what holds for its calls in
 * general: repeats, levers, refusals, filled records, sessions and versions. One server serves all
 * tests, while each test opens worlds of its own, so records, levers and the request log never
 * carry over. Levers are pulled before the call they should meet, since a pulled lever waits for
 * the next call that fits.
 */
import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

const APPLICATIONS = '/auth/marevo/applications';

test('a lost answer did the work, and a repeat with the same key makes no second record', async () => {
  const world = await sandbox.open('agent');
  const token = await world.signIn();
  const start = { body: { kind: 'merchant_company', data: {}, clientRequestId: 'm-1' }, token };

  // The lever ends the socket only after the work is done and its answer stored under `m-1`. So
  // the first call fails for the client, yet the repeat finds the stored answer instead of
  // creating another application.
  await world.pull('lose-answer', { method: 'POST', path: APPLICATIONS });
  await expect(world.call('POST', APPLICATIONS, start)).rejects.toThrow('fetch failed');
  const repeat = await world.call('POST', APPLICATIONS, start);
  const list = await world.call('GET', `${APPLICATIONS}?app=MERCHANT`, { token });

  expect(list.body).toEqual([repeat.body]);
  // The log shows paths with their query but without the world's prefix. The lost call has status
  // 200 too, because the status is noted before the connection is ended.
  const arrived = await world.look('requests');
  expect(arrived.map(({ method, path, status }: Record<string, unknown>) => [method, path, status])).toEqual([
    ['POST', APPLICATIONS, 200],
    ['POST', APPLICATIONS, 200],
    ['GET', `${APPLICATIONS}?app=MERCHANT`, 200],
  ]);
  expect(arrived[0]).toMatchObject({ body: start.body, headers: { authorization: `Bearer ${token}` } });
});

test('levers meet only the calls that they name, in their order, and only in their world', async () => {
  const [world, other] = await Promise.all([sandbox.open('agent'), sandbox.open('agent')]);
  const body = { message: 'Closed for today.' };
  // Both refusals fit the same paths, and the one pulled first is used up first: one 409, then two
  // 503, then the real 200. The call in `other` comes first and uses up none of them, as levers
  // belong to one world.
  await world.pull('refuse', { path: '/auth/marevo/*', status: 409, body });
  await world.pull('refuse', { path: '/auth/marevo/*', times: 2 });
  await world.pull('late-answer', { path: '/health', ms: 150 });

  const started = Date.now();
  expect((await world.call('GET', '/health')).status).toBe(200);
  expect(Date.now() - started).toBeGreaterThanOrEqual(145);

  const countries = () => world.call('GET', '/auth/marevo/countries');
  expect((await other.call('GET', '/auth/marevo/countries')).status).toBe(200);
  expect(await countries()).toEqual({ status: 409, body });
  expect([await countries(), await countries(), await countries()].map(({ status }) => status)).toEqual([
    503, 503, 200,
  ]);
});

test('a refusal has its words only where the client of its path looks for them', async () => {
  const world = await sandbox.open('agent');
  const fieldsAt = async (path: string) => Object.keys((await world.call('GET', path)).body);
  // A path below `/agents/wholesale-discovery` also matches the pattern for `/agents`, so this
  // case shows that the `error` pattern takes precedence there.
  expect(await fieldsAt('/consumer/cart')).toEqual(['error']);
  expect(await fieldsAt('/agents/wholesale-discovery/me')).toEqual(['error']);
  expect(await fieldsAt('/agents/me')).toEqual(['message']);
});

test('records are filled further where they hold the named values, at any depth of the answers to a path', async () => {
  const [world, other] = await Promise.all([sandbox.open('agent'), sandbox.open('agent')]);
  const countries = async ({ call }: typeof world) => (await call('GET', '/auth/marevo/countries?q=x')).body.countries;
  const plain = await countries(world);
  const [first] = plain;
  const more = { path: '/auth/*/countries', where: { id: first.id } };
  // Both levers name the first country, and their fields are joined in the order of pulling.
  // `flag` is a record on both sides, so `isOld` survives the second lever, whereas the list
  // `colours` is replaced as a whole: `['black']` becomes `['red']`. The third lever would fit any
  // record, but its path keeps it away from this answer.
  await world.pull('fill-records', { ...more, fields: { flag: { colours: ['black'], isOld: true } } });
  await world.pull('fill-records', { ...more, fields: { name: 'Elsewhere', flag: { colours: ['red'] } } });
  await world.pull('fill-records', { path: '/health', where: {}, fields: { name: 'Nowhere' } });

  expect(await countries(world)).toEqual([
    { ...first, name: 'Elsewhere', flag: { colours: ['red'], isOld: true } },
    ...plain.slice(1),
  ]);
  expect(await countries(other)).toEqual(plain);
});

test('a record leaves out its empty lists, or has null for them', async () => {
  const { get, pull } = await sandbox.enter('agent');
  await pull('write-empty-lists', {});
  // The whole answer is an empty list here and has to stay one. Only a list that is a named field
  // of a record, like `customers` below, can be dropped.
  expect(await get('/agents/order-updates')).toEqual([]);
  expect(await get('/agents/customers')).not.toHaveProperty('customers');
  await pull('write-empty-lists', { as: 'null' });
  expect(await get('/agents/customers')).toHaveProperty('customers', null);
});

test('a call without an answer stays open and does nothing', async () => {
  const world = await sandbox.open('agent');
  const token = await world.signIn();
  await world.pull('no-answer', { path: '/auth/logout' });

  // This call settles only when its connection closes, which may be after the test is over. The
  // `catch` keeps that late failure from becoming an unhandled rejection.
  const silence = world.call('POST', '/auth/logout', { token }).catch(() => 'closed');
  expect(await Promise.race([silence, new Promise((done) => setTimeout(done, 200, 'waiting'))])).toBe('waiting');
  // The token still works, which proves that the silent call never carried out the sign-out.
  expect((await world.call('GET', '/auth/marevo/security', { token })).status).toBe(200);
});

test('an assisted call needs a live context of the agent who calls', async () => {
  const world = await sandbox.open('agent');
  // The token itself is good, so the refusal is a 403 for the assistance context and not the 401
  // of a missing sign-in.
  const headers = { 'x-marevo-assistance': 'assistance-of-nobody' };
  const token = await world.signIn();
  expect((await world.call('GET', '/auth/security', { token, headers })).status).toBe(403);
});

test('a change on an older version is a conflict', async () => {
  const world = await sandbox.open('agent');
  const token = await world.signIn();
  const { body: started } = await world.call('POST', APPLICATIONS, { token, body: { kind: 'rider' } });
  const save = (expectedVersion: number, note: string) =>
    world.call('PATCH', `${APPLICATIONS}/${started.applicationId}`, {
      token,
      body: { data: { note }, expectedVersion },
    });

  // The first save names the current version, say 1, and raises it to 2. The second still names 1
  // and must be refused, or it would overwrite a change it has not seen.
  expect((await save(started.version, 'first')).body).toMatchObject({ version: started.version + 1 });
  expect(await save(started.version, 'stale')).toMatchObject({ status: 409, body: { code: 'VERSION_CONFLICT' } });
});

// These paths lie outside the ones with a single text field, so each refusal must carry the same
// words in `message` and in `error`.
test.each([
  ['unknown path', 'GET', '/nowhere', undefined, 404],
  ['unknown method', 'DELETE', '/health', undefined, 404],
  ['no token', 'GET', '/auth/marevo/security', undefined, 401],
  ['unknown token', 'GET', '/auth/marevo/security', 'made-up', 401],
] as const)('%s is refused with a text', async (_, method, path, token, status) => {
  const world = await sandbox.open('agent');
  const answer = await world.call(method, path, { token });
  expect(answer).toMatchObject({ status, body: { message: expect.any(String), error: answer.body.message } });
});
