/*
 * Lays out the second-hand search page and connects its parts. The route parameters are the source
 * of truth: the search box, town picker and filters call back into change, the route is updated,
 * and the new values form another search for useUsedListings. Local state covers just what is not
 * worth a place in the route, such as open panels and the number of searches. Leaving a category
 * navigates instead of changing the parameters.
 */
import { Button, Row, Screen, Stack, ThemedText, useBackCloses } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useReducer, useState } from 'react';
import { CategoryGrid } from '../../catalogue/categories/CategoryGrid';
import { automotivePartsQuery } from '../../discovery/goodsQueries';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import type { ConsumerRouteParams } from '../../navigation/routes';
import { ShoppingArea } from '../../search/towns/ShoppingArea';
import { UsedFilters } from './UsedFilters';
import { UsedResults } from './UsedResults';
import { UsedSearchBox } from './UsedSearchBox';
import { usedScope, usedWords } from './usedSearch';
import { useUsedListings } from './useUsedListings';

/** Finds what people sell. What is searched for and chosen stands in the route. */
export function UsedContent({ route: { params = {} }, navigation }: ConsumerScreenProps<'Used'>) {
  const { q = '', cityId, condition, maxPrice, categoryId, title } = params;
  const limits = { cityId, condition, maxPrice };
  const choices = { q, ...limits };
  const isFiltered = condition !== undefined || maxPrice !== undefined;
  // A condition in the route opens the filters at the start, but a price alone leaves them folded,
  // shown as "Filters (on)". The value is used at mount only, so later route changes do not fold
  // or unfold them.
  const [isFiltering, setFiltering] = useState(condition !== undefined);
  /** The filters were opened here, and nothing was searched for since. */
  const [isChoosing, setChoosing] = useState(false);
  const [isChoosingTown, setChoosingTown] = useState(false);
  const scope = usedScope(params);
  // The choices are spread last, so the words, town, condition and price are those of the route
  // even if the scope has fields of the same name.
  const list = useUsedListings({ ...scope, ...choices });
  const words = usedWords(scope, title);
  const isMarket = scope.presentation === 'MARKET';

  // setParams merges, so what is not named stays. To remove a parameter it must be passed as
  // undefined.
  const change = (part: ConsumerRouteParams['Used']) => navigation.setParams(part);
  // Counts the searches submitted on this screen. The count remounts ShoppingArea through its key,
  // marks a repeated search as new for the results, and tells whether Back may clear the words.
  const [searches, searchAgain] = useReducer((count: number) => count + 1, 0);
  const search = (text: string) => {
    searchAgain();
    setChoosing(false);
    // The same words would leave the query key as it is and cause no read, so the list is told to
    // read again.
    if (text === q) list.readAgain();
    else change({ q: text || undefined });
  };
  const clearSearch = () => change({ q: undefined });
  // Back clears the search. If another screen has made it, Back leads to that screen.
  useBackCloses(useIsFocused() && q !== '' && searches > 0 && clearSearch);
  // Folding and choosing change together here, but a search ends just the choosing: the filters
  // stay open while the results may come into view.
  const showFilters = (isShown: boolean) => {
    setFiltering(isShown);
    setChoosing(isShown);
  };
  const clearFilters = () => {
    // Words, town and category are left standing; only the two filters go.
    change({ condition: undefined, maxPrice: undefined });
    showFilters(false);
  };

  /** The same search in all categories: of all parts, or of all that people sell. */
  const leaveCategory = () =>
    navigation.navigate('Used', {
      q: q || undefined,
      ...limits,
      presentation: isMarket ? undefined : 'MOTORS',
    });

  return (
    <Screen title={words.title} subtitle="Buy from other people. Collect at a pickup point.">
      <Stack gap={3}>
        <UsedSearchBox q={q} label={words.searchLabel} placeholder={words.placeholder} onSearch={search} />
        <ShoppingArea
          key={searches}
          value={cityId}
          onChange={(chosen) => change({ cityId: chosen })}
          onChoosing={setChoosingTown}
        />
        {isMarket && automotivePartsQuery(q) && (
          <Button
            onPress={() => navigation.navigate('AssetMarket', { vertical: 'MOTORS', motorSection: 'parts', q, cityId })}
          >
            Find spare parts in Motors
          </Button>
        )}
        <Row wrap gap={2}>
          {q !== '' && (
            <Button variant="secondary" size="sm" about={q} onPress={clearSearch}>
              Clear search
            </Button>
          )}
          {categoryId && (
            <Button variant="secondary" size="sm" icon={q ? 'search' : 'grid'} onPress={leaveCategory}>
              {q ? 'Search all categories' : 'All categories'}
            </Button>
          )}
          <Button variant="secondary" size="sm" icon="cart" onPress={() => navigation.navigate('UsedCheckout')}>
            My basket
          </Button>
          <Button variant="secondary" size="sm" expanded={isFiltering} onPress={() => showFilters(!isFiltering)}>
            {isFiltering ? 'Hide filters' : isFiltered ? 'Filters (on)' : 'Filter items'}
          </Button>
        </Row>
      </Stack>
      {isFiltering && <UsedFilters choices={choices} onChange={change} onClear={clearFilters} />}
      {isMarket && !q && !categoryId && <CategoryGrid channel="C2C" {...limits} />}
      <Stack gap={1}>
        <ThemedText variant="heading">{q ? `Results for "${q}"` : 'Items for sale'}</ThemedText>
        {q && categoryId && <ThemedText tone="muted">{`Only in ${title ?? 'this category'}.`}</ThemedText>}
      </Stack>
      <UsedResults
        list={list}
        choices={choices}
        categoryId={categoryId}
        searches={searches}
        isChoosing={isChoosing || isChoosingTown}
      />
    </Screen>
  );
}
