/*
 * Turns the three chosen parts of a birth date into an ISO date or an error text, and an ISO date
 * back into parts. Months travel as numbers in text, not as names.
 */
import { ageFrom, isCalendarDate } from '../authScreen/dateOfBirth';

/** As chosen, each empty until then: "9", "4", "2001". */
export interface BirthDateParts {
  day: string;
  month: string;
  year: string;
}

export const EMPTY_BIRTH_DATE: BirthDateParts = { day: '', month: '', year: '' };

export const MONTH_NAMES = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
] as const;

const ADULT = 18;
const OLDEST = 120;
const NOT_CHOSEN = 'Choose your day, month and year of birth.';
const NOT_VALID = 'Choose a valid date of birth.';

export const AGE_RULE = 'You must be 18 or older to create a Marevo account.';

/** The latest year first. */
export function birthDateYears(now = new Date()): string[] {
  // Two more than the oldest age: on 15 June 2024 a person born on 16 June 1903 is still 120, so
  // the list must run from 2024 down to 1903.
  return Array.from({ length: OLDEST + 2 }, (_, ago) => String(now.getUTCFullYear() - ago));
}

type CheckedBirthDate = { iso: string; error: null } | { iso: null; error: string };

export function validateConsumerBirthDate({ day, month, year }: BirthDateParts, now = new Date()): CheckedBirthDate {
  if (!day || !month || !year) return { iso: null, error: NOT_CHOSEN };
  const iso = `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}`;
  // 2001-04-31 fits the pattern, so the calendar check has to catch it.
  if (!/^\d{4}-\d\d-\d\d$/.test(iso) || !isCalendarDate(iso)) return { iso: null, error: NOT_VALID };
  const age = ageFrom(iso, now);
  if (age < 0 || age > OLDEST) return { iso: null, error: NOT_VALID };
  return age < ADULT ? { iso: null, error: AGE_RULE } : { iso, error: null };
}

/** From a date such as 2001-04-09. */
export function birthDateParts(iso = ''): BirthDateParts {
  const [year, month, day] = iso.split('-');
  // Number drops the padding, so "04" becomes "4", the form in which parts are chosen.
  return year && month && day ? { day: String(Number(day)), month: String(Number(month)), year } : EMPTY_BIRTH_DATE;
}
