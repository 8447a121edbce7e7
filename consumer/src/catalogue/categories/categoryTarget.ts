import type { ScreenTarget } from '../../navigation/openScreen';
import type { CatalogueChannel, CatalogueNode } from '../../records/CatalogueTree';
import { shopChildDestination } from '../tree/categoryPage';

/** The goods of a category and of all below it. */
export const goodsTarget = (channel: CatalogueChannel, { id, name }: CatalogueNode): ScreenTarget => ({
  route: channel === 'B2C' ? 'Listings' : 'Used',
  params: { categoryId: id, title: name },
});

/** Where a category leads: to its page, or to its goods when it has none below it. */
export const categoryTarget = (channel: CatalogueChannel, node: CatalogueNode): ScreenTarget =>
  node.children.length > 0 ? { route: 'Category', params: { nodeId: node.id, channel } } : goodsTarget(channel, node);

/** The same on the page of the category above it. */
export const childTarget = (channel: CatalogueChannel, child: CatalogueNode): ScreenTarget =>
  channel === 'B2C' && shopChildDestination(child) === 'Listings'
    ? goodsTarget(channel, child)
    : categoryTarget(channel, child);
