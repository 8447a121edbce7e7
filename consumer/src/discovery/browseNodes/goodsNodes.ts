import type { CatalogueNode } from '../../catalogue/tree/CatalogueTree';
import type { BrowseNode } from './browseNode';

/** The categories of shops or of people, for browsing. */
export const goodsNodes = (nodes: readonly CatalogueNode[], domain: 'GOODS' | 'USED'): BrowseNode[] =>
  nodes.map(({ id, name, image_url, image_fallback_url, image_category_id, children }) => ({
    id,
    name,
    domain,
    image_url,
    image_fallback_url,
    imageCategoryId: image_category_id,
    children: goodsNodes(children ?? [], domain),
  }));
