import { QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';
import { type OrderUpdate, orderUpdatesQuery } from '../orders/orderUpdate';
import { queryCache } from '../session/queryCache';
import { recentOrdersQuery } from './recentOrdersQuery';
import { useOrderNumbers } from './useOrderNumbers';

it('knows the numbers of recent orders, and those that only Home names', () => {
  const order = (id: number) => ({ order_id: `o${id}`, order_number: `MRV-${id}`, state: 'NEW' });
  queryCache.setQueryData(recentOrdersQuery('c1').queryKey, [order(1)]);
  queryCache.setQueryData(orderUpdatesQuery.queryKey, [order(2)] as OrderUpdate[]);
  const { result } = renderHook(() => useOrderNumbers('c1'), {
    wrapper: ({ children }) => <QueryClientProvider client={queryCache}>{children}</QueryClientProvider>,
  });
  expect(result.current.orderNumbers).toEqual({ o1: 'MRV-1', o2: 'MRV-2' });
});
