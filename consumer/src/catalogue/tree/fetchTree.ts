/*
 * Reads one marketplace's categories and refuses an answer that names another marketplace or holds
 * no list. For an inactive presentation nothing is requested: `tree` stays undefined and ends in
 * the same error.
 */
import { defaultPresentation, readTree } from '../../api/calls/catalogue';
import type { CatalogueChannel, CatalogueTree } from '../../records/CatalogueTree';
import { isActiveConsumerVerticalKey } from '../../verticals/activeVerticals';
import { parseBuildTree } from '../build/parseBuildTree';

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
  // Building categories must also pass a stricter check, which throws its own message.
  return presentation === 'BUILD' ? parseBuildTree(tree) : tree;
}
