import { isDayBefore, isSameDay } from './calendarDay';
import { deviceDateText } from './deviceDateText';

/** The label above the messages of a day: "Today", "Yesterday" or such as "Monday 2 March". */
export function formatChatDay(value: string, now = new Date()): string {
  const date = new Date(value);
  if (isSameDay(date, now)) return 'Today';
  if (isDayBefore(date, now)) return 'Yesterday';
  return deviceDateText(date, date.getFullYear() === now.getFullYear() ? 'longDay' : 'longDayWithYear');
}
