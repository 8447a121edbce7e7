import { deviceAuth, keyValueStore, openAppSettings, openSecuritySettings } from '@marevo/device';
import { AppState } from 'react-native';

export interface AppLockStatus {
  supported: boolean;
  /** The phone has at least a screen lock. */
  enrolled: boolean;
}

/** Directly in the phone's own store: the lock belongs to the phone, not to an account, and outlives a restart. */
const FLAG = 'marevo.appLock.enabled';

export async function appLockStatus(): Promise<AppLockStatus> {
  const [supported, enrolled] = await Promise.all([deviceAuth.isSupported(), deviceAuth.isEnrolled()]);
  return { supported, enrolled };
}

/** The phone's own check of its user. False when the user cancels or fails. */
export const unlockWithDevice = (prompt = 'Unlock Marevo'): Promise<boolean> => deviceAuth.authenticate(prompt);

/** Settles when the user is back in the app, so that the caller can look at the status again. */
export async function openDeviceSecuritySettings(): Promise<void> {
  const back = nextReturn();
  try {
    await openSecuritySettings().catch(openAppSettings);
    await back.promise;
  } finally {
    back.stop();
  }
}

function nextReturn() {
  let stop = () => {};
  const promise = new Promise<void>((resolve) => {
    const subscription = AppState.addEventListener('change', (state) => state === 'active' && resolve());
    stop = () => subscription.remove();
  });
  return { promise, stop };
}

export async function isAppLockEnabled(): Promise<boolean> {
  try {
    return (await keyValueStore.getItem(FLAG)) === 'true';
  } catch {
    return false;
  }
}

export const setAppLockEnabled = (enabled: boolean): Promise<void> => keyValueStore.setItem(FLAG, String(enabled));
