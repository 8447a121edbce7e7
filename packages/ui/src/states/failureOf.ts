import type { QueryStatus } from './queryView';

/**
 * What `LoadError` says of a query that failed. Beside an earlier answer it is small, and tells that this one stands
 * there; `isShown` is false where the page shows none. A `title` before it is for a page without an answer, one after it
 * for both.
 */
export const failureOf = (
  { data, error, isFetching, refetch }: Pick<QueryStatus<unknown>, 'data' | 'error' | 'isFetching' | 'refetch'>,
  isShown = data !== undefined,
) => ({
  error,
  onRetry: refetch,
  retrying: isFetching,
  ...(isShown && { title: "Couldn't refresh — showing saved information", compact: true }),
});
