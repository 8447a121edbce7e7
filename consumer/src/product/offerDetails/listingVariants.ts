import { queryOptions } from '@tanstack/react-query';
import { getListingVariants } from '../../api/calls/listings';
import type { ListingVariant, ListingVariants } from '../../records/goods/listings';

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
