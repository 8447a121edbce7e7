import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { usePolledQuery } from '../../shared/usePolledQuery';
import { refreshChats } from '../chatsQuery';
import { type MessageHistory, type ReadPage, readNewest } from '../history/messageHistory';
import { useEarlierPages } from '../history/useEarlierPages';

/** A conversation between two people, kept fresh, and read back a page at a time. */
export function useMessageHistory<Thread, Message extends { message_id: string }>(
  queryKey: readonly string[],
  readPage: ReadPage<Thread, Message>,
) {
  const queries = useQueryClient();
  const live = usePolledQuery({
    queryKey,
    queryFn: ({ client }) => readNewest(readPage, () => client.getQueryData<MessageHistory<Thread, Message>>(queryKey)),
  });

  // What has been read here is no longer new in the lists of chats.
  const newestId = live.data?.messages.at(-1)?.message_id;
  useEffect(() => {
    if (newestId) refreshChats(queries);
  }, [newestId, queries]);

  return { ...live, earlier: useEarlierPages(queryKey, readPage) };
}
