import { keyValueStore } from '@marevo/device';
import { createSessionVault } from '@marevo/ui';
import { storageName } from './storageName';

type Vault = ReturnType<typeof createSessionVault>;

const vaults = new Map<string, Vault>();

/**
 * A record of one account in the phone's secure store. The same name always answers the same vault, so what is asked of
 * it runs in order.
 */
export function accountVault(record: string, account: string): Vault {
  const key = record + storageName(account);
  // Without the marker of `preventRestoreAfterRemove`: it is set before each write, and would hide all if one failed.
  const vault = vaults.get(key) ?? createSessionVault(key, keyValueStore, { strict: true });
  vaults.set(key, vault);
  return vault;
}
