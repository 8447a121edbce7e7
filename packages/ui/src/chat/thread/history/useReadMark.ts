import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import type { HumanChatApi } from '../../humanChatApi';
import { refreshInboxes } from './threadCache';
import type { ThreadHistory } from './threadHistory';

interface ReadMark {
  api: HumanChatApi;
  threadId: string;
  history?: ThreadHistory;
  /** When the server last answered with the history: a mark that failed is sent again after the next answer. */
  answeredAt: number;
  /** The user can see the messages, and the server can be told. */
  isLive: boolean;
  simple: boolean;
}

/** Tells the server how far the user has read. */
export function useReadMark({ api, threadId, history, answeredAt, isLive, simple }: ReadMark): void {
  const queries = useQueryClient();
  const marked = useRef<string>(undefined);
  const newest = history?.thread.messages.at(-1);
  const id = newest?.message_id;
  const through = newest?.created_at;

  // biome-ignore lint/correctness/useExhaustiveDependencies: `answeredAt` stands for a new answer
  useEffect(() => {
    if (!isLive || !id || marked.current === id) return;
    const before = marked.current;
    marked.current = id;
    api.read(threadId, through).then(
      () => {
        refreshInboxes(queries);
        if (simple) void queries.invalidateQueries({ queryKey: ['merchant-notifications'] });
      },
      () => {
        if (marked.current === id) marked.current = before;
      },
    );
  }, [api, threadId, id, through, isLive, simple, queries, answeredAt]);
}
