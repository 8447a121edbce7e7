import type { accountVault } from './accountVault';

/**
 * Returns a function that keeps a record in a vault, or empties that. Of the records that come while the phone writes,
 * only the newest is written.
 */
export function vaultKeeper<Kept>(vault: ReturnType<typeof accountVault>) {
  let isWriting = false;
  let next: { kept?: Kept } | undefined;
  const write = async () => {
    isWriting = true;
    while (next) {
      const { kept } = next;
      next = undefined;
      // If the phone is full, nothing can be done about it here: what is on screen goes on without a copy.
      await (kept ? vault.set(JSON.stringify(kept)) : vault.remove()).catch(() => undefined);
    }
    isWriting = false;
  };
  return (kept?: Kept): void => {
    next = { kept };
    if (!isWriting) void write();
  };
}
