/*
 * Joins reading a conversation, writing in it, blocking and reporting into the one object that the
 * chat's components share. Block and report go through the `write` of the message's work, so they
 * take turns with sending and report failures in the same place. Each write says how a later read
 * can show that it was done.
 */
import { longRequestKey } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { reportUsed } from '../../api/calls/secondhand';
import {
  blockPerson,
  getUsedChat,
  sendUsedMessage,
  type UsedChatMessage,
  type UsedChatThread,
  unblockPerson,
} from '../../api/calls/usedChat';
import { refreshChats } from '../../chats/chatsQuery';
import type { MessageHistory } from '../../chats/history/messageHistory';
import { useMessageHistory } from '../../chats/people/useMessageHistory';
import { useNextMessage } from '../../chats/useNextMessage';

export type ReportReason = 'OFF_PLATFORM' | 'ABUSE' | 'OTHER';

/** A conversation about a thing that a person sells, and what is written there: one step at a time. */
export function useUsedChat(threadId: string) {
  const queries = useQueryClient();
  // `block` changes the cached conversation under this same key, so both uses have to stay equal.
  const queryKey = ['c2c-chat', threadId];
  // A missing cursor becomes null, which the screen takes as no earlier messages.
  const chat = useMessageHistory(queryKey, async (before) => {
    const thread = await getUsedChat(threadId, before);
    return { thread, messages: thread.messages ?? [], olderCursor: thread.next_before ?? null };
  });
  // `ownWords` gives the text of the person's own messages and false for the others, so the same
  // words from the other person do not count as a sent draft.
  const message = useNextMessage(`used chat ${threadId}`, {
    query: chat,
    newKey: () => `${longRequestKey()}-attempt`,
    send: (text, clientMessageId) => sendUsedMessage(threadId, { text, clientMessageId }),
    ownWords: ({ mine, text }: UsedChatMessage) => mine && text,
  });
  const { write } = message.work;
  const [isReported, setReported] = useState(false);

  /** Returns whether it was done. */
  const block = (isWanted: boolean) =>
    write({
      name: 'block',
      sends: isWanted,
      send: () => (isWanted ? blockPerson : unblockPerson)(threadId),
      // A missing flag counts as not blocked. After an unblock, undefined === true is false, which
      // equals `isWanted`, so it is done.
      isDone: ({ thread }) => (thread.blocked_by_you === true) === isWanted,
      // With no cached conversation the updater returns undefined, and the cache stays as it is.
      onDone: () => {
        // Nothing can be sent before the conversation has been read again.
        queries.setQueryData<MessageHistory<UsedChatThread, UsedChatMessage>>(
          queryKey,
          (now) => now && { ...now, thread: { ...now.thread, can_send: false, blocked_by_you: isWanted } },
        );
        refreshChats(queries);
      },
    });

  const report = (reason: ReportReason) => {
    // The report is about the other side: a buyer reports the seller.
    const subjectType = chat.data?.thread.you_are === 'BUYER' ? 'SELLER' : 'BUYER';
    // The reason is also the name of the work, so the options can show loading on the pressed
    // reason alone.
    return write({
      name: reason,
      sends: 'REPORT',
      send: () => reportUsed({ subjectType, subjectId: threadId, reason }),
      // No read shows whether the report has arrived.
      isDone: () => 'unknown',
      // Kept in this hook's state, so it lasts as long as the screen that uses the hook.
      onDone: () => setReported(true),
    });
  };

  return { chat, message, block, report, isReported };
}

export type UsedChat = ReturnType<typeof useUsedChat>;
