/*
 * Joins the search field, the town choice and either the results or the categories, depending on
 * whether there are words to search for. Typing changes just the field; submitting moves the words
 * into `q`, which forms the query, and into the route's parameters. Browse then reports those
 * changed parameters to the same reducer, which recognises its own words and keeps the search
 * marked as made here. That mark decides whether Back clears the search or leaves the page.
 */
import { Button, Row, Stack, useBackCloses } from '@marevo/ui';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { type Dispatch, useReducer, useState } from 'react';
import { CatalogueHome } from '../../catalogue/categories/CategoryGrid';
import type { ConsumerNavigation, ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { SearchRow } from '../../search/SearchRow';
import { ShoppingArea } from '../../search/towns/ShoppingArea';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { automotivePartsQuery } from '../goodsQueries';
import { productSearchQuery } from '../productSearchQuery';
import { searchText } from '../searchText';
import { useRefreshOnReconnect } from '../useRefreshOnReconnect';
import { FoundProducts } from './FoundProducts';
import type { ProductSearchAction, ProductSearchState } from './productSearchState';
import { productSearchWords } from './productSearchWords';

interface ProductSearchProps {
  state: ProductSearchState;
  dispatch: Dispatch<ProductSearchAction>;
  presentation: ConsumerVerticalKey;
}

/** The search row with what was found, or with the categories while nothing is searched. */
export function ProductSearch({ state, dispatch, presentation }: ProductSearchProps) {
  const navigation = useNavigation<ConsumerScreenProps<'Browse'>['navigation']>();
  useRefreshOnReconnect();
  const { typed, q, isOwnSearch, cityId } = state;
  const isSearching = q !== '';
  // The hook runs in any case, as React requires, but sends nothing while there are no words.
  const found = useQuery({ ...productSearchQuery(presentation, q, cityId), enabled: isSearching });

  // Kept here because the town chooser reports it and the results, its sibling, need it.
  const [isChoosingTown, setChoosingTown] = useState(false);
  // Counts submissions, also of unchanged words. As the `key` of `ShoppingArea` it mounts that
  // part afresh for each search, dropping whatever state it held.
  const [searches, searchAgain] = useReducer((count: number) => count + 1, 0);
  const search = (text: string) => {
    searchAgain();
    // Unchanged words give the same query key, so nothing would load by itself: a second `rice`
    // needs this refetch. New words load through their new key. The `idle` test avoids asking
    // again while a request runs or is paused.
    if (text !== '' && text === q && found.fetchStatus === 'idle') void found.refetch();
    dispatch({ type: 'searched', q: text });
    // Puts the search on the route without a new history step. An empty text becomes `undefined`,
    // so that the route then carries no words.
    navigation.setParams({ q: text || undefined, cityId });
  };
  // `setParams` merges, so the town stays on the route and in the state.
  const clear = () => {
    dispatch({ type: 'searched', q: '' });
    navigation.setParams({ q: undefined });
    if (presentation === 'BUILD') navigation.navigate('Build');
  };
  // Not for building materials: their categories are on another page, and the user may not have come from there.
  useBackCloses(useIsFocused() && isOwnSearch && presentation !== 'BUILD' && clear);
  // Leaves `typed` and `q` alone, which is why the former results are there again when the
  // listings close.
  const openListings = (words: string, isSeen = false) => dispatch({ type: 'listingsOpened', q: words, isSeen });

  return (
    <Stack>
      <SearchRow
        id="search"
        label="Search products"
        placeholder={productSearchWords(presentation).examples}
        value={typed}
        onChangeText={(text) => dispatch({ type: 'typed', text })}
        onSubmit={() => search(searchText(typed))}
        button={{ disabled: typed.trim() === '', testID: 'browse-search' }}
      />
      {presentation === 'SHOP' && automotivePartsQuery(q) && (
        <Button
          variant="secondary"
          onPress={() => navigation.navigate('AssetMarket', { vertical: 'MOTORS', motorSection: 'parts', q, cityId })}
        >
          Find spare parts in Motors
        </Button>
      )}
      <Row wrap gap={2} align="flex-start">
        {isSearching ? (
          <>
            <ShoppingArea
              key={searches}
              value={cityId}
              onChange={(town) => dispatch({ type: 'townChosen', cityId: town })}
              onChoosing={setChoosingTown}
            />
            <Button variant="secondary" size="sm" icon="close" about={q} testID="browse-clear-search" onPress={clear}>
              Clear search
            </Button>
          </>
        ) : (
          <Button
            variant="secondary"
            size="sm"
            icon="filter"
            testID="browse-all-filters"
            onPress={() => openListings('')}
          >
            All products
          </Button>
        )}
      </Row>
      {isSearching ? (
        <FoundProducts
          q={q}
          presentation={presentation}
          cityId={cityId}
          found={found}
          searches={searches}
          isChoosing={isChoosingTown}
          onSearch={search}
          onMore={(isSeen) => openListings(q, isSeen)}
        />
      ) : (
        <Categories presentation={presentation} />
      )}
    </Stack>
  );
}

/**
 * Stands in for results before a search. `BUILD` and `MOTORS` have their categories on other pages
 * and get a button leading there; other marketplaces show the catalogue in place.
 */
function Categories({ presentation }: Pick<ProductSearchProps, 'presentation'>) {
  const navigation = useNavigation<ConsumerNavigation>();
  if (presentation === 'BUILD')
    return <Button onPress={() => navigation.navigate('Build')}>Building categories</Button>;
  if (presentation === 'MOTORS') {
    return <Button onPress={() => navigation.navigate('AssetMarket', { vertical: 'MOTORS' })}>Marevo Motors</Button>;
  }
  return <CatalogueHome />;
}
