import type { CatalogueNode } from '../../records/CatalogueTree';
import { listedId } from '../tree/listedCategory';
import { HEALTH_GROUPS } from './healthGroups';

/** The groups in the order in which they are shown. */
export const HEALTH_CATEGORY_PRIORITY: readonly string[] = HEALTH_GROUPS.map(({ id }) => id);

const HEALTH_CHILD_ORDER = new Map(HEALTH_GROUPS.map(({ id, categories = [] }) => [id, categories.map(listedId)]));

/** The same groups in our order, and in each its categories. What we don't know comes last, as the server sent it. */
export const orderHealthGroups = <Node extends CatalogueNode>(groups: readonly Node[]): Node[] =>
  inOrder(groups, HEALTH_CATEGORY_PRIORITY).map((group) => ({
    ...group,
    children: inOrder(group.children, HEALTH_CHILD_ORDER.get(group.id) ?? []),
  }));

function inOrder<Node extends CatalogueNode>(nodes: readonly Node[], ids: readonly string[]): Node[] {
  const place = ({ id }: Node) => (ids.includes(id) ? ids.indexOf(id) : ids.length);
  return [...nodes].sort((one, other) => place(one) - place(other));
}
