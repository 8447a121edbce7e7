import { plainDigits, serverNow } from '@marevo/ui';

// Visits and bookings take place in Uganda, whatever the clock of the phone says. The country keeps UTC+3 all year.

const UGANDA_OFFSET_MS = 10_800_000;
const DAY_MS = 86_400_000;

/** What a clock in Uganda shows, as "2026-12-31T22:15:00.000Z"; nothing for an unreadable date. */
export function ugandaClock(moment: number | string | null | undefined): string | undefined {
  const clock = new Date(moment == null ? Number.NaN : new Date(moment).getTime() + UGANDA_OFFSET_MS);
  return Number.isNaN(clock.getTime()) ? undefined : clock.toISOString();
}

/** A day as "2026-12-31"; empty for an unreadable date. */
export const ugandaDate = (moment: number | string | null | undefined): string =>
  (ugandaClock(moment) ?? '').slice(0, 10);

/** "31/12/2026, 14:30:00"; empty for an unreadable date. */
export function ugandaMoment(moment: string | null | undefined): string {
  const [day = '', time = ''] = (ugandaClock(moment) ?? '').split('T');
  return day && `${day.split('-').reverse().join('/')}, ${time.slice(0, 8)}`;
}

/** The next days, today first. */
export const ugandaDays = (now = serverNow(), count = 14): string[] =>
  Array.from({ length: count }, (_, day) => ugandaDate(now + day * DAY_MS));

/** The moment at which a clock in Uganda shows this time, for the server. Null if it has passed or doesn't exist. */
export function ugandaTime(day: string, hour: number, minute: number, now = serverNow()): string | null {
  if (!isWithin(hour, 23) || !isWithin(minute, 59) || !/^\d{4}-\d\d-\d\d$/.test(day)) return null;
  const wanted = `${day}T${twoDigits(hour)}:${twoDigits(minute)}:00`;
  const moment = Date.parse(`${wanted}+03:00`);
  // `Date.parse` may take 30 February for a day in March.
  return moment > now && ugandaClock(moment)?.startsWith(wanted) ? new Date(moment).toISOString() : null;
}

/** Like `ugandaTime`, for a typed "2026-12-31 14:30". */
export function typedUgandaTime(text: string, now = serverNow()): string | null {
  const [, day = '', hour, minute] = /^(\d{4}-\d\d-\d\d)[ T]+(\d{1,2}):(\d\d)$/.exec(plainDigits(text).trim()) ?? [];
  return ugandaTime(day, Number(hour), Number(minute), now);
}

const isWithin = (value: number, last: number) => Number.isInteger(value) && value >= 0 && value <= last;

const twoDigits = (value: number) => String(value).padStart(2, '0');
