/*
 * Checks how `request` turns raw answers into values or errors, which headers it sends, when it
 * gives up, and that an answer never reaches a session other than the one that asked. `fetch` is
 * mocked throughout, and each test queues its own replies.
 */
import { SessionChangedError } from '@marevo/ui';
import { setBaseUrl } from './apiAddress';
import { setBearerToken } from './bearerToken';
import { request } from './request';

const answer = jest.spyOn(globalThis, 'fetch');
/**
 * A 204 `Response` may not be built with a body, not even an empty text, hence the null.
 */
const reply = (status: number, text: string) => answer.mockResolvedValueOnce(new Response(text || null, { status }));

beforeEach(() => {
  // The "/" at the end is there on purpose: the addresses expected below have only one before the
  // path.
  setBaseUrl('https://api.test/');
  setBearerToken(undefined);
  answer.mockReset();
});

// The path decides which list is filled in: `/agents/customers` gets an empty `customers`.
it.each<[string, string, number, string, unknown]>([
  ['JSON, with an empty list where it has none', 'GET', 200, '{"next":null}', { next: null, customers: [] }],
  ['nothing', 'GET', 204, '', null],
  ['an empty text to a write', 'POST', 200, '', null],
])('answers %s', async (_, method, status, text, value) => {
  reply(status, text);
  expect(await request('/agents/customers', { method })).toEqual(value);
});

it('takes a read without a body for a lost answer', async () => {
  reply(200, '');
  await expect(request('/agents/me')).rejects.toMatchObject({ name: 'NetworkUnavailableError' });
});

// An unreadable 200 turns into a 502, while a 500 keeps its status. A `message` that is no text,
// such as 7, gives way to the general sentence.
it.each<[string, number, string, { status: number; message: string; body?: unknown }]>([
  ['GET', 200, '<html>', { status: 502, message: 'The server sent an answer the app could not read. Try again.' }],
  [
    'POST',
    409,
    '{"message":"Too late.","code":"X"}',
    { status: 409, message: 'Too late.', body: { message: 'Too late.', code: 'X' } },
  ],
  ['POST', 400, '{"message":7}', { status: 400, message: 'The request could not be completed.', body: { message: 7 } }],
  ['GET', 500, 'oops', { status: 500, message: 'The request could not be completed.', body: null }],
])('fails a %s with %i %s', async (method, status, text, error) => {
  reply(status, text);
  await expect(request('/agents/me', { method })).rejects.toMatchObject(error);
});

it('gives no answer to whoever signs in meanwhile, and looks for nothing in their name', async () => {
  // One call succeeds and one fails. The check in `finally` throws over either result, so both end
  // in the same error.
  for (const end of [async () => new Response('{}'), () => Promise.reject(new TypeError('Failed to fetch'))]) {
    setBearerToken('t1');
    answer.mockImplementationOnce(() => {
      setBearerToken('t2');
      return end();
    });
    await expect(request('/a', { method: 'POST' })).rejects.toBeInstanceOf(SessionChangedError);
  }
});

it('sends the token of the moment, and a type only with a body', async () => {
  reply(200, '{}');
  reply(200, '{}');
  await request('/a', { noStore: true });
  setBearerToken('t1');
  await request('/b', { method: 'POST', body: { n: 1 } });
  const [read, write] = answer.mock.calls;
  expect(read).toMatchObject(['https://api.test/a', { method: 'GET', headers: { 'Cache-Control': 'no-store' } }]);
  expect(write).toMatchObject([
    'https://api.test/b',
    { method: 'POST', body: '{"n":1}', headers: { Authorization: 'Bearer t1', 'Content-Type': 'application/json' } },
  ]);
});

// The large photo raises the limit of a write from 30 to 120 s. Only a write may have changed
// something on the server before it was given up.
it.each([
  ['GET', undefined, 20_000, false],
  ['POST', {}, 30_000, true],
  ['POST', { photo: 'x'.repeat(200_000) }, 120_000, true],
])('gives up a stalled %s', async (method, body, limit, mayHaveReachedServer) => {
  jest.useFakeTimers();
  answer.mockReturnValueOnce(new Promise(() => undefined));
  // Caught at once, so that the rejection becomes a value to look at and isn't reported as
  // unhandled while the clock moves.
  const failure = request('/a', { method, body }).catch((error: unknown) => error);
  await jest.advanceTimersByTimeAsync(limit - 1);
  // A pending `failure` loses to the plain text; one that had settled would win, as it stands
  // first. So a read still waits at 19,999 ms and fails at 20,000.
  expect(await Promise.race([failure, 'waiting'])).toBe('waiting');
  await jest.advanceTimersByTimeAsync(1);
  expect(await failure).toMatchObject({ name: 'RequestTimeoutError', mayHaveReachedServer });
  jest.useRealTimers();
});
