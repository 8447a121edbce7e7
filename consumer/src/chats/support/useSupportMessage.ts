import { readNow } from '@marevo/ui/client';
import { type QueryFunction, type QueryKey, queryOptions, useQueryClient } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';
import { getSupportConversation, type SupportConversationRecord } from '../../api/calls/support';
import { refreshChats } from '../chatsQuery';
import { supportDraftIn } from './SupportDraft';
import { hasArrived, supportFailure } from './supportSending';

export const supportThreadQuery = (conversationId: string) =>
  queryOptions({
    queryKey: ['support-thread', conversationId],
    queryFn: () => getSupportConversation(conversationId),
  });

interface SupportTalk<Conversation, Key extends QueryKey> {
  /** Names what is being written. */
  draftKey: string;
  conversation: { queryKey: Key; queryFn?: QueryFunction<Conversation, Key> };
  post: (text: string) => Promise<unknown>;
  failureText?: (failure: unknown) => string;
}

/** The message that is being written to the support. */
export function useSupportMessage<
  Conversation extends Pick<SupportConversationRecord, 'messages'>,
  Key extends QueryKey,
>({ draftKey, conversation, post, failureText = supportFailure }: SupportTalk<Conversation, Key>) {
  const queries = useQueryClient();
  const message = supportDraftIn(draftKey);
  const view = useSyncExternalStore(message.subscribe, message.getView);

  const send = async () => {
    const isSent = await message.send({
      after: queries.getQueryData<Conversation>(conversation.queryKey)?.messages.at(-1)?.message_id,
      post,
      isThere: async (attempt) => hasArrived(await readNow(queries, conversation), attempt),
      failureText,
    });
    if (!isSent) return;
    void queries.invalidateQueries({ queryKey: conversation.queryKey });
    void queries.invalidateQueries({ queryKey: ['support-cases'] });
    refreshChats(queries);
  };

  return { ...view, setDraft: message.setDraft, send };
}
