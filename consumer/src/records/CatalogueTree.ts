import type { CatalogueNode } from '@marevo/ui/catalogue';

export type { CatalogueNode };

export type CatalogueChannel = 'B2C' | 'C2C';

/** The categories of one marketplace in a sales channel. */
export interface CatalogueTree {
  channel: string;
  vertical: string;
  /** "STAGED" or "ACTIVE"; only some marketplaces have it. */
  partition_status?: string;
  categories: CatalogueNode[];
}
