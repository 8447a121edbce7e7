import type { UseQueryResult } from '@tanstack/react-query';
import type { CatalogueNode, CatalogueTree } from '../../records/CatalogueTree';
import { canConfirmDiscoveryEmpty, isTransportFailure, readableDiscoveryData } from '../../search/discoveryAnswer';

type TreeRead = Pick<UseQueryResult<CatalogueTree>, 'data' | 'error' | 'isSuccess' | 'fetchStatus'>;

interface ShownGroups {
  groups: readonly CatalogueNode[];
  /** Whether the groups are what the server sells now. If not, no tile leads to goods. */
  live: boolean;
  note?: 'failed' | 'checking' | 'offline' | 'empty';
}

/** Which groups a marketplace's home shows, and what it says about them. */
export function shownGroups(read: TreeRead, builtIn: readonly CatalogueNode[], online: boolean): ShownGroups {
  if (read.error && !isTransportFailure(read.error)) return { groups: [], live: false, note: 'failed' };
  const tree = readableDiscoveryData(read);
  const groups = tree?.categories ?? builtIn;
  const live = online && tree !== undefined && !read.error;
  if (!live) return { groups, live, note: online && read.fetchStatus === 'fetching' ? 'checking' : 'offline' };
  return { groups, live, note: groups.length === 0 && canConfirmDiscoveryEmpty(online, read) ? 'empty' : undefined };
}
