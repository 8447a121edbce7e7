import { memo, useCallback } from 'react';
import { reportAdTap } from '../../api/calls/advertising';
import { reportHomeRecommendationEvent } from '../../api/calls/recommendations';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import type { DiscoveryOffer } from '../discoveryOffer';
import { BrowseOfferCard } from '../offerCard/BrowseOfferCard';

interface HomeOfferCardProps {
  item: DiscoveryOffer;
  cardWidth: number;
  /** The marketplace under which the offer is shown. */
  vertical: ConsumerVerticalKey;
  /** Keep it the same from draw to draw, so that no card is drawn again for it. */
  onOffer: (offer: DiscoveryOffer) => void;
}

/** A recommended offer, which tells the server when it is opened. */
export const HomeOfferCard = memo(function HomeOfferCard({ item, cardWidth, vertical, onOffer }: HomeOfferCardProps) {
  const open = useCallback(() => {
    reportHomeRecommendationEvent(item, 'click');
    if (item.sponsored) {
      reportAdTap({
        campaignId: item.ad_campaign_id,
        placementCode: item.ad_placement_code,
        subjectType: item.ad_subject_type,
        subjectId: item.ad_subject_id,
      });
    }
    onOffer(item);
  }, [item, onOffer]);
  return <BrowseOfferCard item={item} mode="grid" width={cardWidth} vertical={vertical} onOpen={open} />;
});
