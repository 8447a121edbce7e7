import { useNetworkStatus } from '@marevo/ui';
import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useBuyer } from '../session/useBuyer';
import { useSessionCheck } from '../session/useSessionCheck';

interface LiveRead<Answer> {
  /** Tells this read from the others, such as `['settings']`. */
  name: readonly string[];
  read: () => Promise<Answer>;
}

/** Terms and payments as they are now: they are read whenever their screen comes to the front, and kept nowhere. */
export function useLive<Answer>({ name, read }: LiveRead<Answer>) {
  const { key, isReady } = useBuyer();
  const { online } = useNetworkStatus();
  const isInFront = useIsFocused();
  const requireSession = useSessionCheck();
  const query = useQuery({
    queryKey: ['merchant-instalment', ...key, ...name],
    queryFn: () => {
      requireSession('Sign in again.');
      return read();
    },
    enabled: isReady && isInFront,
    retry: false,
    staleTime: 0,
    gcTime: 0,
  });
  return {
    query,
    online,
    /** What is shown still holds, and may be changed. */
    ready: isReady && isInFront && query.isSuccess && !query.isFetching,
  };
}

export type Live<Answer> = ReturnType<typeof useLive<Answer>>;
