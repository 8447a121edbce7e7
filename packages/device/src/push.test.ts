import * as notifications from 'expo-notifications';
import { push } from './push';
import { settings } from './settings';

jest.mock('expo-notifications', () => ({
  AndroidImportance: { HIGH: 6 },
  setNotificationChannelAsync: jest.fn(),
  getDevicePushTokenAsync: jest.fn(async () => ({ data: 'device-token' })),
  getExpoPushTokenAsync: jest.fn(async ({ projectId }) => ({ data: `token of ${projectId}` })),
  addNotificationResponseReceivedListener: jest.fn(() => ({ remove: jest.fn() })),
  setNotificationHandler: jest.fn(),
  dismissAllNotificationsAsync: jest.fn(),
  setAutoServerRegistrationEnabledAsync: jest.fn(),
  unregisterForNotificationsAsync: jest.fn(),
}));

it('asks for the token with the project id when the build has one', async () => {
  expect(await push.token()).toBe('device-token');
  jest.replaceProperty(settings, 'pushProjectId', 'marevo');
  expect(await push.token()).toBe('token of marevo');
  jest.restoreAllMocks();
});

it('has no token in a build without a push service, and passes other failures on', async () => {
  const fail = (code: string) => Object.assign(new Error(code), { code });
  jest.mocked(notifications.getDevicePushTokenAsync).mockRejectedValueOnce(fail('E_REGISTRATION_FAILED'));
  expect(await push.token()).toBeNull();
  jest.mocked(notifications.getDevicePushTokenAsync).mockRejectedValueOnce(fail('ERR_OTHER'));
  await expect(push.token()).rejects.toThrow('ERR_OTHER');
});

it('takes the alerts of who signs out off the phone, also offline', async () => {
  jest.mocked(notifications.unregisterForNotificationsAsync).mockRejectedValueOnce(new Error('No connection'));
  await expect(push.unregister()).rejects.toThrow('No connection');
  expect(notifications.dismissAllNotificationsAsync).toHaveBeenCalledTimes(1);
});

it('never listens for a screen that has closed before the module was there', async () => {
  const stop = push.onTap(jest.fn());
  stop();
  await new Promise(setImmediate);
  expect(notifications.addNotificationResponseReceivedListener).not.toHaveBeenCalled();
});

it('shows alerts that arrive while the app is open, by one handler for all calls', async () => {
  await push.token();
  await push.token();
  expect(notifications.setNotificationHandler).toHaveBeenCalledTimes(1);
  const handler = jest.mocked(notifications.setNotificationHandler).mock.calls[0]?.[0];
  expect(await handler?.handleNotification({} as never)).toMatchObject({
    shouldShowBanner: true,
    shouldShowList: true,
  });
});
