import { type QueryClient, queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { useNetworkStatus } from '../../../network/useNetworkStatus';
import { useAppActive } from '../../../surroundings/useAppActive';
import type { HumanChatApi } from '../../humanChatApi';
import type { UnsentChat } from '../unsent/UnsentChat';
import { threadKey } from './threadCache';
import { newsSince, type ThreadHistory, withAnswer } from './threadHistory';

const POLL_MS = { open: 15_000, closed: 60_000 };

interface ThreadReads {
  api: HumanChatApi;
  threadId: string;
  queryScope?: string;
  chat: UnsentChat;
  covered: boolean;
}

function threadQuery({ api, threadId, queryScope, chat }: Omit<ThreadReads, 'covered'>, queries: QueryClient) {
  const queryKey = threadKey(threadId, queryScope);
  const read = async (): Promise<ThreadHistory> => {
    const sent = chat.sentIds();
    const thread = await api.thread(threadId);
    const before = queries.getQueryData<ThreadHistory>(queryKey);
    const found = chat.noteAnswer(newsSince(before, thread));
    return withAnswer(before, thread, [...sent, ...found]);
  };
  // Without a connection the read fails at once, and the screen says so.
  return queryOptions({ queryKey, queryFn: read, retry: false, networkMode: 'always' });
}

/** The thread as far as it has been read, kept fresh while the user is there and the server can be reached. */
export function useThread({ api, threadId, queryScope, chat, covered }: ThreadReads) {
  const queries = useQueryClient();
  const { online } = useNetworkStatus();
  const isLive = useAppActive() && online && !covered;
  const options = useMemo(
    () => threadQuery({ api, threadId, queryScope, chat }, queries),
    [api, threadId, queryScope, chat, queries],
  );
  const query = useQuery({
    ...options,
    refetchInterval: ({ state }) => {
      const isOpen = !state.data || state.data.thread.access === 'OPEN';
      return isLive && (isOpen ? POLL_MS.open : POLL_MS.closed);
    },
    refetchIntervalInBackground: true,
  });

  const { refetch } = query;
  const read = useCallback(() => refetch({ cancelRefetch: false }), [refetch]);
  const wasLive = useRef(isLive);
  useEffect(() => {
    if (isLive && !wasLive.current) void read();
    wasLive.current = isLive;
  }, [isLive, read]);

  const history = useMemo(
    () => ({
      get: () => queries.getQueryData(options.queryKey),
      set: (next: ThreadHistory) => void queries.setQueryData(options.queryKey, next),
    }),
    [queries, options],
  );
  return { query, read, isLive, history };
}

/** The thread that is on screen, for code that changes it between two reads. */
export type ShownHistory = ReturnType<typeof useThread>['history'];
