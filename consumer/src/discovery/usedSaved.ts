import { keyValueStore } from '@marevo/device';
import { SessionChangedError } from '@marevo/ui';
import { captureSessionGuard, getCustomerScope, isAssistedCommerce } from '../api/clientSession';

// The second-hand listings that a customer has saved stand on this device only.

export interface UsedSavedListing {
  listingId: string;
  title: string;
}

const MOST = 500;

export const usedSavedKey = (scope: string) => ['browse-used-saved-device', scope];

const storageKey = (scope: string) => `marevo.browse.used-saved.v1:${encodeURIComponent(scope)}`;

const asideKey = (key: string) => `${key}.unreadable`;

const isCurrent = (scope: string) => scope !== '' && scope === getCustomerScope() && !isAssistedCommerce();

/** Newest first. Empty unless `scope` is the customer who is signed in. */
export async function readUsedSaved(scope: string): Promise<UsedSavedListing[]> {
  if (!isCurrent(scope)) return [];
  const isSameSession = captureSessionGuard();
  const list = parse(await keyValueStore.getItem(storageKey(scope)));
  requireSame(isSameSession);
  if (!list) throw new Error('Could not read saved listings.');
  return list;
}

let lastChange: Promise<unknown> = Promise.resolve();

/** Saves or removes a listing, and returns the new list. Changes wait for each other. */
export async function changeUsedSaved(
  scope: string,
  listing: UsedSavedListing,
  save: boolean,
): Promise<UsedSavedListing[]> {
  if (!isCurrent(scope)) throw new Error('Sign in to save listings.');
  const isSameSession = captureSessionGuard();
  const change = lastChange.then(async () => {
    requireSame(isSameSession);
    const others = (await readForChange(scope)).filter(({ listingId }) => listingId !== listing.listingId);
    requireSame(isSameSession);
    const { listingId, title } = listing;
    const list = save ? [{ listingId, title }, ...others] : others;
    if (list.length > MOST) throw new Error('Remove a saved listing before saving another.');
    await keyValueStore.setItem(storageKey(scope), JSON.stringify(list));
    requireSame(isSameSession);
    return list;
  });
  lastChange = change.catch(() => undefined);
  return change;
}

/** For a customer who wants nothing of theirs to stay on the phone. */
export async function forgetUsedSaved(scope: string): Promise<void> {
  const key = storageKey(scope);
  const removal = lastChange.then(async () => {
    await keyValueStore.removeItem(key);
    await keyValueStore.removeItem(asideKey(key));
  });
  lastChange = removal.catch(() => undefined);
  await removal;
}

/** A record that can't be read is put aside: otherwise the customer could never save anything again. */
async function readForChange(scope: string): Promise<UsedSavedListing[]> {
  const key = storageKey(scope);
  const text = await keyValueStore.getItem(key);
  const list = parse(text);
  if (list) return list;
  await keyValueStore.setItem(asideKey(key), text ?? '');
  return [];
}

function requireSame(isSame: () => boolean): void {
  if (!isSame()) throw new SessionChangedError('Account changed.');
}

function parse(text: string | null): UsedSavedListing[] | undefined {
  if (text === null) return [];
  try {
    const list: unknown = JSON.parse(text);
    if (Array.isArray(list) && list.every(isListing)) return list;
  } catch {
    // Text that is no JSON can't be read either.
  }
}

const isListing = (entry: Partial<UsedSavedListing> | null): boolean =>
  typeof entry?.listingId === 'string' && typeof entry.title === 'string';
