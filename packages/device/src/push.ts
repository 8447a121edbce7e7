import { isDevice } from 'expo-device';
import type { NotificationResponse } from 'expo-notifications';
import { settings } from './settings';

export type PushTap = { notificationId: string; actionId: string; data: Record<string, unknown> };

let showsWhileOpen = false;

// Importing the module has side effects, so it waits until somebody is signed in and wants alerts.
async function notifications() {
  const module = await import('expo-notifications');
  if (!showsWhileOpen) {
    showsWhileOpen = true;
    module.setNotificationHandler({ handleNotification: async () => SHOW });
  }
  return module;
}

/** An alert that arrives while the app is open would otherwise be dropped without a sign. */
const SHOW = { shouldShowBanner: true, shouldShowList: true, shouldPlaySound: true, shouldSetBadge: false };

/** The manifest names this channel for notifications that name none (see app.json). */
const CHANNEL = 'alerts';

const readTap = ({ actionIdentifier, notification: { request } }: NotificationResponse): PushTap => ({
  notificationId: request.identifier,
  actionId: actionIdentifier,
  data: request.content.data ?? {},
});

export const push = {
  /** False on an emulator and in a browser. */
  isSupported: (): boolean => isDevice,

  async isPermitted(): Promise<boolean> {
    return (await (await notifications()).getPermissionsAsync()).granted;
  },

  async askPermission(): Promise<boolean> {
    return (await (await notifications()).requestPermissionsAsync()).granted;
  },

  /** Whether the user has switched the app's alerts off in the settings, where the permission itself still stands. */
  async isSilenced(): Promise<boolean> {
    const { AndroidImportance, getNotificationChannelAsync } = await notifications();
    return (await getNotificationChannelAsync(CHANNEL))?.importance === AndroidImportance.NONE;
  },

  /** Null if the phone or the build has no push service, or if the service refuses. */
  async token(): Promise<string | null> {
    const { AndroidImportance, getDevicePushTokenAsync, getExpoPushTokenAsync, setNotificationChannelAsync } =
      await notifications();
    await setNotificationChannelAsync(CHANNEL, { name: 'Alerts', importance: AndroidImportance.HIGH });
    const projectId = settings.pushProjectId;
    try {
      return (projectId ? await getExpoPushTokenAsync({ projectId }) : await getDevicePushTokenAsync()).data;
    } catch (error) {
      if ((error as { code?: string }).code === 'E_REGISTRATION_FAILED') return null;
      throw error;
    }
  },

  /**
   * Removes the alerts that the phone shows, also offline, and makes its token invalid, so that no others come, even if
   * the server never hears of the sign-out.
   */
  async unregister(): Promise<void> {
    const { dismissAllNotificationsAsync, setAutoServerRegistrationEnabledAsync, unregisterForNotificationsAsync } =
      await notifications();
    await dismissAllNotificationsAsync();
    await setAutoServerRegistrationEnabledAsync(false);
    await unregisterForNotificationsAsync();
  },

  /** Calls the listener for each tap on a notification until the returned function is called. */
  onTap(listener: (tap: PushTap) => void): () => void {
    let stop = () => {};
    let stopped = false;
    notifications().then(
      ({ addNotificationResponseReceivedListener }) => {
        if (stopped) return;
        const subscription = addNotificationResponseReceivedListener((response) => listener(readTap(response)));
        stop = () => subscription.remove();
      },
      () => undefined, // Without the module there are no notifications to tap.
    );
    return () => {
      stopped = true;
      stop();
    };
  },

  /**
   * The last tap on a notification, such as the one that opened the app. The phone remembers it until `forgetLastTap`.
   */
  async lastTap(): Promise<PushTap | null> {
    const response = (await notifications()).getLastNotificationResponse();
    return response && readTap(response);
  },

  async forgetLastTap(): Promise<void> {
    (await notifications()).clearLastNotificationResponse();
  },
};
