import { inTurn } from '../inTurn';
import { getOfflineStorage, scopedKey } from '../storage/offlineStorage';
import { setAside } from '../storage/setAside';
import { assertQueueable } from './assertQueueable';
import type { OfflineAction } from './offlineAction';

/** Further values that must be kept in the same step as the queue. */
export type AlsoWrite = readonly [key: string, value: string][];

interface StoredQueue {
  records: OfflineAction[];
  /** The stored text holds more than the records that can be used. */
  hasLeftovers: boolean;
}

const queueKey = () => scopedKey('queue', 'items');

/**
 * The queue of the signed-in account. It fails if the device does not answer: to take that for an empty queue would
 * lose what is stored.
 */
export function readQueue(): Promise<StoredQueue> {
  const storage = getOfflineStorage();
  const key = queueKey();
  return inTurn(key, async () => {
    const text = await storage.getItem(key);
    const stored = parseList(text ?? '[]');
    if (text !== null && !stored) await setAside(storage, key, text);
    const records = (stored ?? []).flatMap(readRecord);
    return { records, hasLeftovers: Boolean(text && stored) && JSON.stringify(records) !== text };
  });
}

export function writeQueue(records: readonly OfflineAction[], alsoWrite: AlsoWrite): Promise<void> {
  const storage = getOfflineStorage();
  const key = queueKey();
  const items: [string, string][] = [...alsoWrite, [key, JSON.stringify(records)]];
  return inTurn(key, async () => {
    if (storage.setMany) return storage.setMany(items);
    for (const [name, value] of items) await storage.setItem(name, value);
  });
}

function parseList(text: string): unknown[] | undefined {
  try {
    const value: unknown = JSON.parse(text);
    return Array.isArray(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

/** An empty list for a record that is damaged, or of a kind that this app does not use. */
function readRecord(stored: unknown): OfflineAction[] {
  const { id, queuedAt, status, error, action } = Object(stored);
  if (typeof id !== 'string' || !Number.isFinite(queuedAt) || !['PENDING', 'FAILED'].includes(status)) return [];
  try {
    return [{ id, action: assertQueueable(action), queuedAt, status, error: typeof error === 'string' ? error : null }];
  } catch {
    return [];
  }
}
