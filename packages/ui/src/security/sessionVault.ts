import type { KeyValueStorage } from '../offline/storage/keyValueStorage';

/** One small text under one key of the device: a session, or a short-lived record that goes when it ends. */
export interface SessionVault {
  get(): Promise<string | null>;
  set(value: string): Promise<void>;
  remove(): Promise<void>;
}

export type VaultStore = Pick<KeyValueStorage, 'getItem' | 'setItem' | 'removeItem'>;

/** The vault's key as the secure store takes it. */
export const secureKey = (key: string) => key.replace(/[^A-Za-z0-9._-]/g, '_');
