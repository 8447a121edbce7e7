import { isDayBefore, isSameDay } from './calendarDay';
import { deviceDateText } from './deviceDateText';

const WEEK_MS = 7 * 24 * 60 * 60_000;

/** The time of a conversation's last message, as short as its age allows. */
export function formatChatTime(value: string | null | undefined, now = new Date()): string {
  if (!value) return '';
  const date = new Date(value);
  if (isSameDay(date, now)) return deviceDateText(date, 'time');
  if (isDayBefore(date, now)) return 'Yesterday';
  const age = now.getTime() - date.getTime();
  if (age > 0 && age < WEEK_MS) return deviceDateText(date, 'weekday');
  return deviceDateText(date, date.getFullYear() === now.getFullYear() ? 'shortDay' : 'shortDayWithYear');
}
