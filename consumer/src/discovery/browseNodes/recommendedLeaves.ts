import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { type BrowseNode, leaves, nodeKey } from './browseNode';

const MOST = 12;

/** The categories of the recommended offers, the best first. */
export function recommendedLeaves(
  groups: readonly BrowseNode[],
  items: readonly Pick<DiscoveryOffer, 'kind' | 'categoryId' | 'assetKind'>[],
): BrowseNode[] {
  const known = byKey([...groups.flatMap(leaves)].reverse());
  const named = items.flatMap(({ kind, categoryId, assetKind }) => {
    const id = kind === 'ASSET' ? assetKind : categoryId;
    return (id !== undefined && known.get(nodeKey({ domain: kind, id }))) || [];
  });
  return [...new Set(named)].slice(0, MOST);
}

/** All kinds of food, the recommended ones first. */
export function completeRestaurantCategories(
  all: readonly BrowseNode[],
  recommended: readonly BrowseNode[],
): BrowseNode[] {
  const known = byKey(all);
  return [...new Set([...recommended, ...all].flatMap((node) => known.get(nodeKey(node)) ?? []))];
}

/** If two have the same key, the last one counts. */
const byKey = (nodes: readonly BrowseNode[]) => new Map(nodes.map((node) => [nodeKey(node), node]));
