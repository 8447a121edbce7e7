import { secureStore } from '@marevo/device';

// A store that fails counts as an empty one. Whoever needs to know whether a text was kept reads it back.

export const secureGet = (key: string): Promise<string | null> => secureStore.get(key).catch(() => null);

export const secureSet = (key: string, text: string): Promise<void> =>
  secureStore.set(key, text, 'whenUnlocked').catch(() => undefined);

export const secureDelete = (key: string): Promise<void> => secureStore.remove(key).catch(() => undefined);
