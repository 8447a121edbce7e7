import { useNetworkStatus, useOnReturn } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { canConfirmDiscoveryEmpty, readableDiscoveryData } from '../../search/discoveryAnswer';
import { mealMenuFresh } from '../meals/mealMenuFresh';
import { restaurantQuery } from '../restaurantQuery';

const REREAD_MS = 30_000;

/** A restaurant's menu, read again and again while somebody looks at it. */
export function useMenuRead(storeRef: string) {
  const { online } = useNetworkStatus();
  const isWatched = useIsFocused() && online;
  const query = useQuery({ ...restaurantQuery(storeRef), refetchInterval: isWatched && REREAD_MS });
  const { refetch, isFetching } = query;

  // A user who comes back should not wait for the next timed read.
  useOnReturn(isWatched, () => void refetch({ cancelRefetch: false }));

  const menu = readableDiscoveryData(query);
  const isOffline = !online || query.fetchStatus === 'paused';
  return {
    menu,
    error: query.error,
    isLoading: query.isLoading,
    isReading: isFetching,
    isOffline,
    /** The menu is new enough to order by. */
    isFresh: query.isSuccess && !isOffline && mealMenuFresh(menu?.checked_at, online),
    isSettled: canConfirmDiscoveryEmpty(online, query),
    readAgain: () => {
      if (online && !isFetching) void refetch({ cancelRefetch: false });
    },
  };
}
