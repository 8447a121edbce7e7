import { useOneAction } from '@marevo/ui/writes';
import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { type MessageHistory, type ReadPage, withEarlierPage } from './messageHistory';

/** Reads a conversation back, a page at a time, into the query that holds it. */
export function useEarlierPages<Thread, Message extends { message_id: string }>(
  queryKey: QueryKey,
  readPage: ReadPage<Thread, Message>,
) {
  type History = MessageHistory<Thread, Message>;
  const queries = useQueryClient();
  const { busy, run } = useOneAction();
  const [problem, setProblem] = useState<unknown>();

  const load = () =>
    void run('earlier', async () => {
      const cursor = queries.getQueryData<History>(queryKey)?.olderCursor;
      if (!cursor) return;
      setProblem(undefined);
      const page = await readPage(cursor).catch(setProblem);
      if (!page) return;
      // The query may hold another conversation by now.
      const add = (now?: History) => (now?.olderCursor === cursor ? withEarlierPage(now, page) : now);
      queries.setQueryData<History>(queryKey, add);
    });

  return { load, busy, problem };
}
