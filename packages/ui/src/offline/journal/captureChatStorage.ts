import type { KeyValueStorage } from '../storage/keyValueStorage';
import { captureAccount, scopedKey } from '../storage/offlineStorage';

export interface ChatStorage {
  storage: KeyValueStorage;
  key: string;
  legacyKey: string;
  /** Still the account and the store of the capture. */
  valid(): boolean;
  /** Valid, and what a signed-in person writes is kept sealed. */
  secure(): boolean;
  /** Whether the phone gives out the key for that. */
  canSeal(): Promise<boolean>;
}

export function captureChatStorage(threadKey: string): ChatStorage {
  const { storage, valid, hasAccount, encrypted, canSeal } = captureAccount();
  return {
    storage,
    key: scopedKey('chat_journal_v1', threadKey),
    legacyKey: scopedKey('chat_outbox', threadKey),
    valid,
    secure: () => hasAccount && encrypted && valid(),
    canSeal,
  };
}
