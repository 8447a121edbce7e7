import type { CatalogueNode } from '../CatalogueTree';

/** A category as the trees for sellers send it. */
export interface SellingNode extends CatalogueNode {
  children: SellingNode[];
  /** Whether people may sell things of this category. */
  listable?: boolean;
}
