/*
 * Holds the whole state of buying in one reducer and draws one of three views from it: saved
 * things, the search in a chosen marketplace, or the choice of marketplaces. The views change
 * nothing themselves but send events to `dispatch`. An event that sets `search` lets the query
 * below run, and its result goes down to `MarketSearch`. The options and the favourites have to be
 * read before any view appears.
 */
import { Stack, Tabs, ThemedText } from '@marevo/ui';
import { useReducer } from 'react';
import { browseBusiness } from '../../api/calls/businessMarket';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { useBusinessQuery } from '../page/useBusinessQuery';
import { MarketSearch } from './MarketSearch';
import { marketState, START } from './marketState';
import { OpenedReads } from './OpenedReads';
import { PlacesToBuy } from './PlacesToBuy';
import { SavedThings } from './SavedThings';
import { useFavourites } from './useFavourites';
import { useMarketOptions } from './useMarketOptions';

/** Where a business finds things in all marketplaces, compares them and keeps them for later. */
export function BusinessMarketplace() {
  // State and query live above the tabs, so a look at the saved things loses nothing: `savedShown`
  // leaves `kind`, `search` and `compared` as they are.
  const [state, dispatch] = useReducer(marketState, START);
  const { showsSaved, kind, search, searches } = state;
  const { permissions } = useOpenBusiness();
  // The count in the name tells a repeated search from the one before: the same query sent twice
  // is named with 1, then with 2.
  const found = useBusinessQuery({
    name: ['market-search', searches, search],
    // `search` is undefined until something is asked for. The fallback only gives the call a
    // complete query then, while `isWanted` is false.
    read: (businessId) => browseBusiness(businessId, search ?? { kind: 'SHOP' }),
    isWanted: search !== undefined,
    isKept: true,
  });
  return (
    <OpenedReads
      first={useMarketOptions()}
      second={useFavourites()}
      waiting="Getting places to buy…"
      failed="Could not open buying. Try again."
    >
      {(options, { items }) => (
        <Stack>
          <ThemedText variant="bodySmall" tone="muted">
            Find and save things for your business.
            {permissions.includes('purchasing.request') &&
              ' To buy what a shop sells, save it, then ask under "Buying and money".'}
          </ThemedText>
          <Tabs
            accessibilityLabel="Find things"
            tabs={[
              { key: 'find', label: 'Find things' },
              { key: 'saved', label: `Saved things (${items.length})` },
            ]}
            active={showsSaved ? 'saved' : 'find'}
            onChange={(key) => dispatch({ type: 'savedShown', showsSaved: key === 'saved' })}
          />
          {showsSaved ? (
            <SavedThings favourites={items} dispatch={dispatch} />
          ) : kind ? (
            <MarketSearch kind={kind} options={options} state={state} found={found} dispatch={dispatch} />
          ) : (
            <PlacesToBuy options={options} dispatch={dispatch} />
          )}
        </Stack>
      )}
    </OpenedReads>
  );
}
