import { useNetworkStatus } from '@marevo/ui';
import type { InfiniteData, UseInfiniteQueryResult } from '@tanstack/react-query';
import { useState } from 'react';
import { canConfirmDiscoveryEmpty, isTransportFailure, readableDiscoveryData } from './discoveryAnswer';

/** What a screen may show of a search that is read page by page, and what its user can do with it. */
export function useFoundPages<Page>(query: UseInfiniteQueryResult<InfiniteData<Page, unknown>>) {
  const { online } = useNetworkStatus();
  const { error, isFetchNextPageError, hasNextPage, fetchStatus } = query;
  const answer = readableDiscoveryData(query)?.pages;
  // If the answer to a new choice, such as a filter, gets lost, the pages from before it stay.
  const [before, setBefore] = useState(answer);
  if (!error && before !== answer) setBefore(answer);
  const readable = answer ?? (isTransportFailure(error) ? before : undefined);
  const isChosenAnew = online && query.isPlaceholderData;
  const pages = isChosenAnew ? undefined : readable;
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
    /** While the answer to a new choice, such as a filter, is on its way: the pages from before it. */
    pagesOrEarlier: readable,
    isLoading: query.isLoading || isChosenAnew,
    isWaiting: !online || fetchStatus === 'paused',
    /** Whether an empty list is what the server says now. */
    isSettled: pages !== undefined && canConfirmDiscoveryEmpty(online, query),
    error,
    /** The error is about the next page, and stands where that page would. */
    isMoreMissing: isFetchNextPageError && pages !== undefined,
    isReading: query.isFetching,
    hasMore: hasNextPage && pages !== undefined && !isFetchNextPageError,
    isLoadingMore: query.isFetchingNextPage,
    canShowMore,
    showMore,
    readAgain,
    /** Left out without a connection: the list is read again once the connection is back. */
    tryAgain: online ? (isFetchNextPageError && canShowMore ? showMore : readAgain) : undefined,
  };
}
