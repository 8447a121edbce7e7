import type { BusinessPageKey } from './businessWorkspacePages';

/** What each page of the workspace gets; the business comes through `useOpenBusiness`. */
export interface BusinessPageProps {
  /** The page of suppliers is to begin with finding goods. */
  startFind: boolean;
  /** Whether this member may see a page. */
  mayOpen: (page: BusinessPageKey) => boolean;
  onOpen: (page: BusinessPageKey, startFind?: boolean) => void;
}
