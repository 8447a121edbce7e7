/** How long an answer that a page has read ahead counts as new: the part that shows it doesn't ask again. */
export const READ_AHEAD_MS = 2000;
