import { queryOptions } from '@tanstack/react-query';
import { getListingVariants } from '../../api/calls/listings';

/** The same thing in another colour or size: a product and an offer of its own. */
export interface ListingVariant {
  product_id: string;
  merchant_product_id: string;
  /** By the key of the dimension. */
  options: Readonly<Record<string, string>>;
  /** The one that is on screen. */
  selected: boolean;
  orderable: boolean;
  availability_label: string;
  label: string;
  price: number | string;
  sku?: string | null;
}

export interface ListingVariants {
  /** "Colour", "Size" and the like, with their values. */
  dimensions: readonly { key: string; label: string; values: readonly string[] }[];
  variants: readonly ListingVariant[];
}

export const listingVariantsQuery = (offerId: string) =>
  queryOptions({
    queryKey: ['listing-variants', offerId],
    queryFn: () => getListingVariants(offerId),
    select: readVariants,
    retry: false,
  });

/** Null where there is nothing to choose from, or no telling which variant is on screen. */
function readVariants(answer: Awaited<ReturnType<typeof getListingVariants>>) {
  const { variants, dimensions } = answer?.variants ?? {};
  if (!Array.isArray(variants) || !Array.isArray(dimensions)) return null;
  const current = (variants as ListingVariants['variants']).find(({ selected }) => selected);
  return current ? ({ current, variants, dimensions } as ListingVariants & { current: ListingVariant }) : null;
}
