/*
 * Holds the state of one marketplace's search in a reducer and shows either the search with its
 * results or the full listings, within one route. Both views send actions to that reducer, so
 * words and town carry over between them. Changed route parameters are fed in while drawing, and
 * Back closes open listings before it leaves the page.
 */
import { Button, Screen, useStartAtTop } from '@marevo/ui';
import { useReducer } from 'react';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useBackInPage } from '../../navigation/useBackInPage';
import { isActiveConsumerVerticalKey } from '../../verticals/activeVerticals';
import { ListingsContent } from '../listings/ListingsContent';
import { ProductSearch } from './ProductSearch';
import { productSearchState, startProductSearch } from './productSearchState';
import { productSearchWords } from './productSearchWords';

// Must be the same object at each draw: another one would look like a new route.
const NO_PARAMS = {};

/** The search for new goods of one marketplace. All its goods, with their filters, open in the same place. */
export function Browse({ route: { params = NO_PARAMS }, navigation }: ConsumerScreenProps<'Browse'>) {
  const [state, dispatch] = useReducer(productSearchState, params, startProductSearch);
  // Dispatching while drawing makes React draw again at once, before the children show old words.
  // The reducer stores the new `route`, which ends the repetition.
  if (state.route !== params) dispatch({ type: 'routeChanged', route: params });
  const { presentation = 'SHOP' } = params;
  const { title } = productSearchWords(presentation);
  const { listings, cityId } = state;
  useStartAtTop(listings ? 'listings' : 'search');
  useBackInPage(listings !== undefined && (() => dispatch({ type: 'listingsClosed' })));

  if (!isActiveConsumerVerticalKey(presentation)) {
    return (
      <Screen title={title}>
        <Button onPress={() => navigation.navigate('Home')}>Back to Home</Button>
      </Screen>
    );
  }
  // `listings.q` stays as it was at opening. Words typed later go to `state.q`, which the results
  // use once the listings close.
  if (listings) {
    return (
      <Screen title={listings.category ?? title} subtitle="Find products">
        <ListingsContent
          embedded
          initial={{ q: listings.q, isSeen: listings.isSeen, cityId, presentation }}
          onSearchChange={(q) => dispatch({ type: 'listingsSearched', q })}
          onCategoryChange={(category) => dispatch({ type: 'listingsNarrowed', category: category?.name })}
          onTownChange={(town) => dispatch({ type: 'townChosen', cityId: town })}
        />
      </Screen>
    );
  }
  return (
    <Screen title={title}>
      <ProductSearch state={state} dispatch={dispatch} presentation={presentation} />
    </Screen>
  );
}
