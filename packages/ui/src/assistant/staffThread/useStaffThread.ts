import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useMemo, useSyncExternalStore } from 'react';
import type { AssistantApi } from '../../chat/assistantApi';
import { useOnReconnect } from '../../network/useOnReconnect';
import { perOwner } from '../../writes/perOwner';
import { StaffThread } from './StaffThread';

/** The general conversation has no name. */
const threads = perOwner(
  (api: AssistantApi, name): StaffThread => new StaffThread(api, name || undefined, (id) => threads(api, id)),
);

/** The general conversation can also be opened by its id: the user then finds there what they have typed. */
function rememberedThread(api: AssistantApi, conversationId = ''): StaffThread {
  const general = threads(api, '');
  const own = threads(api, conversationId);
  return general.isAbout(conversationId) && !own.remembers() ? general : own;
}

/** The given conversation or the general one, read when the screen opens. */
export function useStaffThread(api: AssistantApi, conversationId?: string) {
  const queries = useQueryClient();
  const thread = useMemo(() => rememberedThread(api, conversationId), [api, conversationId]);
  const view = useSyncExternalStore(thread.subscribe, thread.getView);

  useEffect(() => {
    thread.start(conversationId, () => queries.invalidateQueries({ queryKey: ['human-chat-inbox'] }));
  }, [thread, conversationId, queries]);
  useOnReconnect(() => {
    if (thread.getView().opening === 'failed') void thread.open();
  });

  return { thread, view };
}
