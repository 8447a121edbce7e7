/** @public */
export const SYNC_BACKOFF_BASE_MS = 2000;
/** @public */
export const SYNC_BACKOFF_CAP_MS = 300_000;

interface BackoffOptions {
  baseMs?: number;
  capMs?: number;
  /** From 0 up to, but not including, 1. */
  random?: () => number;
}

/** Twice as long after each failure, up to the cap; a random part keeps phones from coming back all at once. */
export function nextBackoffDelayMs(
  retryCount: number,
  { baseMs = SYNC_BACKOFF_BASE_MS, capMs = SYNC_BACKOFF_CAP_MS, random = Math.random }: BackoffOptions = {},
): number {
  const doublings = Math.min(Math.max(Math.floor(retryCount), 0), 30);
  return Math.min(capMs, baseMs * 2 ** doublings) + Math.floor(random() * baseMs);
}
