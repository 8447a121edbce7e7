import type { ScreenTarget } from '../../navigation/openScreen';
import type { ConsumerRouteParams } from '../../navigation/routes';
import type { CatalogueNode } from '../../records/CatalogueTree';
import { shopChildDestination } from '../tree/categoryPage';

/** Whose goods the customer looks through, and with which filters. Both go along from category to category. */
export type CategoryScope = Omit<ConsumerRouteParams['Category'], 'nodeId'>;

/** The goods of a category and of all below it. */
export const goodsTarget = ({ channel, ...limits }: CategoryScope, { id, name }: CatalogueNode): ScreenTarget => ({
  route: channel === 'B2C' ? 'Listings' : 'Used',
  params: { categoryId: id, title: name, ...limits },
});

/** Where a category leads: to its page, or to its goods when it has none below it. */
export const categoryTarget = (scope: CategoryScope, node: CatalogueNode): ScreenTarget =>
  node.children.length > 0 ? { route: 'Category', params: { nodeId: node.id, ...scope } } : goodsTarget(scope, node);

/** Where a category leads from the page of the category above it. */
export const childTarget = (scope: CategoryScope, child: CatalogueNode): ScreenTarget =>
  scope.channel === 'B2C' && shopChildDestination(child) === 'Listings'
    ? goodsTarget(scope, child)
    : categoryTarget(scope, child);
