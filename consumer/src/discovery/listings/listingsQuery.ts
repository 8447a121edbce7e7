import { infiniteQueryOptions } from '@tanstack/react-query';
import { browseListings, type ListingSearchPage, type ListingSearchRow } from '../../api/calls/listings';
import { nextDiscoveryCursor, uniqueDiscoveryRows } from '../../search/discoveryPaging';
import { discoveryReadOptions } from '../../search/discoveryReads';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import type { ListingsState } from './listingsState';

/** What goes into the call. */
function listingParameters(
  { q, categoryId, cityId, applied }: ListingsState,
  presentation: ConsumerVerticalKey,
): Record<string, string | undefined> {
  return { q, category: categoryId, ...applied.values, sort: applied.sort, city_id: cityId, presentation };
}

export function listingsQuery(state: ListingsState, presentation: ConsumerVerticalKey) {
  const parameters = listingParameters(state, presentation);
  const { q, categoryId, cityId } = state;
  // Names the goods, whatever filters and sort order the user has chosen for them.
  const goods = JSON.stringify([q, categoryId, cityId, presentation]);
  return infiniteQueryOptions({
    queryKey: ['listings', parameters],
    queryFn: ({ pageParam: cursor }) => browseListings({ ...parameters, cursor }),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: (last, _pages, _cursor, used) => nextDiscoveryCursor(last.next_cursor, used),
    // The filters offered for these goods stay while the goods are read again under other choices.
    placeholderData: (before, query) => (query?.meta?.goods === goods ? before : undefined),
    meta: { goods },
    staleTime: 30_000,
    ...discoveryReadOptions,
  });
}

/** The offers of all pages, each once. */
export const uniqueListingRows = (pages: readonly ListingSearchPage[]): ListingSearchRow[] =>
  uniqueDiscoveryRows(
    pages.flatMap(({ listings }) => listings),
    ({ merchant_product_id }) => merchant_product_id,
  );
