/*
 * Holds the customer's choices for a category and ties the search field, controls, offers and
 * filter drawer to them. Changed choices go through one function into the results hook, whose
 * state decides between the list and a message. Filters are edited in a separate draft, which
 * reaches the choices only when it is applied; the drawer is open as long as a draft exists. The
 * list's ref and the place reached are kept here because the list itself is taken down and built
 * again.
 */
import { Button, ThemedText, TOKENS } from '@marevo/ui';
import { useRef, useState } from 'react';
import { type FlatList, StyleSheet, View } from 'react-native';
import type { BrowseSelection } from '../../api/calls/browse';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import type { FilterValues } from '../../records/discovery/filterDefinition';
import { BrowseFilterDrawer } from '../filters/BrowseFilterDrawer';
import { filterError } from '../filters/filterError';
import { readPrices } from '../filters/filterValues';
import { ResultControls } from './ResultControls';
import { ResultsAssistant } from './ResultsAssistant';
import { ResultsList } from './ResultsList';
import { ResultsSearch } from './ResultsSearch';
import { BEST_MATCH, defaultSorts } from './resultSorts';
import { type ResultChoices, useCategoryResults } from './useCategoryResults';
import { useResultsLayout } from './useResultsLayout';

interface ResultsBodyProps {
  scope: BrowseSelection;
  /** Within the browse hub, which has a header of its own. */
  embedded?: boolean;
}

/**
 * A sort, search text or filter set chosen later replaces its own part only; the others stay.
 */
const START: ResultChoices = { sort: BEST_MATCH, q: '', values: {} };

/** The offers of a category: searched, sorted, filtered, page by page. */
export function ResultsBody({ scope, embedded = false }: ResultsBodyProps) {
  const [choices, setChoices] = useState(START);
  /** What is chosen in the open drawer. */
  const [draft, setDraft] = useState<FilterValues>();
  // Stays 0 until the first layout event, and the list draws nothing before that.
  const [viewWidth, setViewWidth] = useState(0);
  const [isSorting, setSorting] = useState(false);
  // When embedded, the stored layout is not read, so this stays at the initial grid.
  const { layout, toggle } = useResultsLayout(embedded);
  const results = useCategoryResults(scope, choices);
  const { query, first, state } = results;
  const list = useRef<FlatList<DiscoveryOffer>>(null);
  // Where the list goes on when it is built anew, for the other layout or after the screen was left.
  const firstVisible = useRef(0);
  // Needed where the choices have not changed: the query key is then the same, and setting them
  // again would load nothing.
  const readAgain = () => void query.refetch();

  // Both resets of the place are needed. The scroll moves a list that is on screen now; the index
  // serves the one built after the new offers have loaded. Without it, that list would go to the
  // place reached among the old offers.
  const choose = (change: Partial<ResultChoices>) => {
    setChoices({ ...choices, ...change });
    firstVisible.current = 0;
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };
  // Leaves the drawer open if no page has come yet or the draft has an error. Otherwise it closes
  // the drawer and starts again at the top with the new values.
  const apply = () => {
    if (!first || !draft || filterError(first.filters, draft)) return;
    setDraft(undefined);
    choose({ values: readPrices(first.filters, draft) });
  };

  return (
    <View
      testID="category-results"
      onLayout={({ nativeEvent }) => setViewWidth(nativeEvent.layout.width)}
      style={styles.fill}
    >
      {!embedded && <ResultsSearch scope={scope} onSearch={(q) => (q === choices.q ? readAgain() : choose({ q }))} />}
      <ResultControls
        title={scope.title}
        sort={choices.sort}
        sorts={first?.sorts ?? defaultSorts(scope.domain)}
        onSort={(sort) => choose({ sort })}
        isSorting={isSorting}
        setSorting={setSorting}
        layout={embedded ? undefined : layout}
        onLayout={toggle}
        filters={Object.keys(choices.values).length}
        onFilter={() => setDraft(choices.values)}
      />
      {state === 'settled' ? (
        <ResultsList
          key={layout}
          list={list}
          firstVisible={firstVisible}
          results={results}
          scope={scope}
          layout={layout}
          embedded={embedded}
          viewWidth={viewWidth}
        />
      ) : (
        <View style={styles.message}>
          <ThemedText tone="muted">{MESSAGES[state]}</ThemedText>
          {state === 'failed' && (
            <Button variant="secondary" loading={query.isFetching} onPress={readAgain}>
              Try again
            </Button>
          )}
        </View>
      )}
      {!embedded && !draft && !isSorting && <ResultsAssistant />}
      <BrowseFilterDrawer
        open={draft !== undefined}
        onClose={() => setDraft(undefined)}
        defs={first?.filters ?? []}
        ready={first !== undefined && !query.isRefetchError}
        failed={query.isError}
        onRetry={readAgain}
        draft={draft ?? {}}
        setDraft={setDraft}
        onApply={apply}
        onReset={() => setDraft({})}
        scope={scope}
      />
    </View>
  );
}

/**
 * There is no text for 'settled', since the list is drawn then. Any further state of the hook
 * needs an entry here.
 */
const MESSAGES = {
  offline: 'Connect to view current offers.',
  failed: 'Could not load current results.',
  loading: 'Loading offers…',
};

const styles = StyleSheet.create({
  fill: { flex: 1, minHeight: 0 },
  message: { padding: TOKENS.space[4], gap: TOKENS.space[3], alignItems: 'flex-start' },
});
