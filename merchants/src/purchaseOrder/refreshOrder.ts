import type { QueryClient } from '@tanstack/react-query';

/** Has this order and all lists of orders read again. Ends when the order has been: nobody here waits for the lists. */
export function refreshOrder(queries: QueryClient, orderId: string): Promise<void> {
  for (const list of ['my-pos', 'sales', 'orders']) void queries.invalidateQueries({ queryKey: [list] });
  return queries.invalidateQueries({ queryKey: ['po', orderId] });
}
