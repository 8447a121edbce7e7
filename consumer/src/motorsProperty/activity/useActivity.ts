import { getAssetDeals } from '../../api/calls/assetDeals';
import { getAssetInquiries, getSellerLeads } from '../../api/calls/assetLeads';
import { getSharedDocuments } from '../../api/calls/assetSelling';
import { getSavedAssetSearches } from '../../api/calls/assets';
import { isAssistedCommerce } from '../../api/clientSession';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { useLiveQuery } from '../../shared/useLiveQuery';
import { savedAssetsQuery } from '../assetQueries';

const whenOpened = () => false as const;

/** All that the customer has under way in one marketplace. Part of it is closed while an agent shops. */
export function useActivity(vertical: AssetVertical) {
  const isOwn = !isAssistedCommerce();
  const pollMs = whenOpened;
  const saved = useLiveQuery({ ...savedAssetsQuery(vertical), pollMs });
  const searches = useLiveQuery({
    queryKey: ['asset-searches', vertical],
    queryFn: () => getSavedAssetSearches(vertical),
    pollMs,
  });
  const inquiries = useLiveQuery({
    queryKey: ['asset-inquiries', vertical],
    queryFn: () => getAssetInquiries(vertical),
    pollMs,
  });
  const deals = useLiveQuery({
    queryKey: ['asset-deals', vertical],
    queryFn: () => getAssetDeals(vertical),
    pollMs,
  });
  const buyers = useLiveQuery({
    queryKey: ['asset-seller-leads', vertical],
    queryFn: () => getSellerLeads(vertical),
    pollMs,
    isOpen: isOwn,
  });
  const documents = useLiveQuery({
    queryKey: ['asset-shared-docs', vertical],
    queryFn: () => getSharedDocuments(vertical),
    pollMs,
    isOpen: isOwn,
  });

  const watched = [saved, searches, inquiries, deals, ...(isOwn ? [buyers, documents] : [])];
  const failed = watched.filter(({ isError }) => isError);
  const readAgain = (reads: typeof watched) => Promise.all(reads.map((read) => read.refetch()));
  return {
    isOwn,
    saved,
    searches,
    inquiries,
    deals,
    buyers,
    documents,
    online: saved.online,
    isReading: watched.some(({ isFetching }) => isFetching),
    isWaiting: watched.some(({ isPending }) => isPending),
    failure: failed[0]?.error,
    readFailed: () => readAgain(failed),
    readAll: () => readAgain(watched),
  };
}

export type Activity = ReturnType<typeof useActivity>;
