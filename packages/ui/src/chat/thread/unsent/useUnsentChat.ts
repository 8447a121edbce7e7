import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { captureChatStorage } from '../../../offline/journal/captureChatStorage';
import { perOwner } from '../../../writes/perOwner';
import type { HumanChatApi } from '../../humanChatApi';
import { refreshThread } from '../history/threadCache';
import { UnsentChat } from './UnsentChat';
import type { UnsentView } from './unsentView';

/** Told whenever something changes in any chat, also in one that is opened later. */
const watchers = new Set<() => void>();

const chats = perOwner((api: HumanChatApi, threadId) => {
  const chat = new UnsentChat(api, threadId);
  chat.watch(() => {
    for (const tell of watchers) tell();
  });
  return chat;
});

function unsentChat(api: HumanChatApi, threadId: string): UnsentChat {
  const chat = chats(api, threadId);
  chat.renewJournal();
  return chat;
}

/** What is not sent yet in a thread, from an earlier visit or new. */
export function useUnsentChat(api: HumanChatApi, threadId: string): UnsentChat {
  const queries = useQueryClient();
  const [chat] = useState(() => unsentChat(api, threadId));
  useEffect(() => chat.open(() => refreshThread(queries, threadId)), [chat, queries, threadId]);
  return chat;
}

/**
 * A part of what is unsent in a chat. A component that reads only that part is not drawn again while the user types.
 */
export const useUnsent = <Part>(chat: UnsentChat, part: (view: UnsentView) => Part): Part =>
  useSyncExternalStore(chat.subscribe, () => part(chat.getView()));

/** Whether a message did not go out, for the list of threads. */
export function useIsWaiting(api: HumanChatApi, threadId: string): boolean {
  const chat = chats(api, threadId);
  useEffect(() => void chat.findLeftMessages(), [chat]);
  return useSyncExternalStore(chat.subscribe, () => chat.isWaiting());
}

/** A chat in which a message waits for its user, even if no list shows that chat. */
export const useWaitingChat = (api: HumanChatApi, openedId?: string): string | undefined =>
  useSyncExternalStore(watchAll, () => {
    const waiting = [...chats.allOf(api)].find(([threadId, chat]) => threadId !== openedId && chat.waitsForUser());
    return waiting?.[0];
  });

const watchAll = (watcher: () => void) => {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
};

/** Finds what an earlier run has left in threads that are out of view, and so are not drawn by the list. */
export async function findLeftMessagesIn(api: HumanChatApi, threadIds: readonly string[]): Promise<void> {
  // Of hundreds of threads, few have anything on this phone.
  const { storage, key, legacyKey, secure } = captureChatStorage('');
  const kept = new Set(await storage.getAllKeys().catch(() => []));
  if (!secure()) return;
  for (const threadId of threadIds) {
    const isKept = kept.has(key + threadId) || kept.has(legacyKey + threadId);
    if (isKept && !chats.allOf(api).has(threadId)) void chats(api, threadId).findLeftMessages();
  }
}

/** Call it once the list of threads has been read, which shows that the server can be reached again. */
export function repeatLeftMessages(api: HumanChatApi): void {
  for (const chat of chats.allOf(api).values()) void chat.repeatLeft();
}
