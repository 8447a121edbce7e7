/**
 * Accepts a name with at least two characters left after trimming, so spaces alone fail.
 */
export const isListName = (typed: string): boolean => typed.trim().length >= 2;
