/*
 * Puts together the search for vehicles. `useMarketSearch` owns the state, and the parts share its
 * `search` object: fields change `edited`, a search turns that into `applied`, and the results
 * follow `applied`. The types, the filters and the further filters are folded by flags in
 * `state.open`. What only vehicles have goes into `FilterPanel` as children.
 */
import { AnswerAlert, Button, InlineAlert, Screen, TextInput } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { VEHICLE_CHOICES, vehicleChoiceLabel } from '../vehicleWords';
import { ChoiceRow } from './ChoiceRow';
import { FilterBar } from './FilterBar';
import { FilterPanel, MoreFilters, SortChoice } from './FilterPanel';
import { GroupGrid } from './GroupGrid';
import { MarketResults } from './MarketResults';
import type { MarketFilters } from './marketState';
import { VEHICLE_MARKET } from './markets';
import { SearchAlert } from './SearchAlert';
import { type MarketOpening, type MarketSearch, useMarketSearch } from './useMarketSearch';
import { WordsField } from './WordsField';

/** The search for vehicles. */
export function MotorsMarket(opening: MarketOpening) {
  // The home page is the same route with other parameters. `push` adds a screen for it, so the way
  // back leads to this search again.
  const navigation = useNavigation<ConsumerNavigation>();
  const search = useMarketSearch(VEHICLE_MARKET, opening);
  const { state, dispatch, hasChanges } = search;
  // `refusals` is the key of the alert below: a new count mounts it again even if the words of the
  // problem are the same.
  const { open, applied, problem, refusals } = state;
  const toggleGroups = () => dispatch({ type: 'toggled', part: 'groups' });
  // Found by the applied kind, so the button names the type that the results are of; without a
  // match it asks to choose one.
  const group = VEHICLE_MARKET.groups.find(({ kinds }) => kinds === applied.kind);
  return (
    <Screen
      title="Vehicles"
      testID="assets-motors"
      actions={
        <Button
          variant="secondary"
          size="sm"
          icon="category-auto"
          onPress={() => navigation.push('AssetMarket', { vertical: 'MOTORS', motorSection: 'home' })}
        >
          Motors home
        </Button>
      }
    >
      <WordsField search={search} />
      <Button variant="secondary" size="sm" testID="motor-choose-type" expanded={open.groups} onPress={toggleGroups}>
        {open.groups ? 'Hide vehicle types' : group ? `Change vehicle type: ${group.label}` : 'Choose vehicle type'}
      </Button>
      {open.groups && (
        <GroupGrid
          search={search}
          onChoose={({ kinds }) => {
            // This searches at once and drops the other edited changes: after `5m UGX`, a tap on
            // Cars searches by the kind alone. A tap on the chosen type keeps it; the way out is
            // the button for all vehicles in the filter bar.
            search.chooseKinds(kinds);
            // The grid is drawn only while it is open, so this toggle closes it.
            toggleGroups();
          }}
        />
      )}
      <FilterBar search={search} />
      {open.filters && (
        <FilterPanel search={search}>
          <SortChoice search={search} />
          <MoreFilters search={search}>
            <VehicleFilters search={search} />
          </MoreFilters>
          {problem && (
            <AnswerAlert key={refusals} tone="warning">
              {problem}
            </AnswerAlert>
          )}
        </FilterPanel>
      )}
      {hasChanges && <InlineAlert tone="warning">{VEHICLE_MARKET.words.hasChanges}</InlineAlert>}
      <MarketResults search={search} />
      <SearchAlert search={search} />
    </Screen>
  );
}

function VehicleFilters({ search: { state, dispatch } }: { search: MarketSearch }) {
  // These are the edited values, which don't touch the results yet. The year is passed on as it
  // was typed, with no check here.
  const { importStatus, minYear, fuel, transmission } = state.edited;
  const edit = (change: Partial<MarketFilters>) => dispatch({ type: 'edited', change });
  return (
    <>
      <ChoiceRow
        title="Where was it used?"
        choices={choices(VEHICLE_CHOICES.import_status)}
        value={importStatus}
        onChange={(value) => edit({ importStatus: value })}
      />
      <TextInput
        label="Year made (or newer)"
        placeholder="e.g. 2010"
        inputMode="numeric"
        value={minYear ?? ''}
        onChangeText={(typed) => edit({ minYear: typed })}
      />
      <ChoiceRow
        title="Fuel"
        choices={choices(VEHICLE_CHOICES.fuel_type)}
        value={fuel}
        onChange={(value) => edit({ fuel: value })}
      />
      <ChoiceRow
        title="Gearbox"
        choices={choices(VEHICLE_CHOICES.transmission)}
        value={transmission}
        onChange={(value) => edit({ transmission: value })}
      />
    </>
  );
}

/**
 * The empty first entry removes the filter, and a value without a label is shown as it is. `as
 * const` keeps the entries pairs, as `ChoiceRow` requires. The function can stand below its use
 * because it is called only while drawing, when the module has loaded.
 */
const choices = (values: readonly string[]) => [
  ['', 'Any'] as const,
  ...values.map((value) => [value, vehicleChoiceLabel(value) ?? value] as const),
];
