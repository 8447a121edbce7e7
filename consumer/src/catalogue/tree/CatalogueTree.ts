export type CatalogueChannel = 'B2C' | 'C2C';

/** One category as the server sends it. */
export interface CatalogueNode {
  id: string;
  name: string;
  /** In the order in which they are shown; none below a leaf. */
  children: CatalogueNode[];
  level?: number;
  description?: string;
  requires_prescription?: boolean;
  fulfilment_mode?: string;
  image_url?: string | null;
  image_fallback_url?: string | null;
  /** The category whose built-in picture stands for this one. */
  image_category_id?: string;
  /** The categories that can be sold in and that this one covers. */
  category_ids?: string[];
  /** The leaf's own id. Building and farm groups have none. */
  commercial_category_id?: string | null;
}

/** The categories of one marketplace in a sales channel. */
export interface CatalogueTree {
  channel: string;
  vertical: string;
  /** "STAGED" or "ACTIVE"; only some marketplaces have it. */
  partition_status?: string;
  categories: CatalogueNode[];
}
