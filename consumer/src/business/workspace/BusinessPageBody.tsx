import { BusyView, LoadError, useLazyPart } from '@marevo/ui';
import type { BusinessPageProps } from './BusinessPageProps';
import { BUSINESS_PAGES } from './businessPages';
import type { BusinessPageKey } from './businessWorkspacePages';

/** One page of the workspace, made afresh for each page and each way of opening it. */
export function BusinessPageBody({ page, ...props }: BusinessPageProps & { page: BusinessPageKey }) {
  const { part: Body, failure } = useLazyPart((BUSINESS_PAGES[page] ?? BUSINESS_PAGES.details).load);
  if (Body) return <Body key={`${page} ${props.startFind}`} {...props} />;
  return failure ? <LoadError {...failure} /> : <BusyView />;
}
