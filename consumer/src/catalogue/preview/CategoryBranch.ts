import type { ListedCategory } from '../tree/listedCategory';

/** A category of the built-in list with those below it, in the order in which they are shown. */
export interface CategoryBranch {
  id: string;
  /** Left out where it follows from the id. */
  name?: string;
  /** People don't sell in it, nor in any below it. */
  businessesOnly?: true;
  categories?: readonly (ListedCategory | CategoryBranch)[];
}
