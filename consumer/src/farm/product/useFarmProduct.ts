import { useNetworkStatus } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useCustomerScope } from '../../session/ConsumerAuthContext';
import { getFarmListing } from '../farmCalls';
import type { FarmDetailScope } from '../farmParams';

type FarmProductStatus = 'offline' | 'signedOut' | 'loading' | 'failed' | 'current';

/** A farm product with the price of this moment. An earlier one is never shown, not even while it is read again. */
export function useFarmProduct({ listingId, groupId, cityId }: FarmDetailScope) {
  const { online } = useNetworkStatus();
  const customer = useCustomerScope();
  const canRead = online && customer !== null;
  const { data, isError, isFetching, isPending, isPaused, refetch } = useQuery({
    queryKey: ['farm-preview-detail', customer, listingId, groupId ?? null, cityId ?? null],
    queryFn: () => getFarmListing({ listingId, groupId, cityId }),
    enabled: canRead,
    staleTime: 0,
    retry: false,
    refetchOnReconnect: false, // coming back online enables the read again, which is enough
  });

  let status: FarmProductStatus = 'current';
  if (!online || isPaused) status = 'offline';
  else if (customer === null) status = 'signedOut';
  else if (isFetching || isPending) status = 'loading';
  else if (isError) status = 'failed';

  const refresh = () => {
    if (canRead && !isFetching) void refetch();
  };
  return { status, product: status === 'current' ? data : undefined, refresh };
}
