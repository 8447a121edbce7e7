import { query } from '@marevo/ui/client';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { getLive, ignoreFailure, post } from '../call';

const PAGE = 10;

export interface HomeRecommendationPage {
  vertical: string;
  items: DiscoveryOffer[];
  next_cursor?: string | null;
  /** The goods are ranked for this customer. */
  personalized?: boolean;
}

/** `rail` asks for the narrow row on Home instead of a whole page. */
export async function getHomeRecommendations(
  vertical: ConsumerVerticalKey,
  cursor?: string | null,
  rail = false,
): Promise<HomeRecommendationPage> {
  const choices = { vertical, limit: PAGE, surface: rail ? 'rail' : undefined, cursor };
  const page = await getLive<HomeRecommendationPage | undefined>(`/consumer/home/recommendations${query(choices)}`);
  if (page?.vertical === vertical && Array.isArray(page.items) && page.items.length <= PAGE) return page;
  throw new Error('Could not load this recommendation section.');
}

/** Tells the server that the customer saw or tapped an offer. Paid places are counted elsewhere. */
export function reportHomeRecommendationEvent(offer: DiscoveryOffer, event: 'impression' | 'click'): void {
  const { analyticsToken: token, sponsored } = offer;
  if (token && !sponsored) ignoreFailure(() => post('/consumer/home/recommendations/event', { event, token }));
}
