/*
 * Shows one page of a search with its errors, the comparison and the page buttons. `state` holds
 * what was asked, `page` what was answered, and `isConfirmed` decides whether the answer may be
 * stated as fact: the count, the empty state and the next page depend on it. Buttons dispatch or
 * call the search, and the new state comes back down through the same `search` prop.
 */
import {
  Button,
  EmptyState,
  InlineAlert,
  IntoView,
  LoadError,
  LoadingSkeleton,
  Row,
  Stack,
  ThemedText,
} from '@marevo/ui';
import { CompareTray } from './CompareTray';
import { MarketCards } from './MarketCards';
import type { MarketSearch } from './useMarketSearch';

/** What was found, page by page. A new search or page is brought into view. */
export function MarketResults({ search }: { search: MarketSearch }) {
  // At 0 there is no wrapper, so opening the market doesn't move past the fields. As a key, each
  // new count mounts the wrapper afresh.
  const { searches } = search.state;
  const results = <Results search={search} />;
  return searches > 0 ? <IntoView key={searches}>{results}</IntoView> : results;
}

function Results({ search }: { search: MarketSearch }) {
  const { market, state, dispatch, online, query, page, isConfirmed, canRead } = search;
  const { vertical, words } = market;
  const { isComparing, offset, applied } = state;
  const results = page?.results ?? [];
  // Trimmed, so that words made of spaces alone don't bring up the offer to search without them.
  const q = applied.q.trim();
  // A kind that belongs to no group keeps the market's general heading.
  const heading = market.groups.find(({ kinds }) => kinds === applied.kind)?.label ?? words.heading;
  // The note matters only if the user chose an order: with `price_asc`, a sponsored vehicle may
  // stand above a cheaper one.
  const hasAdsFirst = vertical === 'MOTORS' && applied.sort !== '' && results.some(({ sponsored }) => sponsored);
  // A paused query is waiting for the network, so it counts as offline even while `online` is
  // true.
  const isOffline = !online || query.isPaused;
  // The comparison button stays while listings are compared, even if a search for vehicles finds
  // nothing; otherwise there would be no way to stop.
  return (
    <Stack>
      <Stack gap={1}>
        <ThemedText variant="heading" accessibilityRole="header">
          {isConfirmed ? `${heading} · ${page?.total} found` : heading}
        </ThemedText>
        <ThemedText variant="bodySmall" tone="muted">
          {isOffline ? words.offline : 'Seller asking prices'}
          {hasAdsFirst && `${isOffline ? '' : ' ·'} Sponsored vehicles may appear higher`}
        </ThemedText>
      </Stack>
      {!canRead && (
        <InlineAlert tone="warning">Correct or clear the budget and tap Search before showing property.</InlineAlert>
      )}
      {query.isError && (
        <LoadError
          title={`Couldn't load ${words.things}`}
          error={query.error}
          onRetry={search.readAgain}
          retrying={query.isFetching}
          compact={results.length > 0}
        />
      )}
      {query.isLoading && <LoadingSkeleton shape="cards" rows={4} />}
      {(vertical === 'PROPERTY' || results.length > 0 || isComparing) && (
        <Button
          variant="secondary"
          size="sm"
          icon="layers"
          selected={isComparing}
          onPress={() => dispatch({ type: 'comparingToggled' })}
        >
          {isComparing ? `Stop choosing ${words.things}` : `Compare ${words.things}`}
        </Button>
      )}
      {isComparing && <CompareTray search={search} />}
      <MarketCards search={search} results={results} />
      {isConfirmed && results.length === 0 && (
        <EmptyState
          icon="search"
          compact
          {...(offset > 0 ? { title: words.noneOnPage, description: 'Go back or change your search.' } : words.none)}
          // The words of an earlier search still count for another group, while their field is out of sight.
          action={q ? { label: `Search without “${q}”`, onPress: search.dropWords } : undefined}
        />
      )}
      <Pager search={search} />
    </Stack>
  );
}

function Pager({ search: { market, state, dispatch, page, isConfirmed, query } }: { search: MarketSearch }) {
  const { offset } = state;
  const total = page?.total ?? 0;
  const { pageSize } = market;
  // With 45 results in pages of 20, the offsets are 0, 20 and 40. At 40, `next` is 60 and the
  // button is disabled; 40 / 20 + 1 gives page 3.
  const next = offset + pageSize;
  // Past the first page the buttons stay, even if the total is unknown or has shrunk, so there is
  // a way back.
  if (offset === 0 && total <= pageSize) return null;
  // An offset smaller than a page would make Previous ask for a negative start; it becomes 0.
  const show = (start: number) => dispatch({ type: 'paged', offset: Math.max(0, start) });
  return (
    <Row wrap justify="space-between">
      <Button variant="secondary" disabled={offset === 0 || query.isFetching} onPress={() => show(offset - pageSize)}>
        Previous
      </Button>
      <ThemedText>{`Page ${offset / pageSize + 1}`}</ThemedText>
      <Button variant="secondary" disabled={!isConfirmed || next >= total} onPress={() => show(next)}>
        {`Next ${market.words.things}`}
      </Button>
    </Row>
  );
}
