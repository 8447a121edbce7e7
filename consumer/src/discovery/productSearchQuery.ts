import { type FoundProduct, type ProductSearchReply, searchCatalog } from '../api/calls/search';
import { discoveryReadOptions } from '../search/discoveryReads';
import type { TownChoice } from '../search/towns/townChoice';
import type { ConsumerVerticalKey } from '../verticals/consumerVerticalContract';

/** The goods of a marketplace under a search. All screens that show them share one answer. */
export const productSearchQuery = (presentation: ConsumerVerticalKey, q: string, cityId?: TownChoice) => ({
  queryKey: ['search', q, cityId ?? null, presentation],
  queryFn: async () => {
    const reply = await searchCatalog(q, { cityId, presentation });
    if (Array.isArray(reply.results)) return reply;
    throw new Error('Could not load products for this marketplace. Try again.');
  },
  staleTime: 30_000,
  ...discoveryReadOptions,
});
/** The products that some shop offers. */
export const offeredProducts = ({ results }: ProductSearchReply): FoundProduct[] =>
  results.filter(({ merchants }) => merchants?.length > 0);
