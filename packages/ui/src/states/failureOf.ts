import type { QueryStatus } from './queryView';

/**
 * The properties of `LoadError` for a query that failed. If the page still shows an earlier answer, the notice is small
 * and says so; set `isShown` to false if the page doesn't show it. A `title` that is set before these properties is for
 * a page without an answer, one after them for both.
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
