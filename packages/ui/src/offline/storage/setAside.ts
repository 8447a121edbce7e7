import type { KeyValueStorage } from './keyValueStorage';

/**
 * Moves a value that nobody can read to another key, so that its feature can start empty. The new key begins with the
 * old one: what is sealed there stays sealed.
 */
export async function setAside(storage: KeyValueStorage, key: string, value: string): Promise<void> {
  await storage.setItem(`${key}:unreadable`, value);
  await storage.removeItem(key);
}
