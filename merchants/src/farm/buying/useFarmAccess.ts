import { NetworkUnavailableError, RequestTimeoutError, useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { getMeLive } from '../../api/calls/business';
import { sessionRevision } from '../../api/clientSession';
import { useAuth } from '../../session/MerchantAuthContext';
import { farmProcurementLink } from './farmProcurementLink';

const CHECK_MS = 30_000;

/**
 * Whether the business may buy farm goods, asked again and again while the screen is in front. A granted right holds
 * until the server says otherwise, also while no answer comes.
 */
export function useFarmAccess() {
  const businessId = useAuth().session?.merchantId ?? '';
  const { online } = useNetworkStatus();
  const isInFront = useIsFocused();
  const check = useQuery({
    queryKey: ['farm-buy-access', businessId, sessionRevision()],
    queryFn: getMeLive,
    enabled: online && isInFront && businessId !== '',
    refetchInterval: CHECK_MS,
    retry: false,
    staleTime: 0,
    gcTime: 0,
  });
  const gotNoAnswer = check.error instanceof NetworkUnavailableError || check.error instanceof RequestTimeoutError;
  return { check, online, isGranted: (!check.isError || gotNoAnswer) && farmProcurementLink(check.data, businessId) };
}
