import { nextBackoffDelayMs } from './nextBackoffDelayMs';

type Timer = ReturnType<typeof setTimeout>;

/** Decides when a replay is tried again after a network failure. An app may replace any of these operations. */
export const offlineRetryScheduler = {
  delayMs: (retryCount: number): number => nextBackoffDelayMs(retryCount),
  setTimer: (callback: () => void, delayMs: number): Timer => setTimeout(callback, delayMs),
  clearTimer: (timer: Timer): void => clearTimeout(timer),
};
