import type { CatalogueNode } from '@marevo/ui/catalogue';

/** What is looked for among the goods of one shop. */
export interface ShopSearch {
  text: string;
  category: CatalogueNode | null;
  /** Where the pages began that led to the present one, which is the last. */
  pages: readonly number[];
}

const FIRST_PAGE = [0] as const;

export const ALL_GOODS: ShopSearch = { text: '', category: null, pages: FIRST_PAGE };

/** Other words look in all categories; an emptied field goes back to the chosen one. */
export const typeWords = ({ category }: ShopSearch, text: string): ShopSearch => ({
  text: text.slice(0, 80),
  category: text === '' ? category : null,
  pages: FIRST_PAGE,
});

export const chooseCategory = ({ text }: ShopSearch, category: CatalogueNode | null): ShopSearch => ({
  text,
  category,
  pages: FIRST_PAGE,
});
