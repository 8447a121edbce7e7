/** So long after something was sent whose connection broke, reads may still be as they were before it. */
export const SHOWS_AFTER_MS = 5000;
