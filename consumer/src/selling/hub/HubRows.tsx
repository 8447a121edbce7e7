import { EmptyState, failureOf, LoadError, LoadingSkeleton, Row } from '@marevo/ui';
import type { ComponentProps, ReactNode } from 'react';
import { NextPage } from '../../shared/NextPage';
import type { useHubPages } from './useHubPages';

interface HubRowsProps {
  list: ReturnType<typeof useHubPages<{ next_before_id?: string | null }, unknown>>;
  /** False while something else stands there, or may come. */
  empty: ComponentProps<typeof EmptyState> | false;
  /** The label of the button for the next page. */
  more: string;
  /** Stands beside that button. */
  action?: ReactNode;
  /** The rows. */
  children: ReactNode;
}

/** A list of the seller's. Says that it is loading, has failed or is empty, and leads to more of it. */
export function HubRows({ list, empty, more, action, children }: HubRowsProps) {
  const { rows, isPending, error } = list;
  return (
    <>
      {isPending && <LoadingSkeleton />}
      {error && <LoadError {...failureOf(list, rows.length > 0)} />}
      {!isPending && !error && rows.length === 0 && empty && <EmptyState compact {...empty} />}
      {children}
      {(list.hasNextPage || action) && (
        <Row wrap gap={2}>
          <NextPage list={list} label={more} />
          {action}
        </Row>
      )}
    </>
  );
}
