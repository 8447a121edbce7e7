import { BusyView, LoadError, useLazyPart, useStartAtTop } from '@marevo/ui';
import type { BusinessPageProps } from './BusinessPageProps';
import { BUSINESS_PAGES } from './businessPages';
import type { BusinessPageKey } from './businessWorkspacePages';

/** One page of the workspace. Its `key` makes it afresh for each page and each way of opening it. */
export function BusinessPageBody({ page, ...props }: BusinessPageProps & { page: BusinessPageKey }) {
  useStartAtTop();
  const { part: Body, failure } = useLazyPart((BUSINESS_PAGES[page] ?? BUSINESS_PAGES.details).load);
  if (Body) return <Body {...props} />;
  return failure ? <LoadError {...failure} /> : <BusyView />;
}
