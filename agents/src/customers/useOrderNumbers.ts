import { useQuery } from '@tanstack/react-query';
import { type AssistedOrderSummary, recentOrdersQuery } from './recentOrdersQuery';

const numbersOf = (orders: readonly AssistedOrderSummary[]) =>
  Object.fromEntries(orders.map(({ order_id, order_number }) => [order_id, order_number]));

/** The numbers of the customer's orders, by id. Their page reads them, also while the shop covers it. */
export function useOrderNumbers(contextId = '') {
  const { data, refetch } = useQuery({ ...recentOrdersQuery(contextId), enabled: false, select: numbersOf });
  return { orderNumbers: data, readOrderNumbers: refetch };
}
