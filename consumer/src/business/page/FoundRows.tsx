import { AnswerAlert, Button, EmptyState, LoadError, LoadingSkeleton, LongList, Stack } from '@marevo/ui';
import type { InfiniteData, UseInfiniteQueryResult } from '@tanstack/react-query';
import { type ReactNode, useMemo } from 'react';
import { uniqueDiscoveryRows } from '../../search/discoveryPaging';

interface FoundRowsProps<Page, Row> {
  /** The result of `useBusinessPages`. */
  found: UseInfiniteQueryResult<InfiniteData<Page>>;
  /** Keep `rowsOf` and `keyOf` the same from draw to draw, so that the rows are not worked out again. */
  rowsOf: (page: Page) => readonly Row[];
  keyOf: (row: Row) => string;
  /** Give it a memoised component: rows that stay are then not drawn again. */
  renderRow: (row: Row) => ReactNode;
  /** About how high a row is. */
  rowHeight: number;
  /** The text on the button for the next page. */
  more: string;
  /** Says that nothing was found. */
  none: string;
}

/** What a search has found for the business, and the way to more of it. */
export function FoundRows<Page, Row>(props: FoundRowsProps<Page, Row>) {
  const { found, rowsOf, keyOf, renderRow, rowHeight, more, none } = props;
  const { data, error, isFetching, isFetchNextPageError, hasNextPage } = found;
  const rows = useMemo(
    () => uniqueDiscoveryRows(data?.pages.flatMap((page) => rowsOf(page)) ?? [], keyOf),
    [data, rowsOf, keyOf],
  );
  const readMore = () => void found.fetchNextPage({ cancelRefetch: false });

  if (!data) {
    if (!error || isFetching) return <LoadingSkeleton />;
    return <LoadError error={error} compact onRetry={() => void found.refetch()} />;
  }
  if (rows.length === 0) return <EmptyState compact icon="search" title={none} />;
  return (
    <Stack>
      <LongList rows={rows} keyOf={keyOf} renderRow={renderRow} rowHeight={rowHeight} />
      {isFetchNextPageError && <AnswerAlert tone="alert">Could not get more. Try again.</AnswerAlert>}
      {hasNextPage && (
        <Button block variant="secondary" loading={found.isFetchingNextPage} onPress={readMore}>
          {more}
        </Button>
      )}
    </Stack>
  );
}
