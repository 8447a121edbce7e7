/*
 * Checks which sessions count as usable, and that storing, reading and forgetting one withstand a
 * store that fails.
 */
import { secureStore } from '@marevo/device';
import { answers, resetDevice } from '@marevo/device/testing';
import { forgetStoredSession, isUsableSession, readStoredSession, storeSession } from './storedSession';

const session = { token: 't1', actor: { type: 'MAREVO_AGENT' as const, id: 'a1' }, expiresAt: '2099-01-01T00:00:00Z' };

beforeEach(resetDevice);

// The expired case holds the time at which this table was built, and the end must lie after now.
// "soon" parses to NaN, which is never greater.
it.each<[string, unknown]>([
  ['another app', { ...session, actor: { type: 'CUSTOMER', id: 'c1' } }],
  ['no actor', { ...session, actor: undefined }],
  ['no token', { ...session, token: '' }],
  ['expired', { ...session, expiresAt: new Date().toISOString() }],
  ['no date', { ...session, expiresAt: 'soon' }],
  ['nothing', null],
])('refuses a session: %s', (_, value) => expect(isUsableSession(value)).toBe(false));

it('keeps a session until it is forgotten', async () => {
  await storeSession(session);
  // Only the first read fails; `readStoredSession` tries a second time and finds the session.
  jest.mocked(secureStore.get).mockRejectedValueOnce(new Error('Busy'));
  expect(await readStoredSession()).toEqual(session);
  // A phone that fails to delete it must not sign the agent in again.
  jest.mocked(secureStore.remove).mockRejectedValueOnce(new Error('Busy'));
  await forgetStoredSession();
  expect(await readStoredSession()).toBeUndefined();
});

it('keeps no token in plain text', async () => {
  // With no secure store, the token must not end up readable in the ordinary one.
  answers.secureStoreAvailable = false;
  await storeSession(session);
  expect([...answers.storedItems.values()].join()).not.toContain('t1');
});
