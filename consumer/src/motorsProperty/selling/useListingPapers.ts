import { useEffect, useEffectEvent } from 'react';
import { getListingDocuments } from '../../api/calls/assetSelling';
import type { SellerListingDocument } from '../../records/assets/SellerAssetListing';
import { usePolledQuery } from '../../shared/usePolledQuery';
import type { ListingEditor } from './useListingEditor';

export const papersKey = (listingId: string) => ['motor-sell-docs', listingId];

type PaperList = Awaited<ReturnType<typeof getListingDocuments>>;

/** How many papers of a kind Marevo has; undefined while nobody knows. */
export const countPapers = (list: PaperList | undefined, category: string) =>
  list && (list.documents ?? []).filter((one) => one.category === category).length;

/** The private papers of a listing, and which of them Marevo still needs. */
export function useListingPapers({ id, data, isVehicle, photoForm, work }: ListingEditor) {
  const list = usePolledQuery({
    queryKey: papersKey(id),
    queryFn: () => getListingDocuments(id),
    isPaused: true,
  });
  const { isSuccess, isError, error, refetch, isFetching } = list;
  const papers = list.data?.documents ?? [];
  // A paper may have arrived after its seller had left: then the phone need not keep it any more.
  const [arrived] =
    Object.entries(photoForm.values).find(
      ([, photo]) => photo?.papers !== undefined && (countPapers(list.data, photo.place) ?? 0) > photo.papers,
    ) ?? [];
  const letGo = useEffectEvent((name: string) => photoForm.change({ [name]: undefined }));
  useEffect(() => {
    if (arrived && !work.busy) letGo(arrived);
  }, [arrived, work.busy]);
  const required = (isVehicle ? data.motorSelling : data.propertySelling)?.requiredDocuments ?? [];
  /** The paper to show: a refused one may stay beside a better one. */
  const paperOf = (category: string) => {
    const sent = papers.filter((one) => one.category === category && !one.revoked);
    return sent.find((one) => !isRefused(one)) ?? sent[0];
  };
  const isMissing = (category: string) => {
    const paper = paperOf(category);
    return !paper || isRefused(paper);
  };
  return {
    papers,
    paperOf,
    required,
    isMissing,
    /** The required papers that Marevo still needs. Empty until the papers were read. */
    missing: isSuccess ? required.filter(isMissing) : [],
    isKnown: isSuccess,
    failure: isError ? { error, onRetry: refetch, retrying: isFetching } : undefined,
  };
}

const isRefused = ({ reviewState }: SellerListingDocument) => reviewState === 'REJECTED';

export type ListingPapers = ReturnType<typeof useListingPapers>;
