import { useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';

interface ReadQuery {
  state: { status: string; data: unknown; isInvalidated: boolean };
}

/**
 * For the `enabled` of what a page reads. A covered page reads nothing. Once it is in front again, or the phone online
 * again, it reads what is older than its `staleTime` or was changed elsewhere; until then the old answer stays.
 */
export function useWhileShown(isWanted = true) {
  const { online } = useNetworkStatus();
  const isShown = useIsFocused() && isWanted;
  // After a lost answer, the phone may only seem to be offline: what is asked for then is tried once all the same.
  return ({ state: { status, data, isInvalidated } }: ReadQuery) =>
    isShown && (online || (status !== 'error' && (data === undefined || isInvalidated)));
}
