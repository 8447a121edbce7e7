import type { KeyValueStorage } from '../storage/keyValueStorage';

export interface CacheEntry<Data> {
  /** When it was kept, in ms since the epoch. */
  at: number;
  data: Data;
}

/** Returns whether the copy was kept. It is a convenience: nothing fails without it. */
export async function writeCacheEntry(
  storage: KeyValueStorage,
  key: string,
  data: unknown,
  maxLength = Number.POSITIVE_INFINITY,
): Promise<boolean> {
  try {
    const text = JSON.stringify({ at: Date.now(), data });
    if (text.length > maxLength) return false;
    await storage.setItem(key, text);
    return true;
  } catch {
    return false;
  }
}

/** Null also for an entry that can't be read: the next answer takes its place. */
export async function readCacheEntry<Data>(storage: KeyValueStorage, key: string): Promise<CacheEntry<Data> | null> {
  try {
    return JSON.parse((await storage.getItem(key)) ?? 'null');
  } catch {
    return null;
  }
}
