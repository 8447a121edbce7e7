/** How often what is on screen is read again. */
export const POLL_MS = { conversation: 15_000, list: 30_000 };
