import { ApiError } from '@marevo/ui/client';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { orderStructureQuery } from '../parcels/orderStructureQuery';
import { type ListedOrder, matchingOrders, searchTerm } from './listedOrders';

/** The number of an order is asked for once, and then kept. */
const KEPT = { staleTime: Number.POSITIVE_INFINITY, gcTime: Number.POSITIVE_INFINITY };

/**
 * Finds an order by the number on its receipt, such as "MRV-105013". The list knows only ids, so the server is asked for
 * the number of one order after the other, the newest first.
 */
export function useSoughtOrder(orders: readonly ListedOrder[], text: string) {
  const queries = useQueryClient();
  const term = searchTerm(text);
  // Heeds the list without the number that was found: with it, the order would end its own search, and vanish.
  const isSought = /\d{6}/.test(term) && matchingOrders(orders, 'all', text).length === 0;
  const ids = orders.flatMap(({ order_id, number }) => (number ? [] : order_id));
  const search = useQuery({
    queryKey: ['order-by-number', term, ids],
    queryFn: async ({ signal }) => {
      let refusal: ApiError | undefined;
      for (const orderId of ids) {
        // Aborted once the text has changed.
        if (signal.aborted) break;
        try {
          const structure = await queries.fetchQuery({ ...orderStructureQuery(orderId), ...KEPT });
          const number = structure?.order_number;
          if (number?.toLowerCase().includes(term)) return { orderId, number };
        } catch (error) {
          // One order that the server refuses must not hide the older ones. Without a connection, none can be read.
          if (!(error instanceof ApiError)) throw error;
          refusal = error;
        }
      }
      if (refusal) throw refusal;
      return null;
    },
    retry: false,
    enabled: isSought,
  });
  const found = search.data;
  return {
    /** With the number of the order that was found. */
    orders: found
      ? orders.map((order) => (order.order_id === found.orderId ? { ...order, number: found.number } : order))
      : orders,
    isLooking: search.isLoading,
    hasFailed: search.isError,
  };
}
