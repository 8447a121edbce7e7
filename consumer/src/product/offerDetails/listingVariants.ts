import { type QueryClient, queryOptions } from '@tanstack/react-query';
import { getListingVariants } from '../../api/calls/listings';
import type { ListingVariant } from '../../records/goods/listings';

const VARIANTS = 'listing-variants';

export const listingVariantsQuery = (offerId: string) =>
  queryOptions({
    queryKey: [VARIANTS, offerId],
    queryFn: () => getListingVariants(offerId),
    select: readVariants,
    staleTime: 60_000,
    retry: false,
  });

/** Null if there is nothing to choose from, or if the answer doesn't tell which variant is on screen. */
function readVariants(answer?: Awaited<ReturnType<typeof getListingVariants>>) {
  const { variants, dimensions } = answer?.variants ?? {};
  const current = variants?.find(({ selected }) => selected);
  return variants && dimensions && current ? { current, variants, dimensions } : null;
}

/** Until the variants of an offer are read, those of the size before serve, so that nothing below them moves. */
export function knownVariants(queries: QueryClient, offerId: string) {
  const answers = queries.getQueriesData<Awaited<ReturnType<typeof getListingVariants>>>({ queryKey: [VARIANTS] });
  const isThis = (one: ListingVariant) => one.merchant_product_id === offerId;
  const known = answers.map(([, answer]) => answer?.variants).find((group) => group?.variants?.some(isThis));
  return (
    known && { variants: { ...known, variants: known.variants?.map((one) => ({ ...one, selected: isThis(one) })) } }
  );
}

const shownVariants = (queries: QueryClient, offerId: string) =>
  readVariants(queries.getQueryData(listingVariantsQuery(offerId).queryKey) ?? knownVariants(queries, offerId));

/** The size or colour of an offer, once its page has read that. */
export const variantOf = (queries: QueryClient, offerId: string): string =>
  Object.values(shownVariants(queries, offerId)?.current.options ?? {}).join(' · ');

/** The same with its names, such as "Size: 30". */
export function namedVariantOf(queries: QueryClient, offerId: string): string {
  const { dimensions = [], current } = shownVariants(queries, offerId) ?? {};
  const chosen = dimensions.filter(({ key }) => current?.options[key]);
  return chosen.map(({ key, label }) => `${label}: ${current?.options[key]}`).join(' · ');
}
