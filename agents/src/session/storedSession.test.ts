import { forgetStoredSession, isUsableSession, readStoredSession, storeSession } from './storedSession';

const session = { token: 't1', actor: { type: 'MAREVO_AGENT' as const, id: 'a1' }, expiresAt: '2099-01-01T00:00:00Z' };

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
  expect(await readStoredSession()).toEqual(session);
  await forgetStoredSession();
  expect(await readStoredSession()).toBeUndefined();
});
