import type { QueryClient } from '@tanstack/react-query';

/** The scope parts two views of one thread. */
export const threadKey = (threadId: string, scope?: string) => [
  'human-chat-thread',
  threadId,
  ...(scope === undefined ? [] : [scope]),
];

const INBOXES = ['human-chat-inbox', 'agent-chat'];

/** Something has changed that the lists of threads show too. */
export function refreshInboxes(queries: QueryClient): void {
  for (const family of INBOXES) void queries.invalidateQueries({ queryKey: [family] });
}

/** The thread has a new message. */
export function refreshThread(queries: QueryClient, threadId: string): void {
  void queries.invalidateQueries({ queryKey: threadKey(threadId) });
  refreshInboxes(queries);
}
