import { useEffect, useEffectEvent } from 'react';
import { getListingDocuments } from '../../api/calls/assetSelling';
import { useLiveQuery } from '../../shared/useLiveQuery';
import type { ListingEditor } from './useListingEditor';

export const papersKey = (listingId: string) => ['motor-sell-docs', listingId];

type PaperList = Awaited<ReturnType<typeof getListingDocuments>>;

/** How many papers of a kind Marevo has; undefined while nobody knows. */
export const countPapers = (list: PaperList | undefined, category: string) =>
  list && (list.documents ?? []).filter((one) => one.category === category).length;

/** The private papers of a listing, and which of them Marevo still needs. */
export function useListingPapers({ id, data, isVehicle, photoForm, work }: ListingEditor) {
  const list = useLiveQuery({
    queryKey: papersKey(id),
    queryFn: () => getListingDocuments(id),
    isPaused: true,
  });
  const { isSuccess, isError, error, refetch, isFetching } = list;
  const papers = list.data?.documents ?? [];
  // Its seller may have left before the answer came.
  const [arrived] =
    Object.entries(photoForm.values).find(
      ([, photo]) => photo?.papers !== undefined && (countPapers(list.data, photo.place) ?? 0) > photo.papers,
    ) ?? [];
  const letGo = useEffectEvent((name: string) => photoForm.change({ [name]: undefined }));
  useEffect(() => {
    if (arrived && !work.busy) letGo(arrived);
  }, [arrived, work.busy]);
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
