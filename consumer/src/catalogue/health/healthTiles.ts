import type { CatalogueNode } from '../../records/CatalogueTree';
import type { CategoryTileDestination, TilePlace } from '../groupHome/GroupMarketplace';
import { isStrictLeaf } from '../tree/strictTree';
import { HEALTH_GROUPS } from './healthGroups';

const HEALTH_LABELS = new Map(HEALTH_GROUPS.map(({ id, label }) => [id, label]));

export const healthLabel = ({ id, name }: Pick<CatalogueNode, 'id' | 'name'>): string => HEALTH_LABELS.get(id) ?? name;

/** Where a tile leads. A group of one category opens its goods, and so does a group that is a category itself. */
export function healthDestination(node: CatalogueNode, { inGroup, live }: TilePlace): CategoryTileDestination {
  if (!inGroup && node.children.length > 1) return { kind: 'group', groupId: node.id };
  const target = (!inGroup && node.children[0]) || node;
  return live && isStrictLeaf(target)
    ? { kind: 'listings', categoryId: target.id, title: healthLabel(target) }
    : { kind: 'connect' };
}
