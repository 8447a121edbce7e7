import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { isTransportFailure } from './discoveryAnswer';

/** The first element of the query keys under which shoppers look for goods. */
export const DISCOVERY_QUERY_KEYS = [
  'browse-tree',
  'browse-results',
  'browse-for-you',
  'search',
  'explore',
  'listings',
  'catalogue-tree',
  'catalogue-node',
  'shopping-cities',
  'restaurants',
  'c2c-used',
  'assets-search',
  'motors-parts-tree',
  'motors-parts-shops',
  'motors-parts-people',
] as const;

/** For every discovery read. It also runs offline, where the client may answer with what it has kept. */
export const discoveryReadOptions = {
  networkMode: 'always',
  retry: false,
  refetchOnReconnect: false,
  refetchOnWindowFocus: false,
} as const;

export const isDiscoveryRead = ([head]: QueryKey): boolean =>
  (DISCOVERY_QUERY_KEYS as readonly unknown[]).includes(head);

/** Reads again what is on screen and no longer fresh, unless the server has refused it. */
export function refreshDiscoveryOnReconnect(queries: QueryClient): Promise<void> {
  return queries.refetchQueries(
    {
      type: 'active',
      stale: true,
      predicate: ({ queryKey, state: { error, fetchStatus } }) =>
        isDiscoveryRead(queryKey) && fetchStatus !== 'fetching' && (error === null || isTransportFailure(error)),
    },
    { cancelRefetch: false },
  );
}
