import type { QueryClient } from '@tanstack/react-query';

/** Has this order and all lists of orders read again. Ends when those on screen have been. */
export const refreshOrder = (queries: QueryClient, orderId: string): Promise<unknown> =>
  Promise.all(
    [['po', orderId], ['my-pos'], ['sales'], ['orders']].map((queryKey) => queries.invalidateQueries({ queryKey })),
  );
