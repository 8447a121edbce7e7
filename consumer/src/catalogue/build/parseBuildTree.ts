/*
 * Checks a server reply as a whole: one unsound group or one repeated id rejects the entire tree
 * with an error.
 */
import type { CatalogueTree } from '../../records/CatalogueTree';
import { coversItsChildren, hasRepeats, isShopTreeOf, isStrictLeaf, isStrictNode } from '../tree/strictTree';

/** Passes the building categories on, if they are sound. */
export function parseBuildTree(reply: unknown): CatalogueTree {
  if (isShopTreeOf('BUILD', reply) && reply.categories.every(isGroup) && isEachOnce(reply)) return reply;
  throw new Error('Could not load building categories.');
}

/**
 * `isStrictNode` comes first because the later checks read fields of the group.
 */
const isGroup = (group: unknown): boolean =>
  isStrictNode(group) &&
  group.id.startsWith('build-') &&
  group.commercial_category_id === null &&
  group.children.length > 0 &&
  group.children.every(isStrictLeaf) &&
  coversItsChildren(group) &&
  group.category_ids.includes(group.image_category_id);

/**
 * Children are compared across all groups, so a category may stand under one group only.
 */
const isEachOnce = ({ categories }: CatalogueTree): boolean =>
  !hasRepeats(categories.map(({ id }) => id)) &&
  !hasRepeats(categories.flatMap(({ children }) => children.map(({ id }) => id)));
