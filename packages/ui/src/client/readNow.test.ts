import { QueryClient } from '@tanstack/react-query';
import { readNow } from './readNow';

const HOUR_MS = 3_600_000;
const answers: { resolve: (answer: string) => void; reject: (error: Error) => void }[] = [];
const query = {
  queryKey: ['payment'],
  queryFn: () => new Promise<string>((resolve, reject) => answers.push({ resolve, reject })),
  staleTime: HOUR_MS,
};
let queries: QueryClient;

beforeEach(() => {
  answers.length = 0;
  queries = new QueryClient();
});
afterEach(() => queries.clear());

it('takes no copy for an answer, and tells of a failure', async () => {
  queries.setQueryData(query.queryKey, 'open', { updatedAt: Date.now() + HOUR_MS });
  const read = readNow(queries, query);
  answers[0]?.reject(new Error('No connection.'));
  await expect(read).rejects.toThrow('No connection.');
  expect(queries.getQueryData(query.queryKey)).toBe('open');
});

it.each([
  ['the first read', undefined],
  ['a further read', 'open'],
])('does not let %s that is under way answer', async (_, copy) => {
  if (copy) queries.setQueryData(query.queryKey, copy, { updatedAt: 1 });
  const earlier = queries.fetchQuery(query);
  const now = readNow(queries, query);
  answers[0]?.resolve('open');
  answers[1]?.resolve('paid');
  expect(await Promise.all([earlier, now])).toEqual(['paid', 'paid']);
  expect(queries.getQueryData(query.queryKey)).toBe('paid');
});
