import { nextBackoffDelayMs } from './nextBackoffDelayMs';

type Timer = ReturnType<typeof setTimeout>;

/** When a replay is tried again after a network failure. A host may replace any of its operations. */
export const offlineRetryScheduler = {
  delayMs: (retryCount: number): number => nextBackoffDelayMs(retryCount),
  setTimer: (callback: () => void, delayMs: number): Timer => setTimeout(callback, delayMs),
  clearTimer: (timer: Timer): void => clearTimeout(timer),
};
