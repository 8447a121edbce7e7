import { query } from '@marevo/ui/client';
import { parseBuildTree } from '../../catalogue/build/parseBuildTree';
import type { CatalogueChannel, CatalogueTree } from '../../catalogue/tree/CatalogueTree';
import { isActiveConsumerVerticalKey } from '../../verticals/activeVerticals';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { getLive } from '../call';
import { shopPresentation } from './goodsPresentation';

/** The marketplace whose categories a channel shows unless another one is chosen. */
export const defaultPresentation = (channel: CatalogueChannel): ConsumerVerticalKey =>
  channel === 'B2C' ? shopPresentation() : 'MARKET';

/** For marketplaces that check the answer themselves. */
export const readTree = (channel: CatalogueChannel, presentation: ConsumerVerticalKey) =>
  getLive(`/catalogue/tree${query({ channel, presentation })}`);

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
