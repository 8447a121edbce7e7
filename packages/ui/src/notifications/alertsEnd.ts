import { keyValueStore, push } from '@marevo/device';
import { isOnline, subscribeNetwork } from '../network/networkMonitor';

interface AlertsEndOptions {
  /** Under this key the phone remembers that there are still alerts to end. */
  storageKey: string;
  isSignedIn: () => boolean;
}

/**
 * For an app whose users sign out: afterwards no alert for them may reach this phone, even if the platform API sends
 * some.
 */
export function alertsEnd({ storageKey, isSignedIn }: AlertsEndOptions) {
  /** The push service must hear of it, so without a connection this waits for one. */
  async function tryToEnd(): Promise<void> {
    // Somebody has signed in meanwhile, and wants alerts of their own.
    if (isSignedIn()) return;
    try {
      await push.unregister();
      if (!isSignedIn()) await keyValueStore.removeItem(storageKey);
    } catch {
      const stop = subscribeNetwork(() => {
        if (!isOnline()) return;
        stop();
        void tryToEnd();
      });
    }
  }

  const note = () => keyValueStore.setItem(storageKey, 'yes').catch(() => undefined);

  return {
    /** A session may run out while the app is closed: then the next start ends its alerts. */
    noteSignIn: note,
    async endAlerts(): Promise<void> {
      await note();
      await tryToEnd();
    },
    /** For the next start: the app may have been closed before there was a connection. */
    async finishEndingAlerts(): Promise<void> {
      if (await keyValueStore.getItem(storageKey).catch(() => null)) await tryToEnd();
    },
  };
}
