import { type QueryClient, queryOptions } from '@tanstack/react-query';
import {
  getCategoryQuestions,
  getDirectPickup,
  getOwnListing,
  getSellingCategories,
  getSellingPickupPoints,
  getUsualPickupPoints,
} from '../../api/calls/ownListings';
import { fetchTree } from '../../catalogue/tree/treeQueries';
import type { PersonalListing } from '../../records/selling/PersonalListing';
import type { SellingNode } from '../../records/selling/SellingNode';

/** Not 0: a read beside the uploads of photos would bring back an older listing. */
const FRESH_MS = 2_000;

export const ownListingQuery = (listingId = '') =>
  queryOptions({
    queryKey: ['c2c-listing', listingId],
    queryFn: () => getOwnListing(listingId),
    enabled: listingId !== '',
    staleTime: FRESH_MS,
    retry: false,
  });

/** Shows the listing that the server has returned after a write. */
export function showListing(queries: QueryClient, listing: PersonalListing): void {
  // Nothing on screen reads a new listing before the next redraw: the cache would drop it before that.
  queries.setQueryDefaults(['c2c-listing'], { gcTime: FRESH_MS });
  queries.setQueryData(ownListingQuery(String(listing.listing_id)).queryKey, listing);
}

export const sellingCategoriesQuery = queryOptions({
  queryKey: ['c2c-categories'],
  queryFn: getSellingCategories,
  retry: false,
});

/** The categories of things that are no spare parts. */
export const sellingMarketQuery = queryOptions({
  queryKey: ['selling-market-categories', 'vertical-isolation-v2'],
  queryFn: async () => (await fetchTree('C2C', 'MARKET')).categories as SellingNode[],
  staleTime: 0,
  retry: false,
});

export const categoryQuestionsQuery = (categoryId: string) =>
  queryOptions({
    queryKey: ['c2c-category-questions', categoryId],
    queryFn: () => getCategoryQuestions(categoryId),
    enabled: categoryId !== '',
    retry: false,
  });

export const usualPointsQuery = queryOptions({
  queryKey: ['c2c-pudos-saved'],
  queryFn: getUsualPickupPoints,
  retry: false,
});

export const allPointsQuery = queryOptions({
  queryKey: ['c2c-pudos-manual'],
  queryFn: getSellingPickupPoints,
  retry: false,
});

/** The seller's own place, where a delivery agent is to collect the thing. */
export const ownPlaceQuery = (listingId = '') =>
  queryOptions({
    queryKey: ['c2c-private-pickup', listingId],
    queryFn: () => getDirectPickup(listingId),
    enabled: listingId !== '',
    staleTime: 0,
    retry: false,
  });
