import type { CatalogueTree } from '../../records/CatalogueTree';
import {
  coversItsChildren,
  hasRepeats,
  isShopTreeOf,
  isStrictLeaf,
  isStrictNode,
  type StrictNode,
} from '../tree/strictTree';

/** Passes the health categories on, if they are sound. */
export function parseHealthTree(reply: unknown): CatalogueTree {
  if (isShopTreeOf('HEALTH', reply) && isSound(reply.categories)) return reply;
  throw new Error('Could not load health categories.');
}

/** Every id stands once in the whole tree, and no category belongs to two groups. */
const isSound = (groups: unknown[]): boolean =>
  groups.every(isGroup) &&
  !hasRepeats(groups.flatMap(({ id, children }) => [id, ...children.map((child) => child.id)])) &&
  !hasRepeats(groups.flatMap(({ category_ids }) => category_ids));

/** A group is a category itself, or covers the ones below it. */
const isGroup = (group: unknown): group is StrictNode =>
  isStrictLeaf(group) ||
  (isStrictNode(group) &&
    group.commercial_category_id === group.id &&
    group.children.length > 0 &&
    group.children.every(isStrictLeaf) &&
    coversItsChildren(group));
