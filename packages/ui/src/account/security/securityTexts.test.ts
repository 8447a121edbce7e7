import type { SecurityEvent, SecuritySession } from '../securityOverview';
import { MissingSettingsError, readSecuritySettings } from './securitySettings';
import { activitySummary, ageText, sessionText } from './securityTexts';

const NOW = Date.parse('2026-03-01T12:00:00Z');
const secondsAgo = (seconds: number) => new Date(NOW - seconds * 1000).toISOString();

it.each([
  [-5, 'just now'],
  [89, 'just now'],
  [90, '2 minutes ago'],
  [3569, '59 minutes ago'],
  [3570, '1 hour ago'],
  [35 * 3600, '35 hours ago'],
  [36 * 3600, '2 days ago'],
])('%d seconds ago reads "%s"', (seconds, text) => {
  expect(ageText(secondsAgo(seconds), NOW)).toBe(text);
});

const session = (fields: Partial<SecuritySession>): SecuritySession => ({
  id: 's',
  current: false,
  lastActiveAt: secondsAgo(0),
  ...fields,
});

it.each<[Partial<SecuritySession>, object]>([
  [
    { deviceLabel: 'Chrome', platform: 'Windows 11', app: 'CUSTOMER' },
    { icon: 'laptop', title: 'Chrome · Windows 11 · Marevo app', subtitle: 'Last active just now' },
  ],
  [{ app: 'MAREVO_AGENT' }, { icon: 'smartphone', title: 'Unknown device · MAREVO_AGENT' }],
  [{ lastActiveAt: 'soon' }, { title: 'Unknown device', subtitle: undefined }],
  [
    { current: true, platform: 'android' },
    { title: 'This device', subtitle: 'Marevo app · android' },
  ],
])('the session %j is shown as %j', (fields, shown) => {
  expect(sessionText(session(fields), NOW)).toMatchObject(shown);
});

it('counts failed sign-ins', () => {
  const events = (count: number): SecurityEvent[] =>
    ['SIGNED_IN', ...Array(count).fill('SIGN_IN_FAILED')].map((type, id) => ({ id: String(id), type, at: '' }));
  const titles = [0, 1, 3].map((count) => activitySummary(events(count)).title);
  expect(titles).toEqual([
    'No unusual activity',
    '1 failed sign-in attempt recently',
    '3 failed sign-in attempts recently',
  ]);
});

it('fills in what the server leaves out, but not whole sections', () => {
  const signIn = { linked: true };
  const answer = { signIn, twoStep: { enabled: false }, sessions: [], contacts: { email: null } };
  expect(readSecuritySettings(answer)).toMatchObject({
    twoStep: { availableChannels: [] },
    contacts: { email: { verified: false }, whatsapp: { verified: false } },
    extraContacts: [],
    recentActivity: [],
  });
  expect(() => readSecuritySettings({ ...answer, contacts: undefined })).toThrow(MissingSettingsError);
  expect(() => readSecuritySettings(null)).toThrow(MissingSettingsError);
});
