import { inTurn } from '../inTurn';
import { captureAccount, scopedKey } from '../storage/offlineStorage';

let timesForgotten = 0;

/**
 * Returns a function that says whether copies were forgotten since. What was asked for before must then not be kept.
 */
export function captureCopies(): () => boolean {
  const before = timesForgotten;
  return () => timesForgotten !== before;
}

/** Removes every answer that the phone keeps of the signed-in account, and those that are on their way. */
export function forgetCopies(): Promise<void> {
  timesForgotten += 1;
  const { storage } = captureAccount();
  const prefixes = [scopedKey('cache', ''), scopedKey('cacheidx', '')];
  // Waits for a change of the index that has begun: otherwise it would bring the old names back.
  return inTurn('cache index', async () => {
    const keys = await storage.getAllKeys();
    const meant = keys.filter((key) => prefixes.some((prefix) => key.startsWith(prefix)));
    await Promise.all(meant.map((key) => storage.removeItem(key)));
  });
}
