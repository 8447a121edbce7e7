/*
 * Reads one listing through the query cache and hands out its data, its error and a strict sign of
 * whether that data is current.
 */
import { useNetworkStatus } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getUsedListing } from '../../api/calls/secondhand';
import { useWhileShown } from '../../navigation/useWhileShown';
import { readableDiscoveryData } from '../../search/discoveryAnswer';

/** Reads one thing that a person sells. */
export function useUsedListing(listingId: string) {
  const { online } = useNetworkStatus();
  const query = useQuery({
    queryKey: ['c2c-used-item', listingId],
    queryFn: () => getUsedListing(listingId),
    retry: false,
    enabled: useWhileShown(),
  });
  const { isFetching, isError, fetchStatus, refetch } = query;
  // isFresh needs a connection, an idle query and no error, so a paused or running read makes it
  // false even while older data is in view.
  return {
    listing: readableDiscoveryData(query),
    error: query.error,
    isReading: isFetching,
    /** What is on screen is what the server says now. */
    isFresh: online && fetchStatus === 'idle' && !isError,
    // A call during a running read joins that read instead of starting it anew.
    readAgain: () => void refetch({ cancelRefetch: false }),
  };
}
