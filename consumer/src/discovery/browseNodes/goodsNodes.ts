import type { CatalogueNode } from '../../records/CatalogueTree';
import type { BrowseDomain } from '../../records/discovery/DiscoveryOffer';
import type { BrowseNode } from './browseNode';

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
