import { type ComponentProps, memo } from 'react';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { BrowseOfferCard } from '../offerCard/BrowseOfferCard';

interface ResultCardProps extends Omit<ComponentProps<typeof BrowseOfferCard>, 'onOpen'> {
  /** Keep it the same from draw to draw, so that a new page of offers doesn't draw the old cards again. */
  onOffer: (offer: DiscoveryOffer) => void;
}

/** An offer in a long list. */
export const ResultCard = memo(function ResultCard({ onOffer, ...card }: ResultCardProps) {
  return <BrowseOfferCard {...card} onOpen={() => onOffer(card.item)} />;
});
