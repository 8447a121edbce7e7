import type { accountVault } from './accountVault';

/** Keeps the newest record of one kind in a vault, or none. What changes while the phone writes follows in one go. */
export function vaultKeeper<Kept>(vault: ReturnType<typeof accountVault>) {
  let isWriting = false;
  let next: { kept?: Kept } | undefined;
  const write = async () => {
    isWriting = true;
    while (next) {
      const { kept } = next;
      next = undefined;
      // What is on screen goes on without: nothing can be done about a full phone here.
      await (kept ? vault.set(JSON.stringify(kept)) : vault.remove()).catch(() => undefined);
    }
    isWriting = false;
  };
  return (kept?: Kept): void => {
    next = { kept };
    if (!isWriting) void write();
  };
}
