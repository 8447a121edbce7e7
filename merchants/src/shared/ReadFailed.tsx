import { errorMessage, FrameNotice, failureOf, LoadError, useNetworkStatus } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { PageNotice } from './PageNotice';
import { useReadFailed } from './useReadFailed';

interface ReadFailedProps extends Pick<ComponentProps<typeof LoadError>, 'title' | 'compact'> {
  query: Parameters<typeof failureOf>[0];
}

/** Stands in place of what could not be read. What was read before stays, and the page says below that it may be old. */
export function ReadFailed({ query, ...look }: ReadFailedProps) {
  const { online } = useNetworkStatus();
  const readFailed = useReadFailed();
  const failure = { ...failureOf(query), ...look };
  if (query.data === undefined) return <LoadError {...failure} onRetry={readFailed} />;
  // The frame says below the page that the connection is gone; until it is back, nothing can be read.
  if (!online) return null;
  const action = { label: 'Try again', loading: failure.retrying, onPress: () => void readFailed() };
  return (
    <PageNotice>
      <FrameNotice tone="alert" title={failure.title} action={action}>
        {errorMessage(failure.error)}
      </FrameNotice>
    </PageNotice>
  );
}
