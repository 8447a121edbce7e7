import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useSyncExternalStore } from 'react';
import type { AssistantApi } from '../assistantApi';
import { StaffThread } from './StaffThread';

/** Threads live as long as the client that their host keeps. */
const threads = new WeakMap<AssistantApi, Map<string, StaffThread>>();

/** The given conversation or the general one, read when the screen opens. */
export function useStaffThread(api: AssistantApi, conversationId?: string) {
  const queries = useQueryClient();
  const ofApi = threads.get(api) ?? new Map<string, StaffThread>();
  threads.set(api, ofApi);
  const key = conversationId ?? '';
  const thread =
    ofApi.get(key) ??
    new StaffThread(api, conversationId, () => void queries.invalidateQueries({ queryKey: ['human-chat-inbox'] }));
  ofApi.set(key, thread);

  const view = useSyncExternalStore(thread.subscribe, thread.getView);
  useEffect(() => void thread.open(), [thread]);
  return { thread, view };
}
