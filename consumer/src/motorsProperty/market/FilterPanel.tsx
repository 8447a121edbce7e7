/*
 * Edits the filters of the next search. The fields write partial changes to `state.edited`, and
 * they count once `search.search` applies them. `SortChoice` and `MoreFilters` are separate parts,
 * which each market places among the children it passes in. All values live in the market's state,
 * so folding the panel or a part of it loses nothing.
 */
import { AmountInput, Button, Card, Row, Stack, useBackCloses } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ShoppingArea } from '../../search/towns/ShoppingArea';
import { AssetAreaPicker } from '../AssetAreaPicker';
import { ChoiceRow } from './ChoiceRow';
import type { MarketFilters } from './marketState';
import type { MarketSearch } from './useMarketSearch';

const MILLION = 1_000_000;

const SORTS = [
  ['', 'Recommended'],
  ['price_asc', 'Lowest price'],
  ['price_desc', 'Highest price'],
] as const;

interface FilterPanelProps {
  search: MarketSearch;
  /** The filters that only one market has. */
  children: ReactNode;
}

/** The filters. They count from the next search on. */
export function FilterPanel({ search, children }: FilterPanelProps) {
  const { market, state, dispatch, isBlocked } = search;
  // A town and a district exclude each other: each picker clears the other's value in the same
  // change, so a search isn't narrowed by both.
  const { maxPrice, cityId, district } = state.edited;
  const edit = (change: Partial<MarketFilters>) => dispatch({ type: 'edited', change });
  // The way back folds the panel instead of leaving the screen. A screen beneath another one can
  // stay mounted, so without the check for focus it could take the key from the one on top.
  useBackCloses(useIsFocused() && (() => dispatch({ type: 'toggled', part: 'filters' })));
  // A budget of 5000000 becomes the value `5000000` with the label `5m UGX`. It is text because
  // the amount field shares the same `maxPrice`; a chip is marked only while that text equals its
  // value.
  const picks = market.budgets.map((budget) => [String(budget), `${budget / MILLION}m UGX`] as const);
  return (
    <Card>
      <Stack>
        <ChoiceRow
          title="Maximum price"
          choices={[['', 'Any price'], ...picks]}
          value={maxPrice}
          onChange={(price) => edit({ maxPrice: price })}
        />
        <AmountInput
          isGiven
          label="Or enter maximum price (UGX)"
          placeholder="e.g. 13,500,000"
          value={maxPrice}
          onChange={(typed) => edit({ maxPrice: typed })}
          error={isBlocked ? market.problem(state.edited) : undefined}
        />
        <ShoppingArea value={cityId} onChange={(town) => edit({ cityId: town, district: '' })} />
        <Stack gap={2}>
          <AssetAreaPicker
            label="Or choose another district"
            value={district}
            onChange={(name) => edit({ district: name, cityId: undefined })}
          />
          {district !== '' && (
            <Button variant="secondary" size="sm" onPress={() => edit({ district: '' })}>
              Clear district
            </Button>
          )}
        </Stack>
        {children}
        <Row gap={2} evenButtons>
          <Button disabled={isBlocked} onPress={search.search}>{`Show ${market.words.things}`}</Button>
          <Button variant="secondary" testID="asset-clear-choices" onPress={search.clear}>
            Clear filters
          </Button>
        </Row>
      </Stack>
    </Card>
  );
}

/** The order of the results. */
export const SortChoice = ({ search: { state, dispatch } }: { search: MarketSearch }) => (
  <ChoiceRow
    title="Sort by"
    choices={SORTS}
    value={state.edited.sort}
    onChange={(sort) => dispatch({ type: 'edited', change: { sort } })}
  />
);

/** Filters that few people need: folded away until they are asked for. */
export function MoreFilters({ search, children }: { search: MarketSearch; children: ReactNode }) {
  const { market, state, dispatch } = search;
  // This flag is kept in the market's state because folding the panel unmounts this component, and
  // a local flag would be lost with it.
  const isOpen = state.open.moreFilters;
  return (
    <>
      <Button
        variant="secondary"
        size="sm"
        expanded={isOpen}
        trailingIcon={isOpen ? 'chevron-up' : 'chevron-down'}
        onPress={() => dispatch({ type: 'toggled', part: 'moreFilters' })}
      >
        {isOpen ? market.words.lessFilters : market.words.moreFilters}
      </Button>
      {isOpen && children}
    </>
  );
}
