import { QueryClient } from '@tanstack/react-query';
import { ApiError } from '../network/ApiError';
import { readNow } from './readNow';
import { readResult } from './readResult';

const ask = jest.fn();
const query = { queryKey: ['payment'], queryFn: () => ask() };
const isPaid = (state: string) => state === 'paid';
let queries: QueryClient;

/** The server's reads show the write only after this time. */
function showAfter(ms: number, before: () => string | null) {
  const showsAt = Date.now() + ms;
  ask.mockImplementation(async () => (Date.now() < showsAt ? before() : 'paid'));
}

beforeEach(() => {
  jest.useFakeTimers();
  ask.mockReset();
  queries = new QueryClient({ defaultOptions: { queries: { retry: false } } });
});
afterEach(() => {
  queries.clear();
  jest.useRealTimers();
});

it.each([
  ['at once', 0, 1, true],
  ['a moment later', 2000, 3, true],
  ['never', Number.POSITIVE_INFINITY, 4, false],
])('reads until the write shows: %s', async (_, ms, times, shows) => {
  queries.setQueryData(query.queryKey, 'open');
  showAfter(ms, () => 'open');
  const result = readResult(queries, query, isPaid);
  await jest.advanceTimersByTimeAsync(6000);
  expect(await result).toEqual({ answer: shows ? 'paid' : 'open', shows });
  expect(ask).toHaveBeenCalledTimes(times);
});

it.each([
  [404, 'paid'],
  [null, 'paid'],
  [403, 'No.'],
])('waits for something new, and for nothing else: %s', async (status, outcome) => {
  showAfter(500, () => {
    if (status) throw new ApiError(status, 'No.');
    return null;
  });
  const result = readResult(queries, query).then(
    ({ answer }) => answer,
    ({ message }) => message,
  );
  await jest.advanceTimersByTimeAsync(1000);
  expect(await result).toBe(outcome);
});

it('goes on where a page has read in between, and asks once when it is over', async () => {
  queries.setQueryData(query.queryKey, 'open');
  showAfter(2000, () => 'open');
  const result = readResult(queries, query, isPaid);
  await jest.advanceTimersByTimeAsync(100);
  await readNow(queries, { ...query, queryFn: async () => 'open' });
  await jest.advanceTimersByTimeAsync(6000);
  expect((await result).shows).toBe(true);

  ask.mockReset().mockResolvedValue('open');
  await queries.refetchQueries({ queryKey: query.queryKey });
  await jest.advanceTimersByTimeAsync(6000);
  expect(ask).toHaveBeenCalledTimes(1);
});

it.each([
  ['once, during its last pause', [3000], 4000, true],
  ['every second', [1000, 2000, 3000, 4000, 5000, 6000, 7000], Number.POSITIVE_INFINITY, false],
])('waits as long as ever where a page reads %s', async (_, readsAt, ms, shows) => {
  showAfter(ms, () => 'open');
  for (const at of readsAt) setTimeout(() => void readNow(queries, query), at);
  const result = readResult(queries, query, isPaid);
  await jest.advanceTimersByTimeAsync(5200);
  expect(await Promise.race([result, 'still reading'])).toMatchObject({ shows });
});

it('asks nothing more once the session has ended: the next customer is served', async () => {
  showAfter(2000, () => 'open');
  const result = readResult(queries, query, isPaid).catch(() => 'ended');
  await jest.advanceTimersByTimeAsync(100);
  queries.clear();
  expect(await result).toBe('ended');
  await jest.advanceTimersByTimeAsync(6000);
  expect(ask).toHaveBeenCalledTimes(1);
});
