import { inTurn } from '../inTurn';
import type { KeyValueStorage } from '../storage/keyValueStorage';
import { scopedKey } from '../storage/offlineStorage';

const MAX_ENTRIES = 200;

/** Puts the entry first in the account's index and removes what falls off its end. The caller doesn't wait for that. */
export function touchRecentlyUsed(storage: KeyValueStorage, name: string): void {
  const indexKey = scopedKey('cacheidx', 'gets');
  const entriesKey = scopedKey('cache', '');
  const update = async () => {
    const names = [name, ...(await readNames(storage, indexKey)).filter((other) => other !== name)];
    for (const old of names.slice(MAX_ENTRIES)) await storage.removeItem(entriesKey + old).catch(ignore);
    await storage.setItem(indexKey, JSON.stringify(names.slice(0, MAX_ENTRIES)));
  };
  inTurn('cache index', update).catch(ignore);
}

async function readNames(storage: KeyValueStorage, indexKey: string): Promise<string[]> {
  const text = await storage.getItem(indexKey);
  try {
    const names: unknown = JSON.parse(text ?? '[]');
    return Array.isArray(names) ? names.filter((name) => typeof name === 'string') : [];
  } catch {
    return [];
  }
}

const ignore = () => undefined;
