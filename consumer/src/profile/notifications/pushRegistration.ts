import { push } from '@marevo/device';
import { enableStaffPush, type StaffPushState, subscribeStaffNotificationTaps } from '@marevo/ui';
import { registerPushToken } from '../../api/calls/profile';

/** False on an emulator and in a browser. */
export const isPushSupported = (): boolean => push.isSupported();

/** Turns alerts on for this phone, and asks the customer for the permission if it is missing. It never fails. */
export const registerForPushNotifications = (): Promise<StaffPushState> =>
  enableStaffPush((token) => registerPushToken(token, 'NATIVE'), { prompt: true }).catch(() => 'failed' as const);

/** Reports the data of each notification that the customer taps, until the returned function is called. */
export const subscribeNotificationTaps = (onTap: (data: Record<string, unknown>) => void): (() => void) =>
  subscribeStaffNotificationTaps(onTap);
