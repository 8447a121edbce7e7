/*
 * Sets out the controls over a list of goods and the list itself around one state and one dispatch
 * from the parent. Controls send actions, the new state goes into useListings, and the filters
 * that come back with the goods feed the controls again. What is held here concerns the view:
 * which search was already seen, how often goods were asked for, and whether a town is being
 * chosen. Typed searches and suggested ones pass through the same function.
 */
import { countOf, FoundInView, IntoView, KeptLine, LoadError, Skeleton, Stack, ThemedText, TOKENS } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { type Dispatch, useCallback, useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ListingSearchRow } from '../../api/calls/listings';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { MoreFound } from '../../search/MoreFound';
import { ShoppingArea } from '../../search/towns/ShoppingArea';
import { useSearchAll } from '../../search/useSearchAll';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { BudgetRow } from './BudgetRow';
import { CategoryCard } from './CategoryCard';
import { FilterCard } from './FilterCard';
import { ListingCards } from './ListingCards';
import { ListingsSearch } from './ListingsSearch';
import { type ListingsAction, type ListingsState, searchWords } from './listingsState';
import { NothingMatches } from './NothingMatches';
import { QuickChoices } from './QuickChoices';
import { priceFilterOf } from './quickBudget';
import { useListings } from './useListings';

interface ListingsPageProps {
  state: ListingsState;
  dispatch: Dispatch<ListingsAction>;
  presentation: ConsumerVerticalKey;
  /** The user has just seen what the first search finds: it need not come into view. */
  isSeen?: boolean;
  onSearchChange?: (q: string) => void;
}

/** The controls over a list of goods, and the list. */
export function ListingsPage({ state, dispatch, presentation, isSeen, onSearchChange }: ListingsPageProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  const list = useListings(state, presentation);
  const { applied, openCard, categoryId, cityId } = state;
  // The budget row depends on a price filter among the offered ones, so it is absent until a page
  // has brought them.
  const price = priceFilterOf(list.offered?.filters);

  // Counts submitted searches, so that the same words sent again get a new name below and their
  // goods come into view once more. As the key of ShoppingArea, the count also makes that part
  // start afresh with each search.
  const [searches, searchAgain] = useReducer((count: number) => count + 1, 0);
  /** Counts taps on "Show products": they close the long card above, which would leave the page amid the goods. */
  const [shows, showGoods] = useReducer((count: number) => count + 1, 0);
  /** Names the search: the first goods of each new one come into view. */
  const search = state.q || categoryId ? `${state.q} ${categoryId} ${cityId} ${searches}` : undefined;
  // Names the search whose goods the user already knows. While it equals the current name,
  // FoundInView gets no search and has nothing to bring into view.
  const [seen, setSeen] = useState(isSeen ? search : undefined);
  // Setting state during a draw makes React draw again at once with the new value. The name is
  // dropped for good, so going back to the first category or town counts as a new search.
  if (seen && seen !== search) setSeen(undefined);
  const [isChoosingTown, setChoosingTown] = useState(false);
  const submitSearch = (text: string) => {
    const q = searchWords(text);
    searchAgain();
    // A search closes the categories, since the user waits for the goods below them.
    if (q && openCard === 'categories') dispatch({ type: 'categoriesToggled' });
    // The same words would leave q as it is, so the list is told directly to read again. The
    // parent isn't called, since onSearchChange reports changes.
    if (q === state.q) return list.readAgain();
    dispatch({ type: 'searched', text });
    onSearchChange?.(q);
  };
  // Must stay the same function from draw to draw, because the pairs of cards are memoised with
  // it: a new one would draw all pairs on screen again. It changes only with the navigation or the
  // marketplace.
  const openListing = useCallback(
    ({ product_id: productId, merchant_product_id: merchantProductId }: ListingSearchRow) => {
      // The product screen is told the marketplace for health and farm goods; for the others the
      // parameter is left out entirely.
      const own = presentation === 'HEALTH' || presentation === 'FARM' ? { presentation } : {};
      navigation.navigate('ProductDetail', { productId, merchantProductId, ...own });
    },
    [navigation, presentation],
  );

  const allMarkets = useSearchAll(state.q, cityId);
  // An action without a category takes the choice back while the words stay. With both words and a
  // category set, this step is offered before the wider one over all markets.
  const allCategories = { label: 'Search all categories', onPress: () => dispatch({ type: 'categoryChosen' }) };

  // Made once for two places: above the goods, unless it is the next page that is missing, and
  // inside MoreFound. With rows on screen it turns compact, since the goods remain the main thing.
  const problem = list.error && (
    <LoadError
      testID="listings-error"
      title={list.errorTitle}
      error={list.error}
      onRetry={list.tryAgain}
      retrying={list.isReading}
      compact={list.rows.length > 0}
    />
  );

  return (
    <Stack>
      <ShoppingArea
        key={searches}
        value={cityId}
        onChange={(town) => dispatch({ type: 'townChosen', cityId: town })}
        onChoosing={setChoosingTown}
      />
      <ListingsSearch state={state} dispatch={dispatch} presentation={presentation} onSearch={submitSearch} />
      {openCard === 'categories' && (
        <CategoryCard
          presentation={presentation}
          path={state.drilled}
          onDrill={(path) => dispatch({ type: 'drilled', path })}
          onChoose={(category) => dispatch({ type: 'categoryChosen', category })}
        />
      )}
      {price && (
        <BudgetRow
          price={price}
          values={applied.values}
          onChange={(values) => dispatch({ type: 'valuesApplied', values })}
        />
      )}
      <QuickChoices state={state} dispatch={dispatch} offered={list.offered} />
      {openCard === 'filters' && (
        <FilterCard
          offered={list.offered}
          applied={applied}
          pending={state.pending}
          onChange={(change) => dispatch({ type: 'pendingChanged', change })}
          onApply={(values) => {
            // React draws both updates together, so the card closes and the goods come into view
            // in one step.
            dispatch({ type: 'pendingApplied', values });
            showGoods();
          }}
        />
      )}
      {!list.isMoreMissing && problem}
      {list.isLoading && (
        <View accessible aria-busy accessibilityLabel="Loading" style={styles.loading}>
          {['1', '2', '3'].map((one) => (
            <Skeleton key={one} height={84} radius={TOKENS.radius.lg} />
          ))}
        </View>
      )}
      <IntoView on={shows} reach={FIRST_ROW}>
        <Stack>
          {list.total !== undefined && <ThemedText variant="subheading">{countOf(list.total, 'result')}</ThemedText>}
          <FoundInView
            search={search === seen ? undefined : search}
            isFound={list.isEmpty || list.rows.length > 0}
            isEmpty={list.isEmpty}
            isChoosing={openCard !== undefined || isChoosingTown}
          >
            {list.isEmpty ? (
              <NothingMatches
                isHealth={presentation === 'HEALTH'}
                q={state.q}
                hasFilters={Object.keys(applied.values).length > 0}
                onSearch={submitSearch}
                onClear={() => dispatch({ type: 'choicesCleared' })}
                wider={state.q && categoryId ? allCategories : allMarkets}
              />
            ) : (
              <ListingCards rows={list.rows} onOpen={openListing} />
            )}
          </FoundInView>
        </Stack>
      </IntoView>
      <MoreFound list={list} problem={problem} label="Show more" />
      <KeptLine>{list.isWaiting && 'Waiting for a connection.'}</KeptLine>
    </Stack>
  );
}

/** The height of the number of goods, and of the first ones with picture, name and price. */
const FIRST_ROW = 400;

const styles = StyleSheet.create({ loading: { gap: TOKENS.space[3] } });
