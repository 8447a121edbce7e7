import { typedAmount, typedCount, useBackCloses, useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { useReducer } from 'react';
import { searchAssetMarket } from '../../api/calls/assets';
import type { CompareChoice } from '../../records/assets/AssetListing';
import { canConfirmDiscoveryEmpty, readableDiscoveryData } from '../../search/discoveryAnswer';
import { discoveryReadOptions } from '../../search/discoveryReads';
import { clearMotorFilters } from '../motorFilters';
import { type MarketFilters, type MarketState, marketState } from './marketState';
import type { Market } from './markets';

/** What a market opens with. */
export interface MarketOpening {
  initialTerm?: string;
  initialCity?: string;
  initialDistrict?: string;
  initialMaxPrice?: string;
  /** The listing that a comparison starts from. */
  compareSeed?: CompareChoice;
}

const noFilters = (q: string): MarketFilters => ({ ...clearMotorFilters(q), tenure: '' });

export function openMarket(market: Market, opening: MarketOpening): MarketState {
  const { initialTerm = '', initialCity, initialDistrict = '', initialMaxPrice = '', compareSeed } = opening;
  const edited = {
    ...noFilters(initialTerm),
    cityId: initialCity,
    district: initialDistrict,
    maxPrice: initialMaxPrice,
  };
  const problem = market.problem(edited);
  return {
    edited,
    applied: problem && !market.checksAsTyped ? { ...edited, maxPrice: '' } : edited,
    offset: 0,
    open: { filters: problem !== undefined, moreFilters: false, groups: initialTerm === '' && !compareSeed },
    problem,
    isComparing: compareSeed !== undefined,
    choices: compareSeed ? [compareSeed] : [],
    // If a listing or a search elsewhere led here, the market opens at its results.
    searches: compareSeed || (initialTerm && !problem) ? 1 : 0,
    refusals: 0,
  };
}

/** The filters with a typed price and year in digits. One that can't be read stays, for the market to refuse. */
const readFilters = (filters: MarketFilters): MarketFilters => ({
  ...filters,
  maxPrice: typedAmount(filters.maxPrice) ?? filters.maxPrice,
  ...(filters.minYear && { minYear: typedCount(filters.minYear) ?? filters.minYear }),
});

const marketQuery = (text: string) =>
  queryOptions({
    queryKey: ['assets-search', text],
    queryFn: () => searchAssetMarket(text),
    ...discoveryReadOptions,
  });

/** The search of a market: its filters, the page of results, and what may be done with both. */
export function useMarketSearch(market: Market, opening: MarketOpening) {
  const { online } = useNetworkStatus();
  const [state, dispatch] = useReducer(marketState, opening, (given) => openMarket(market, given));
  const { applied, offset } = state;
  const edited = readFilters(state.edited);
  const appliedText = market.query(applied);
  const canRead = market.problem(applied) === undefined;
  const query = useQuery({ ...marketQuery(market.query(applied, offset)), enabled: canRead });
  const page = readableDiscoveryData(query);
  const isBlocked = market.checksAsTyped && market.problem(edited) !== undefined;

  // From a comparison that a listing has begun, Back leads to the listing.
  const isChoosing = state.isComparing && opening.compareSeed === undefined;
  useBackCloses(useIsFocused() && isChoosing && (() => dispatch({ type: 'comparingToggled' })));

  const readAgain = () => void query.refetch({ cancelRefetch: false });
  const apply = (filters: MarketFilters) => {
    const problem = market.problem(filters);
    if (problem) return dispatch({ type: 'refused', problem });
    dispatch({ type: 'applied', filters });
    const isShown = offset === 0 && market.query(filters) === appliedText;
    if (isShown && online && query.fetchStatus === 'idle') readAgain();
  };

  return {
    market,
    state,
    dispatch,
    online,
    query,
    readAgain,
    appliedText,
    canRead,
    page,
    /** The page is what the server says now. */
    isConfirmed: page !== undefined && canConfirmDiscoveryEmpty(online, query),
    /** The edited filters can't be used. */
    isBlocked,
    hasChanges: isBlocked || market.query(edited) !== appliedText,
    search: () => apply(edited),
    /**
     * Chooses a group by its kinds. For vehicles, other changes since the last search are dropped, but not the words.
     */
    chooseKinds: (kind: string) => apply({ ...(market.checksAsTyped ? edited : { ...applied, q: edited.q }), kind }),
    clear: () => apply(noFilters(edited.q)),
    dropWords: () => apply({ ...applied, q: '' }),
  };
}

export type MarketSearch = ReturnType<typeof useMarketSearch>;
