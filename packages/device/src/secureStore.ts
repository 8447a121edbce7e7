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

/** Keys consist of letters, digits, ".", "-" and "_". */
export const secureStore = {
  available: (): Promise<boolean> => isAvailableAsync(),
  get: (key: string): Promise<string | null> => getItemAsync(key),
  set: (key: string, value: string, accessibility: Accessibility): Promise<void> =>
    setItemAsync(key, value, { keychainAccessible: accessibilityClass(accessibility) }),
  remove: (key: string): Promise<void> => deleteItemAsync(key),
};
