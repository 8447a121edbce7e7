import { leafNode, listedId } from '../tree/listedCategory';
import type { StrictNode } from '../tree/strictTree';
import { FARM_GROUPS, type FarmGroup } from './farmGroups';

/** The farm groups, and the groups in which merchants sell in the form of the server's tree. */
export const FARM_CATALOGUE_PREVIEW: { groups: readonly FarmGroup[]; merchantCategories: readonly StrictNode[] } = {
  groups: FARM_GROUPS,
  merchantCategories: FARM_GROUPS.flatMap(({ id, name, categories = [] }) => {
    const [first, ...others] = categories.map(listedId);
    return first === undefined
      ? []
      : {
          id,
          name,
          commercial_category_id: null,
          image_category_id: first,
          category_ids: [first, ...others],
          children: categories.map(leafNode),
        };
  }),
};

interface FarmGroupVisual {
  symbol: string;
  examples: readonly string[];
  /** The category whose built-in picture shows the group. */
  photoId?: string;
}

export function farmHomeVisual({ symbol, examples, picture, categories }: FarmGroup): FarmGroupVisual {
  const first = categories?.[0];
  return { symbol, examples, photoId: picture ?? (first && listedId(first)) };
}
