import { useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { getMeLive } from '../api/calls/business';
import { listStockLists } from '../api/calls/stockLists';
import type { MerchantMe } from '../records/MerchantMe';
import { useAuth } from '../session/MerchantAuthContext';
import { useBuyer } from '../session/useBuyer';

const BUYER_CHECK_MS = 60_000;

const mayPlaceOrders = ({ permissions, capabilities }: MerchantMe) =>
  permissions.includes('purchasing.place') && capabilities.features.includes('procurement.place');

export const stockListsQuery = (key: ReturnType<typeof useBuyer>['key']) =>
  queryOptions({ queryKey: ['wholesale-shopping-lists', ...key], queryFn: listStockLists });

/** The cart and the saved lists of the business, and whether this buyer may change them. */
export function useStockLists() {
  const { session, assistedDiscovery = false } = useAuth();
  const { key, isReady } = useBuyer();
  const { online } = useNetworkStatus();
  const isInFront = useIsFocused();
  const read = useQuery({ ...stockListsQuery(key), enabled: isReady });
  const buyer = useQuery({
    queryKey: ['wholesale-cart-permissions', ...key],
    queryFn: getMeLive,
    enabled: isReady && !assistedDiscovery,
    refetchInterval: isInFront && BUYER_CHECK_MS,
  });
  // An agent may change the lists of every business, but no record says so.
  const isMember = !!buyer.data && buyer.data.merchantId === session?.merchantId;
  const isEditor = assistedDiscovery || (isMember && mayPlaceOrders(buyer.data));
  return {
    online,
    read,
    buyer,
    /** Whether the controls for changes are shown, even while they can't be used. */
    isEditor,
    /** What is on screen is known to be current. */
    isCurrent: isEditor && online && read.isSuccess && !buyer.isError,
  };
}
