const MOST_DAYS = 365;

/** A typed number of days, from one to a year; undefined for anything else. */
export function wholeDays(typed: string): number | undefined {
  const days = /^\d{1,3}$/.test(typed.trim()) ? Number(typed) : 0;
  return days >= 1 && days <= MOST_DAYS ? days : undefined;
}
