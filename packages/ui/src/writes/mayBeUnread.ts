const READING_MS = 2000;

/** Whoever leaves so soon after a failure was shown has not read of it. */
export const mayBeUnread = (shownAt: number): boolean => Date.now() - shownAt < READING_MS;
