import { inTurn } from '../inTurn';
import { type OfflineSealer, UnreadableTextError } from '../sealer/offlineSealer';
import type { KeyValueStorage } from './keyValueStorage';
import { setAside } from './setAside';

/**
 * Sealing takes its time: without turns, an earlier write could end after a later one. The keys are sorted, so that two
 * tasks never wait for each other.
 */
function inTurnOf<Result>(keys: string[], task: () => Promise<Result>): Promise<Result> {
  const sorted = [...new Set(keys)].sort();
  return sorted.reduceRight((next, key) => () => inTurn(`sealed:${key}`, next), task)();
}

/**
 * Seals each value on its way in, with its key as the context, so that a value moved to another key doesn't open. One
 * that can't be opened is set aside and reads as absent.
 *
 * With a strict prefix, only keys that begin with it are sealed, and a plain text found there is never given out.
 */
export function sealedStorage(base: KeyValueStorage, sealer: OfflineSealer, strictPrefix?: string): KeyValueStorage {
  const isSealed = (key: string) => key.startsWith(strictPrefix ?? '');
  const seal = async (key: string, value: string) => (isSealed(key) ? sealer.seal(value, key) : value);
  const setMany = base.setMany?.bind(base);

  const open = async (key: string) => {
    const kept = await base.getItem(key);
    if (kept === null || !isSealed(key)) return kept;
    if (!kept.startsWith(sealer.prefix)) return strictPrefix === undefined ? kept : null;
    try {
      return await sealer.open(kept, key);
    } catch (error) {
      if (!(error instanceof UnreadableTextError)) throw error;
      await setAside(base, key, kept);
      return null;
    }
  };

  return {
    getItem: (key) => inTurnOf([key], () => open(key)),
    setItem: (key, value) => inTurnOf([key], async () => base.setItem(key, await seal(key, value))),
    setMany:
      setMany &&
      ((items) =>
        inTurnOf(
          items.map(([key]) => key),
          async () =>
            setMany(await Promise.all(items.map(async ([key, value]) => [key, await seal(key, value)] as const))),
        )),
    removeItem: (key) => inTurnOf([key], () => base.removeItem(key)),
    getAllKeys: () => base.getAllKeys(),
  };
}

/** Seals what an earlier version of the app left in plain text. */
export async function sealPlainValues(
  base: KeyValueStorage,
  sealer: OfflineSealer,
  prefix: string,
): Promise<{ migrated: number; remaining: number }> {
  const counts = { migrated: 0, remaining: 0 };
  const keys = (await base.getAllKeys()).filter((key) => key.startsWith(prefix));
  for (const key of keys) {
    await inTurnOf([key], async () => {
      const kept = await base.getItem(key);
      if (kept === null || kept.startsWith(sealer.prefix)) return;
      await base.setItem(key, await sealer.seal(kept, key));
      counts.migrated += 1;
    }).catch(() => {
      counts.remaining += 1;
    });
  }
  return counts;
}
