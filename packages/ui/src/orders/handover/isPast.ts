/** Whether something has run out. Without an expiry it never does. */
export const isPast = (expiresAt: string | null | undefined, now: number): boolean =>
  expiresAt != null && !(Date.parse(expiresAt) > now);
