import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { orderUpdatesQuery } from '../orders/orderUpdate';
import { type AssistedOrderSummary, recentOrdersQuery } from './recentOrdersQuery';

const numbersOf = (orders: readonly Pick<AssistedOrderSummary, 'order_id' | 'order_number'>[]) =>
  Object.fromEntries(orders.map(({ order_id, order_number }) => [order_id, order_number]));

/**
 * The numbers of the customer's orders, by id. The customer's page reads them again and again, even while the shop covers
 * it; for a shop that was opened from Home, they are read once. Home may know others, which are no longer recent.
 */
export function useOrderNumbers(contextId = '') {
  const { data, refetch } = useQuery({
    ...recentOrdersQuery(contextId),
    // Otherwise "Back to Agent" would read them again, in a context that just ends.
    enabled: ({ state }) => contextId !== '' && state.data === undefined,
    refetchInterval: false,
    select: numbersOf,
  });
  const { data: onHome } = useQuery({ ...orderUpdatesQuery, enabled: false, select: numbersOf });
  const orderNumbers = useMemo(() => ({ ...onHome, ...data }), [onHome, data]);
  return { orderNumbers, readOrderNumbers: refetch };
}
