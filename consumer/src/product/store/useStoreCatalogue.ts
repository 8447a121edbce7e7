import { useInfiniteQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { storeCatalogueQuery, storeProducts } from './storeCatalogueQuery';

/** The products of a store, page by page, and a search among them. */
export function useStoreCatalogue(merchantId: string, enabled: boolean) {
  const [term, search] = useState('');
  // Also read during a search, for the store's number of products, and to show all of them again at once.
  const all = useInfiniteQuery({ ...storeCatalogueQuery(merchantId, ''), enabled });
  const found = useInfiniteQuery({ ...storeCatalogueQuery(merchantId, term), enabled });
  const pages = found.data?.pages;
  const products = useMemo(() => storeProducts(pages), [pages]);
  return {
    /** How many products the whole store has. Undefined until that has been read. */
    count: all.data?.pages[0]?.total ?? undefined,
    term,
    search,
    products,
    /** How many products the search finds. */
    matches: term ? (pages?.[0]?.total ?? undefined) : undefined,
    isRead: pages !== undefined,
    isLoading: found.isLoading,
    isReading: found.isFetching,
    hasFailed: found.isError,
    readAgain: () => void found.refetch(),
    hasMore: found.hasNextPage,
    hasMoreFailed: found.isFetchNextPageError,
    isReadingMore: found.isFetchingNextPage,
    showMore: () => void found.fetchNextPage({ cancelRefetch: false }),
  };
}

export type StoreCatalogueRead = ReturnType<typeof useStoreCatalogue>;
