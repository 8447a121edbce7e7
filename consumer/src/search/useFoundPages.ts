import { useNetworkStatus } from '@marevo/ui';
import type { InfiniteData, UseInfiniteQueryResult } from '@tanstack/react-query';
import { canConfirmDiscoveryEmpty, readableDiscoveryData } from './discoveryAnswer';

/** What a screen may show of a search that is read page by page, and what its user can do with it. */
export function useFoundPages<Page>(query: UseInfiniteQueryResult<InfiniteData<Page, unknown>>) {
  const { online } = useNetworkStatus();
  const { isPlaceholderData, isFetchNextPageError, hasNextPage, fetchStatus } = query;
  const readable = readableDiscoveryData(query)?.pages;
  const pages = isPlaceholderData ? undefined : readable;
  const idle = fetchStatus === 'idle';
  const canShowMore = online && idle && hasNextPage && pages !== undefined;

  const showMore = () => {
    if (canShowMore) void query.fetchNextPage({ cancelRefetch: false });
  };
  const readAgain = () => {
    if (idle) void query.refetch({ cancelRefetch: false });
  };

  return {
    pages,
    /** While a choice is on its way, those of before. */
    pagesOrEarlier: readable,
    isLoading: query.isLoading || isPlaceholderData,
    isWaiting: !online || fetchStatus === 'paused',
    /** An empty list is what the server says now. */
    isSettled: pages !== undefined && canConfirmDiscoveryEmpty(online, query),
    error: query.error,
    /** The error is about the next page, and stands where that page would. */
    isMoreMissing: isFetchNextPageError && pages !== undefined,
    isReading: query.isFetching,
    hasMore: hasNextPage && pages !== undefined && !isFetchNextPageError,
    isLoadingMore: query.isFetchingNextPage,
    canShowMore,
    showMore,
    readAgain,
    /** None without a connection: the list is read again when it is back. */
    tryAgain: online ? (isFetchNextPageError && canShowMore ? showMore : readAgain) : undefined,
  };
}
