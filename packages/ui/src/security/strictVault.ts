import { secureStore } from '@marevo/device';
import { type SessionVault, secureKey, type VaultStore } from './sessionVault';

/**
 * Keeps the value in the secure store or fails. With `preventRestore`, a marker in plain storage says that the vault
 * is empty, whatever the secure store still holds; only a checked write takes it away.
 */
export function strictVault(key: string, store: VaultStore, preventRestore: boolean): SessionVault {
  const entry = secureKey(key);
  const marker = `${key}.signed-out`;

  const requireSecureStore = async () => {
    if (!(await secureStore.available())) throw new Error('Secure storage is unavailable.');
  };
  const write = async (value: string) => {
    await secureStore.set(entry, value, 'whenUnlocked');
    if ((await secureStore.get(entry)) !== value) throw new Error('Secure storage could not be verified.');
    await store.removeItem(key);
  };

  return {
    async get() {
      if (preventRestore && (await store.getItem(marker)) !== null) return null;
      await requireSecureStore();
      const kept = await secureStore.get(entry);
      if (kept !== null) return kept;
      const old = await store.getItem(key);
      if (old !== null) await write(old);
      return old;
    },

    async set(value) {
      if (preventRestore) await store.setItem(marker, '1');
      await requireSecureStore();
      await write(value);
      if (preventRestore) await store.removeItem(marker);
    },

    async remove() {
      const failures: unknown[] = [];
      const attempt = (step: () => Promise<void>) => step().catch((error: unknown) => failures.push(error));
      if (preventRestore) await attempt(() => store.setItem(marker, '1'));
      await attempt(() => store.removeItem(key));
      await attempt(async () => {
        await requireSecureStore();
        await secureStore.remove(entry);
      });
      if (failures.length > 0) throw failures.at(-1);
    },
  };
}
