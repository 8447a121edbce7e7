import { leafNode, listedId } from '../tree/listedCategory';
import type { StrictNode } from '../tree/strictTree';
import { BUILD_GROUPS } from './buildGroups';

/** Stands in for the server's building categories while they are not at hand. */
export const BUILD_CATALOGUE_PREVIEW: readonly StrictNode[] = BUILD_GROUPS.map(({ id, name, picture, categories }) => ({
  id,
  name,
  commercial_category_id: null,
  image_category_id: picture,
  category_ids: categories.map(listedId),
  children: categories.map(leafNode),
}));
