import { useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useLiveQuery } from '../../shared/useLiveQuery';
import { refreshChats } from '../chatsQuery';
import { type MessageHistory, type ReadPage, readNewest, withEarlierPage } from './messageHistory';

/** A conversation between two people, kept fresh, and read back a page at a time. */
export function useMessageHistory<Thread, Message extends { message_id: string }>(
  queryKey: readonly string[],
  readPage: ReadPage<Thread, Message>,
) {
  type History = MessageHistory<Thread, Message>;
  const queries = useQueryClient();
  const live = useLiveQuery({
    queryKey,
    queryFn: ({ client }) => readNewest(readPage, () => client.getQueryData<History>(queryKey)),
  });

  // What has been read here is no longer new in the lists of chats.
  const newestId = live.data?.messages.at(-1)?.message_id;
  useEffect(() => {
    if (newestId) refreshChats(queries);
  }, [newestId, queries]);

  const { busy, run } = useOneAction();
  const [problem, setProblem] = useState<unknown>();
  const loadEarlier = () =>
    void run('earlier', async () => {
      const cursor = queries.getQueryData<History>(queryKey)?.olderCursor;
      if (!cursor) return;
      setProblem(undefined);
      const page = await readPage(cursor).catch(setProblem);
      if (page) queries.setQueryData<History>(queryKey, (now) => now && withEarlierPage(now, page));
    });

  return { ...live, earlier: { load: loadEarlier, busy, problem } };
}
