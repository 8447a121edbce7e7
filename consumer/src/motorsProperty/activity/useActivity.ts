/*
 * Makes the reads behind the activity lists of one vertical and returns them together with a
 * summary of their state. The lists take their own read from the result, while the screen can use
 * the summary to show progress, report a failure and read again. Buyers and documents are open
 * only when no agent is shopping, and the summary leaves them out otherwise.
 */
import { getAssetDeals } from '../../api/calls/assetDeals';
import { getAssetInquiries, getSellerLeads } from '../../api/calls/assetLeads';
import { getSharedDocuments } from '../../api/calls/assetSelling';
import { getSavedAssetSearches } from '../../api/calls/assets';
import { isAssistedCommerce } from '../../api/clientSession';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { usePolledQuery } from '../../shared/usePolledQuery';
import { savedAssetsQuery } from '../assetQueries';

const whenOpened = () => false as const;

/** All that the customer has under way in one marketplace. Part of it is closed while an agent shops. */
export function useActivity(vertical: AssetVertical) {
  const isOwn = !isAssistedCommerce();
  const pollMs = whenOpened;
  const saved = usePolledQuery({ ...savedAssetsQuery(vertical), pollMs });
  // SavedSearches edits the cache under this same key after a removal, so the two must change
  // together.
  const searches = usePolledQuery({
    queryKey: ['asset-searches', vertical],
    queryFn: () => getSavedAssetSearches(vertical),
    pollMs,
  });
  const inquiries = usePolledQuery({
    queryKey: ['asset-inquiries', vertical],
    queryFn: () => getAssetInquiries(vertical),
    pollMs,
  });
  const deals = usePolledQuery({
    queryKey: ['asset-deals', vertical],
    queryFn: () => getAssetDeals(vertical),
    pollMs,
  });
  const buyers = usePolledQuery({
    queryKey: ['asset-seller-leads', vertical],
    queryFn: () => getSellerLeads(vertical),
    pollMs,
    isOpen: isOwn,
  });
  const documents = usePolledQuery({
    queryKey: ['asset-shared-docs', vertical],
    queryFn: () => getSharedDocuments(vertical),
    pollMs,
    isOpen: isOwn,
  });

  // A query that is never run stays pending in TanStack Query. Counting the two closed reads would
  // therefore keep `isWaiting` true for as long as an agent shops.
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
    // Repeats only the reads that are in error now and leaves the others as they are. `failure`
    // above is the first of these errors in the order of `watched`.
    readFailed: () => readAgain(failed),
    readAll: () => readAgain(watched),
  };
}

/**
 * Derived from the hook, so the props of the lists follow when a read changes its shape.
 */
export type Activity = ReturnType<typeof useActivity>;
