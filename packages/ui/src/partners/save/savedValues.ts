import type { FormValues } from '../../account/onboarding/partnerApplication';
import { normalizeConsumerRegistrationPhone } from '../../account/signUp/normalizeConsumerRegistrationPhone';
import { isRecord } from '../../network/isRecord';

const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && value.length === 0);

/** The server trims texts, writes phone numbers in full and e-mail addresses in small letters. */
function plain(value: unknown): string {
  const text = isEmpty(value) ? '' : String(value).trim().replace(/\s+/g, ' ');
  return normalizeConsumerRegistrationPhone(text) ?? text.toLowerCase();
}

/** Whether the server's values are those that were sent. It may have added some, such as the key of a new place. */
export function containsAll(stored: unknown, sent: unknown): boolean {
  if (isEmpty(sent)) return true;
  if (Array.isArray(sent)) {
    return (
      Array.isArray(stored) && stored.length === sent.length && sent.every((one, i) => containsAll(stored[i], one))
    );
  }
  if (isRecord(sent))
    return isRecord(stored) && Object.keys(sent).every((name) => containsAll(stored[name], sent[name]));
  return plain(stored) === plain(sent);
}

/** Whether the fields that a save has emptied are empty on the server, too. */
export const isEmptied = (stored: FormValues, { sent, before }: { sent: FormValues; before: FormValues }): boolean =>
  Object.keys(before).every((name) => isEmpty(before[name]) || !isEmpty(sent[name]) || isEmpty(stored[name]));

export const isSame = (one: unknown, other: unknown) =>
  one === other || (containsAll(one, other) && containsAll(other, one));

/** Whether a form has only been given the country of a place: where there is one, it fills itself in. */
export function isFilledIn(next: unknown, before: unknown): boolean {
  if (next === before) return true;
  if (Array.isArray(next) && Array.isArray(before))
    return next.length === before.length && next.every((one, index) => isFilledIn(one, before[index]));
  if (!isRecord(next) || !isRecord(before)) return false;
  return Object.keys(next).every(
    (name) => isFilledIn(next[name], before[name]) || (name === 'countryId' && isEmpty(before[name])),
  );
}

interface Saved<Value> {
  /** What the form held when it was sent, or when the server was last heard of. */
  sent: Value;
  /** What the server holds since. */
  stored: unknown;
}

/**
 * The form's values after news from the server. What the user has changed since stays, and so does the spelling on
 * screen where the server only tidied it up; all else is the server's.
 */
export function withStored<Value>(current: Value, { sent, stored }: Saved<Value>): Value;
export function withStored(current: unknown, { sent, stored }: Saved<unknown>): unknown {
  if (stored === undefined) return current;
  if (isRecord(current) && isRecord(stored)) {
    const before = isRecord(sent) ? sent : {};
    const names = Object.keys({ ...current, ...stored });
    return Object.fromEntries(
      names.map((name) => [name, withStored(current[name], { sent: before[name], stored: stored[name] })]),
    );
  }
  if (isEntries(current) && isEntries(sent) && isEntries(stored) && sent.length === stored.length) {
    return entriesWithStored(current, { sent, stored });
  }
  return !isSame(current, stored) && isSame(current, sent) ? stored : current;
}

type Entries = Record<string, unknown>[];

/** The places or vehicles of a company. */
const isEntries = (value: unknown): value is Entries =>
  Array.isArray(value) && value.length > 0 && value.every(isRecord);

/** An entry that was edited meanwhile is known by its key or its position, since others may have come or gone. */
function entriesWithStored(current: Entries, { sent, stored }: { sent: Entries; stored: Entries }): Entries {
  const untouched = current.map((entry) => sent.indexOf(entry));
  const placeOf = (entry: Record<string, unknown>, index: number) => {
    if (untouched[index] !== -1) return untouched[index];
    if (entry.key !== undefined) return sent.findIndex(({ key }) => key === entry.key);
    return current.length === sent.length && !untouched.includes(index) && sent[index]?.key === undefined ? index : -1;
  };
  return current.map((entry, index) => {
    const place = placeOf(entry, index) ?? -1;
    const before = sent[place];
    return before ? withStored(entry, { sent: before, stored: stored[place] }) : entry;
  });
}
