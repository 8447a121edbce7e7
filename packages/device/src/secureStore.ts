import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  isAvailableAsync,
  setItemAsync,
  WHEN_UNLOCKED_THIS_DEVICE_ONLY,
} from 'expo-secure-store';

/** When an item can be read. Either way it never leaves this device. */
export type Accessibility = 'whenUnlocked' | 'afterFirstUnlock';

const accessibilityClass = (accessibility: Accessibility) =>
  accessibility === 'whenUnlocked' ? WHEN_UNLOCKED_THIS_DEVICE_ONLY : AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY;

/**
 * Android may still list the key that seals all items, but be unable to use it, such as after a system update. Under a
 * second name it makes a new key.
 */
const SECOND = { keychainService: 'second' };

const canWrite = (name?: typeof SECOND) =>
  setItemAsync('probe', 'probe', name).then(
    () => true,
    () => false,
  );

/**
 * Whether the key is lost for good. It isn't if the phone only fails for a moment: taken for gone, its items would be
 * overwritten by new ones.
 */
const isKeyLost = async () => !(await canWrite()) && (await canWrite(SECOND)) && !(await canWrite());

/** Keys consist of letters, digits, ".", "-" and "_". */
export const secureStore = {
  available: (): Promise<boolean> => isAvailableAsync(),
  get: async (key: string): Promise<string | null> => {
    const first = await getItemAsync(key).catch(async (error) => {
      if (await isKeyLost()) return null;
      throw error;
    });
    return first ?? getItemAsync(key, SECOND);
  },
  set: async (key: string, value: string, accessibility: Accessibility): Promise<void> => {
    const options = { keychainAccessible: accessibilityClass(accessibility) };
    const mayBeUnderSecond = (await getItemAsync(key, SECOND).catch(() => '')) !== null;
    // What is stored under the other name is older then, and must not come back.
    try {
      await setItemAsync(key, value, options);
    } catch {
      await setItemAsync(key, value, { ...options, ...SECOND });
      return deleteItemAsync(key);
    }
    if (mayBeUnderSecond) await deleteItemAsync(key, SECOND);
  },
  remove: async (key: string): Promise<void> => {
    // Each is deleted even if the other fails: what is left under one name would be read again.
    await Promise.all([deleteItemAsync(key), deleteItemAsync(key, SECOND)]);
  },
};
