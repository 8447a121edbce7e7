import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY } from 'expo-secure-store';
import { secureStore } from './secureStore';

it.each([
  ['whenUnlocked', WHEN_UNLOCKED_THIS_DEVICE_ONLY],
  ['afterFirstUnlock', AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY],
] as const)('keeps an item on this device, readable %s', async (accessibility, keychainAccessible) => {
  await secureStore.set('session', 'token', accessibility);
  expect(setItemAsync).toHaveBeenLastCalledWith('session', 'token', { keychainAccessible });
  expect(await secureStore.get('session')).toBe('token');
  await secureStore.remove('session');
  expect(await secureStore.get('session')).toBeNull();
});
