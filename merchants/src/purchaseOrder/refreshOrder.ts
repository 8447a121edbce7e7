import type { QueryClient } from '@tanstack/react-query';

/** Has this order and all lists of orders read again. */
export function refreshOrder(queries: QueryClient, orderId: string): void {
  for (const queryKey of [['po', orderId], ['my-pos'], ['sales'], ['orders']]) {
    void queries.invalidateQueries({ queryKey });
  }
}
