import { memo, useCallback } from 'react';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { BrowseOfferCard } from '../offerCard/BrowseOfferCard';
import { reportOfferTap } from '../reportOfferTap';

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
    reportOfferTap(item);
    onOffer(item);
  }, [item, onOffer]);
  return <BrowseOfferCard item={item} mode="grid" width={cardWidth} vertical={vertical} onOpen={open} />;
});
