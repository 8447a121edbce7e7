import { secureStore } from './secureStore';

const mockItems = new Map<string, string>();
/**
 * What fails for good has a name that begins like this, as on a phone that has lost the use of its key; "" lets all of
 * it fail, as while the phone is busy.
 */
let mockFailing: string | undefined;
/** How many calls fail before all is well again. */
let mockFailures = 0;

jest.mock('expo-secure-store', () => {
  const nameOf = (key: string, { keychainService = 'key_v1' } = {}) => `${keychainService}-${key}`;
  const look = (name: string) => {
    if (mockFailures-- > 0) throw new Error('The key store is busy.');
    if (mockFailing !== undefined && name.startsWith(mockFailing)) throw new Error('The key could not be used.');
  };
  return {
    getItemAsync: async (key: string, options?: object) => {
      const name = nameOf(key, options);
      if (mockItems.has(name) || mockFailures > 0) look(name);
      return mockItems.get(name) ?? null;
    },
    setItemAsync: async (key: string, value: string, options?: object) => {
      const name = nameOf(key, options);
      look(name);
      mockItems.set(name, value);
    },
    deleteItemAsync: async (key: string, options?: object) => void mockItems.delete(nameOf(key, options)),
  };
});

it('keeps things again on a phone that has lost the use of its key', async () => {
  mockItems.set('key_v1-session', 'sealed with the lost key');
  mockFailing = 'key_v1';
  expect(await secureStore.get('session')).toBeNull();
  await secureStore.set('session', 'new', 'whenUnlocked');
  expect(await secureStore.get('session')).toBe('new');
  await secureStore.remove('session');
  expect(await secureStore.get('session')).toBeNull();
});

it('brings back nothing older, whichever key works', async () => {
  mockFailing = undefined;
  await secureStore.set('pin', '1', 'whenUnlocked');
  mockFailing = 'key_v1';
  await secureStore.set('pin', '2', 'whenUnlocked');
  mockFailing = undefined;
  expect(await secureStore.get('pin')).toBe('2');
  await secureStore.set('pin', '3', 'whenUnlocked');
  expect([...mockItems.keys()].filter((name) => name.endsWith('pin'))).toEqual(['key_v1-pin']);
  expect(await secureStore.get('pin')).toBe('3');
});

it('takes nothing for lost on a phone that is busy for a moment', async () => {
  mockFailing = undefined;
  await secureStore.set('session', 'kept', 'whenUnlocked');
  mockFailing = '';
  await expect(secureStore.get('session')).rejects.toThrow();
  await expect(secureStore.set('session', 'new', 'whenUnlocked')).rejects.toThrow();
  mockFailing = undefined;
  expect(await secureStore.get('session')).toBe('kept');
});

it('takes nothing for lost on a phone that fails twice in a row', async () => {
  mockFailing = undefined;
  await secureStore.set('session', 'kept', 'whenUnlocked');
  mockFailures = 2;
  await expect(secureStore.get('session')).rejects.toThrow();
  mockFailures = 0;
  expect(await secureStore.get('session')).toBe('kept');
});
