import { AppState } from 'react-native';
import { serverNow } from '../network/serverClock';
import { sendWaitingWrites } from './runningWrites';

const LONGEST_SLEEP_MS = 3_600_000;

/** How long before the end of a session its waiting writes are sent, so that the server still takes them. */
const LAST_WRITES_MS = 5000;

/** How long to wait before looking at the clock again; 0 when the time has come, or when it can't be read. */
export function sessionExpiryDelay(expiresAt: string, now = serverNow()): number {
  const left = Date.parse(expiresAt) - now;
  return Math.min(Math.max(left || 0, 0), LONGEST_SLEEP_MS);
}

/**
 * Calls back once, when a session ends; at once when it has ended. Timers sleep while the app is in the background, so
 * the clock is also read whenever the app comes to the front. Writes that still wait go out shortly before. Stops when the
 * returned function is called.
 */
export function watchExpiry(expiresAt: string, onExpired: () => void): () => void {
  const stops = [callBefore(expiresAt, LAST_WRITES_MS, sendWaitingWrites), callBefore(expiresAt, 0, onExpired)];
  return () => {
    for (const stop of stops) stop();
  };
}

function callBefore(expiresAt: string, earlyMs: number, onTime: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') check();
  });
  const stop = () => {
    clearTimeout(timer);
    subscription.remove();
  };
  const check = () => {
    clearTimeout(timer);
    const delay = sessionExpiryDelay(expiresAt) - earlyMs;
    if (delay > 0) {
      timer = setTimeout(check, delay);
      return;
    }
    stop();
    onTime();
  };
  check();
  return stop;
}
