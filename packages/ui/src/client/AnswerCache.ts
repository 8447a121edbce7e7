import { type Query, QueryCache } from '@tanstack/react-query';

/**
 * For all query clients. An answer from "later" than now was read before the phone's clock was put back, nobody knows how
 * long ago: it counts as old, so pages read again.
 */
export class AnswerCache extends QueryCache {
  // biome-ignore lint/suspicious/noExplicitAny: queries of all types share the cache.
  override add(query: Query<any, any, any, any>): void {
    const isOld = query.isStaleByTime.bind(query);
    query.isStaleByTime = (staleTime = 0) =>
      isOld(staleTime) || (Number.isFinite(staleTime) && query.state.dataUpdatedAt > Date.now());
    super.add(query);
  }
}
