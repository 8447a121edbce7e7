import { queryOptions, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { listOrders } from '../api/calls/orders';
import { type OrderRecord, shownState } from '../records/orders/orderRecord';

export const ordersQuery = queryOptions({ queryKey: ['orders'], queryFn: listOrders, retry: false });

/** Has the list read again where it says something else of an order than the order itself: Home counts by it. */
export function useListInStep(record: OrderRecord | null | undefined): void {
  const queries = useQueryClient();
  const orderId = record?.order.order_id;
  const state = record && shownState(record);
  useEffect(() => {
    const list = queries.getQueryData(ordersQuery.queryKey);
    const listed = Array.isArray(list) && list.find(({ order_id }) => order_id === orderId);
    if (!listed || (listed.rollup_state ?? listed.state) === state) return;
    void queries.invalidateQueries({ queryKey: ordersQuery.queryKey });
  }, [queries, orderId, state]);
}
