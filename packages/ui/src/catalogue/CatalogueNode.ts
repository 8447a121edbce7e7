/** One category of a marketplace's tree, as the server sends it. Screens never change it. */
export interface CatalogueNode {
  /** The category's slug. Nothing may derive a parent from it. */
  id: string;
  name: string;
  /** In display order. */
  children: CatalogueNode[];
  level?: number;
  description?: string;
  requires_prescription?: boolean;
  /** "VIEWING_IN_PERSON", or a mode that no screen tells apart. */
  fulfilment_mode?: string;
  /** A full address, or a path at the platform API. */
  image_url?: string | null;
  /** Tried when `image_url` fails. */
  image_fallback_url?: string | null;
  /** The category whose packaged picture stands for this one. */
  image_category_id?: string;
  /** The sellable categories that it covers: those of its leaves, or itself. */
  category_ids?: string[] | null;
  /** The sellable category of a leaf. */
  commercial_category_id?: string | null;
}
