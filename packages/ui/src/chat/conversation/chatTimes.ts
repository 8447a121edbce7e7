import { deviceDateText } from './deviceDateText';

/** The label above the messages of a day: "Today", "Yesterday" or such as "Monday 2 March". */
export function formatChatDay(value: string, now = new Date()): string {
  const date = new Date(value);
  if (isSameDay(date, now)) return 'Today';
  if (isDayBefore(date, now)) return 'Yesterday';
  return deviceDateText(date, date.getFullYear() === now.getFullYear() ? 'longDay' : 'longDayWithYear');
}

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

/** Whether both lie on one day of the device's calendar. */
export function isSameDay(one: Date, other: Date): boolean {
  return (
    one.getDate() === other.getDate() &&
    one.getMonth() === other.getMonth() &&
    one.getFullYear() === other.getFullYear()
  );
}

function isDayBefore(date: Date, now: Date): boolean {
  return isSameDay(date, new Date(now.getFullYear(), now.getMonth(), now.getDate() - 1));
}
