import { useEffect } from 'react';
import { type NotificationTarget, parseNotificationTarget } from './notificationTarget';
import { enableStaffPush, type PushTokenAction } from './staffPush';
import { subscribeStaffNotificationTaps } from './subscribeStaffNotificationTaps';

interface StaffPushOptions {
  signedIn: boolean;
  /** Pass the same function each time: a new one registers the phone again. */
  register: PushTokenAction;
  onTarget: (target: NotificationTarget) => void;
  /** Also follow the tap that opened the app, once somebody is signed in. */
  replayLast?: boolean;
}

/**
 * While its screen is shown, keeps the phone registered for alerts and follows taps on them.
 * @public
 */
export function useStaffPush({ signedIn, register, onTarget, replayLast = false }: StaffPushOptions): void {
  useEffect(() => {
    if (signedIn) enableStaffPush(register, { prompt: false }).catch(() => undefined);
  }, [signedIn, register]);

  useEffect(() => {
    if (replayLast && !signedIn) return;
    return subscribeStaffNotificationTaps((data) => {
      const target = parseNotificationTarget(data);
      if (target) onTarget(target);
    }, replayLast);
  }, [signedIn, onTarget, replayLast]);
}
