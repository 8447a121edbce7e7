import { Button, ThemedText, useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useMemo } from 'react';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { HOME_LABELS } from '../../verticals/homeLabels';
import { useRecommendations } from '../recommendations/useRecommendations';
import { useFeedScope } from '../useFeedScope';
import { forYouTiles } from './forYouTiles';
import { Pane, type PaneProps } from './Pane';
import { offerRows, sectionRows } from './paneRows';

type ForYouProps = Pick<PaneProps, 'vertical' | 'catalogue' | 'onChoose'>;

const NO_OFFERS: DiscoveryOffer[] = [];

/** What a marketplace recommends: categories first, then offers. */
export function ForYou({ vertical, catalogue, onChoose }: ForYouProps) {
  const { online } = useNetworkStatus();
  const scope = useFeedScope();
  const enabled = useIsFocused() && online && scope !== undefined;
  const feed = useRecommendations({ scope: scope ?? '', vertical, surface: 'hub', enabled });
  const { query, isActive, isMixed, hasMore, loadMore } = feed;
  // Offers stay while another page is in front and while they are read again, so that the user finds their place again.
  const isCurrent = online && !isMixed && !query.isRefetchError;
  const offers = isCurrent ? feed.offers : NO_OFFERS;

  const { groups } = catalogue;
  const rows = useMemo(() => {
    const { title, nodes } = forYouTiles(vertical, groups, offers);
    return [
      ...sectionRows([{ title, nodes }]),
      { key: 'for you', title: `For you · ${HOME_LABELS[vertical]}` },
      ...offerRows(offers),
    ];
  }, [vertical, groups, offers]);

  return (
    <Pane vertical={vertical} catalogue={catalogue} onChoose={onChoose} rows={rows}>
      {(isActive || offers.length === 0) && <FeedNote online={online} feed={feed} />}
      {isActive && hasMore && !query.isError && (
        <Button variant="secondary" size="sm" disabled={query.isFetching} onPress={loadMore}>
          Show more
        </Button>
      )}
    </Pane>
  );
}

interface FeedNoteProps {
  online: boolean;
  feed: ReturnType<typeof useRecommendations>;
}

/** Stands where offers would be, and says why there are none. */
function FeedNote({ online, feed: { query, offers, isMixed, isActive } }: FeedNoteProps) {
  if (online && !isMixed && query.isError) {
    return (
      <Button variant="secondary" size="sm" loading={query.isFetching} onPress={() => void query.refetch()}>
        Retry recommendations
      </Button>
    );
  }
  const isRead = isActive && query.data !== undefined;
  if (isRead && offers.length > 0) return null;
  return (
    <ThemedText variant="bodySmall" tone="muted">
      {!online
        ? 'Connect to see current offers.'
        : isMixed
          ? 'Refresh this tab to see current recommendations.'
          : isRead
            ? 'No eligible recommendations here yet.'
            : 'Loading offers…'}
    </ThemedText>
  );
}
