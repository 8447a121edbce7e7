import type { FetchQueryOptions, QueryClient, QueryKey } from '@tanstack/react-query';

/**
 * Reads how things stand on the server, for what depends on it, such as a payment or a write whose answer was lost. It
 * never returns a copy or what an earlier read has found, and a failure reaches the caller.
 */
export function readNow<Answer, Key extends QueryKey>(
  queries: QueryClient,
  query: FetchQueryOptions<Answer, Error, Answer, Key>,
): Promise<Answer> {
  const which = { queryKey: query.queryKey, exact: true };
  // Callers that wait for an earlier read get the answer of this one.
  void queries.cancelQueries(which, { silent: true, revert: false });
  // Makes the copy count as old whatever the phone's clock says, which may have been put back since.
  void queries.invalidateQueries({ ...which, refetchType: 'none' });
  return queries.fetchQuery(query);
}
