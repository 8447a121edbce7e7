import type { keyValueStore as phone } from './keyValueStore';

export const keyValueStore: typeof phone = {
  getItem: async (key) => localStorage.getItem(key),
  setItem: async (key, value) => localStorage.setItem(key, value),
  setMany: async (items) => {
    for (const [key, value] of items) localStorage.setItem(key, value);
  },
  removeItem: async (key) => localStorage.removeItem(key),
  getAllKeys: async () => Object.keys(localStorage),
};
