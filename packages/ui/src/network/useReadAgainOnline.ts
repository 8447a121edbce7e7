import type { Query, QueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { NetworkUnavailableError, OfflineAuthoritativeActionError, RequestTimeoutError } from './networkErrors';
import { useNetworkStatus } from './useNetworkStatus';

const wasCutOff = ({ state: { error } }: Query) => error instanceof NetworkUnavailableError;

/** Also what was never sent: a price is asked for by a POST, which the device refuses while it is offline. */
const gotNoAnswer = (query: Query) =>
  wasCutOff(query) ||
  query.state.error instanceof RequestTimeoutError ||
  query.state.error instanceof OfflineAuthoritativeActionError;

/** As often as the connection is looked for while it is lost. */
const CUT_OFF_MS = 15_000;

/** Back online, what is on screen is read again where it got no answer, so that nobody has to ask for each part. */
export function useReadAgainOnline(queries: QueryClient): void {
  const { online } = useNetworkStatus();
  useEffect(() => {
    if (!online) return;
    // One that is on its way may be what has found the connection.
    const readAgain = (predicate: (query: Query) => boolean) =>
      void queries.refetchQueries({ type: 'active', predicate }, { cancelRefetch: false });
    readAgain(gotNoAnswer);
    // An answer that breaks off in the middle is no loss of the connection, so nothing tells when it is back.
    const timer = setInterval(() => readAgain(wasCutOff), CUT_OFF_MS);
    return () => clearInterval(timer);
  }, [queries, online]);
}
