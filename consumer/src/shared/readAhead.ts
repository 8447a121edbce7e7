/** So long, what a page has read before it drew the part that shows it is not asked for again. */
export const READ_AHEAD_MS = 2000;
