import { useNetworkStatus } from '@marevo/ui';
import { readNow } from '@marevo/ui/client';
import { useIsFocused } from '@react-navigation/native';
import { type QueryKey, type UseQueryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { captureSessionGuard } from '../api/clientSession';

const POLL_MS = 15_000;

interface LiveOptions<Data, Key extends QueryKey>
  extends Pick<UseQueryOptions<Data, Error, Data, Key>, 'queryKey' | 'queryFn'> {
  /** Leaves what is on screen as it is, such as while the user decides on it. */
  isPaused?: boolean;
  /** How often to read it, depending on the last answer. False: only when the user comes to the page. */
  pollMs?: (now: Data | undefined) => number | false;
  /** False if it doesn't concern this user: nothing is read. */
  isOpen?: boolean;
}

/** Reads what the other side may change at any time: again and again while the user looks at it. */
export function usePolledQuery<Data, Key extends QueryKey>({
  isPaused = false,
  pollMs = () => POLL_MS,
  isOpen = true,
  ...options
}: LiveOptions<Data, Key>) {
  const queries = useQueryClient();
  const { online } = useNetworkStatus();
  const [isSameSession] = useState(captureSessionGuard);
  const isLive = useIsFocused() && online && isSameSession();
  const query = useQuery({
    ...options,
    enabled: isLive && isOpen,
    refetchInterval: ({ state }) => !isPaused && pollMs(state.data),
    staleTime: 0,
    refetchOnMount: 'always',
    retry: false,
  });
  return {
    ...query,
    online,
    /** The user looks at it, and the server can be asked. */
    isLive,
    /** What stands on screen is what the server said last. */
    isCurrent: isLive && query.isSuccess && !query.isFetching,
    readNow: () => readNow(queries, options),
  };
}
