import { useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';

const POLL_MS = 30_000;

/** How often to read what changes by itself: only while the user looks at it and the server can be asked. */
export function useHubPolls() {
  const { online } = useNetworkStatus();
  const isWatched = useIsFocused() && online;
  return { isWatched, refetchInterval: isWatched && POLL_MS } as const;
}
