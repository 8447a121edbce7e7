import { perRun } from '../../writes/perRun';

const year = 'numeric';
const shortDay = { day: 'numeric', month: 'short' } as const;
const longDay = { weekday: 'long', day: 'numeric', month: 'long' } as const;

const FORMS = {
  time: { hour: '2-digit', minute: '2-digit' },
  weekday: { weekday: 'long' },
  shortDay,
  shortDayWithYear: { ...shortDay, year },
  longDay,
  longDayWithYear: { ...longDay, year },
} as const satisfies Record<string, Intl.DateTimeFormatOptions>;

type Form = keyof typeof FORMS;

// Making a formatter takes the phone a millisecond, and a chat shows a time in almost every row.
const formatterOf = perRun((form: Form) => new Intl.DateTimeFormat(undefined, FORMS[form]));

/** A date in the language and habits of the device, as chats show it; the empty text for an unreadable one. */
export function deviceDateText(date: Date, form: Form): string {
  return Number.isNaN(date.getTime()) ? '' : formatterOf(form).format(date);
}
