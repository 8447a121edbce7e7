import { formatChatDay, formatChatTime } from './chatTimes';

const now = new Date(2026, 2, 15, 12, 0);
const at = (year: number, month: number, day: number, hour = 12) => new Date(year, month, day, hour).toISOString();
const local = (value: string, options: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat(undefined, options).format(new Date(value));

it.each([
  ['nothing', undefined, ''],
  ['an unreadable time', 'soon', ''],
  ['today', at(2026, 2, 15, 1), local(at(2026, 2, 15, 1), { hour: '2-digit', minute: '2-digit' })],
  ['the evening before', at(2026, 2, 14, 23), 'Yesterday'],
  ['just under a week ago', at(2026, 2, 8, 13), local(at(2026, 2, 8), { weekday: 'long' })],
  ['just over a week ago', at(2026, 2, 8, 11), local(at(2026, 2, 8), { day: 'numeric', month: 'short' })],
  ['tomorrow', at(2026, 2, 16), local(at(2026, 2, 16), { day: 'numeric', month: 'short' })],
  ['last year', at(2025, 11, 31), local(at(2025, 11, 31), { day: 'numeric', month: 'short', year: 'numeric' })],
])('writes the time of a row: %s', (_, value, text) => expect(formatChatTime(value, now)).toBe(text));

const longDay = { weekday: 'long', day: 'numeric', month: 'long' } as const;
it.each([
  ['an unreadable time', 'soon', ''],
  ['today', at(2026, 2, 15, 23), 'Today'],
  ['the day before', at(2026, 2, 14, 0), 'Yesterday'],
  ['this year', at(2026, 0, 2), local(at(2026, 0, 2), longDay)],
  ['an earlier year', at(2024, 0, 2), local(at(2024, 0, 2), { ...longDay, year: 'numeric' })],
])('writes the label of a day: %s', (_, value, text) => expect(formatChatDay(value, now)).toBe(text));
