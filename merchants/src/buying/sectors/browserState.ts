import type { SearchScope, WholesaleCategoryLevel } from '../../records/WholesaleOffer';
import { partsBuyingRoot } from '../../spareParts/partRules';

/** Health goods have a tree of their own, and spare parts are one branch of the other. */
export type GoodsKind = 'ALL' | 'HEALTH' | 'PARTS';

export type GoodsSort = 'newest' | 'price_asc' | 'price_desc' | 'name';

export interface GoodsFilters {
  /** An empty text if the filter is off, as in the next two. */
  tradeUnit: string;
  maxMoq: string;
  maxPrice: string;
  sort: GoodsSort;
}

export const NO_FILTERS: GoodsFilters = { tradeUnit: '', maxMoq: '', maxPrice: '', sort: 'newest' };

/** Whether a filter is on, or the goods are sorted by anything but the newest. */
export const isNarrowed = (filters: GoodsFilters): boolean =>
  filters.tradeUnit !== '' || filters.maxMoq !== '' || filters.maxPrice !== '' || filters.sort !== NO_FILTERS.sort;

type Panel = 'usualOnly' | 'allTiles' | 'categorySearch' | 'filters' | 'alerts';

/** What the buyer looks for. */
export interface BrowserState {
  /** The category at which the buyer starts; left out for all categories. */
  root?: string;
  typed: string;
  /** How often the keyboard's search key was tapped. */
  searches: number;
  categoryId?: string;
  scope: SearchScope;
  page: number;
  filters: GoodsFilters;
  open: Partial<Record<Panel, boolean>>;
}

export type BrowserAction =
  | { type: 'typed'; text: string }
  | { type: 'searched' }
  /** Without an id: back to where the categories begin. */
  | { type: 'categoryChosen'; id?: string }
  | { type: 'scopeChosen'; scope: SearchScope }
  | { type: 'filtered'; filters: Partial<GoodsFilters> }
  | { type: 'searchAndFiltersCleared' }
  | { type: 'paged'; by: 1 | -1 }
  | { type: 'toggled'; panel: Panel };

const LONGEST_SEARCH = 80;

export function startBrowsing({ search = '', kind }: { search?: string; kind: GoodsKind }): BrowserState {
  const root = partsBuyingRoot(kind === 'PARTS');
  return {
    root,
    typed: search.slice(0, LONGEST_SEARCH),
    searches: 0,
    categoryId: root,
    scope: 'local',
    page: 0,
    filters: NO_FILTERS,
    open: {},
  };
}

export function browserState(state: BrowserState, action: BrowserAction): BrowserState {
  const { root, open, filters } = state;
  switch (action.type) {
    case 'typed': // A search leaves the chosen category.
      return { ...state, typed: action.text.slice(0, LONGEST_SEARCH), categoryId: root, page: 0 };
    case 'searched':
      return { ...state, searches: state.searches + 1 };
    case 'categoryChosen':
      return {
        ...state,
        categoryId: action.id || root,
        page: 0,
        open: { ...open, allTiles: false, categorySearch: false },
      };
    case 'scopeChosen':
      return { ...state, scope: action.scope, page: 0, open: { ...open, allTiles: false } };
    case 'filtered':
      return { ...state, filters: { ...filters, ...action.filters }, page: 0 };
    case 'searchAndFiltersCleared':
      return { ...state, typed: '', filters: NO_FILTERS, page: 0 };
    case 'paged':
      return { ...state, page: Math.max(0, state.page + action.by) };
    case 'toggled':
      return { ...state, open: { ...open, [action.panel]: !open[action.panel] } };
  }
}

type Category = WholesaleCategoryLevel['children'][number];

const FEW = 9;

/** The categories of a level: a few of those with goods, and all others, those with goods first. */
export function categoryTiles(children: readonly Category[]) {
  const withGoods = children.filter(({ offer_count }) => offer_count > 0);
  const without = children.filter(({ offer_count }) => !(offer_count > 0));
  return { few: withGoods.slice(0, FEW), others: [...withGoods.slice(FEW), ...without] };
}
