import { useNetworkStatus, useOnReturn } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { getAssetListingNow } from '../../api/calls/assets';
import { isAssistedCommerce } from '../../api/clientSession';
import type { AssetListingDetail } from '../../records/assets/AssetListing';
import { assetListingQuery } from '../assetQueries';

const POLL_MS = 45_000;

/** How long a buyer may act on what was read. */
const LIVE_MS = 60_000;

/** What the page of a listing works with. */
export interface ListingCopy {
  data: AssetListingDetail;
  dataUpdatedAt: number;
  /** The listing is as the server knows it now. */
  live: boolean;
  /** The listing is being read. */
  checking: boolean;
  /** Reads the listing again; fails if there is no answer. */
  refresh: () => Promise<AssetListingDetail>;
}

interface FirstRead {
  data: AssetListingDetail;
  dataUpdatedAt: number;
}

/** Keeps a listing current while it is on screen. `first` is the answer with which the page opened. */
export function usePolledListing(listingId: string, first: FirstRead) {
  const { online } = useNetworkStatus();
  const isWatched = useIsFocused() && online;
  const { vertical } = first.data.listing;
  const query = useQuery({
    queryKey: [...assetListingQuery(listingId).queryKey, vertical === 'PROPERTY' ? 'property-live' : 'motor-live'],
    queryFn: () => getAssetListingNow(listingId),
    enabled: isWatched,
    // While an agent shops, the first answer came from the server as well.
    initialData: isAssistedCommerce() ? first.data : undefined,
    initialDataUpdatedAt: first.dataUpdatedAt,
    staleTime: POLL_MS,
    refetchInterval: POLL_MS,
    retry: false,
  });
  const { data = first.data, isSuccess, isPaused, isFetching, dataUpdatedAt, refetch } = query;
  useOnReturn(isWatched, () => void refetch({ cancelRefetch: false }));
  const copy: ListingCopy = {
    data,
    dataUpdatedAt,
    live: isWatched && isSuccess && !isPaused && Math.abs(Date.now() - dataUpdatedAt) < LIVE_MS,
    checking: isFetching,
    refresh: async () => {
      const { data: now } = await refetch({ throwOnError: true });
      if (!now) throw new Error('There was no answer.');
      return now;
    },
  };
  return { copy, query };
}
