import { type Badge, formatDateTime, formatTime, serverNow } from '@marevo/ui';
import type { ComponentProps } from 'react';
import type { OpeningHoursRow, RestaurantRecord } from '../records/restaurants/restaurantRecord';
import { WEEKDAYS } from '../texts/weekdays';

interface OpeningStatus {
  text: string;
  tone: ComponentProps<typeof Badge>['tone'];
}

/** Whether a restaurant takes orders, as the server says. An answer that is not fresh can't tell. */
export function openingStatusLabel(
  { open_now, open_reason, next_opening_at }: RestaurantRecord,
  isFresh: boolean,
): OpeningStatus {
  if (!isFresh) return { text: 'Check opening status', tone: 'neutral' };
  if (open_now) return { text: 'Open now', tone: 'success' };
  if (open_reason === 'MANUAL_OVERRIDE') return { text: 'Not taking orders right now', tone: 'neutral' };
  const day = WEEKDAYS[kampalaDay(next_opening_at)];
  if (!day) return { text: 'Closed', tone: 'neutral' };
  const isNamedByDay = Date.parse(next_opening_at ?? '') < serverNow() + WEEKDAY_REACH_MS;
  const time = isNamedByDay ? `${day} ${formatTime(next_opening_at)}` : formatDateTime(next_opening_at);
  return { text: `Closed - opens ${time}`, tone: 'neutral' };
}

/** For an opening further ahead, "Sat" would be taken for the next Saturday. */
const WEEKDAY_REACH_MS = 6 * 24 * 3_600_000;

const KAMPALA_AHEAD_MS = 3 * 3_600_000;

const kampalaDay = (moment?: string | null) => new Date(Date.parse(moment ?? '') + KAMPALA_AHEAD_MS).getUTCDay();

/** The hours of a week, as "Mon 8:00 AM-10:00 PM · Tue closed". Only the server says whether it is open now. */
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
