import type { ListedCategory } from '../tree/listedCategory';

/** A category of the built-in list with those below it, in the order in which they are shown. */
export interface CategoryBranch {
  id: string;
  /** Left out if it follows from the id. */
  name?: string;
  /** Only businesses sell in this category and in those below it. */
  businessesOnly?: true;
  categories?: readonly (ListedCategory | CategoryBranch)[];
}
