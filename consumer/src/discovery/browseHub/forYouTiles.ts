/*
 * Picks the heading and tiles that open a marketplace, from its groups and the current offers.
 * HEALTH gets its groups unchanged, and EATS its full list with the recommended food in front.
 * Elsewhere the leaves named by offers are shown, or a sample of the groups if no offer names one.
 */
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { type BrowseNode, leaves } from '../browseNodes/browseNode';
import { completeRestaurantCategories, recommendedLeaves } from '../browseNodes/recommendedLeaves';

const MOST = 12;

interface ForYouTiles {
  title: string;
  nodes: BrowseNode[];
}

/** The categories that a marketplace starts with. Without current offers there is nothing to choose them by. */
export function forYouTiles(
  vertical: ConsumerVerticalKey,
  groups: readonly BrowseNode[],
  offers: readonly DiscoveryOffer[],
): ForYouTiles {
  if (vertical === 'HEALTH') return { title: 'Popular health categories', nodes: [...groups] };
  const recommended = recommendedLeaves(groups, offers);
  if (vertical === 'EATS') {
    return { title: 'Recommended categories', nodes: completeRestaurantCategories(groups, recommended) };
  }
  if (recommended.length > 0) return { title: 'Recommended categories', nodes: recommended };
  // One leaf per group, so twenty groups give the first leaf of the first twelve. A group without
  // children stands for itself.
  return { title: 'Browse categories', nodes: groups.flatMap((group) => leaves(group).slice(0, 1)).slice(0, MOST) };
}
