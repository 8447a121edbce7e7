import { failureOf, LoadError } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { PageNotice } from './PageNotice';
import { useReadFailed } from './useReadFailed';

interface RefreshFailedProps extends Pick<ComponentProps<typeof LoadError>, 'title'> {
  query: Parameters<typeof failureOf>[0];
}

/** For what stays on screen although it could not be read again. */
export function RefreshFailed({ query, ...title }: RefreshFailedProps) {
  const readFailed = useReadFailed();
  return (
    <PageNotice>
      <LoadError {...failureOf(query)} {...title} compact onRetry={readFailed} />
    </PageNotice>
  );
}
