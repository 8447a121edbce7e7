import { useInfiniteQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useFoundPages } from '../../search/useFoundPages';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { useRefreshOnReconnect } from '../useRefreshOnReconnect';
import { listingsQuery, uniqueListingRows } from './listingsQuery';
import type { ListingsState } from './listingsState';

/** Reads the goods under the present choices, page by page. */
export function useListings(state: ListingsState, presentation: ConsumerVerticalKey) {
  useRefreshOnReconnect();
  const query = useInfiniteQuery(listingsQuery(state, presentation));
  const found = useFoundPages(query);
  const { pages, pagesOrEarlier, isSettled } = found;
  const rows = useMemo(() => uniqueListingRows(pages ?? []), [pages]);
  return {
    ...found,
    /** The first page, which has the filters and sort orders on offer. */
    offered: pagesOrEarlier?.[0],
    rows,
    total: pages?.[0]?.total,
    isEmpty: rows.length === 0 && isSettled,
    errorTitle: query.isFetchNextPageError ? "Couldn't load more products" : "Couldn't load products",
  };
}

export type Listings = ReturnType<typeof useListings>;
