import { keyValueStore } from '@marevo/device';
import { createSessionVault } from '@marevo/ui';
import { perRun } from '@marevo/ui/writes';
import { storageName } from './storageName';

// Without the marker of `preventRestoreAfterRemove`: it is set before each write, and would hide all if one failed.
const vaultAt = perRun((key) => createSessionVault(key, keyValueStore, { strict: true }));

/**
 * A record of one account in the phone's secure store. The same name always returns the same vault, so its reads and
 * writes run in order.
 */
export const accountVault = (record: string, account: string) => vaultAt(record + storageName(account));
