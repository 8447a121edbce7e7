/*
 * Runs the category reads of one marketplace together and builds its groups from the answers. For
 * EATS, food types already cached with restaurant lists fill in while its own read has brought
 * none. Failure and loading are true as soon as one read fails or is fetching.
 */
import { type QueryClient, useQueries, useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import type { CatalogueNode } from '../../records/CatalogueTree';
import type { RestaurantListReply } from '../../records/restaurants/restaurantRecord';
import { readableDiscoveryData } from '../../search/discoveryAnswer';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { browseGroups } from './browseGroups';
import { foodNode, TREE_READS } from './treeReads';

/** The groups of a marketplace. There always are some: the built-in ones stand in until the server's are there. */
export function useBrowseGroups(vertical: ConsumerVerticalKey) {
  const queries = useQueryClient();
  const reads = useQueries({ queries: [...TREE_READS[vertical]] });
  // An empty list counts as missing, so that the fallbacks apply to it too. Results keep the order
  // of TREE_READS; second is set only for MOTORS, where it holds the parts offered by people.
  const [first, second] = reads.map((read) => {
    const categories = readableDiscoveryData(read)?.categories;
    return categories?.length ? categories : undefined;
  });
  const groups = useMemo(
    () => browseGroups(vertical, [first ?? (vertical === 'EATS' ? knownFood(queries) : undefined), second]),
    [vertical, first, second, queries],
  );
  return {
    groups,
    isFailed: reads.some(({ isError }) => isError),
    isReading: reads.some(({ isFetching }) => isFetching),
    // Fetches all reads again, including those that succeeded. The promises are dropped because
    // the results arrive through the hook.
    readAgain: () => {
      for (const read of reads) void read.refetch();
    },
  };
}

/** The kinds of food that came with a list of restaurants. */
const knownFood = (queries: QueryClient): CatalogueNode[] | undefined =>
  queries
    .getQueriesData<RestaurantListReply>({ queryKey: ['restaurants'] })
    .map(([, list]) => list?.food_types)
    .find((types) => types?.length)
    ?.map(foodNode);
