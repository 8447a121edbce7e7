import type { KeyValueStorage } from './keyValueStorage';

export function memoryStorage(): Required<KeyValueStorage> {
  const items = new Map<string, string>();
  return {
    getItem: async (key) => items.get(key) ?? null,
    setItem: async (key, value) => void items.set(key, value),
    async setMany(pairs) {
      for (const [key, value] of pairs) items.set(key, value);
    },
    removeItem: async (key) => void items.delete(key),
    getAllKeys: async () => [...items.keys()],
  };
}
