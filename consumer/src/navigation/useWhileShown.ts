import { useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';

/**
 * For the `enabled` of what a page shows. A covered page reads nothing. In front again, or online again, it reads what is
 * older than its `staleTime` or was changed elsewhere; until then the old answer stays.
 */
export function useWhileShown(isWanted = true) {
  const { online } = useNetworkStatus();
  const isShown = useIsFocused() && isWanted;
  // Without a connection the first read is tried all the same, as it tells what is missing.
  return ({ state }: { state: { status: string } }) => isShown && (online || state.status === 'pending');
}
