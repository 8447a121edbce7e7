import type { secureStore as phone } from './secureStore';

// A browser has no secure store. What the tab keeps until it closes is enough for development.
const PREFIX = 'secure:';

export const secureStore: typeof phone = {
  available: async () => true,
  get: async (key) => sessionStorage.getItem(PREFIX + key),
  set: async (key, value) => sessionStorage.setItem(PREFIX + key, value),
  remove: async (key) => sessionStorage.removeItem(PREFIX + key),
};
