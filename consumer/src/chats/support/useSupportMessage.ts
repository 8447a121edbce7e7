import { useChatDraft } from '@marevo/ui';
import { arrivedAnyway, useOneAction } from '@marevo/ui/writes';
import { type QueryFunction, type QueryKey, queryOptions, useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { getSupportConversation, type SupportConversationRecord } from '../../api/calls/support';
import { refreshChats } from '../chatsQuery';
import { hasArrived, mayHaveArrived, type SupportAttempt, supportFailure } from './supportSending';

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

/** The message that is being written to the support. It stays in the box until the support has it. */
export function useSupportMessage<
  Conversation extends Pick<SupportConversationRecord, 'messages'>,
  Key extends QueryKey,
>({ draftKey, conversation, post, failureText = supportFailure }: SupportTalk<Conversation, Key>) {
  const queries = useQueryClient();
  const [draft, setDraft] = useChatDraft(draftKey);
  const { busy, run } = useOneAction();
  const [error, setError] = useState<string>();
  const unclear = useRef<SupportAttempt>(undefined);

  const isThere = async (attempt: SupportAttempt) =>
    hasArrived(await queries.fetchQuery({ ...conversation, staleTime: 0 }), attempt);

  async function deliver(text: string): Promise<void> {
    const earlier = unclear.current?.text === text ? unclear.current : undefined;
    // The server can't tell a repeated message from a new one, so look before a second try.
    if (earlier && (await isThere(earlier))) return;
    const newest = queries.getQueryData<Conversation>(conversation.queryKey)?.messages.at(-1);
    const attempt = earlier ?? { text, after: newest?.message_id };
    try {
      await post(text);
    } catch (failure) {
      unclear.current = mayHaveArrived(failure) ? attempt : undefined;
      await arrivedAnyway(failure, () => isThere(attempt), mayHaveArrived);
    }
  }

  const send = () =>
    run('send', async () => {
      const text = draft.trim();
      if (!text) return;
      setError(undefined);
      try {
        await deliver(text);
      } catch (failure) {
        setError(failureText(failure));
        return;
      }
      unclear.current = undefined;
      setDraft('');
      void queries.invalidateQueries({ queryKey: conversation.queryKey });
      void queries.invalidateQueries({ queryKey: ['support-cases'] });
      refreshChats(queries);
    });

  return { draft, setDraft, busy, error, send };
}
