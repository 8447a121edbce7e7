import AsyncStorage from '@react-native-async-storage/async-storage';

/** Plain text on the device: no secrets, and no pictures, since a single value must stay below 2 MB. */
export const keyValueStore = {
  getItem: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  setItem: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  /** Stores all of them or none. */
  setMany: (items: [key: string, value: string][]): Promise<void> => AsyncStorage.multiSet(items),
  removeItem: (key: string): Promise<void> => AsyncStorage.removeItem(key),
  getAllKeys: (): Promise<readonly string[]> => AsyncStorage.getAllKeys(),
};
