import { useQueryClient } from '@tanstack/react-query';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import { ordersQuery } from '../ordersQuery';

/** Reads an order and the list of orders again after a write. */
export function useRefreshOrder(orderId: string) {
  const queries = useQueryClient();
  return () => {
    void queries.invalidateQueries({ queryKey: orderDetailQuery(orderId).queryKey });
    void queries.invalidateQueries({ queryKey: ordersQuery.queryKey });
  };
}
