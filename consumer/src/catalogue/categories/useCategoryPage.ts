/*
 * Gives a category page that can be shown before the server answers. A page is always cut out of a
 * whole tree: first the one in the query cache, then one fetched for this page, which takes over
 * once it is there.
 */
import { useNetworkStatus } from '@marevo/ui';
import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { defaultPresentation } from '../../api/calls/catalogue';
import type { CatalogueChannel } from '../../records/CatalogueTree';
import { isTransportFailure } from '../../search/discoveryAnswer';
import { discoveryReadOptions } from '../../search/discoveryReads';
import { cachedCategoryPage } from '../tree/categoryPage';
import { catalogueTreeQuery, fetchTree, TREE_FRESH_MS } from '../tree/treeQueries';

const categoryPageQuery = (nodeId: string, channel: CatalogueChannel) =>
  queryOptions({
    queryKey: ['catalogue-node', 'vertical-isolation-v2', nodeId, channel, defaultPresentation(channel)],
    // A category missing from a tree that was read becomes an error, so the hook can tell it from
    // a page still loading.
    queryFn: async () => {
      const { categories } = await fetchTree(channel);
      const page = cachedCategoryPage(categories, nodeId);
      if (!page) throw new Error('This category is no longer available here.');
      return page;
    },
    ...discoveryReadOptions,
    // What people sell changes faster than what shops do.
    staleTime: channel === 'B2C' ? TREE_FRESH_MS : 0,
  });

/** A category with the way to it: at once from the tree that the phone has, and then afresh. */
export function useCategoryPage(nodeId: string, channel: CatalogueChannel) {
  const queries = useQueryClient();
  const { online } = useNetworkStatus();
  // Looked up on the first render only; later changes of the cached tree don't reach it.
  const [known] = useState(() =>
    cachedCategoryPage(queries.getQueryData(catalogueTreeQuery(channel).queryKey)?.categories, nodeId),
  );
  const query = useQuery({ ...categoryPageQuery(nodeId, channel), enabled: online });
  // After a failed transport the last page stays. After another error it goes, although the query
  // still holds its earlier data.
  const isRefused = query.isError && !isTransportFailure(query.error);
  return { query, page: isRefused ? undefined : (query.data ?? known) };
}
