const READING_MS = 2000;

/** A user who leaves so soon after a failure was shown has not read it. */
export const mayBeUnread = (shownAt: number): boolean => Date.now() - shownAt < READING_MS;
