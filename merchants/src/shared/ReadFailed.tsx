import { failureOf, LoadError } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { PageNotice } from './PageNotice';
import { useReadFailed } from './useReadFailed';

interface ReadFailedProps extends Pick<ComponentProps<typeof LoadError>, 'title' | 'compact'> {
  query: Parameters<typeof failureOf>[0];
}

/** Stands in place of what could not be read. What was read before stays, and the page says below that it may be old. */
export function ReadFailed({ query, ...look }: ReadFailedProps) {
  const readFailed = useReadFailed();
  const notice = <LoadError {...failureOf(query)} {...look} onRetry={readFailed} />;
  return query.data === undefined ? notice : <PageNotice>{notice}</PageNotice>;
}
