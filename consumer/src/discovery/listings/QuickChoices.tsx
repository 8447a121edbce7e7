/*
 * Draws the row of shortcuts above the full set of filters: two sort chips, the button for the
 * card of filters, and "Clear choices". It keeps no state: what is applied comes in from the
 * reducer's state, and each tap goes back as an action.
 */
import { Button, Row } from '@marevo/ui';
import type { Dispatch } from 'react';
import type { ListingSearchPage } from '../../api/calls/listings';
import { Chip } from '../../search/Chip';
import { BEST_MATCH, type ListingsAction, type ListingsState } from './listingsState';
import { shoppingSortLabel } from './shoppingSortLabel';

/**
 * Both must be on offer or neither chip is drawn, as a single order leaves nothing to choose
 * between.
 */
const QUICK_SORTS = [BEST_MATCH, 'PRICE_ASC'];

interface QuickChoicesProps {
  state: ListingsState;
  dispatch: Dispatch<ListingsAction>;
  /** None until the first page has come. */
  offered?: Pick<ListingSearchPage, 'sorts'>;
}

/** The two sort orders that most people want, and the way to all other choices. */
export function QuickChoices({ state: { applied, openCard }, dispatch, offered }: QuickChoicesProps) {
  const sorts = (offered?.sorts ?? []).filter(({ value }) => QUICK_SORTS.includes(value));
  // Counts keys, so a price with both bounds, min and max, adds 2.
  const count = Object.keys(applied.values).length;
  const hasChoices = count > 0 || applied.sort !== BEST_MATCH;
  const isOpen = openCard === 'filters';
  const more = count > 0 ? `More choices (${count})` : 'More choices';
  // Before the first page the row still appears if there is a card to close or a choice to clear.
  if (!offered && !isOpen && !hasChoices) return null;
  return (
    <Row wrap gap={2}>
      {sorts.length === QUICK_SORTS.length &&
        sorts.map(({ value, label }) => (
          <Chip
            key={value}
            label={shoppingSortLabel(value, label)}
            selected={value === applied.sort}
            onPress={() => dispatch({ type: 'sortApplied', sort: value })}
          />
        ))}
      {(offered || isOpen) && (
        <Button
          variant="secondary"
          size="sm"
          icon="sliders"
          expanded={isOpen}
          onPress={() => dispatch({ type: 'filtersToggled' })}
        >
          {isOpen ? 'Close choices' : more}
        </Button>
      )}
      {hasChoices && (
        <Button variant="secondary" size="sm" onPress={() => dispatch({ type: 'choicesCleared' })}>
          Clear choices
        </Button>
      )}
    </Row>
  );
}
