/*
 * Feeds handmade query results to `QueryState`, one sample for each state a list can be in. No
 * query runs, so the states stand still side by side.
 */
import { QueryState, ThemedText } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { Sample } from '../../frame/Sample';

/**
 * Fixes the data to a list of strings.
 */
type Query = ComponentProps<typeof QueryState<string[]>>['query'];

/**
 * Each state is this one with some fields replaced. By itself it has no data, no error and no
 * loading.
 */
const idle: Query = {
  data: undefined,
  error: null,
  isError: false,
  isLoading: false,
  isPaused: false,
  isFetching: false,
  refetch: () => undefined,
};
/**
 * Has no `data`, so a failed first load keeps it undefined, while a failed refresh adds the
 * earlier answer.
 */
const failed = { isError: true, error: new TypeError('Network request failed') };

const STATES: Record<string, Query> = {
  'First load': { ...idle, isLoading: true, isFetching: true },
  'First load failed': { ...idle, ...failed },
  'Switched off: nothing': idle,
  'An answer': { ...idle, data: ['Rice 5 kg', 'Beans 2 kg'] },
  'An answer whose refresh failed': { ...idle, ...failed, data: ['Rice 5 kg', 'Beans 2 kg'] },
  'Refreshed again after that': { ...idle, ...failed, data: ['Rice 5 kg', 'Beans 2 kg'], isFetching: true },
  'An empty list': { ...idle, data: [] },
  'An empty list whose refresh failed': { ...idle, ...failed, data: [] },
};

export function Page() {
  return Object.entries(STATES).map(([name, query]) => (
    <Sample key={name} name={name}>
      <QueryState
        query={query}
        empty={{ icon: 'cart', title: 'The cart is empty' }}
        errorTitle="Couldn't load the cart"
        compact
      >
        {(lines) => lines.map((line) => <ThemedText key={line}>{line}</ThemedText>)}
      </QueryState>
    </Sample>
  ));
}
