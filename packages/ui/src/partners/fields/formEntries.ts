import type { FormValues } from '../../account/onboarding/partnerApplication';

/** Changes the values of a form on top of the latest ones. */
export type ChangeValues = (change: (now: FormValues) => FormValues) => void;

/** The places or vehicles that a form holds under this name. */
export function entriesOf(values: FormValues, list: string): FormValues[] {
  const entries = values[list];
  return Array.isArray(entries) ? entries : [];
}

/** The key of an entry. The server gives it one when it is saved for the first time. */
export const keyOf = ({ key }: FormValues): string | undefined =>
  typeof key === 'string' && key !== '' ? key : undefined;

interface Place {
  list: string;
  index: number;
  key?: string;
}

/**
 * Sets one value of one entry. An entry with a key is found by that alone, and one without by its position. What was
 * meant for an entry that has gone changes nothing.
 */
export function withEntryValue(
  values: FormValues,
  { list, index, key }: Place,
  [name, value]: [string, unknown],
): FormValues {
  const entries = entriesOf(values, list);
  const isMeant = (entry: FormValues, at: number) => keyOf(entry) === key && (key !== undefined || at === index);
  if (!entries.some(isMeant)) return values;
  return { ...values, [list]: entries.map((entry, at) => (isMeant(entry, at) ? { ...entry, [name]: value } : entry)) };
}

/** Removes this very entry: a second tap finds nothing to remove. */
export const withoutEntry = (values: FormValues, list: string, entry: FormValues): FormValues => ({
  ...values,
  [list]: entriesOf(values, list).filter((one) => one !== entry),
});
