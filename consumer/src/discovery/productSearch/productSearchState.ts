import type { ConsumerRouteParams } from '../../navigation/routes';
import type { TownChoice } from '../../search/towns/townChoice';
import { searchText } from '../searchText';

type RouteParams = NonNullable<ConsumerRouteParams['Browse']>;

export interface ProductSearchState {
  /** What stands in the field. */
  typed: string;
  /** The words that are searched for. If empty, the categories are shown. */
  q: string;
  /** The user has searched here: the words have not come from another screen. */
  isOwnSearch: boolean;
  cityId: TownChoice;
  /** Takes the place of the results: all goods with their filters, opened with this search. */
  listings?: { q: string; isSeen?: boolean; category?: string };
  /** The route's parameters. When they change, the other fields follow. */
  route: RouteParams;
}

export type ProductSearchAction =
  | { type: 'typed'; text: string }
  | { type: 'searched'; q: string }
  | { type: 'townChosen'; cityId: TownChoice }
  /** `isSeen`: the results have shown what this search finds. */
  | { type: 'listingsOpened'; q: string; isSeen?: boolean }
  /** The search was changed in the listings, which stay open. */
  | { type: 'listingsSearched'; q: string }
  /** Another category was chosen in the listings. Without one, they show all goods. */
  | { type: 'listingsNarrowed'; category?: string }
  | { type: 'listingsClosed' }
  | { type: 'routeChanged'; route: RouteParams };

export const startProductSearch = (route: RouteParams): ProductSearchState => ({
  typed: route.q ?? '',
  q: searchText(route.q ?? ''),
  isOwnSearch: false,
  cityId: route.cityId,
  route,
});

export function productSearchState(state: ProductSearchState, action: ProductSearchAction): ProductSearchState {
  switch (action.type) {
    case 'typed':
      return { ...state, typed: action.text };
    case 'searched':
      return { ...state, typed: action.q, q: action.q, isOwnSearch: action.q !== '' };
    case 'townChosen':
      return { ...state, cityId: action.cityId };
    case 'listingsOpened':
      return { ...state, listings: { q: action.q, isSeen: action.isSeen } };
    case 'listingsSearched':
      return { ...state, typed: action.q, q: action.q.trim(), isOwnSearch: action.q !== '' };
    case 'listingsNarrowed':
      return { ...state, listings: state.listings && { ...state.listings, category: action.category } };
    case 'listingsClosed':
      return { ...state, listings: undefined };
    case 'routeChanged': {
      const { route } = action;
      const cityId = route.cityId === state.route.cityId ? state.cityId : route.cityId;
      const isSame = route.q === state.route.q && route.presentation === state.route.presentation;
      if (isSame) return { ...state, cityId, route };
      const isOwnSearch = state.isOwnSearch && route.q === state.q;
      return { ...startProductSearch(route), isOwnSearch, cityId };
    }
  }
}
