type Moment = Date | number | string | null | undefined;

// Written here and not by the phone's own formatter, whose texts change with the Android version ("Sep" or "Sept").
const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sept', 'Oct', 'Nov', 'Dec'];

const MISSING = '—';
const KAMPALA_AHEAD_MS = 3 * 3_600_000;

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
 * A date whose UTC fields show what a clock in Kampala shows: shops, restaurants and riders go by that one, also where the
 * phone is set to another zone.
 */
function readClock(date: Moment): Date | undefined {
  if (date == null || date === '') return undefined;
  const clock = new Date(new Date(date).getTime() + KAMPALA_AHEAD_MS);
  return Number.isNaN(clock.getTime()) ? undefined : clock;
}

const dayText = (clock: Date) => `${clock.getUTCDate()} ${MONTHS[clock.getUTCMonth()]} ${clock.getUTCFullYear()}`;

const timeText = (clock: Date) => `${twoDigits(clock.getUTCHours())}:${twoDigits(clock.getUTCMinutes())}`;

const twoDigits = (value: number) => String(value).padStart(2, '0');
