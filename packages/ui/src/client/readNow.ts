import type { FetchQueryOptions, QueryClient, QueryKey } from '@tanstack/react-query';

/**
 * How things stand on the server: for what depends on it, such as a payment, or a write whose answer was lost. Neither a
 * copy nor a read that was sent earlier answers for it, and a failure reaches the caller.
 */
export function readNow<Answer, Key extends QueryKey>(
  queries: QueryClient,
  query: FetchQueryOptions<Answer, Error, Answer, Key>,
): Promise<Answer> {
  const which = { queryKey: query.queryKey, exact: true };
  // Whoever waits for an earlier read gets the answer of this one.
  void queries.cancelQueries(which, { silent: true, revert: false });
  // Without a look at the phone's clock, which may have been put back since the copy was read.
  void queries.invalidateQueries({ ...which, refetchType: 'none' });
  return queries.fetchQuery(query);
}
