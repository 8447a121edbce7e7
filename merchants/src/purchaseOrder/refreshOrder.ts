import type { QueryClient } from '@tanstack/react-query';

/** Reads this order and all lists of orders again. Resolves once the order is read: no caller waits for the lists. */
export function refreshOrder(queries: QueryClient, orderId: string): Promise<void> {
  for (const list of ['my-pos', 'sales', 'orders']) void queries.invalidateQueries({ queryKey: [list] });
  return queries.invalidateQueries({ queryKey: ['po', orderId] });
}
