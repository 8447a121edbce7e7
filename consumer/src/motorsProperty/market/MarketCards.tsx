/*
 * Draws the results as cards and gives a tap one of two meanings. While listings are compared, the
 * tap dispatches a choice to the shared state; otherwise it reports a sponsored listing and then
 * opens it. The choices come back through `state` and mark the cards.
 */
import { isOnline } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { memo, useCallback } from 'react';
import { reportAdTap } from '../../api/calls/advertising';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { AssetListingSummary } from '../../records/assets/AssetListing';
import { CardRow } from '../../search/cards/CardRow';
import type { Market } from './markets';
import type { MarketSearch } from './useMarketSearch';

interface MarketCardsProps {
  search: MarketSearch;
  results: readonly AssetListingSummary[];
}

/** A page of listings. A tap opens one, or chooses it while listings are compared. */
export function MarketCards({ search: { market, state, dispatch }, results }: MarketCardsProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const { isComparing, choices } = state;
  // One function serves all cards, as each passes its own listing. If it depended on `choices`, it
  // would be a new function after each choice, and the memo on the cards would be of no use.
  const press = useCallback(
    (listing: AssetListingSummary) => {
      const { listingId, title } = listing;
      // The id and the title are all that the tray needs, so a choice can outlast the page of
      // results it came from.
      if (isComparing) return dispatch({ type: 'chosen', choice: { listingId, title } });
      reportListingTap(listing);
      navigation.push('AssetListing', { listingId });
    },
    [isComparing, dispatch, navigation],
  );
  return (
    <CardRow>
      {results.map((listing) => (
        <MarketCard
          key={listing.listingId}
          Tile={market.Tile}
          listing={listing}
          onPress={press}
          compareSelected={isComparing ? choices.some(({ listingId }) => listingId === listing.listingId) : undefined}
        />
      ))}
    </CardRow>
  );
}

interface MarketCardProps extends Pick<Market, 'Tile'> {
  listing: AssetListingSummary;
  onPress: (listing: AssetListingSummary) => void;
  /**
   * Undefined outside a comparison; during one, false means that the card isn't chosen.
   */
  compareSelected?: boolean;
}

/** A choice for the comparison draws one card again, not all. */
const MarketCard = memo(({ Tile, listing, onPress, compareSelected }: MarketCardProps) => (
  <Tile listing={listing} compareSelected={compareSelected} onPress={() => onPress(listing)} />
));

/** Tells the platform of a tap on a listing that paid for its place. */
function reportListingTap(listing: AssetListingSummary): void {
  // A tap without a connection is dropped, not kept to be sent later.
  if (!listing.sponsored || !isOnline()) return;
  reportAdTap({
    campaignId: listing.ad_campaign_id,
    placementCode: listing.ad_placement_code,
    subjectType: listing.ad_subject_type,
    subjectId: listing.listingId,
  });
}
