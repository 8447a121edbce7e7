/*
 * Reads recommendations page by page and derives what a screen needs from them: the offers, an
 * intro, whether they are current and whether more can be had. The pages pass through
 * `recommendedOffers`, which picks by surface.
 */
import { useInfiniteQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { getHomeRecommendations, type HomeRecommendationPage } from '../../api/calls/recommendations';
import { nextDiscoveryCursor } from '../../search/discoveryPaging';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { MOST_OFFERS, recommendedOffers, type Surface } from './recommendedOffers';

interface Feed {
  /** The customer and the place, from `useFeedScope`. */
  scope: string;
  vertical: ConsumerVerticalKey;
  surface: Surface;
  enabled: boolean;
}

/**
 * One shared array, so that the memo below is not recomputed on every draw while there is no data.
 */
const NO_PAGES: HomeRecommendationPage[] = [];

/** What is recommended in one marketplace. It is asked for anew each time it is shown. */
export function useRecommendations({ scope, vertical, surface, enabled }: Feed) {
  const queryKey =
    surface === 'hub' ? ['browse-for-you', scope, vertical] : ['home-recommendations', scope, vertical, surface];
  const query = useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam }) => getHomeRecommendations(vertical, pageParam, surface === 'rail'),
    initialPageParam: undefined as string | undefined,
    // `used` holds the cursors asked for so far, so a server that names an old one again ends the
    // paging.
    getNextPageParam: ({ next_cursor }, _pages, _cursor, used) => nextDiscoveryCursor(next_cursor, used),
    enabled,
    retry: surface === 'rail' ? 1 : false,
    staleTime: 0,
    gcTime: 0,
  });

  const pages = query.data?.pages ?? NO_PAGES;
  const offers = useMemo(() => recommendedOffers(pages, surface), [pages, surface]);
  const isPersonal = Boolean(pages[0]?.personalized);
  // The server has changed its ranking on the way: the pages do not belong together.
  const isMixed = pages.some(({ personalized }) => Boolean(personalized) !== isPersonal);
  // Fetching a further page does not count as refetching, so the offers stay active meanwhile.
  const isActive = enabled && !isMixed && !query.isRefetching && !query.isPaused && !query.isRefetchError;
  const hasMore = query.hasNextPage && offers.length < MOST_OFFERS;
  const loadMore = () => {
    // The check on `isFetching` matters because `fetchNextPage` by default cancels a request that
    // is already running.
    if (isActive && hasMore && !query.isFetching) void query.fetchNextPage();
  };
  const intro = isActive && isPersonal ? 'Recommended for you' : 'Discover available offers';
  return { query, queryKey, offers, intro, isMixed, isActive, hasMore, loadMore };
}
