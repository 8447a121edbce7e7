import type { IconName } from '@marevo/ui';
import type { CatalogueNode } from '../../records/CatalogueTree';
import type { BrowseDomain } from '../../records/discovery/DiscoveryOffer';

/** One category of any marketplace, in the menu or among the tiles. */
export interface BrowseNode {
  /** A category, a kind of food, vehicle or property, or "group:" with the kinds in it. */
  id: string;
  name: string;
  domain: BrowseDomain;
  image_url?: string | null;
  image_fallback_url?: string | null;
  /** The category whose built-in picture shows this one. */
  imageCategoryId?: string;
  /** Empty for a leaf. */
  children: BrowseNode[];
  /** The picture of a vehicle or property, and the icon in case it is missing. */
  photoId?: string;
  assetIcon?: IconName;
  /** A farm group without categories: it opens the Farm home. */
  farmGroup?: string;
}

/** Tells a node from the others of its marketplace. */
export const nodeKey = ({ domain, id }: Pick<BrowseNode, 'domain' | 'id'>): string => `${domain}:${id}`;

/** All categories that can be chosen within a node. For a leaf, just the leaf itself. */
export const leaves = (node: BrowseNode): BrowseNode[] =>
  node.children.length > 0 ? node.children.flatMap(leaves) : [node];

/** The categories of shops, restaurants or people, for browsing. */
export const goodsNodes = (nodes: readonly CatalogueNode[], domain: Exclude<BrowseDomain, 'ASSET'>): BrowseNode[] =>
  nodes.map(({ id, name, image_url, image_fallback_url, image_category_id, children }) => ({
    id,
    name,
    domain,
    image_url,
    image_fallback_url,
    imageCategoryId: image_category_id,
    children: goodsNodes(children ?? [], domain),
  }));
