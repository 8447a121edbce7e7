import type { FormValues } from '../../account/onboarding/partnerApplication';
import { normalizeConsumerRegistrationPhone } from '../../account/signUp/normalizeConsumerRegistrationPhone';
import { isRecord } from '../../network/isRecord';

const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && value.length === 0);

/**
 * Makes values comparable: the server trims texts, writes phone numbers in full and e-mail addresses in small letters.
 */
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

/** Whether only the country of a place is new: if there is a single country, the form fills it in by itself. */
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
  /** What the server holds now. */
  stored: unknown;
  /** Saves without an answer: the server may hold what they have added. */
  tried?: unknown[];
}

/**
 * The form's values after news from the server. What the user has changed since stays, and so does the spelling on
 * screen where the server only tidied it up; all else is the server's.
 */
export function withStored<Value>(current: Value, news: Saved<Value>): Value;
export function withStored(current: unknown, { sent, stored, tried = [] }: Saved<unknown>): unknown {
  if (stored === undefined) return current;
  if (isRecord(current) && isRecord(stored)) {
    const before = isRecord(sent) ? sent : {};
    const names = Object.keys({ ...current, ...stored });
    const triedIn = (name: string) => tried.map((one) => (isRecord(one) ? one[name] : undefined));
    return Object.fromEntries(
      names.map((name) => [
        name,
        withStored(current[name], { sent: before[name], stored: stored[name], tried: triedIn(name) }),
      ]),
    );
  }
  const lists = [current, sent, stored].map((value) => (isEmpty(value) ? [] : value));
  if (lists.every(isEntries) && lists.some((one) => one.length > 0)) {
    const [mine = [], before = [], now = []] = lists;
    const merged = withStoredEntries({ current: mine, sent: before, stored: now, tried: tried.filter(isEntries) });
    if (merged) return merged;
  }
  return !isSame(current, stored) && isSame(current, sent) ? stored : current;
}

type Entry = Record<string, unknown>;

interface Lists {
  current: Entry[];
  sent: Entry[];
  stored: Entry[];
  tried: Entry[][];
}

/** The places or vehicles of a company. There may be none yet. */
const isEntries = (value: unknown): value is Entry[] => Array.isArray(value) && value.every(isRecord);

/**
 * The form's entries after news from the server, since several people may fill in one application. Each entry takes the
 * news of its counterpart, what is new on the server comes after them, and what it no longer has goes, unless it was
 * edited here. Returns nothing if nobody can tell which entry is which.
 */
function withStoredEntries({ current, sent, stored, tried }: Lists): Entry[] | undefined {
  const counterparts = counterpartsOf(sent, stored);
  if (!counterparts) return undefined;
  const added = stored.filter((one) => !counterparts.includes(one));
  const merged = current.flatMap<Entry>((entry, index) => {
    const place = placeBefore(entry, index, { current, sent });
    const before = sent[place];
    if (before) {
      const now = counterparts[place];
      if (now) return withStored(entry, { sent: before, stored: now });
      return isSame(entry, before) ? [] : entry;
    }
    for (const list of tried) {
      const then = list[placeBefore(entry, index, { current, sent: list })];
      const now = then && take(added, (one) => isCopy(one, then));
      if (now) return withStored(entry, { sent: then, stored: now });
    }
    return entry;
  });
  // Leaves out what an earlier try has added on the server, and the user has removed here since.
  return [...merged, ...added.filter((one) => !tried.flat().some((then) => isCopy(one, then)))];
}

/** The server's counterpart of each entry that was sent. A new entry has no key until the server gives it one. */
function counterpartsOf(sent: Entry[], stored: Entry[]): (Entry | undefined)[] | undefined {
  const keys = sent.map(({ key }) => key);
  const others = stored.filter(({ key }) => key === undefined || !keys.includes(key));
  const counterparts = sent.map((entry, index) => {
    if (entry.key !== undefined) return stored.find(({ key }) => key === entry.key);
    const isInItsPlace = (one: Entry) => sent.length === stored.length && one === stored[index];
    return take(others, (one) => isCopy(one, entry)) ?? take(others, isInItsPlace);
  });
  const isUnclear = others.length > 0 && sent.some(({ key }, index) => key === undefined && !counterparts[index]);
  return isUnclear ? undefined : counterparts;
}

function take(entries: Entry[], isIt: (entry: Entry) => boolean): Entry | undefined {
  const place = entries.findIndex(isIt);
  return place < 0 ? undefined : entries.splice(place, 1)[0];
}

/** Whether the server made `stored` of this entry: it gives a key to one that has none. */
const isCopy = ({ key, ...stored }: Entry, entry: Entry) =>
  entry.key === undefined ? isSame(stored, entry) : key === entry.key;

/** Where an entry of the form stood when it was sent: others may have come or gone since. */
function placeBefore(entry: Entry, index: number, { current, sent }: Pick<Lists, 'current' | 'sent'>): number {
  const untouched = sent.indexOf(entry);
  if (untouched !== -1) return untouched;
  if (entry.key !== undefined) return sent.findIndex(({ key }) => key === entry.key);
  const there = sent[index];
  const isIt = there !== undefined && there.key === undefined && !current.includes(there);
  return isIt && current.length === sent.length ? index : -1;
}
