// Dates of birth typed as day, month and year.

const digitsOf = (text: string) => text.replace(/\D/g, '');

/** Adds the separators while the user types: "0904" reads "09 / 04". */
export function formatDobInput(text: string): string {
  const digits = digitsOf(text);
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4, 8)].filter(Boolean).join(' / ');
}

/** The date as YYYY-MM-DD. Undefined if there is no such day. */
export function parseDob(text: string): string | undefined {
  const digits = digitsOf(text);
  if (digits.length !== 8) return undefined;
  const iso = `${digits.slice(4)}-${digits.slice(2, 4)}-${digits.slice(0, 2)}`;
  return iso >= '0100' && isCalendarDate(iso) ? iso : undefined;
}

/** Whether the calendar has this day. `Date` reads 31 April as no date, or as a day of the next month. */
export function isCalendarDate(iso: string): boolean {
  const date = new Date(`${iso}T00:00:00Z`);
  return !Number.isNaN(date.getTime()) && date.toISOString().startsWith(iso);
}

/** Full years at the UTC date of `now`. */
export function ageFrom(iso: string, now = new Date()): number {
  const years = now.getUTCFullYear() - Number(iso.slice(0, 4));
  const hadBirthday = now.toISOString().slice(5, 10) >= iso.slice(5);
  return hadBirthday ? years : years - 1;
}

export function isoToDobInput(iso: string): string {
  const [year, month, day] = iso.split('-');
  return day && month && year ? [day, month, year].join(' / ') : '';
}
