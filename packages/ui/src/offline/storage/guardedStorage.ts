import type { KeyValueStorage } from './keyValueStorage';

/** Stands in where account data must be sealed but nothing can seal it: such data is neither written nor read. */
export function guardedStorage(base: KeyValueStorage, accountPrefix: string): KeyValueStorage {
  const isGuarded = (key: string) => key.startsWith(accountPrefix);
  const refuse = (keys: string[]) => {
    if (keys.some(isGuarded)) throw new Error('Saved messages need secure storage on this device.');
  };
  const setMany = base.setMany?.bind(base);
  return {
    getItem: async (key) => (isGuarded(key) ? null : base.getItem(key)),
    async setItem(key, value) {
      refuse([key]);
      await base.setItem(key, value);
    },
    setMany:
      setMany &&
      (async (items) => {
        refuse(items.map(([key]) => key));
        await setMany(items);
      }),
    removeItem: (key) => base.removeItem(key),
    getAllKeys: () => base.getAllKeys(),
  };
}
