import type { Query, QueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { NetworkUnavailableError, OfflineAuthoritativeActionError, RequestTimeoutError } from './networkErrors';
import { useNetworkStatus } from './useNetworkStatus';

/** Also what was never sent: a price is asked for by a POST, which the device refuses while it is offline. */
const gotNoAnswer = ({ state: { error } }: Query) =>
  error instanceof NetworkUnavailableError ||
  error instanceof RequestTimeoutError ||
  error instanceof OfflineAuthoritativeActionError;

/** Back online, what is on screen is read again where it got no answer, so that nobody has to ask for each part. */
export function useReadAgainOnline(queries: QueryClient): void {
  const { online } = useNetworkStatus();
  useEffect(() => {
    // One that is on its way may be what has found the connection.
    if (online) void queries.refetchQueries({ type: 'active', predicate: gotNoAnswer }, { cancelRefetch: false });
  }, [queries, online]);
}
