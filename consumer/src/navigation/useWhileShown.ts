import { useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';

interface ReadQuery {
  state: { status: string; data: unknown; isInvalidated: boolean };
}

/**
 * For the `enabled` of what a page shows. A covered page reads nothing. In front again, or online again, it reads what is
 * older than its `staleTime` or was changed elsewhere; until then the old answer stays.
 */
export function useWhileShown(isWanted = true) {
  const { online } = useNetworkStatus();
  const isShown = useIsFocused() && isWanted;
  // A lost answer looks like a lost connection: what is asked for after it is tried once all the same.
  return ({ state: { status, data, isInvalidated } }: ReadQuery) =>
    isShown && (online || (status !== 'error' && (data === undefined || isInvalidated)));
}
