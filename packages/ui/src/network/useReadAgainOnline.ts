import type { Query, QueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { NetworkUnavailableError, OfflineAuthoritativeActionError, RequestTimeoutError } from './networkErrors';
import { useNetworkStatus } from './useNetworkStatus';

const wasCutOff = ({ state: { error } }: Query) => error instanceof NetworkUnavailableError;

/**
 * Includes reads that were never sent: a price is asked for by a POST, which the device refuses while it is offline.
 */
const gotNoAnswer = (query: Query) =>
  wasCutOff(query) ||
  query.state.error instanceof RequestTimeoutError ||
  query.state.error instanceof OfflineAuthoritativeActionError;

/** How often reads that were cut off are tried again: as often as a lost connection is looked for. */
const CUT_OFF_MS = 15_000;

/** Once back online, reads again what is on screen and got no answer, so that the user need not ask for each part. */
export function useReadAgainOnline(queries: QueryClient): void {
  const { online } = useNetworkStatus();
  useEffect(() => {
    if (!online) return;
    // A read that is on its way goes on: it may be the one that has found the connection.
    const readAgain = (predicate: (query: Query) => boolean) =>
      void queries.refetchQueries({ type: 'active', predicate }, { cancelRefetch: false });
    readAgain(gotNoAnswer);
    // An answer that breaks off in the middle doesn't count as a lost connection, so no return of the connection is
    // reported.
    const timer = setInterval(() => readAgain(wasCutOff), CUT_OFF_MS);
    return () => clearInterval(timer);
  }, [queries, online]);
}
