import { act, render, screen } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { configureAccountKit } from '../../account/accountKitConfig';
import type { AppKey } from '../../account/appKey';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { setOnline } from '../../network/networkMonitor';
import { PartnerApplicantHome } from '../PartnerApplicantHome';
import { formOptions, partnerApplication } from '../testing/partnerRecords';

const onApproved = jest.fn();
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const listen = jest.spyOn(AppState, 'addEventListener');
const comeBack = () =>
  act(async () => {
    for (const [event, onState] of listen.mock.calls) if (event === 'change') onState('active');
  });

beforeEach(() => {
  jest.useFakeTimers();
  listen.mockClear();
  onApproved.mockReset();
  AppState.currentState = 'active';
});
afterEach(() => {
  setOnline(true);
  jest.useRealTimers();
});

/** Opens a home with one application. */
async function open(app: AppKey, fields: Partial<PartnerApplication>) {
  const server = { checks: 0, isIn: false };
  configureAccountKit({
    app,
    device: () => ({ label: 'Test', platform: 'android' }),
    request: async (path) => {
      if (path.includes('/options')) return formOptions();
      if (path.includes('/applications')) return [partnerApplication({ status: 'SUBMITTED', ...fields })];
      if (!path.endsWith('/app-session')) return [];
      server.checks += 1;
      return { upgraded: server.isIn, actor: { type: app } };
    },
  });
  render(<PartnerApplicantHome onApproved={onApproved} onSignOut={jest.fn()} onOpenSecurity={jest.fn()} />);
  await wait(0);
  expect(server.checks).toBe(1);
  return server;
}

it.each<[string, AppKey, Partial<PartnerApplication>, number, boolean]>([
  ['each minute for a rider', 'RIDER', { kind: 'RIDER' }, 60_000, true],
  ['each half minute for pickup points', 'PARTNER_ORG_USER', { kind: 'PUDO_COMPANY' }, 30_000, true],
  [
    'for an appeal about pickup points',
    'PARTNER_ORG_USER',
    { kind: 'PUDO_COMPANY', status: 'REJECTED', decision: { nextStep: 'APPEAL_UNDER_REVIEW' } },
    30_000,
    true,
  ],
  ['when a merchant comes back', 'MERCHANT', {}, Number.POSITIVE_INFINITY, true],
  [
    'not while the applicant has the word',
    'RIDER',
    { kind: 'RIDER', status: 'DRAFT' },
    Number.POSITIVE_INFINITY,
    false,
  ],
])('looks again by itself %s', async (_, app, fields, everyMs, looksOnReturn) => {
  const server = await open(app, fields);
  await wait(120_000);
  const byTimer = Math.floor(120_000 / everyMs);
  expect(server.checks).toBe(1 + byTimer);
  server.isIn = looksOnReturn;
  await comeBack();
  expect(onApproved).toHaveBeenCalledTimes(looksOnReturn ? 1 : 0);
  await comeBack();
  await wait(120_000);
  expect(server.checks).toBe(1 + byTimer + (looksOnReturn ? 1 : 0));
});

it('asks nothing for a rider while there is no connection, and once when it is back', async () => {
  const server = await open('RIDER', { kind: 'RIDER' });
  await act(async () => setOnline(false));
  await wait(180_000);
  expect(server.checks).toBe(1);
  await act(async () => setOnline(true));
  await wait(0);
  expect(server.checks).toBe(2);
  screen.getByText('We will open your delivery account as soon as Marevo approves it.');
});
