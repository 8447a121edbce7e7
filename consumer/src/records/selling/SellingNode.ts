import type { CatalogueNode } from '../CatalogueTree';

/** A category as the trees for sellers send it. */
export interface SellingNode extends CatalogueNode {
  children: SellingNode[];
  /** A person may list things in it. */
  listable?: boolean;
}
