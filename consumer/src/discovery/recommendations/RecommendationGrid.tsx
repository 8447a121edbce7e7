/*
 * Builds the page of recommendations for one marketplace: a button to browse everything, and below
 * it the feed or a request to connect. The feed's flags decide whether `FeedState` offers a
 * refresh, a retry, a loading text or the cards. The offers go both to the grid, which draws them,
 * and to the impressions hook, whose refs come back through the grid.
 */
import { Button, Screen, ThemedText, useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { type ReactNode, useCallback, useEffect, useRef } from 'react';
import { isAssistedCommerce } from '../../api/clientSession';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { openScreen } from '../../navigation/openScreen';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import type { VerticalEntry } from '../../verticals/verticals';
import { homeOfferRoute } from '../discoveryOffer';
import { MoreOffers } from '../MoreOffers';
import { OfferGrid } from './OfferGrid';
import { useGridImpressions } from './useGridImpressions';
import { useRecommendations } from './useRecommendations';

interface RecommendationGridProps {
  scope: string;
  vertical: VerticalEntry;
  navigation: Pick<ConsumerNavigation, 'navigate'>;
}

export function RecommendationGrid({ scope, vertical, navigation }: RecommendationGridProps) {
  const { online } = useNetworkStatus();
  // `useIsFocused` has to come first: behind a false operand of `&&` the hook would be skipped,
  // and React needs it on every draw.
  const isEnabled = useIsFocused() && online && !isAssistedCommerce();
  const feed = useRecommendations({ scope, vertical: vertical.key, surface: 'grid', enabled: isEnabled });
  const cardOf = useGridImpressions(feed.isActive, feed.offers);

  // Lets `open` read the latest state without depending on it. Otherwise the callback would change
  // whenever the feed turns active or inactive, and every memoized card would be drawn again.
  const mayOpen = useRef(false);
  useEffect(() => {
    mayOpen.current = feed.isActive;
  }, [feed.isActive]);
  const open = useCallback(
    (offer: DiscoveryOffer) => {
      // Null for an offer that leads nowhere. `HomeOfferCard` reports the tap before it calls
      // this, whether or not a screen opens.
      const target = homeOfferRoute(offer);
      if (target && mayOpen.current) openScreen(navigation, target);
    },
    [navigation],
  );

  return (
    <Screen title={vertical.name} subtitle={feed.intro} testID="home-recommendation-list">
      <Button variant="secondary" onPress={() => openScreen(navigation, vertical)}>
        {`Browse all ${vertical.name.replace(/^Marevo /, '')}`}
      </Button>
      {isEnabled ? (
        <FeedState feed={feed}>
          <OfferGrid offers={feed.offers} vertical={vertical.key} cardOf={cardOf} onOffer={open} />
        </FeedState>
      ) : (
        <ThemedText tone="muted">Connect to see current recommendations.</ThemedText>
      )}
    </Screen>
  );
}

interface FeedStateProps {
  feed: ReturnType<typeof useRecommendations>;
  /** The offers. */
  children: ReactNode;
}

/** The offers, and the way to more of them. If they are not current, a button that reads them again. */
function FeedState({
  feed: { query, queryKey, offers, isMixed, isActive, hasMore, loadMore },
  children,
}: FeedStateProps) {
  const queries = useQueryClient();
  if (isMixed) {
    // Resetting drops all pages and begins with the first one. A refetch would ask again for as
    // many pages as are held.
    return <Button onPress={() => void queries.resetQueries({ queryKey })}>Refresh recommendations</Button>;
  }
  // A failed further page passes through here as long as there are offers: they stay on the
  // screen, and `MoreOffers` gets the query.
  if (query.isRefetchError || (query.isError && offers.length === 0)) {
    return (
      <Button variant="secondary" loading={query.isFetching} onPress={() => void query.refetch()}>
        Try again
      </Button>
    );
  }
  // Also reached while held pages are being read again or the query is paused, so old offers give
  // way to the loading text.
  if (!isActive || !query.data) return <ThemedText tone="muted">Loading…</ThemedText>;

  return (
    <>
      {offers.length === 0 && <ThemedText tone="muted">No eligible offers here yet.</ThemedText>}
      {children}
      {hasMore && <MoreOffers query={query} onPress={loadMore} />}
    </>
  );
}
