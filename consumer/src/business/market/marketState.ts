import type { Dispatch } from 'react';
import type {
  BusinessFavourite,
  BusinessMarketCard,
  BusinessMarketKind,
  BusinessMarketQuery,
} from '../../records/business/marketplace';

export interface MarketState {
  showsSaved: boolean;
  /** Left out while the user chooses among the marketplaces. */
  kind?: BusinessMarketKind;
  words: string;
  /** Empty: all towns. */
  townId: string;
  /** What was searched for last. */
  search?: BusinessMarketQuery;
  /** Counts the searches, so that the same one can be made again. */
  searches: number;
  compared: readonly BusinessMarketCard[];
}

export const START: MarketState = { showsSaved: false, words: '', townId: '', searches: 0, compared: [] };

export type MarketEvent =
  | { type: 'savedShown'; showsSaved: boolean }
  /** Leads back to all marketplaces if no kind is given. */
  | { type: 'kindChosen'; kind?: BusinessMarketKind }
  | { type: 'townChosen'; townId: string }
  | { type: 'typed'; words: string }
  | { type: 'searched'; query: BusinessMarketQuery }
  | { type: 'foundAgain'; favourite: BusinessFavourite }
  | { type: 'compared'; card: BusinessMarketCard }
  | { type: 'comparisonCleared' };

export type MarketDispatch = Dispatch<MarketEvent>;

/** Where the user stands among the marketplaces. What was found goes as soon as the user asks for something else. */
export function marketState(state: MarketState, event: MarketEvent): MarketState {
  const cleared = { ...state, search: undefined, compared: [] };
  const begin = (search: BusinessMarketQuery) => ({ ...cleared, search, searches: state.searches + 1 });
  switch (event.type) {
    case 'savedShown':
      return { ...state, showsSaved: event.showsSaved };
    case 'kindChosen':
      return { ...cleared, kind: event.kind, showsSaved: false };
    case 'townChosen':
      return { ...cleared, townId: event.townId };
    case 'typed':
      return { ...cleared, words: event.words.slice(0, MOST_LETTERS) };
    case 'searched':
      return begin(event.query);
    case 'foundAgain': {
      const { kind, query } = event.favourite;
      return { ...begin(query), kind, words: query.q ?? '', townId: query.cityId ?? '', showsSaved: false };
    }
    case 'compared': {
      const { card } = event;
      if (isCompared(state, card)) return { ...state, compared: state.compared.filter((one) => one.id !== card.id) };
      return canCompare(state, card) ? { ...state, compared: [...state.compared, card] } : state;
    }
    case 'comparisonCleared':
      return { ...state, compared: [] };
  }
}

const MOST_LETTERS = 100;
const MOST_COMPARED = 3;

type Compared = Pick<MarketState, 'compared'>;

export const isCompared = ({ compared }: Compared, { id }: BusinessMarketCard): boolean =>
  compared.some((one) => one.id === id);

/** Only things of one kind, with prices in one currency, can stand beside each other. */
export const canCompare = ({ compared }: Compared, { price, type, currency }: BusinessMarketCard): boolean =>
  price != null &&
  compared.length < MOST_COMPARED &&
  compared.every((one) => one.type === type && one.currency === currency);

/** The search that the fields ask for. Undefined while they lack something. */
export function typedQuery({ kind, words, townId }: MarketState): BusinessMarketQuery | undefined {
  const q = words.trim();
  const lacksSomething = !kind || (kind === 'EATS' && !townId) || (kind === 'FARM' && !q);
  return lacksSomething ? undefined : { kind, ...(q && { q }), ...(townId && { cityId: townId }) };
}
