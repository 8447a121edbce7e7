import { useOnReconnect } from '@marevo/ui';
import { useFocusEffect } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useMemo } from 'react';
import { useEarlierPages } from '../../chats/history/useEarlierPages';
import { isAssistantUnavailable } from '../isAssistantUnavailable';
import { feedQuery, threadPages, threadQuery } from './threadQuery';

/** The named conversation with the assistant, or the latest one. It is read whenever its screen comes to the front, or the connection back. */
export function useThread(opened: string | undefined) {
  const queries = useQueryClient();
  const thread = useQuery(threadQuery(opened));
  const feed = useQuery(feedQuery);
  const readAgain = useCallback(() => {
    void queries.invalidateQueries({ queryKey: ['assistant-thread'] });
    void queries.invalidateQueries({ queryKey: feedQuery.queryKey });
  }, [queries]);
  useFocusEffect(readAgain);
  // What was sent just before the connection went may have arrived.
  useOnReconnect(readAgain);

  const { data, error, isPending, isFetching, refetch } = thread;
  const conversationId = opened ?? (data?.thread || undefined);
  const messages = data?.messages ?? NO_MESSAGES;
  const newestFirst = useMemo(() => [...messages].reverse(), [messages]);
  return {
    opened,
    conversationId,
    /** The conversation that was read last. */
    heldId: data?.thread,
    /** Oldest first. */
    messages,
    newestFirst,
    isPending,
    isFetching,
    error,
    refetch,
    hasOlder: Boolean(data?.olderCursor),
    earlier: useEarlierPages(threadQuery(opened).queryKey, threadPages(conversationId)),
    isUnavailable: isAssistantUnavailable(error) || isAssistantUnavailable(feed.error),
    /** When both reads have succeeded last, in ms since the epoch. */
    readAt: Math.min(thread.dataUpdatedAt, feed.dataUpdatedAt),
  };
}

const NO_MESSAGES: never[] = [];

export type Thread = ReturnType<typeof useThread>;
