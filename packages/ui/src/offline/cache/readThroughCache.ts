import { NetworkUnavailableError, SessionChangedError } from '../../network/networkErrors';
import { isOnline, markServedFromCache } from '../../network/networkMonitor';
import { type AccountCapture, scopedKey } from '../storage/offlineStorage';
import { readCacheEntry, writeCacheEntry } from './cacheEntry';
import { captureCopies } from './forgetCopies';

interface CachedReading<Data> {
  account: AccountCapture;
  name: string;
  read: () => Promise<Data>;
  mayKeep: boolean;
  /** In characters, for the whole entry. */
  maxLength?: number;
  accepts?: (data: Data) => boolean;
  /** Called when the copy has been written or given out. */
  onUse?: () => void;
}

/**
 * Keeps the answer, and returns the kept copy while there is no network, but never to another account. If a call is
 * only cut off while the phone is online, it fails: the copy would pass for how things stand now.
 */
export async function readThroughCache<Data>(reading: CachedReading<Data>): Promise<Data> {
  const { account, name, read, mayKeep, maxLength, accepts = () => true, onUse } = reading;
  const key = scopedKey('cache', name);
  const isForgotten = captureCopies();

  let data: Data;
  try {
    data = await read();
  } catch (error) {
    if (!(error instanceof NetworkUnavailableError) || !mayKeep || !account.valid()) throw error;
    const kept = await readCacheEntry<Data>(account.storage, key);
    if (!kept || isOnline() || !account.valid() || !accepts(kept.data)) throw error;
    markServedFromCache(kept.at);
    onUse?.();
    return kept.data;
  }

  requireSameAccount(account);
  const written = mayKeep && !isForgotten() && (await writeCacheEntry(account.storage, key, data, maxLength));
  if (written && isForgotten()) await account.storage.removeItem(key).catch(() => undefined);
  requireSameAccount(account);
  if (written && !isForgotten()) onUse?.();
  return data;
}

function requireSameAccount(account: AccountCapture): void {
  if (!account.valid()) throw new SessionChangedError('Session changed during request. Open the screen again.');
}
