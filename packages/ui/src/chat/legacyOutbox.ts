import { isLegacyMessage } from '../offline/journal/journalRecord';
import type { PendingChatMessage } from '../offline/journal/pendingChatMessage';
import { getOfflineStorage, scopedKey } from '../offline/storage/offlineStorage';

// How unsent messages were kept before chats had a journal, which takes over what it finds here.

const outboxKey = (threadId: string) => scopedKey('chat_outbox', threadId);

/** The unsent messages of a thread; none when they can't be read. */
export async function loadOutbox(threadId: string): Promise<PendingChatMessage[]> {
  try {
    const messages: unknown = JSON.parse((await getOfflineStorage().getItem(outboxKey(threadId))) ?? '[]');
    return Array.isArray(messages) ? messages.filter(isLegacyMessage) : [];
  } catch {
    return [];
  }
}

/** Returns whether the messages were saved. */
export async function saveOutbox(threadId: string, messages: PendingChatMessage[]): Promise<boolean> {
  try {
    const key = outboxKey(threadId);
    if (messages.length === 0) await getOfflineStorage().removeItem(key);
    else await getOfflineStorage().setItem(key, JSON.stringify(messages));
    return true;
  } catch {
    return false;
  }
}
