import type { QueryClient } from '@tanstack/react-query';

/** The scope keeps two views of one thread apart. */
export const threadKey = (threadId: string, scope?: string) => [
  'human-chat-thread',
  threadId,
  ...(scope === undefined ? [] : [scope]),
];

const INBOXES = ['human-chat-inbox', 'agent-chat'];

/** Call it when something has changed that the lists of threads show, too. */
export function refreshInboxes(queries: QueryClient): void {
  for (const family of INBOXES) void queries.invalidateQueries({ queryKey: [family] });
}

/** Call it when the thread may have a new message. Settles once a thread on screen has been read, or could not be. */
export function refreshThread(queries: QueryClient, threadId: string): Promise<void> {
  refreshInboxes(queries);
  return queries.invalidateQueries({ queryKey: threadKey(threadId) });
}
