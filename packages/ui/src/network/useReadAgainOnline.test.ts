import { QueryClient, QueryObserver } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { NetworkUnavailableError, OfflineAuthoritativeActionError } from './networkErrors';
import { setOnline } from './networkMonitor';
import { useReadAgainOnline } from './useReadAgainOnline';

const newQueries = () => new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } });

it('reads again what got no answer, and nothing else', async () => {
  const queries = newQueries();
  const reads = {
    lost: jest.fn().mockRejectedValueOnce(new NetworkUnavailableError()).mockResolvedValue('orders'),
    unsent: jest.fn().mockRejectedValueOnce(new OfflineAuthoritativeActionError()).mockResolvedValue('price'),
    refused: jest.fn().mockRejectedValue(new Error('Not yours.')),
    known: jest.fn().mockResolvedValue('customer'),
  };
  const stop = Object.entries(reads).map(([name, queryFn]) =>
    new QueryObserver(queries, { queryKey: [name], queryFn }).subscribe(() => undefined),
  );
  renderHook(() => useReadAgainOnline(queries));
  await act(async () => setOnline(false));
  await act(async () => setOnline(true));
  expect(Object.values(reads).map((read) => read.mock.calls.length)).toEqual([2, 2, 1, 1]);
  expect(queries.getQueryData(['lost'])).toBe('orders');
  for (const end of stop) end();
  queries.clear();
});

it('lets the read go on that has found the connection', async () => {
  const queries = newQueries();
  const read = jest
    .fn()
    .mockResolvedValueOnce('old')
    .mockRejectedValueOnce(new NetworkUnavailableError())
    .mockImplementation(async () => {
      setOnline(true);
      await new Promise((resolve) => setTimeout(resolve, 10));
      return 'new';
    });
  const orders = new QueryObserver(queries, { queryKey: ['orders'], queryFn: read });
  const end = orders.subscribe(() => undefined);
  renderHook(() => useReadAgainOnline(queries));
  await act(async () => undefined);
  await act(() => orders.refetch());
  await act(async () => setOnline(false));
  await act(() => orders.refetch());
  expect([orders.getCurrentResult().data, read.mock.calls.length]).toEqual(['new', 3]);
  end();
  queries.clear();
});

it('reads again by itself what was cut off while the app stayed online', async () => {
  jest.useFakeTimers();
  const queries = newQueries();
  const read = jest.fn().mockRejectedValueOnce(new NetworkUnavailableError()).mockResolvedValue('orders');
  const end = new QueryObserver(queries, { queryKey: ['orders'], queryFn: read }).subscribe(() => undefined);
  renderHook(() => useReadAgainOnline(queries));
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect([queries.getQueryData(['orders']), read.mock.calls.length]).toEqual(['orders', 2]);
  end();
  queries.clear();
});
