/*
 * Checks that `useOrderNumbers` merges two cached sources into one map from order id to order
 * number, and that it reads the recent orders itself when the cache has none for the context. Both
 * tests share the app's own `queryCache`, so each uses a context id of its own.
 */
import { answerCalls, settle } from '@marevo/ui/testing';
import { QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { type OrderUpdate, orderUpdatesQuery } from '../orders/orderUpdate';
import { setBaseUrl } from '../session/apiAddress';
import { queryCache } from '../session/queryCache';
import { recentOrdersQuery } from './recentOrdersQuery';
import { useOrderNumbers } from './useOrderNumbers';

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryCache}>{children}</QueryClientProvider>
);
const order = (id: number) => ({ order_id: `o${id}`, order_number: `MRV-${id}`, state: 'NEW' });

it('knows the numbers of recent orders, and those that only Home names', () => {
  queryCache.setQueryData(recentOrdersQuery('c1').queryKey, [order(1)]);
  // Seeding is enough: the hook passes `enabled: false` for this query and only selects from what
  // the cache holds.
  queryCache.setQueryData(orderUpdatesQuery.queryKey, [order(2)] as OrderUpdate[]);
  const { result } = renderHook(() => useOrderNumbers('c1'), { wrapper });
  expect(result.current.orderNumbers).toEqual({ o1: 'MRV-1', o2: 'MRV-2' });
});

it('reads the numbers for a shop that was opened from Home, where nobody else has read them', async () => {
  setBaseUrl('https://api.test');
  answerCalls({ 'GET /agents/assistance/c2/orders': [order(3)] });
  const { result } = renderHook(() => useOrderNumbers('c2'), { wrapper });
  await settle();
  // An exact match could fail here, since the shared cache may still hold `o2` from the test
  // above.
  expect(result.current.orderNumbers).toMatchObject({ o3: 'MRV-3' });
});
