import type { ReactNode } from 'react';
import { EmptyState, type EmptyStateProps } from './EmptyState';
import { failureOf } from './failureOf';
import { LoadError } from './LoadError';
import { LoadingSkeleton, type SkeletonShape } from './LoadingSkeleton';
import { type QueryStatus, queryView } from './queryView';

interface QueryStateProps<Data> {
  /** The result of `useQuery`. */
  query: QueryStatus<Data>;
  children: (data: Data) => ReactNode;
  /** A shape, or content of your own. */
  skeleton?: SkeletonShape | ReactNode;
  skeletonRows?: number;
  /** If it is left out, a list without items counts as empty. */
  isEmpty?: (data: Data) => boolean;
  /** Shown in place of the content when the data is empty. */
  empty?: EmptyStateProps;
  errorTitle?: string;
  /** What "Try again" does, if more than this query is to be read. */
  onRetry?: () => unknown;
  compact?: boolean;
  /** Names the error view, with "-error" after it. */
  testID?: string;
}

/** The whole life of one query on a screen: loading, failed, empty, there, and there but not refreshed. */
export function QueryState<Data>({
  query,
  children,
  skeleton = 'list',
  skeletonRows,
  isEmpty,
  empty,
  errorTitle,
  onRetry = query.refetch,
  compact = false,
  testID,
}: QueryStateProps<Data>) {
  const view = queryView(query, isEmpty);
  if (view.show === 'nothing') return null;
  if (view.show === 'skeleton') {
    if (!isShape(skeleton)) return skeleton;
    return <LoadingSkeleton shape={skeleton} rows={skeletonRows ?? (compact ? 2 : 4)} />;
  }
  if (view.show === 'failure') {
    const name = testID && `${testID}-error`;
    return <LoadError {...failureOf(query)} onRetry={onRetry} title={errorTitle} compact={compact} testID={name} />;
  }
  return (
    <>
      {view.refreshFailed && <LoadError {...failureOf(query)} onRetry={onRetry} />}
      {view.isEmpty && empty ? <EmptyState compact={compact} {...empty} /> : children(view.data)}
    </>
  );
}

function isShape(skeleton: ReactNode): skeleton is SkeletonShape {
  return skeleton === 'list' || skeleton === 'tiles' || skeleton === 'detail' || skeleton === 'cards';
}
