import { keyValueStore } from '@marevo/device';
import { createSessionVault, SessionChangedError } from '@marevo/ui';
import type { SessionGuard } from '@marevo/ui/client';
import { getCustomerScope } from '../../api/clientSession';
import { storageName } from '../../session/storageName';

export type ChatStartKind = 'SUPPORT' | 'AI';

interface ChatStart<Answer> {
  kind: ChatStartKind;
  /** Used unless an earlier start is still open. */
  freshId: string;
  isSameSession: SessionGuard;
  /** Creates the conversation. The server takes a repeated id for the same one. */
  start: (clientRequestId: string) => Promise<Answer>;
}

const running = new Set<string>();

/** By vault: an id whose start has succeeded, but that the vault may still hold. */
const usedIds = new Map<string, string>();

const REQUEST_ID = /^[\w-]{1,160}$/;

/**
 * Starts a conversation that is not started twice, even when its answer is lost or the app is closed meanwhile: until a
 * start has succeeded, the device keeps its id for the next one. During an assisted session it keeps nothing.
 */
export async function startRecoverableChat<Answer>({ kind, freshId, isSameSession, start }: ChatStart<Answer>) {
  const requireSession = () => {
    if (!isSameSession()) throw new SessionChangedError('Account changed. Open Chats again.');
  };
  const customer = getCustomerScope();
  requireSession();
  if (customer === null) return start(freshId);

  const key = `marevo_consumer_chat_start_v1_${kind}_${storageName(customer)}`;
  if (running.has(key)) throw new Error('Your chat is opening. Try again shortly.');
  running.add(key);
  try {
    const vault = createSessionVault(key, keyValueStore, { strict: true, preventRestoreAfterRemove: true });
    const kept = await vault.get();
    const id = kept !== null && REQUEST_ID.test(kept) && kept !== usedIds.get(key) ? kept : freshId;
    requireSession();
    await vault.set(id);
    usedIds.delete(key);
    requireSession();
    const answer = await start(id);
    usedIds.set(key, id);
    await vault.remove().then(
      () => usedIds.delete(key),
      () => undefined,
    );
    return answer;
  } finally {
    running.delete(key);
  }
}

/** Lets one chat start at a time on a screen. A kind keeps its request id until a start of it has succeeded. */
export function createChatStartAttempt(makeId: () => string) {
  const ids = new Map<ChatStartKind, string>();
  let isRunning = false;
  return {
    /** The id to start with; null while another start runs. */
    begin(kind: ChatStartKind): string | null {
      if (isRunning) return null;
      isRunning = true;
      const id = ids.get(kind) ?? makeId();
      ids.set(kind, id);
      return id;
    },
    finish(kind: ChatStartKind, succeeded: boolean): void {
      isRunning = false;
      if (succeeded) ids.delete(kind);
    },
  };
}
