import { captureAccount, scopedKey } from '../storage/offlineStorage';
import { type CacheEntry, readCacheEntry, writeCacheEntry } from './cacheEntry';

/** What `writeCache` or `cachedRead` kept under this name for the signed-in account. */
export async function readCache<Data>(name: string): Promise<CacheEntry<Data> | null> {
  const account = captureAccount();
  const entry = account.mayKeep ? await readCacheEntry<Data>(account.storage, scopedKey('cache', name)) : null;
  return account.valid() ? entry : null;
}

/** @public */
export async function writeCache(name: string, data: unknown): Promise<void> {
  const { storage, mayKeep } = captureAccount();
  if (mayKeep) await writeCacheEntry(storage, scopedKey('cache', name), data);
}
