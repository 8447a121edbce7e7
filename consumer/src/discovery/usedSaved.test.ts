/*
 * Tests the saved second-hand listings against the device's stored items: order, limit, unreadable
 * records and changes of account. Each test starts with a reset device and customer c:1 signed in.
 */
import { answers, resetDevice } from '@marevo/device/testing';
import { beginAssistedCommerce, setAuthToken } from '../api/clientSession';
import { changeUsedSaved, readUsedSaved } from './usedSaved';

/**
 * The scope is URI-encoded within the key, so "c:1" becomes "c%3A1".
 */
const KEY = 'marevo.browse.used-saved.v1:c%3A1';
const listing = (id: number) => ({ listingId: `l${id}`, title: `Sofa ${id}` });

beforeEach(() => {
  resetDevice();
  setAuthToken('token', 'c:1');
});

it('keeps both of two listings that are saved at once, the newest first', async () => {
  // Started together on purpose. Each change reads and rewrites the whole list, so without the
  // queue one could overwrite the other.
  await Promise.all([changeUsedSaved('c:1', listing(1), true), changeUsedSaved('c:1', listing(2), true)]);
  await changeUsedSaved('c:1', { ...listing(1), title: 'Blue sofa' }, true);
  expect(await readUsedSaved('c:1')).toEqual([{ listingId: 'l1', title: 'Blue sofa' }, listing(2)]);
  expect(await changeUsedSaved('c:1', listing(1), false)).toEqual([listing(2)]);
});

it('takes no more than 500', async () => {
  // Holds l0 to l499. Saving l500 would make 501, while saving l499 again replaces it: 499 others
  // + 1 = 500.
  const full = JSON.stringify(Array.from({ length: 500 }, (_, index) => listing(index)));
  answers.storedItems.set(KEY, full);
  await expect(changeUsedSaved('c:1', listing(500), true)).rejects.toThrow(
    'Remove a saved listing before saving another.',
  );
  expect(answers.storedItems.get(KEY)).toBe(full);
  expect((await changeUsedSaved('c:1', listing(499), true))[0]).toEqual(listing(499));
});

// In turn: an entry without a title, JSON that is no list, and text that is no JSON.
it.each(['[{"listingId":"l1"}]', '{}', 'not JSON'])('can save again after the record %s', async (bad) => {
  answers.storedItems.set(KEY, bad);
  await expect(readUsedSaved('c:1')).rejects.toThrow('Could not read saved listings.');
  expect(await changeUsedSaved('c:1', listing(1), true)).toEqual([listing(1)]);
  expect(answers.storedItems.get(`${KEY}.unreadable`)).toBe(bad);
});

it('serves nobody but the customer who is signed in', async () => {
  await changeUsedSaved('c:1', listing(1), true);
  expect(await readUsedSaved('c2')).toEqual([]);
  await expect(changeUsedSaved('c2', listing(1), true)).rejects.toThrow('Sign in to save listings.');

  // Not awaited, so that the account changes while the write is still pending.
  const change = changeUsedSaved('c:1', listing(2), true);
  setAuthToken('other', 'c2');
  await expect(change).rejects.toThrow('Account changed.');
  expect(answers.storedItems.get(KEY)).toBe(JSON.stringify([listing(1)]));

  const end = beginAssistedCommerce('agent', { assistanceId: 'context', account: 'agent:m1:customer-1' });
  expect(await readUsedSaved('c:1')).toEqual([]);
  end();
});
