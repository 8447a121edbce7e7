import { getListingDocuments } from '../../api/calls/assetSelling';
import { useLiveQuery } from '../../shared/useLiveQuery';
import type { ListingEditor } from './useListingEditor';

export const papersKey = (listingId: string) => ['motor-sell-docs', listingId];

/** The private papers of a listing, and which of them Marevo still needs. */
export function useListingPapers({ id, data, isVehicle }: ListingEditor) {
  const list = useLiveQuery({
    queryKey: papersKey(id),
    queryFn: () => getListingDocuments(id),
    isPaused: true,
  });
  const { isSuccess, isError, error, refetch, isFetching } = list;
  const papers = list.data?.documents ?? [];
  const required = (isVehicle ? data.motorSelling : data.propertySelling)?.requiredDocuments ?? [];
  const paperOf = (category: string) => papers.find((one) => one.category === category && !one.revoked);
  return {
    papers,
    paperOf,
    required,
    missing: required.filter((category) => !paperOf(category)),
    /** Nothing can be said about the papers before. */
    isKnown: isSuccess,
    failure: isError ? { error, onRetry: refetch, retrying: isFetching } : undefined,
  };
}

export type ListingPapers = ReturnType<typeof useListingPapers>;
