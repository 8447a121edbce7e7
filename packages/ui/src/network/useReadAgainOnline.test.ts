import { QueryClient, QueryObserver } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { NetworkUnavailableError } from './networkErrors';
import { setOnline } from './networkMonitor';
import { useReadAgainOnline } from './useReadAgainOnline';

it('reads again what got no answer, and nothing else', async () => {
  const queries = new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } });
  const reads = {
    lost: jest.fn().mockRejectedValueOnce(new NetworkUnavailableError()).mockResolvedValue('orders'),
    refused: jest.fn().mockRejectedValue(new Error('Not yours.')),
    known: jest.fn().mockResolvedValue('customer'),
  };
  const stop = Object.entries(reads).map(([name, queryFn]) =>
    new QueryObserver(queries, { queryKey: [name], queryFn }).subscribe(() => undefined),
  );
  renderHook(() => useReadAgainOnline(queries));
  await act(async () => setOnline(false));
  await act(async () => setOnline(true));
  expect(Object.values(reads).map((read) => read.mock.calls.length)).toEqual([2, 1, 1]);
  expect(queries.getQueryData(['lost'])).toBe('orders');
  for (const end of stop) end();
  queries.clear();
});
