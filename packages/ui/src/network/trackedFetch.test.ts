import { isOnline, setOnline } from './networkMonitor';
import { requireOnline } from './requireOnline';
import { trackedFetch, trackedFetchText } from './trackedFetch';

const URL = 'https://api.marevo.test/orders';
const brokenBody = new Error('The body broke off');

beforeEach(() => {
  jest.useFakeTimers();
  setOnline(true);
});
afterEach(() => jest.restoreAllMocks());

const serverGives = (answer: () => Promise<unknown>) =>
  jest.spyOn(globalThis, 'fetch').mockImplementation(answer as typeof fetch);

test.each([
  ['an answer', async () => new Response('fine'), { text: 'fine' }, true],
  ['a server error', async () => new Response('broken', { status: 500 }), { text: 'broken' }, true],
  [
    'a body that breaks off',
    async () => ({ headers: new Headers(), text: () => Promise.reject(brokenBody) }),
    brokenBody,
    true,
  ],
  ['no answer', () => Promise.reject(new TypeError('Network request failed')), new Error('No connection'), false],
])('%s shows whether the server can be reached', async (_, answer, result, online) => {
  serverGives(answer);
  setOnline(!online);
  const got: unknown = await trackedFetchText(URL).catch((error: unknown) => error);
  if (result instanceof Error) expect(got).toEqual(result);
  else expect(got).toMatchObject(result);
  expect(isOnline()).toBe(online);
});

test('where calls are cut off and answered in turn, only a silence tells that the connection is lost', async () => {
  const server = serverGives(async () => new Response('fine'));
  const loseCall = async () => {
    server.mockRejectedValueOnce(new TypeError('Network request failed'));
    await trackedFetch(URL).catch(() => undefined);
    return isOnline();
  };
  const seen: boolean[] = [];
  jest.advanceTimersByTime(60_000); // so long that the returns of other tests no longer count
  for (let round = 0; round < 7; round += 1) {
    seen.push(await loseCall());
    await trackedFetch(URL);
  }
  expect(seen).toEqual([false, false, false, false, false, true, true]);
  jest.advanceTimersByTime(6000);
  expect(await loseCall()).toBe(false);
});

test.each([
  [undefined, false, 'No answer from Marevo in time. Check your connection and try again.'],
  ['post', true, 'No answer from Marevo in time. It may have gone through: check the status before you try again.'],
])(
  'a call with method %s ends at its limit, and a late answer changes nothing',
  async (method, mayHaveReachedServer, message) => {
    let answer: (response: Response) => void = () => undefined;
    const sent = serverGives(
      () =>
        new Promise<Response>((resolve) => {
          answer = resolve;
        }),
    );
    setOnline(false);
    const failure = trackedFetch(URL, { method }, { timeoutMs: 20_000 }).catch((error: unknown) => error);
    await jest.advanceTimersByTimeAsync(20_000);
    expect(await failure).toMatchObject({ name: 'RequestTimeoutError', mayHaveReachedServer, message });
    expect(sent.mock.calls[0]?.[1]?.signal?.aborted).toBe(true);

    answer(new Response('late'));
    await jest.advanceTimersByTimeAsync(0);
    expect(isOnline()).toBe(false);
  },
);

test.each([
  ['GET', 'SessionChangedError'],
  ['POST', 'late'],
])(
  'a %s that is on its way when its session ends: %s, and the server still counts as reachable',
  async (method, end) => {
    let answer: (response: Response) => void = () => undefined;
    serverGives(
      () =>
        new Promise<Response>((resolve) => {
          answer = resolve;
        }),
    );
    const session = new AbortController();
    const send = () =>
      trackedFetchText(URL, { method }, { endOfSession: session.signal }).then(
        ({ text }) => text,
        ({ name }: Error) => name,
      );
    const call = send();
    session.abort();
    if (method === 'POST') answer(new Response('late'));
    expect([await call, isOnline()]).toEqual([end, true]);
  },
);

test('the reads of the last session leave their places to those of the next', async () => {
  const sent = serverGives(() => new Promise<Response>(() => undefined));
  const [last, next] = [new AbortController(), new AbortController()];
  const read = (url: string, { signal }: AbortController) =>
    trackedFetchText(url, {}, { endOfSession: signal }).catch(({ name }: Error) => name);
  const reads = Array.from({ length: 30 }, () => read(URL, last));
  const following = read(`${URL}/next`, next);
  last.abort();
  expect(new Set(await Promise.all(reads))).toEqual(new Set(['SessionChangedError']));
  expect(sent.mock.calls.map(([url]) => url).slice(24)).toEqual([`${URL}/next`]);
  next.abort();
  await following;
});

test('a write is refused while offline, by the name of its action', () => {
  expect(() => requireOnline()).not.toThrow();
  setOnline(false);
  expect(() => requireOnline()).toThrow("No connection — cannot this action. Try again when you're back online.");
  expect(() => requireOnline('do this')).toThrow("No connection — cannot do this. Try again when you're back online.");
});

it('sends a write past many reads, and times a read from when it is sent', async () => {
  const answers: ((response: Response) => void)[] = [];
  const sent = serverGives(() => new Promise<Response>((resolve) => answers.push(resolve)));
  const reads = Array.from({ length: 25 }, () => trackedFetchText(URL, {}, { timeoutMs: 20_000 }));
  const outcomes = Promise.allSettled(reads);
  void trackedFetchText(URL, { method: 'POST' });
  expect(sent.mock.calls.map(([, request]) => request?.method).slice(23)).toEqual([undefined, 'POST']);

  await jest.advanceTimersByTimeAsync(19_000);
  answers[0]?.(new Response('first'));
  await jest.advanceTimersByTimeAsync(10_000);
  answers[25]?.(new Response('last'));
  const states = (await outcomes).map(({ status }) => status);
  expect([states[0], states[1], states[24]]).toEqual(['fulfilled', 'rejected', 'fulfilled']);
});
