import { leafNode, listedId } from '../tree/listedCategory';
import type { StrictNode } from '../tree/strictTree';
import { HEALTH_GROUPS } from './healthGroups';

/** Stands in for the server's health categories while they are not at hand. */
export const HEALTH_CATALOGUE_PREVIEW: readonly StrictNode[] = HEALTH_GROUPS.map(({ id, name, categories }) => ({
  ...leafNode([id, name]),
  ...(categories && { category_ids: categories.map(listedId), children: categories.map(leafNode) }),
}));
