import { inTurn } from '../offline/inTurn';
import { plainVault } from './plainVault';
import type { SessionVault, VaultStore } from './sessionVault';
import { strictVault } from './strictVault';

interface VaultOptions {
  /** Requires the secure store and checks each write; otherwise plain storage stands in for it. */
  strict?: boolean;
  /** Strict only: what has been removed is never read again, even if the secure store failed to delete it. */
  preventRestoreAfterRemove?: boolean;
}

/** Operations of one vault run in the order of their calls. Two vaults with the same key don't wait for each other. */
export function createSessionVault(
  key: string,
  store: VaultStore,
  { strict = false, preventRestoreAfterRemove = false }: VaultOptions = {},
): SessionVault {
  const vault = strict ? strictVault(key, store, preventRestoreAfterRemove) : plainVault(key, store);
  return {
    get: () => inTurn(vault, vault.get),
    set: (value) => inTurn(vault, () => vault.set(value)),
    remove: () => inTurn(vault, vault.remove),
  };
}
