import type { Query, QueryClient } from '@tanstack/react-query';
import { useCallback, useSyncExternalStore } from 'react';

/** Refusals such as 403 or 404 are an answer: trying again would not change it. */
const isRefusal = (error: unknown) =>
  typeof error === 'object' &&
  error !== null &&
  'status' in error &&
  typeof error.status === 'number' &&
  error.status < 500;

/**
 * Whether a shown screen lacks or shows old data because this read failed. A read with `meta: { mayFail: true }` only
 * adds something that nobody misses, and doesn't count.
 */
export const isFailingRead = (query: Query): boolean =>
  query.state.status === 'error' && query.isActive() && !query.meta?.mayFail && !isRefusal(query.state.error);

/** How many reads have failed: all of them, or those that `isCounted` picks. */
export function useFailingReadCount(client: QueryClient, isCounted: (query: Query) => boolean = () => true): number {
  const subscribe = useCallback(
    // Some events come while a screen renders: they are counted right after it.
    (recount: () => void) => client.getQueryCache().subscribe(() => queueMicrotask(recount)),
    [client],
  );
  const predicate = (query: Query) => isCounted(query) && isFailingRead(query);
  return useSyncExternalStore(subscribe, () => client.getQueryCache().findAll({ predicate }).length);
}
