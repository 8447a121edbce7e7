/*
 * Joins two reads into one page, which is drawn only when both have data. Before that it shows
 * either the waiting text or, once nothing is being fetched any more, the failure with a button to
 * try again.
 */
import { InlineAlert, LoadError, ThemedText } from '@marevo/ui';
import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';

interface OpenedReadsProps<First, Second> {
  first: UseQueryResult<First>;
  second: UseQueryResult<Second>;
  waiting: string;
  failed: string;
  children: (first: First, second: Second) => ReactNode;
}

/** A page that needs two reads. What was read once stays on it, also when it can't be read again. */
export function OpenedReads<First, Second>({
  first,
  second,
  waiting,
  failed,
  children,
}: OpenedReadsProps<First, Second>) {
  const failure = first.error ?? second.error;
  const isFetching = first.isFetching || second.isFetching;
  const retry = () => {
    // Only the read that failed is repeated; the other keeps what it has.
    for (const { error, refetch } of [first, second]) if (error) void refetch();
  };
  // Compared with undefined, so that an empty list or another empty value counts as read.
  if (first.data !== undefined && second.data !== undefined) {
    return (
      <>
        {failure && (
          <LoadError
            compact
            title="Couldn't refresh — showing saved information"
            error={failure}
            retrying={isFetching}
            onRetry={retry}
          />
        )}
        {children(first.data, second.data)}
      </>
    );
  }
  if (failure && !isFetching) {
    return (
      <InlineAlert tone="alert" action={{ label: 'Try again', onPress: retry }}>
        {failed}
      </InlineAlert>
    );
  }
  return <ThemedText accessibilityLiveRegion="polite">{waiting}</ThemedText>;
}
