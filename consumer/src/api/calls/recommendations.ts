import { query } from '@marevo/ui/client';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { getLive, ignoreFailure, post } from '../call';

const PAGE = 10;

export interface HomeRecommendationPage {
  vertical: string;
  items: DiscoveryOffer[];
  next_cursor?: string | null;
  /** Ranked for this customer. */
  personalized?: boolean;
}

/** `rail`: the narrow row on Home, and not a page of its own. */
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

/** Tells what was seen or tapped. Paid placements are counted elsewhere. */
export function reportHomeRecommendationEvent(offer: DiscoveryOffer, event: 'impression' | 'click'): void {
  const { analyticsToken: token, sponsored } = offer;
  if (token && !sponsored) ignoreFailure(() => post('/consumer/home/recommendations/event', { event, token }));
}
