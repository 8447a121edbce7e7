import type { CatalogueNode } from '@marevo/ui/catalogue';
import type { FilterValues } from '../../records/discovery/filterDefinition';
import type { TownChoice } from '../../search/towns/townChoice';
import { cutText } from '../../texts/typedText';

/** The sort order unless another one is chosen. */
export const BEST_MATCH = 'RELEVANCE';

/** What a list of goods is narrowed by, and in which order it stands. */
export interface Choices {
  values: FilterValues;
  sort: string;
}

export interface ListingsState {
  /** What stands in the search box. */
  typed: string;
  /** The search that the list answers. */
  q: string;
  cityId: TownChoice;
  categoryId?: string;
  title?: string;
  applied: Choices;
  /** What is chosen in the card of filters, and not applied before "Show products". */
  pending: Choices;
  openCard?: 'filters' | 'categories';
  /** The categories opened one below the other in the card of categories. */
  drilled: readonly CatalogueNode[];
}

export type ListingsAction =
  | { type: 'typed'; text: string }
  | { type: 'searched'; text: string }
  | { type: 'townChosen'; cityId: TownChoice }
  | { type: 'categoryChosen'; category?: { id: string; name: string } }
  | { type: 'categoriesToggled' }
  | { type: 'drilled'; path: readonly CatalogueNode[] }
  | { type: 'valuesApplied'; values: FilterValues }
  | { type: 'sortApplied'; sort: string }
  | { type: 'filtersToggled' }
  | { type: 'pendingChanged'; change: Partial<Choices> }
  /** With the values as they are sent. */
  | { type: 'pendingApplied'; values: FilterValues }
  | { type: 'choicesCleared' };

const NO_CHOICES: Choices = { values: {}, sort: BEST_MATCH };

interface Start {
  q?: string;
  cityId?: string;
  categoryId?: string;
  title?: string;
}

export const startListings = ({ q = '', cityId, categoryId, title }: Start): ListingsState => ({
  typed: q,
  q: searchWords(q),
  cityId,
  categoryId,
  title,
  applied: NO_CHOICES,
  pending: NO_CHOICES,
  drilled: [],
});

/** The part of typed text that is searched for. */
export const searchWords = (typed: string): string => cutText(typed.trim(), 100);

/** Choices belong to the goods for which they were offered, and go when other goods are shown. */
function withoutChoices(state: ListingsState): ListingsState {
  const openCard = state.openCard === 'filters' ? undefined : state.openCard;
  return { ...state, applied: NO_CHOICES, pending: NO_CHOICES, openCard };
}

export function listingsState(state: ListingsState, action: ListingsAction): ListingsState {
  switch (action.type) {
    case 'typed':
      return { ...state, typed: action.text };
    case 'searched':
      return { ...withoutChoices(state), typed: action.text, q: searchWords(action.text) };
    case 'townChosen':
      return { ...withoutChoices(state), cityId: action.cityId };
    case 'categoryChosen': {
      const { id, name } = action.category ?? {};
      return { ...withoutChoices(state), categoryId: id, title: name, openCard: undefined, drilled: [] };
    }
    case 'categoriesToggled':
      return { ...state, openCard: state.openCard === 'categories' ? undefined : 'categories', drilled: [] };
    case 'drilled':
      return { ...state, drilled: action.path };
    case 'valuesApplied':
      return { ...state, applied: { ...state.applied, values: action.values }, openCard: undefined };
    case 'sortApplied':
      return { ...state, applied: { ...state.applied, sort: action.sort }, openCard: undefined };
    case 'filtersToggled':
      return { ...state, pending: state.applied, openCard: state.openCard === 'filters' ? undefined : 'filters' };
    case 'pendingChanged':
      return { ...state, pending: { ...state.pending, ...action.change } };
    case 'pendingApplied':
      return { ...state, applied: { ...state.pending, values: action.values }, openCard: undefined };
    case 'choicesCleared':
      return withoutChoices(state);
  }
}
