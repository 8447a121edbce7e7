type Moment = Date | number | string | null | undefined;

// Written here and not by the phone's own formatter, whose texts change with the Android version ("Sep" or "Sept").
const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sept', 'Oct', 'Nov', 'Dec'];

const MISSING = '—';
const MINUTE_MS = 60_000;
const KAMPALA_AHEAD_MS = 180 * MINUTE_MS;
const DAY_ALONE = /^\d{4}-\d{2}-\d{2}$/;

/** A day such as "5 Sept 2026", or "—" for a missing or unreadable date. */
export function formatDate(date: Moment): string {
  const clock = readClock(date);
  return clock ? dayText(clock) : MISSING;
}

/** A time such as "09:05". */
export function formatTime(date: Moment): string {
  const clock = readClock(date);
  return clock ? timeText(clock) : MISSING;
}

/** A day and time such as "5 Sept 2026, 09:05". */
export function formatDateTime(date: Moment): string {
  const clock = readClock(date);
  return clock ? `${dayText(clock)}, ${timeText(clock)}` : MISSING;
}

/**
 * A deadline such as "5 Sept 2026, 09:05". One at midnight is written as the day before, which still counts in full. So
 * does a day that came without an hour.
 */
export function formatDeadline(end: Moment): string {
  const clock = readClock(end);
  if (!clock) return MISSING;
  if (typeof end === 'string' && DAY_ALONE.test(end)) return dayText(clock);
  const last = timeText(clock) === '00:00' ? new Date(clock.getTime() - MINUTE_MS) : clock;
  return timeText(last) === '23:59' ? dayText(last) : `${dayText(last)}, ${timeText(last)}`;
}

/**
 * A date whose UTC fields show what a clock in Kampala shows: shops, restaurants and riders go by that clock, even if
 * the phone is set to another zone.
 */
function readClock(date: Moment): Date | undefined {
  if (date == null || date === '') return undefined;
  const clock = new Date(new Date(date).getTime() + KAMPALA_AHEAD_MS);
  return Number.isNaN(clock.getTime()) ? undefined : clock;
}

const dayText = (clock: Date) => `${clock.getUTCDate()} ${MONTHS[clock.getUTCMonth()]} ${clock.getUTCFullYear()}`;

const timeText = (clock: Date) => `${twoDigits(clock.getUTCHours())}:${twoDigits(clock.getUTCMinutes())}`;

const twoDigits = (value: number) => String(value).padStart(2, '0');
