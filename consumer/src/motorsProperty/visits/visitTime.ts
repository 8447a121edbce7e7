import { formatDate, serverNow } from '@marevo/ui';
import { WEEKDAYS } from '../../texts/weekdays';
import { ugandaClock, ugandaTime } from './ugandaTime';

export const QUARTER_HOURS = [0, 15, 30, 45];
const NO_TIME = 'Time not available';

/** "2026-12-31 14:30 (Uganda time)" */
export function visitTime(moment: string | null | undefined): string {
  const clock = ugandaClock(moment);
  return clock ? `${clock.slice(0, 16).replace('T', ' ')} (Uganda time)` : NO_TIME;
}

/** "Thu, 31 Dec 2026, 2:30 PM" */
export function motorVisitTime(moment: string | null | undefined): string {
  const clock = ugandaClock(moment);
  if (!clock) return NO_TIME;
  const time = motorClock(Number(clock.slice(11, 13)), Number(clock.slice(14, 16)));
  return `${weekday(clock)}, ${formatDate(moment)}, ${time}`;
}

/** What stands on the button of a day: "Today", "Tomorrow" or "Thu, 31 Dec". */
export function motorDayLabel(day: string, today: string, tomorrow: string): string {
  if (day === today) return 'Today';
  if (day === tomorrow) return 'Tomorrow';
  const noon = ugandaClock(`${day}T12:00:00Z`);
  return noon ? `${weekday(noon)}, ${formatDate(noon).replace(/ \d+$/, '')}` : 'Choose day';
}

/** "2:30 PM" */
export const motorClock = (hour: number, minute = 0): string =>
  `${hour % 12 || 12}:${String(minute).padStart(2, '0')} ${hour < 12 ? 'AM' : 'PM'}`;

/** The quarter hours of an hour that are still ahead. */
export const motorAvailableMinutes = (day: string, hour: number, now = serverNow()): number[] =>
  QUARTER_HOURS.filter((minute) => ugandaTime(day, hour, minute, now));

/** What the button that moves a visit waits for: another time than the present one. */
export const waitsForMove = (start: string | null, movedFrom: string | null | undefined): string | false | undefined =>
  movedFrom ? Date.parse(start ?? '') === Date.parse(movedFrom) && 'Choose another day or time.' : undefined;

const weekday = (clock: string) => WEEKDAYS[new Date(clock).getUTCDay()];
