import { PARTS_ROOT } from '@marevo/ui/trade';
import { CATALOGUE_PREVIEW_ROWS } from './cataloguePreviewRows';

const PARENTS = new Map(CATALOGUE_PREVIEW_ROWS.map(({ id, parent }) => [id, parent]));

const LONGEST = 16;

/** The category, its parent and so on up to the top, as far as the built-in list knows them. */
export function categoryWordingAncestry(categoryId: string | null | undefined): string[] {
  const ids: string[] = [];
  let id = categoryId;
  while (id && !ids.includes(id) && ids.length < LONGEST) {
    ids.push(id);
    id = PARENTS.get(id);
  }
  return ids;
}

export const isMotorPartsCategoryId = (categoryId: string | null | undefined): boolean =>
  categoryWordingAncestry(categoryId).includes(PARTS_ROOT);
