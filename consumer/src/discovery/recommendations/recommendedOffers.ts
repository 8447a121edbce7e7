import type { HomeRecommendationPage } from '../../api/calls/recommendations';
import { type DiscoveryOffer, homeOfferRoute } from '../discoveryOffer';
import { uniqueDiscoveryRows } from '../discoveryPaging';

/** The rail on Home, or the page of one marketplace. */
export type Surface = 'rail' | 'grid';

/** No more are shown, however many the server has. */
export const MOST_OFFERS = 100;

const opens = (offer: DiscoveryOffer) => homeOfferRoute(offer) !== null;
const idOf = ({ id }: DiscoveryOffer) => id;

/**
 * The offers to show, each once and only if it leads anywhere. On the rail, an offer that leads nowhere also keeps a
 * later one with its id away.
 */
export function recommendedOffers(pages: readonly HomeRecommendationPage[], surface: Surface): DiscoveryOffer[] {
  const all = pages.flatMap(({ items }) => items);
  const offers =
    surface === 'rail' ? uniqueDiscoveryRows(all, idOf).filter(opens) : uniqueDiscoveryRows(all.filter(opens), idOf);
  return offers.slice(0, MOST_OFFERS);
}
