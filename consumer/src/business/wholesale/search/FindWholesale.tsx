/*
 * Shows the filters for finding wholesale goods or sellers, and under them the results. All state
 * comes from the parent: each choice is dispatched as an event, and the new state decides what
 * shows. Typed words and the running search are separate parts of that state, and the result lists
 * read only the filters of the search.
 */
import { IntoView, Select, Stack, ThemedText, useBackCloses } from '@marevo/ui';
import { SearchRow } from '../../../search/SearchRow';
import { useMarketOptions } from '../../market/useMarketOptions';
import { useOpenBusiness } from '../../page/OpenBusinessContext';
import type { WholesaleProps } from '../wholesaleState';
import { FoundCategories } from './FoundCategories';
import { FoundGoods } from './FoundGoods';
import { FoundWholesalers } from './FoundWholesalers';

/** Finds goods, category by category or by their names, and wholesalers. */
export function FindWholesale({ state, dispatch }: WholesaleProps) {
  const { tab, words, townId, category, wholesaler, searches, offer } = state;
  const { isOpen } = useOpenBusiness();
  // Empty until the options have been read, so "All towns" is the only choice at first.
  const towns = useMarketOptions().data?.cities ?? [];
  const isForGoods = tab !== 'wholesalers';
  // True once the user has left the list of categories on the goods side, by opening a category or
  // by searching. The wholesalers tab never counts as narrowed.
  const isNarrowed = isForGoods && (category !== undefined || state.search.finds !== 'categories');
  // Handles going back only while the business is open, no offer is open and the goods are
  // narrowed. Otherwise it is given `false`.
  useBackCloses(isOpen && !offer && isNarrowed && (() => dispatch({ type: 'tabChosen', tab: 'goods' })));
  return (
    <Stack>
      <Select
        label="Town"
        icon="location"
        searchable={towns.length > MANY_TOWNS}
        options={[{ value: '', label: 'All towns' }, ...towns.map(({ id, name }) => ({ value: id, label: name }))]}
        value={townId}
        onValueChange={(id) => dispatch({ type: 'townChosen', townId: id })}
      />
      <SearchRow
        label={isForGoods ? 'What do you need?' : 'Wholesaler name'}
        value={isForGoods ? words.goods : words.wholesalers}
        onChangeText={(text) => dispatch({ type: 'typed', text })}
        button={{ label: 'Find' }}
        onSubmit={() => dispatch({ type: 'searched' })}
      />
      {category && <ThemedText variant="subheading">{category.name}</ThemedText>}
      {wholesaler && <ThemedText variant="subheading">{wholesaler.name}</ThemedText>}
      {searches > 0 ? (
        <IntoView key={searches}>
          <Found state={state} dispatch={dispatch} />
        </IntoView>
      ) : (
        <Found state={state} dispatch={dispatch} />
      )}
    </Stack>
  );
}

/**
 * The town list can be searched from nine towns on.
 */
const MANY_TOWNS = 8;

/**
 * `search.finds` picks the list and also narrows the type of `filters` to match it. The count of
 * searches is passed on under the name `search`, so that searching again with the same filters
 * makes a new query.
 */
function Found({ state: { search, searches }, dispatch }: WholesaleProps) {
  const of = { search: searches, dispatch };
  if (search.finds === 'categories') return <FoundCategories filters={search.filters} dispatch={dispatch} />;
  if (search.finds === 'wholesalers') return <FoundWholesalers filters={search.filters} {...of} />;
  return <FoundGoods filters={search.filters} {...of} />;
}
