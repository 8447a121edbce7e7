import type { CatalogueNode } from '@marevo/ui/catalogue';

/** What is looked for among the goods of one shop. */
export interface ShopSearch {
  text: string;
  category: CatalogueNode | null;
  /** Where each page began that the buyer went through. The last one is on screen. */
  pages: readonly number[];
}

const FIRST_PAGE = [0] as const;

export const ALL_GOODS: ShopSearch = { text: '', category: null, pages: FIRST_PAGE };

/** Typed words are searched in all categories. If the field is emptied, a category chosen since then stays. */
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
