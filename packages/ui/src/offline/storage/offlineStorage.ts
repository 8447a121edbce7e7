import type { OfflineSealer } from '../sealer/offlineSealer';
import { createWebSealer, hasWebCipher, type WebKeySource } from '../sealer/webSealer';
import { exactOfflineAccountKey, hashedAccountKey } from './accountKey';
import { guardedStorage } from './guardedStorage';
import type { KeyValueStorage } from './keyValueStorage';
import { memoryStorage } from './memoryStorage';
import { sealedStorage, sealPlainValues } from './sealedStorage';

export type OfflineEncryptionState =
  | 'ENCRYPTED'
  /** What is written now is sealed; older values may still be plain. */
  | 'PLAINTEXT_MIGRATION_PENDING'
  | 'PLAINTEXT_NO_KEY'
  | 'PLAINTEXT_NO_WEBCRYPTO';

export interface OfflineStorageOptions {
  storage: KeyValueStorage;
  /** Part of every key. */
  app: string;
  /** Names the signed-in account; null while there is none. */
  scope: () => string | null;
  /** Raised when the account changes although its name stays the same. */
  scopeRevision?: () => number;
  /** Writes the account's name out in keys instead of a hash of it. Account data is then kept sealed or not at all. */
  exactAccountScope?: boolean;
  /** Account data is kept sealed or not at all. */
  requireEncryptedStorage?: boolean;
  sealer?: OfflineSealer | null;
  /** For browsers: used if there is no `sealer`. */
  encryptionKey?: WebKeySource | null;
}

interface Configuration {
  storage: KeyValueStorage;
  prefix: string;
  scope: () => string | null;
  scopeRevision: () => number;
  exactScope: boolean;
  /** Account data is kept sealed or not at all. */
  guarded: boolean;
  encryption: OfflineEncryptionState;
  sealer?: OfflineSealer;
  migrate?: () => ReturnType<typeof sealPlainValues>;
}

let current: Configuration = {
  storage: memoryStorage(),
  prefix: 'marevo',
  scope: () => null,
  scopeRevision: () => 0,
  exactScope: false,
  guarded: false,
  encryption: 'PLAINTEXT_NO_KEY',
};

/**
 * There is one offline storage for the whole process, and the last caller wins: the agents app sets its own at the
 * start, and again after an assisted session has set another. Each call starts over: work that was begun before it ends
 * as it does after a change of the account.
 */
export function configureOfflineStorage(options: OfflineStorageOptions): void {
  const { storage: base, app, scope, scopeRevision = () => 0, sealer, encryptionKey } = options;
  const exactScope = options.exactAccountScope === true;
  const guarded = exactScope || options.requireEncryptedStorage === true;
  const prefix = `marevo_${app}`;
  const accountPrefix = `${prefix}_`;
  const shared = { prefix, scope, scopeRevision, exactScope, guarded };
  const sealWith = (ownSealer: OfflineSealer) => sealedStorage(base, ownSealer, exactScope ? accountPrefix : undefined);

  if (sealer) {
    const migrate = exactScope ? undefined : () => sealPlainValues(base, sealer, accountPrefix);
    current = { ...shared, storage: sealWith(sealer), encryption: 'PLAINTEXT_MIGRATION_PENDING', sealer, migrate };
  } else if (encryptionKey && hasWebCipher()) {
    const webSealer = createWebSealer(encryptionKey);
    current = { ...shared, storage: sealWith(webSealer), encryption: 'ENCRYPTED', sealer: webSealer };
  } else {
    const storage = guarded ? guardedStorage(base, accountPrefix) : base;
    current = { ...shared, storage, encryption: hasWebCipher() ? 'PLAINTEXT_NO_KEY' : 'PLAINTEXT_NO_WEBCRYPTO' };
  }
}

export const getOfflineStorage = (): KeyValueStorage => current.storage;

export const offlineEncryptionStatus = (): OfflineEncryptionState => current.encryption;

/**
 * A key for the account that is signed in now. Make it before the first wait: after one, another account may be signed
 * in.
 */
export function scopedKey(name: string, suffix: string): string {
  const account = current.scope();
  const accountKey = current.exactScope ? exactOfflineAccountKey : hashedAccountKey;
  return `${current.prefix}_${name}_${account ? accountKey(account) : 'anon'}_${suffix}`;
}

export async function migrateOfflineStorageToEncrypted(): Promise<{ migrated: number; remaining: number }> {
  const configuration = current;
  const counts = (await configuration.migrate?.()) ?? { migrated: 0, remaining: 0 };
  // Changes only the configuration that was migrated: another may have been set meanwhile.
  if (configuration.migrate) {
    configuration.encryption = counts.remaining === 0 ? 'ENCRYPTED' : 'PLAINTEXT_MIGRATION_PENDING';
  }
  return counts;
}

export interface AccountCapture {
  storage: KeyValueStorage;
  /** False once another account is signed in, or the storage was configured anew. */
  valid(): boolean;
  hasAccount: boolean;
  /** Whether the store seals what it keeps. */
  encrypted: boolean;
  /** Whether the phone gives out the key for sealing. Some phones never do. */
  canSeal(): Promise<boolean>;
  /** Whether data of this account may be kept on the device. */
  mayKeep: boolean;
}

/** Notes the store and the signed-in account. Test `valid()` after every wait before you use what came back. */
export function captureAccount(): AccountCapture {
  const configuration = current;
  const { storage, guarded, encryption, sealer } = configuration;
  const account = configuration.scope();
  const revision = configuration.scopeRevision();
  const hasAccount = Boolean(account);
  const encrypted = encryption === 'ENCRYPTED' || encryption === 'PLAINTEXT_MIGRATION_PENDING';
  return {
    storage,
    valid: () =>
      configuration === current && configuration.scope() === account && configuration.scopeRevision() === revision,
    hasAccount,
    encrypted,
    canSeal: async () => {
      const sealed = await sealer?.seal('', '').catch(() => undefined);
      return sealed !== undefined;
    },
    mayKeep: !guarded || (hasAccount && encrypted),
  };
}
