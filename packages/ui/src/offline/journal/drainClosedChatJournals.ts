import { captureChatStorage } from './captureChatStorage';
import { openChatJournal } from './openChatJournal';
import { isJournalOpen } from './openJournals';
import type { PendingChatMessage } from './pendingChatMessage';

type Send = (threadKey: string, message: PendingChatMessage, isStillGood: () => boolean) => Promise<unknown>;

let isDraining = false;

/** Sends what waits in threads that are not on screen. Gives the number of messages sent. */
export async function drainClosedChatJournals(
  send: Send,
  mayGoOn: () => boolean,
  isPermanent: (error: unknown) => boolean,
): Promise<number> {
  if (isDraining) return 0;
  isDraining = true;
  try {
    return await drain(send, mayGoOn, isPermanent);
  } finally {
    isDraining = false;
  }
}

async function drain(send: Send, mayGoOn: () => boolean, isPermanent: (error: unknown) => boolean): Promise<number> {
  const { storage, key: beginning, secure } = captureChatStorage('');
  if (!secure()) return 0;
  let sent = 0;

  async function drainThread(threadKey: string): Promise<void> {
    const isStillGood = () => secure() && mayGoOn() && !isJournalOpen(threadKey);
    const journal = openChatJournal(threadKey);
    for (const message of (await journal.load()).messages) {
      if (!isStillGood()) return;
      if (message.failed || message.permanent) continue;
      try {
        await send(threadKey, message, isStillGood);
      } catch (error) {
        if (secure() && isPermanent(error)) await journal.fail(message.cid, REFUSED);
        return;
      }
      if (!secure()) return;
      await journal.remove(message.cid);
      sent += 1;
    }
  }

  for (const key of await storage.getAllKeys()) {
    if (!secure() || !mayGoOn()) break;
    const threadKey = key.startsWith(beginning) ? key.slice(beginning.length) : '';
    if (!isThread(threadKey) || isJournalOpen(threadKey)) continue;
    // One thread that can't be read or changed must not hold up the others.
    await drainThread(threadKey).catch(() => undefined);
  }
  return sent;
}

/**
 * Whether a key is that of a thread. Those of photo parts, of chats that are being opened and of questions to Marevo AI
 * hold a ":".
 */
const isThread = (threadKey: string) => /^[A-Za-z0-9-]{1,128}$/.test(threadKey);

const REFUSED = { failed: true, permanent: true, reason: 'Message not sent. Open the chat to review it.' };
