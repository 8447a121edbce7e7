import { isConflict } from '@marevo/ui/writes';
import { type QueryClient, queryOptions } from '@tanstack/react-query';
import { getAssetListing, getListingProfessionals, getSavedAssets } from '../api/calls/assets';

/** One vehicle or property. The keys of its page's own reads begin with this one. */
export const assetListingQuery = (listingId: string) =>
  queryOptions({ queryKey: ['asset', listingId], queryFn: () => getAssetListing(listingId), retry: false });

/** For a write that fails: if somebody else was faster, the listing has changed, and is read again. */
export const readAfterConflict = (queries: QueryClient, listingId: string) => (error: unknown) => {
  if (isConflict(error)) {
    void queries.invalidateQueries({ queryKey: assetListingQuery(listingId).queryKey });
  }
  throw error;
};

/** The keys of all lists of deals. */
export const DEAL_LISTS = [['asset-deals'], ['asset-deals-typed']];

/** The professions that help with a listing. */
export const listingProfessionalsQuery = (listingId: string) =>
  queryOptions({
    queryKey: ['pro-context', listingId],
    queryFn: () => getListingProfessionals(listingId),
    retry: false,
  });

export const savedAssetsQuery = (vertical: string) =>
  queryOptions({ queryKey: ['asset-saved', vertical], queryFn: () => getSavedAssets(vertical), retry: false });
