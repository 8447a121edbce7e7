import { type QueryClient, queryOptions } from '@tanstack/react-query';
import { getListingVariants } from '../../api/calls/listings';

export const listingVariantsQuery = (offerId: string) =>
  queryOptions({
    queryKey: ['listing-variants', offerId],
    queryFn: () => getListingVariants(offerId),
    select: readVariants,
    staleTime: 60_000,
    retry: false,
  });

/** Null where there is nothing to choose from, or no telling which variant is on screen. */
function readVariants(answer: Awaited<ReturnType<typeof getListingVariants>>) {
  const { variants, dimensions } = answer?.variants ?? {};
  const current = variants?.find(({ selected }) => selected);
  return variants && dimensions && current ? { current, variants, dimensions } : null;
}

/** The size or colour of an offer, once its page has read that. */
export function variantOf(queries: QueryClient, offerId: string): string {
  const answer = queries.getQueryData(listingVariantsQuery(offerId).queryKey);
  return Object.values((answer && readVariants(answer)?.current.options) ?? {}).join(' · ');
}
