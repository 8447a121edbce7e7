import { secureStore } from '@marevo/device';
import { type SessionVault, secureKey, type VaultStore } from './sessionVault';

const ignore = () => undefined;

/** Uses the secure store if there is one. A value that an older version kept in plain storage moves there. */
export function plainVault(key: string, store: VaultStore): SessionVault {
  const entry = secureKey(key);

  const moveToSecureStore = async (value: string) => {
    await secureStore.set(entry, value, 'whenUnlocked');
    await store.removeItem(key);
  };

  return {
    async get() {
      if (!(await secureStore.available())) return store.getItem(key);
      try {
        const kept = await secureStore.get(entry);
        if (kept) return kept;
      } catch {
        // There is a value, it just can't be read now. A plain copy would be older: it must not take its place.
        return null;
      }
      const old = await store.getItem(key).catch(ignore);
      if (old) await moveToSecureStore(old).catch(ignore);
      return old ?? null;
    },

    async set(value) {
      if (!(await secureStore.available())) return store.setItem(key, value);
      await secureStore.set(entry, value, 'whenUnlocked');
      await store.removeItem(key).catch(ignore);
    },

    async remove() {
      await store.removeItem(key).catch(ignore);
      if (await secureStore.available()) await secureStore.remove(entry).catch(ignore);
    },
  };
}
