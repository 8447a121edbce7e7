import { QueryState, useNetworkStatus } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { Finding } from './Finding';
import { ReadFailed } from './ReadFailed';
import { useReadFailed } from './useReadFailed';

interface BuyerQueryProps<Data>
  extends Pick<ComponentProps<typeof QueryState<Data>>, 'query' | 'errorTitle' | 'children'> {
  /** What the page says while it reads. */
  finding: string;
}

/** One read of the buying home. Without a connection it shows what it has: a single notice on the page tells the rest. */
export function BuyerQuery<Data>({ finding, ...read }: BuyerQueryProps<Data>) {
  const { online } = useNetworkStatus();
  const readFailed = useReadFailed();
  const { query, children } = read;
  if (!online && query.data === undefined) return null;
  if (query.data !== undefined) {
    return (
      <>
        {query.isError && <ReadFailed query={query} />}
        {children(query.data)}
      </>
    );
  }
  return <QueryState compact {...read} onRetry={readFailed} skeleton={<Finding text={finding} />} />;
}
