/*
 * Draws the search box of a goods list with the buttons below it that change the category or clear
 * the search. Keystrokes reach the reducer as 'typed', which leaves state.q alone, so the list
 * keeps its answer until submitting hands state.typed to onSearch. "Clear search" depends on q,
 * not on the box: it stays while the user types something new, and goes once the list answers an
 * empty search.
 */
import { Button, Row, Stack } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { Dispatch } from 'react';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { SearchRow } from '../../search/SearchRow';
import type { ConsumerVerticalKey } from '../../verticals/consumerVerticalContract';
import { listingPresentation } from './listingPresentations';
import type { ListingsAction, ListingsState } from './listingsState';

interface ListingsSearchProps {
  state: ListingsState;
  dispatch: Dispatch<ListingsAction>;
  presentation: ConsumerVerticalKey;
  /**
   * Gets the text as it stands in the box, untrimmed, or '' from "Clear search".
   */
  onSearch: (text: string) => void;
}

/** The search box, and the ways to other categories. */
export function ListingsSearch({ state, dispatch, presentation, onSearch }: ListingsSearchProps) {
  const navigation = useNavigation<ConsumerNavigation>();
  // With categories, as for HEALTH, one button navigates to their screen and another drops the
  // chosen category. Without them, as for FARM, one button toggles the card of categories in the
  // state.
  const { searchLabel, categories } = listingPresentation(presentation);
  return (
    <Stack gap={3}>
      <SearchRow
        testID="listings-search"
        label={searchLabel}
        value={state.typed}
        onChangeText={(text) => dispatch({ type: 'typed', text })}
        onSubmit={() => onSearch(state.typed)}
        button={{ testID: 'listings-search-submit' }}
      />
      <Row wrap gap={2}>
        {categories ? (
          <Button variant="secondary" size="sm" onPress={() => navigation.navigate(categories.route)}>
            {categories.label}
          </Button>
        ) : (
          <Button
            variant="secondary"
            size="sm"
            icon="grid"
            expanded={state.openCard === 'categories'}
            onPress={() => dispatch({ type: 'categoriesToggled' })}
          >
            {state.openCard === 'categories' ? 'Hide categories' : 'Change category'}
          </Button>
        )}
        {categories && state.categoryId && (
          <Button variant="secondary" size="sm" onPress={() => dispatch({ type: 'categoryChosen' })}>
            {categories.all}
          </Button>
        )}
        {state.q !== '' && (
          <Button variant="secondary" size="sm" about={state.q} onPress={() => onSearch('')}>
            Clear search
          </Button>
        )}
      </Row>
    </Stack>
  );
}
