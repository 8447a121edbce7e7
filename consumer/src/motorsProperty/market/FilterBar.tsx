/*
 * Draws the row between the search fields and the results: a way back to all kinds, the button
 * that folds the filters, and a line on the applied ones. The panel itself is drawn by the
 * market's screen, which reads the same `open.filters`.
 */
import { Button, Row, Stack, ThemedText } from '@marevo/ui';
import type { MarketSearch } from './useMarketSearch';

/** Opens the filters, and names those that the results are searched by. */
export function FilterBar({ search }: { search: MarketSearch }) {
  const { market, state, dispatch, isBlocked } = search;
  const { words } = market;
  // The applied kind must equal a group's kinds exactly, or there is no button back to all.
  const isGroup = market.groups.some(({ kinds }) => kinds === state.applied.kind);
  // A price that is typed but not yet searched by isn't named here.
  const summary = market.summary(state.applied).join(' · ');
  return (
    <Stack gap={2}>
      <Row wrap gap={2}>
        {isGroup && (
          <Button variant="secondary" size="sm" disabled={isBlocked} onPress={() => search.chooseKinds('')}>
            {words.all}
          </Button>
        )}
        <Button
          variant="secondary"
          size="sm"
          icon="sliders"
          testID="asset-more-choices"
          expanded={state.open.filters}
          onPress={() => dispatch({ type: 'toggled', part: 'filters' })}
        >
          {state.open.filters ? 'Hide filters' : words.openFilters}
        </Button>
      </Row>
      {summary !== '' && <ThemedText tone="muted">{summary}</ThemedText>}
    </Stack>
  );
}
