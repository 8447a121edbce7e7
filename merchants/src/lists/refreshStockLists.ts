import type { QueryClient } from '@tanstack/react-query';

/**
 * Has the cart and the saved lists read again, here and on the pages of offers. Resolves once those on screen have been
 * read.
 */
export const refreshStockLists = (queries: QueryClient): Promise<unknown> =>
  Promise.all(
    ['wholesale-shopping-lists', 'wholesale-offer-lists'].map((list) =>
      queries.invalidateQueries({ queryKey: [list] }),
    ),
  );
