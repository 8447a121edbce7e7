/*
 * Puts together the search for property from the same parts as the one for vehicles, with another
 * market definition. The groups are always in view, and choosing one also applies the edited
 * filters. A budget that makes no sense blocks this search: the groups and the search buttons are
 * disabled, and no property is read until it is corrected or cleared. The rows of buttons around
 * the results lead to other screens and leave the search alone.
 */
import { Button, InlineAlert, Row, Screen } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { isAssistedCommerce } from '../../api/clientSession';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { isRouteOpen } from '../../session/isRouteOpen';
import { TENURE_CHOICES } from '../propertyWords';
import { ChoiceRow } from './ChoiceRow';
import { FilterBar } from './FilterBar';
import { FilterPanel, MoreFilters, SortChoice } from './FilterPanel';
import { GroupGrid } from './GroupGrid';
import { MarketResults } from './MarketResults';
import { PROPERTY_MARKET } from './markets';
import { SearchAlert } from './SearchAlert';
import { type MarketOpening, useMarketSearch } from './useMarketSearch';
import { WordsField } from './WordsField';

/** The search for land and buildings. */
export function PropertyMarket(opening: MarketOpening) {
  const search = useMarketSearch(PROPERTY_MARKET, opening);
  const { state, dispatch, hasChanges, isBlocked } = search;
  // Decides the place of `OwnProperty`, which is drawn exactly once: above the groups or below the
  // results.
  const isAssisted = isAssistedCommerce();
  // A tap on the applied group passes an empty kind, which drops the group and keeps the rest:
  // Houses within 10m UGX becomes a search by `max_price=10000000` alone. While the search is
  // blocked, the warning asks for a valid budget, since the usual advice to tap Search would lead
  // to a disabled button.
  return (
    <Screen title="Marevo Property" subtitle="Land and buildings for sale" testID="assets-property">
      <WordsField search={search} />
      {isAssisted && <OwnProperty />}
      <GroupGrid
        search={search}
        onChoose={({ kinds }) => search.chooseKinds(kinds === state.applied.kind ? '' : kinds)}
      />
      <FilterBar search={search} />
      {state.open.filters && (
        <FilterPanel search={search}>
          <MoreFilters search={search}>
            <ChoiceRow
              title="Land ownership type"
              choices={TENURE_CHOICES}
              value={state.edited.tenure}
              onChange={(tenure) => dispatch({ type: 'edited', change: { tenure } })}
            />
            <SortChoice search={search} />
          </MoreFilters>
        </FilterPanel>
      )}
      {hasChanges && (
        <InlineAlert tone="warning">
          {isBlocked ? 'Choose a valid budget first.' : PROPERTY_MARKET.words.hasChanges}
        </InlineAlert>
      )}
      <MarketResults search={search} />
      <SearchAlert search={search} />
      {!isAssisted && <OwnProperty />}
      {isRouteOpen('AssetProfessionals') && isRouteOpen('Assistant') && <OtherWays />}
    </Screen>
  );
}

/**
 * The way to the customer's own property. Agents have it at the top: they would hardly look for it below all results.
 */
function OwnProperty() {
  const navigation = useNavigation<ConsumerNavigation>();
  return (
    <Row gap={2} evenButtons>
      <Button variant="secondary" onPress={() => navigation.navigate('AssetSell', { vertical: 'PROPERTY' })}>
        Sell property
      </Button>
      <Button variant="secondary" onPress={() => navigation.navigate('AssetWorkspace', { vertical: 'PROPERTY' })}>
        My properties
      </Button>
    </Row>
  );
}

/**
 * Has one button for each of two routes and checks neither, so the caller draws it only if both
 * are open.
 */
function OtherWays() {
  const navigation = useNavigation<ConsumerNavigation>();
  return (
    <Row gap={2} evenButtons>
      <Button
        variant="secondary"
        testID="pro-entry-property"
        onPress={() => navigation.navigate('AssetProfessionals', { vertical: 'PROPERTY' })}
      >
        Property services
      </Button>
      <Button variant="secondary" icon="assistant" onPress={() => navigation.navigate('Assistant')}>
        Chat with Marevo AI
      </Button>
    </Row>
  );
}
