import type { KeyValueStorage } from '../storage/keyValueStorage';
import { captureAccount, scopedKey } from '../storage/offlineStorage';

export interface ChatStorage {
  storage: KeyValueStorage;
  key: string;
  legacyKey: string;
  /** False once the account or the store is no longer that of the capture. */
  valid(): boolean;
  /** Whether the capture is valid, somebody is signed in, and the store seals what it keeps. */
  secure(): boolean;
  /** Whether the phone gives out the key for sealing. */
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
