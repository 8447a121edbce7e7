import type { HomeRecommendationPage } from '../../api/calls/recommendations';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { uniqueDiscoveryRows } from '../../search/discoveryPaging';
import { homeOfferRoute } from '../discoveryOffer';

/** The rail on Home, the page of one marketplace, or its tab in the browse hub. */
export type Surface = 'rail' | 'grid' | 'hub';

/** No more are shown, however many the server has. */
export const MOST_OFFERS = 100;

const opens = (offer: DiscoveryOffer) => homeOfferRoute(offer) !== null;
const idOf = ({ id }: DiscoveryOffer) => id;

/**
 * The offers to show, each once and only if it leads anywhere. On the rail, an offer that leads nowhere also keeps a
 * later one with its id away. The browse hub has no room for paid placements.
 */
export function recommendedOffers(pages: readonly HomeRecommendationPage[], surface: Surface): DiscoveryOffer[] {
  const all = pages.flatMap(({ items }) => items);
  const isWanted = (offer: DiscoveryOffer) => opens(offer) && !(surface === 'hub' && offer.sponsored);
  const offers =
    surface === 'rail'
      ? uniqueDiscoveryRows(all, idOf).filter(isWanted)
      : uniqueDiscoveryRows(all.filter(isWanted), idOf);
  return offers.slice(0, MOST_OFFERS);
}
