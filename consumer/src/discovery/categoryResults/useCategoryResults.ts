/*
 * Reads a category's offers page by page and boils the query's many flags down to one state for
 * the screen. The pages are joined into one list without repeats or offers that lead nowhere, and
 * compared to see whether they share one ranking. A failure that puts the whole list in doubt
 * gives 'failed'; a failed further page leaves the offers standing.
 */
import { useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useInfiniteQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import type { BrowseSelection } from '../../api/calls/browse';
import { type CategoryResultsPage, getCategoryResults } from '../../api/calls/browse';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import type { FilterValues } from '../../records/discovery/filterDefinition';
import { nextDiscoveryCursor, uniqueDiscoveryRows } from '../../search/discoveryPaging';
import { homeOfferRoute } from '../discoveryOffer';
import { useFeedScope } from '../useFeedScope';

export interface ResultChoices {
  sort: string;
  q: string;
  values: FilterValues;
}

/**
 * One constant array, so that the memo below is not worked out again on each render without data.
 */
const NO_PAGES: CategoryResultsPage[] = [];

/** The offers of a category under the present choices. Nothing of it is kept: prices and stock must be current. */
export function useCategoryResults(selection: BrowseSelection, choices: ResultChoices) {
  const { online } = useNetworkStatus();
  const focused = useIsFocused();
  const scope = useFeedScope();
  // When the screen loses focus, the state falls back to 'loading' and the list is taken down. On
  // return the data is stale at once and is read again.
  const isReadable = online && focused && scope !== undefined;
  const query = useInfiniteQuery({
    queryKey: ['browse-results', scope, selection, choices],
    queryFn: ({ pageParam: cursor }) => getCategoryResults(selection, { ...choices, cursor }),
    initialPageParam: undefined as string | undefined,
    // Gets the cursors already used, so that a server repeating one ends the paging instead of
    // looping.
    getNextPageParam: ({ next_cursor }, _pages, _cursor, used) => nextDiscoveryCursor(next_cursor, used),
    enabled: isReadable,
    retry: false,
    staleTime: 0,
    gcTime: 0,
  });

  const pages = query.data?.pages ?? NO_PAGES;
  const offers = useMemo(() => shownOffers(pages), [pages]);
  // The server has changed its ranking on the way: the pages do not belong together.
  const isMixed = pages.some(({ personalized }) => personalized !== pages[0]?.personalized);
  // After a failed refetch the old offers are still there but may be out of date, so they are not
  // shown. A failed further page counts only if there is no offer to show.
  const isFailed = isMixed || query.isRefetchError || (query.isError && offers.length === 0);
  // Loading a further page is not refetching, so the list stays up meanwhile.
  const isSettled = isReadable && !isFailed && !query.isRefetching && !query.isPaused && query.data !== undefined;
  // The list may call this repeatedly near its end; a request already running is left alone.
  const showMore = () => {
    if (isSettled && query.hasNextPage && !query.isFetching) void query.fetchNextPage({ cancelRefetch: false });
  };
  return {
    query,
    /** The first page, which has the filters and sort orders on offer. */
    first: pages[0],
    offers,
    state: !online ? 'offline' : isFailed ? 'failed' : isSettled ? 'settled' : 'loading',
    showMore,
  } as const;
}

export type CategoryResults = ReturnType<typeof useCategoryResults>;

const shownOffers = (pages: readonly CategoryResultsPage[]): DiscoveryOffer[] =>
  uniqueDiscoveryRows(
    pages.flatMap(({ items }) => items),
    ({ id }) => id,
  ).filter((offer) => homeOfferRoute(offer) !== null);
