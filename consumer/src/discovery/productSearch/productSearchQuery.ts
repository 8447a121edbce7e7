/*
 * Builds the query options for one search, cached separately for each combination of words, town
 * and marketplace.
 */
import { queryOptions } from '@tanstack/react-query';
import { searchCatalog } from '../../api/calls/search';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { discoveryReadOptions } from '../discoveryReads';
import type { TownChoice } from '../towns/townChoice';

interface ProductSearch {
  q: string;
  cityId: TownChoice;
  presentation: ConsumerVerticalKey;
}

/** The goods of a marketplace under these words. */
export const productSearchQuery = ({ q, cityId, presentation }: ProductSearch) =>
  queryOptions({
    queryKey: ['search', q, cityId ?? null, presentation],
    // Uses the same three values as the key. A further one must go into both, or different
    // searches would share an answer.
    queryFn: () => searchCatalog(q, { cityId, presentation }),
    staleTime: 30_000,
    ...discoveryReadOptions,
  });
