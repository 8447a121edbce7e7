/*
 * Ties a conversation's store of unsent messages to React: a change in the store renders the
 * screen again, and a delivery that succeeds has the conversation and the chats read anew.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useState, useSyncExternalStore } from 'react';
import { refreshChats } from '../chatsQuery';
import { merchantThreadQuery } from './merchantQueries';
import { type UnsentMerchantChat, unsentMerchantChat } from './UnsentMerchantChat';

/** What is not sent yet in a conversation with a shop, from an earlier visit or new. */
export function useUnsentMerchantChat(threadId: string) {
  const queries = useQueryClient();
  const [chat] = useState(() => unsentMerchantChat(threadId));
  const view = useSyncExternalStore(chat.subscribe, chat.getView);

  const refreshAfter = useCallback(
    async (delivery: Promise<boolean>) => {
      if (!(await delivery)) return;
      // Has to wait for the delivery: the query collects the ids of sent messages when it starts,
      // and asks for a live answer only if there are some.
      await queries.invalidateQueries({ queryKey: merchantThreadQuery(threadId).queryKey });
      refreshChats(queries);
    },
    [queries, threadId],
  );

  const send = (text: Parameters<UnsentMerchantChat['send']>[0]) => void refreshAfter(chat.send(text));
  const retry = (cid: string) => void refreshAfter(chat.retry(cid));
  const repeatLost = useCallback(() => void refreshAfter(chat.repeatLost()), [chat, refreshAfter]);

  return { ...view, chat, send, retry, repeatLost };
}
