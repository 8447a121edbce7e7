import { type QueryStatus, queryView } from './queryView';

const query = <Data>(status: Partial<QueryStatus<Data>>): QueryStatus<Data> => ({
  data: undefined,
  error: null,
  isError: false,
  isLoading: false,
  isPaused: false,
  isFetching: false,
  refetch: () => undefined,
  ...status,
});
const failed = { isError: true, error: new Error('No answer') };
const answer = { show: 'answer', isEmpty: false, refreshFailed: false };

it.each([
  ['first load running', { isLoading: true }, { show: 'skeleton' }],
  ['first load waiting for a connection', { isPaused: true }, { show: 'skeleton' }],
  ['first load tried again after a failure', { isLoading: true, ...failed }, { show: 'skeleton' }],
  ['first load failed', failed, { show: 'failure' }],
  ['switched off', {}, { show: 'nothing' }],
  ['an answer', { data: ['rice'] }, { ...answer, data: ['rice'] }],
  ['an answer that is refreshed', { data: ['rice'], isFetching: true }, { ...answer, data: ['rice'] }],
  ['an answer whose refresh failed', { data: ['rice'], ...failed }, { ...answer, data: ['rice'], refreshFailed: true }],
  ['an empty list', { data: [] }, { ...answer, data: [], isEmpty: true }],
  [
    'an empty list whose refresh failed',
    { data: [], ...failed },
    { show: 'answer', data: [], isEmpty: true, refreshFailed: true },
  ],
  ['an answer without content', { data: null }, { ...answer, data: null }],
  ['a record', { data: { total: 0 } }, { ...answer, data: { total: 0 } }],
])('%s', (_, status, view) => {
  expect(queryView(query<unknown>(status))).toEqual(view);
});

it("asks the screen's own test for emptiness in place of the length", () => {
  const onlyClosed = (orders: string[]) => orders.every((order) => order === 'closed');
  expect(queryView(query({ data: ['closed'] }), onlyClosed)).toMatchObject({ isEmpty: true });
  expect(queryView(query({ data: ['open'] }), onlyClosed)).toMatchObject({ isEmpty: false });
});
