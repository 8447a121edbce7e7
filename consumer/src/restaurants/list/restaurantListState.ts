/*
 * Keeps the choices behind a restaurant list in a pure reducer. Typing changes `text` alone; a
 * search copies it, trimmed and cut, into `words`, and searching and tapping a food type replace
 * each other. A new search, food type or town goes back to the first rows and drops the open-only
 * filter, while the choice about pictures stays.
 */
import type { ConsumerRouteParams } from '../../navigation/routes';
import { cutText } from '../../texts/typedText';

const ROWS = 12;
const MAX_WORDS = 80;

export interface RestaurantListState {
  /** What stands in the search box. */
  text: string;
  /** What was searched for. */
  words: string;
  foodType?: string;
  cityId?: string;
  onlyOpen: boolean;
  allPictures: boolean;
  /** How many restaurants are drawn. */
  shown: number;
  /** Counts the searches made here, so that the results of each come into view. */
  searches: number;
}

export type RestaurantListAction =
  | { type: 'typed'; text: string }
  | { type: 'searched' }
  | { type: 'foodTypeTapped'; foodType: string }
  | { type: 'allFoodTapped' }
  | { type: 'townChosen'; cityId?: string }
  | { type: 'openOnlyTapped' }
  | { type: 'picturesTapped' }
  | { type: 'moreTapped' };

export function firstListState({ foodType, q = '', cityId }: NonNullable<ConsumerRouteParams['Restaurants']>) {
  // The words from the route count as already searched for, so they fill both fields while
  // `searches` stays at 0.
  const words = q.trim();
  return { text: words, words, foodType, cityId, onlyOpen: false, allPictures: false, shown: ROWS, searches: 0 };
}

export const searchWords = ({ text }: RestaurantListState): string => cutText(text.trim(), MAX_WORDS);

/** What each new list begins with. */
const anew = { onlyOpen: false, shown: ROWS };

export function restaurantListState(state: RestaurantListState, action: RestaurantListAction): RestaurantListState {
  switch (action.type) {
    case 'typed':
      return { ...state, text: action.text };
    case 'searched':
      return { ...state, ...anew, words: searchWords(state), foodType: undefined, searches: state.searches + 1 };
    case 'foodTypeTapped': {
      // A second tap on the chosen type lifts it: `foodType` becomes undefined and `searches` goes
      // back to 0.
      const foodType = action.foodType === state.foodType ? undefined : action.foodType;
      return { ...state, ...anew, text: '', words: '', foodType, searches: foodType ? state.searches + 1 : 0 };
    }
    case 'allFoodTapped':
      return { ...state, ...anew, text: '', words: '', foodType: undefined, searches: 0 };
    case 'townChosen':
      // Words and food type stay, so the same search runs for the other town; without a `cityId`
      // no town is set.
      return { ...state, ...anew, cityId: action.cityId };
    case 'openOnlyTapped':
      return { ...state, onlyOpen: !state.onlyOpen, shown: ROWS };
    case 'picturesTapped':
      return { ...state, allPictures: !state.allPictures };
    case 'moreTapped':
      return { ...state, shown: state.shown + ROWS };
  }
}
