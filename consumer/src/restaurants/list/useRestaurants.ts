/*
 * Turns the list state into a query and reports how far its answer can be relied on. The query and
 * the network status are read together, because being offline, reading and being out of date can
 * overlap.
 */
import { useNetworkStatus } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { canConfirmDiscoveryEmpty, readableDiscoveryData } from '../../search/discoveryAnswer';
import { mealMenuFresh } from '../meals/mealMenuFresh';
import { restaurantsQuery } from '../restaurantsQuery';
import type { RestaurantListState } from './restaurantListState';

/** Reads the restaurants for the present choices. */
export function useRestaurants({ foodType, words, cityId }: RestaurantListState) {
  const { online } = useNetworkStatus();
  const query = useQuery(restaurantsQuery({ foodType, q: words, cityId }));
  const reply = readableDiscoveryData(query);
  const isSettled = canConfirmDiscoveryEmpty(online, query);
  const readAgain = () => {
    // A paused or running fetch isn't idle, so nothing happens then or while offline; with
    // `cancelRefetch: false` a read that has just begun goes on instead of starting over.
    if (online && query.fetchStatus === 'idle') void query.refetch({ cancelRefetch: false });
  };
  return {
    reply,
    error: query.error,
    isLoading: query.isLoading,
    isReading: query.isFetching,
    isOffline: !online || query.fetchStatus === 'paused',
    /** The answer is new enough to say who is open now. */
    isFresh: isSettled && !query.isStale && mealMenuFresh(reply?.checked_at, online),
    readAgain,
  };
}

export type Restaurants = ReturnType<typeof useRestaurants>;
