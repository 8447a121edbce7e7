import { useQueryClient } from '@tanstack/react-query';
import { getPurchaseOrder } from '../api/calls/purchaseOrders';
import type { SeenOrder } from './readOrder';

/** Reads an order again, for every screen that shows it. */
export function useFreshOrder(id: string) {
  const queries = useQueryClient();
  return async () => {
    const data = await getPurchaseOrder(id);
    queries.setQueriesData({ queryKey: ['po', id] }, (seen?: SeenOrder) => seen && { ...seen, detail: data });
    return { data };
  };
}
