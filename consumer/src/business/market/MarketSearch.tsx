/*
 * Lets the user set kind, town and words for one marketplace and shows what the search brought.
 * Changes in the fields go to the reducer, which forgets the last search at once, and pressing the
 * button sends the query built from the fields. The parent then runs it and hands the outcome back
 * as `found`. While a search runs, a skeleton takes the place of both the error and the earlier
 * result.
 */
import { errorMessage, InlineAlert, IntoView, LoadingSkeleton, Stack, Tabs, ThemedText } from '@marevo/ui';
import type { UseQueryResult } from '@tanstack/react-query';
import type {
  BusinessMarketKind,
  BusinessMarketOptions,
  BusinessMarketSearch,
} from '../../records/business/marketplace';
import { SearchRow } from '../../search/SearchRow';
import { BackTo } from '../page/BackTo';
import { FoundThings } from './FoundThings';
import { marketKindLabel } from './marketKinds';
import { type MarketDispatch, type MarketState, typedQuery } from './marketState';
import { TownSelect } from './TownSelect';

/** Vehicles and their parts are one marketplace with three searches. */
const MOTORS: BusinessMarketKind[] = ['MOTORS', 'MOTOR_GOODS', 'MOTOR_USED'];

interface MarketSearchProps {
  kind: BusinessMarketKind;
  options: BusinessMarketOptions;
  state: MarketState;
  /**
   * The read belongs to the parent. Only trying again after an error is started from here, and it
   * repeats the same search without a new `searched` event.
   */
  found: UseQueryResult<BusinessMarketSearch>;
  dispatch: MarketDispatch;
}

/** Searches one marketplace. */
export function MarketSearch({ kind, options: { kinds, cities }, state, found, dispatch }: MarketSearchProps) {
  // `searches` is the key around the results, so React mounts `IntoView` anew for each search,
  // also when the same query is sent twice.
  const { words, townId, search, searches } = state;
  // A kind that is absent from the options has no status and counts as open.
  const isClosed = kinds.find((one) => one.kind === kind)?.status === 'UNAVAILABLE';
  const isFinding = search !== undefined && found.isFetching;
  // Undefined while a needed field is empty, for instance for farm goods with a town but no words.
  // The button is then disabled, and `onSubmit` checks again before it sends anything.
  const query = typedQuery(state);
  // Without a kind this leads back to the choice of marketplaces. Words and town outlive the
  // change, so "tyre" typed under vehicles is still there under new parts, but has to be searched
  // for again.
  const choose = (next?: BusinessMarketKind) => dispatch({ type: 'kindChosen', kind: next });
  return (
    <Stack>
      <BackTo label="Change where to buy" onBack={() => choose()} />
      {MOTORS.includes(kind) && (
        <Tabs
          variant="pill"
          accessibilityLabel="Vehicles and parts"
          tabs={MOTORS.map((key) => ({ key, label: marketKindLabel(key) }))}
          active={kind}
          onChange={(key) => choose(key as BusinessMarketKind)}
        />
      )}
      <ThemedText variant="heading" accessibilityRole="header">
        {marketKindLabel(kind)}
      </ThemedText>
      {isClosed ? (
        <InlineAlert tone="warning">This marketplace is not open for business discovery yet.</InlineAlert>
      ) : (
        <>
          <TownSelect
            towns={cities}
            kind={kind}
            townId={townId}
            onChange={(id) => dispatch({ type: 'townChosen', townId: id })}
          />
          <SearchRow
            label="What do you need?"
            placeholder={kind === 'EATS' ? 'Lunch, chicken, rice…' : 'Enter a name'}
            value={words}
            onChangeText={(text) => dispatch({ type: 'typed', words: text })}
            button={{ label: isFinding ? 'Looking…' : 'Find', disabled: isFinding || !query }}
            onSubmit={() => query && dispatch({ type: 'searched', query })}
          />
          {isFinding && <LoadingSkeleton />}
          {found.error && !isFinding && (
            <InlineAlert tone="alert" action={{ label: 'Try again', onPress: () => void found.refetch() }}>
              {errorMessage(found.error, 'Could not find items.')}
            </InlineAlert>
          )}
          {found.data && !isFinding && (
            <IntoView key={searches}>
              <FoundThings result={found.data} state={state} dispatch={dispatch} />
            </IntoView>
          )}
        </>
      )}
    </Stack>
  );
}
