type Moment = Date | number | string | null | undefined;

/** Without a zone, texts follow the clock of the device. */
type Zone = 'Africa/Kampala';

// Written here and not by the phone's own formatter, whose texts change with the Android version ("Sep" or "Sept").
const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sept', 'Oct', 'Nov', 'Dec'];

const MISSING = '—';
const MINUTE_MS = 60_000;
const KAMPALA_OFFSET = -180;

/** A day such as "5 Sept 2026", or "—" for a missing or unreadable date. */
export function formatDate(date: Moment, zone?: Zone): string {
  const clock = readClock(date, zone);
  return clock ? dayText(clock) : MISSING;
}

/** A time such as "09:05". */
export function formatTime(date: Moment, zone?: Zone): string {
  const clock = readClock(date, zone);
  return clock ? timeText(clock) : MISSING;
}

/** A day and time such as "5 Sept 2026, 09:05". */
export function formatDateTime(date: Moment, zone?: Zone): string {
  const clock = readClock(date, zone);
  return clock ? `${dayText(clock)}, ${timeText(clock)}` : MISSING;
}

/** A date whose UTC fields show what a clock in the zone shows. */
function readClock(date: Moment, zone?: Zone): Date | undefined {
  if (date == null || date === '') return undefined;
  const moment = new Date(date);
  const offset = zone ? KAMPALA_OFFSET : moment.getTimezoneOffset();
  const clock = new Date(moment.getTime() - offset * MINUTE_MS);
  return Number.isNaN(clock.getTime()) ? undefined : clock;
}

const dayText = (clock: Date) => `${clock.getUTCDate()} ${MONTHS[clock.getUTCMonth()]} ${clock.getUTCFullYear()}`;

const timeText = (clock: Date) => `${twoDigits(clock.getUTCHours())}:${twoDigits(clock.getUTCMinutes())}`;

const twoDigits = (value: number) => String(value).padStart(2, '0');
