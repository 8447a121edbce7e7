import { type QueryClient, queryOptions } from '@tanstack/react-query';
import { getAssistantFeed, getAssistantThread } from '../../api/calls/assistant';
import { type MessageHistory, type ReadPage, readNewest } from '../../chats/history/messageHistory';
import type { ShopAssistantMessage } from '../../records/assistant/ShopAssistantMessage';

/** A conversation with the assistant, by its id. */
type Thread = MessageHistory<string, ShopAssistantMessage>;

const PAGE_SIZE = 30;

/** Reads the named conversation, or the customer's latest. */
export const threadPages =
  (conversationId: string | undefined): ReadPage<string, ShopAssistantMessage> =>
  async (before) => {
    const page = await getAssistantThread({ conversationId, limit: PAGE_SIZE, before });
    return {
      thread: page.conversation_id,
      messages: [...page.messages].reverse(),
      olderCursor: page.next_before ?? null,
    };
  };

export function threadQuery(conversationId: string | undefined) {
  const queryKey = ['assistant-thread', conversationId ?? 'latest'];
  return queryOptions({
    queryKey,
    queryFn: ({ client }): Promise<Thread> =>
      readNewest(threadPages(conversationId), (id) => {
        const held = client.getQueryData<Thread>(queryKey);
        // Another conversation may be the latest by now.
        return held?.thread === id ? held : undefined;
      }),
    // The screen reads it whenever it comes to the front.
    refetchOnMount: false,
    retry: false,
  });
}

/** Only tells whether the assistant is there at all. */
export const feedQuery = queryOptions({
  queryKey: ['assistant-feed'],
  queryFn: async () => (await getAssistantFeed()) ?? null,
  refetchOnMount: false,
  retry: false,
});

/**
 * Shows new messages, oldest first, at once, since reading the conversation again may fail. `heldId` is the
 * conversation that the query held at the time of the question.
 */
export function showAnswer(
  queries: QueryClient,
  { opened, heldId }: { opened: string | undefined; heldId: string | undefined },
  answer: readonly ShopAssistantMessage[],
): void {
  const isNew = new Set(answer.map(({ message_id }) => message_id));
  queries.setQueryData(threadQuery(opened).queryKey, (now) => {
    if (now?.thread !== heldId) return now;
    const others = now?.messages.filter(({ message_id }) => !isNew.has(message_id)) ?? [];
    return { thread: '', olderCursor: null, ...now, messages: [...others, ...answer] };
  });
}
