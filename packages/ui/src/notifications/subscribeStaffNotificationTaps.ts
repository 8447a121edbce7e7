import { type PushTap, push } from '@marevo/device';

/**
 * Reports the data of every notification that the user taps, until the returned function is called. With `replayLast`
 * also of the one that opened the app; each tap is then reported once, though the phone may tell of it twice.
 */
export function subscribeStaffNotificationTaps(
  onTap: (data: Record<string, unknown>) => void,
  replayLast = false,
): () => void {
  if (!replayLast) return push.onTap(({ data }) => onTap(data));

  let active = true;
  const reported = new Set<string>();
  const report = ({ notificationId, actionId, data }: PushTap) => {
    const key = `${notificationId}:${actionId}`;
    if (!active || reported.has(key)) return;
    reported.add(key);
    onTap(data);
    push.forgetLastTap().catch(() => undefined);
  };
  const stop = push.onTap(report);
  push.lastTap().then(
    (tap) => tap && report(tap),
    () => undefined,
  );
  return () => {
    active = false;
    stop();
  };
}
