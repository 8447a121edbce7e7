import { queryOptions } from '@tanstack/react-query';
import { defaultPresentation, readTree } from '../../api/calls/catalogue';
import type { CatalogueChannel, CatalogueTree } from '../../records/CatalogueTree';
import { discoveryReadOptions } from '../../search/discoveryReads';
import { isActiveConsumerVerticalKey } from '../../verticals/activeVerticals';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { parseBuildTree } from '../build/parseBuildTree';
import { parseHealthTree } from '../health/parseHealthTree';

/** The categories of a marketplace. */
export async function fetchTree(
  channel: CatalogueChannel,
  presentation = defaultPresentation(channel),
): Promise<CatalogueTree> {
  const tree = isActiveConsumerVerticalKey(presentation)
    ? ((await readTree(channel, presentation)) as CatalogueTree | undefined)
    : undefined;
  if (tree?.vertical !== presentation || !Array.isArray(tree.categories)) {
    throw new Error('Could not load categories for this marketplace. Try again.');
  }
  return presentation === 'BUILD' ? parseBuildTree(tree) : tree;
}

/** How long a tree counts as fresh. */
export const TREE_FRESH_MS = 60_000;

// Trees are kept as long as the customer is served: without a connection, no other copy has all categories.
const treeReadOptions = { ...discoveryReadOptions, staleTime: TREE_FRESH_MS, gcTime: Number.POSITIVE_INFINITY };

/** Every screen that shows this tree shares one answer. */
export const catalogueTreeKey = (
  channel: CatalogueChannel,
  presentation: ConsumerVerticalKey = defaultPresentation(channel),
) => ['catalogue-tree', 'vertical-isolation-v2', channel, presentation] as const;

export const catalogueTreeQuery = (channel: CatalogueChannel, presentation?: ConsumerVerticalKey) =>
  queryOptions({
    queryKey: catalogueTreeKey(channel, presentation),
    queryFn: () => fetchTree(channel, presentation),
    ...treeReadOptions,
  });

/** Vehicles have no tree of their own: these are the categories of spare parts. */
export const partsTreeQuery = (channel: CatalogueChannel) =>
  queryOptions({
    queryKey: ['motors-parts-tree', channel],
    queryFn: () => fetchTree(channel, 'MOTORS'),
    ...treeReadOptions,
  });

export const buildTreeQuery = queryOptions({
  queryKey: ['catalogue-tree', 'B2C', 'BUILD'],
  queryFn: async () => parseBuildTree(await readTree('B2C', 'BUILD')),
  ...treeReadOptions,
});

export const healthTreeQuery = queryOptions({
  queryKey: ['catalogue-tree', 'B2C', 'HEALTH'],
  queryFn: async () => parseHealthTree(await readTree('B2C', 'HEALTH')),
  ...treeReadOptions,
});
