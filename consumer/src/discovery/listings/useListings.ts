import { useNetworkStatus } from '@marevo/ui';
import { useInfiniteQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { canConfirmDiscoveryEmpty, readableDiscoveryData } from '../../search/discoveryAnswer';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { useRefreshOnReconnect } from '../useRefreshOnReconnect';
import { listingsQuery, uniqueListingRows } from './listingsQuery';
import type { ListingsState } from './listingsState';

/** Reads the goods under the present choices, page by page. */
export function useListings(state: ListingsState, presentation: ConsumerVerticalKey) {
  const { online } = useNetworkStatus();
  useRefreshOnReconnect();
  const query = useInfiniteQuery(listingsQuery(state, presentation));
  const { isPlaceholderData, isFetchNextPageError, hasNextPage, fetchStatus } = query;
  const pages = readableDiscoveryData(query)?.pages;
  const shownPages = isPlaceholderData ? undefined : pages;
  const rows = useMemo(() => uniqueListingRows(shownPages ?? []), [shownPages]);
  const idle = fetchStatus === 'idle';
  const canShowMore = online && idle && hasNextPage && shownPages !== undefined;

  const showMore = () => {
    if (canShowMore) void query.fetchNextPage({ cancelRefetch: false });
  };
  const readAgain = () => {
    if (idle) void query.refetch({ cancelRefetch: false });
  };

  return {
    /** The filters and orders on offer; while a choice is on its way, those of before. */
    offered: pages?.[0],
    rows,
    total: shownPages?.[0]?.total,
    isLoading: query.isLoading || isPlaceholderData,
    isWaiting: !online || fetchStatus === 'paused',
    isEmpty: shownPages !== undefined && rows.length === 0 && canConfirmDiscoveryEmpty(online, query),
    error: query.error,
    errorTitle: isFetchNextPageError ? "Couldn't load more products" : "Couldn't load products",
    /** The error is about the next page, and stands where that page would. */
    isMoreMissing: isFetchNextPageError && rows.length > 0,
    isReading: query.isFetching,
    hasMore: hasNextPage && shownPages !== undefined && !isFetchNextPageError,
    isLoadingMore: query.isFetchingNextPage,
    canShowMore,
    showMore,
    readAgain,
    /** None without a connection: the list is read again when it is back. */
    tryAgain: online ? (isFetchNextPageError && canShowMore ? showMore : readAgain) : undefined,
  };
}

export type Listings = ReturnType<typeof useListings>;
