/** The same thing in another colour or size: a product and an offer of its own. */
export interface ListingVariant {
  product_id: string;
  merchant_product_id: string;
  /** The value for each dimension. */
  options: Readonly<Record<string, string>>;
  /** Whether the page shows this one. */
  selected: boolean;
  orderable: boolean;
  availability_label: string;
  label: string;
  price: number | string;
  sku?: string | null;
}

export interface ListingVariants {
  /** Dimensions such as "Colour" and "Size", with their values. */
  dimensions: readonly { key: string; label: string; values: readonly string[] | null }[];
  variants: readonly ListingVariant[] | null;
}

/** A picture that a shop uploaded for its offer. */
export interface ListingImage {
  image_id: string;
  /** The full picture: an address, or a path of the platform API. */
  url: string;
  /** Smaller ones: `card` for a strip, `detail` for the product page. */
  derivatives?: { card?: { url?: string | null } | null; detail?: { url?: string | null } | null } | null;
}
