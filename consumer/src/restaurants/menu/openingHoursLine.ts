import type { OpeningHoursRow } from '../../records/restaurants/restaurantRecord';
import { WEEKDAYS } from '../../texts/weekdays';

/** The hours of a week, as "Mon 8:00 AM-10:00 PM · Tue closed". Nothing is worked out from them. */
export const openingHoursLine = (rows: readonly OpeningHoursRow[] | null | undefined): string =>
  WEEKDAYS.flatMap((weekday, day) =>
    (rows ?? [])
      .filter((row) => row.day_of_week === day)
      .map((row) => `${weekday} ${row.closed ? 'closed' : `${clock(row.opens_minute)}-${clock(row.closes_minute)}`}`),
  ).join(' · ');

function clock(minute?: number | null): string {
  if (minute == null) return 'Unknown';
  const hour = Math.floor(minute / 60) % 12 || 12;
  const half = minute < 720 || minute === 1440 ? 'AM' : 'PM';
  return `${hour}:${String(minute % 60).padStart(2, '0')} ${half}`;
}
