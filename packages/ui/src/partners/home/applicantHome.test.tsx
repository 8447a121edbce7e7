import { render, screen } from '@testing-library/react-native';
import { configureAccountKit } from '../../account/accountKitConfig';
import type { AppKey } from '../../account/appKey';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import { NetworkUnavailableError } from '../../network/networkErrors';
import { press, settle } from '../../testing';
import { PartnerApplicantHome } from '../PartnerApplicantHome';
import { formOptions, partnerApplication } from '../testing/partnerRecords';

const request = jest.fn();
const onApproved = jest.fn();
const onSignOut = jest.fn();
const started = partnerApplication({ kind: 'OPERATOR' });
const STARTS = { method: 'POST', body: { kind: 'operator', data: {} } };

/** Sets what the server answers, by the method and the end of the path. */
function answer(answers: Record<string, () => unknown>) {
  request.mockImplementation(async (path: string, { method = 'GET' } = {}) => {
    const call = `${method} ${path.replace('/auth/marevo', '').split('?')[0]}`;
    if (answers[call]) return answers[call]();
    return call === 'GET /applications/options' ? formOptions() : [];
  });
}

async function open(app: AppKey = 'OPERATOR') {
  configureAccountKit({ app, request, device: () => ({ label: 'Test', platform: 'android' }) });
  render(<PartnerApplicantHome onApproved={onApproved} onSignOut={onSignOut} onOpenSecurity={jest.fn()} />);
  await settle();
}

beforeEach(() => {
  for (const mock of [request, onApproved, onSignOut]) mock.mockReset();
});

const lost = () => {
  throw new NetworkUnavailableError(undefined, true);
};

it.each<[string, AppKey, boolean, boolean]>([
  ['its own session', 'OPERATOR', true, true],
  ["another app's session", 'CUSTOMER', true, false],
  ['a session that it cannot open', 'OPERATOR', false, false],
])('hands the app %s', async (_, type, isTaken, isIn) => {
  onApproved.mockReturnValue(isTaken);
  answer({ 'POST /app-session': () => ({ upgraded: true, token: 't', actor: { type, id: 'a' } }) });
  await open();
  expect(onApproved).toHaveBeenCalledTimes(type === 'OPERATOR' ? 1 : 0);
  const problem = 'Could not open your account. Sign out and sign in again.';
  expect(screen.queryAllByText(problem)).toHaveLength(isIn ? 0 : 1);
});

it('starts one application, even when neither the answer nor the list came back', async () => {
  // An empty list, as some servers write it.
  let list: () => unknown = () => null;
  const answers = {
    'POST /app-session': () => ({ upgraded: false }),
    'GET /applications': () => list(),
    'POST /applications': lost,
  };
  answer(answers);
  await open();
  list = lost;
  await press('Apply for Operations access');
  screen.getByText(/It may have gone through/);
  list = () => [started];
  await press('Apply for Operations access');
  screen.getByText('Your application');
  expect(request.mock.calls.filter(([, options]) => options?.body?.kind)).toEqual([
    ['/auth/marevo/applications', STARTS],
  ]);
});

it('starts for a company although the start for one person, without an answer, has arrived', async () => {
  const person = partnerApplication({ kind: 'MERCHANT_COMPANY', data: { ownershipType: 'INDIVIDUAL' } });
  const company = partnerApplication({ ...person, applicationId: 'company', data: { ownershipType: 'COMPANY' } });
  const answers = { 'POST /app-session': () => ({ upgraded: false }), 'GET /applications': () => [] as unknown[] };
  answer(answers);
  await open('MERCHANT');
  answer({ ...answers, 'POST /applications': lost, 'GET /applications': lost });
  await press('I own it');
  answer({ ...answers, 'POST /applications': () => company, 'GET /applications': () => [person] });
  await press('A registered company');
  const types = request.mock.calls.flatMap(([, options]) => options?.body?.data?.ownershipType ?? []);
  expect(types).toEqual(['INDIVIDUAL', expect.not.stringMatching('INDIVIDUAL')]);
});

it.each<[AppKey, PartnerApplication['kind'], string]>([
  ['MERCHANT', 'MERCHANT_COMPANY', 'Continue'],
  ['MERCHANT', 'MERCHANT', 'Submit application'],
  ['RIDER', 'DELIVERY_COMPANY', 'Save and continue'],
  ['PARTNER_ORG_USER', 'PUDO_COMPANY', 'Save and continue'],
])('of %s opens the form of %s though the server names no lists', async (app, kind, button) => {
  const nothing = (names: string) => Object.fromEntries(names.split(' ').map((name) => [name, null]));
  const company = nothing('sharedPayoutAccounts payoutAccounts merchants facilities vehicles');
  answer({
    'POST /app-session': () => ({ upgraded: false }),
    'GET /applications/options': () => nothing('countries cities wards businessTypes stationTypes vehicleTypes'),
    'GET /applications': () => [
      {
        ...partnerApplication({ kind }),
        ...nothing('documents requiredDocuments missingFields agreements checklist contacts payoutAccounts'),
        company,
        facilityCompany: company,
        deliveryCompany: company,
      },
    ],
  });
  await open(app);
  screen.getByRole('button', { name: button });
});

it('offers a new try before a start when the list could not be read, and always the way out', async () => {
  answer({ 'POST /app-session': () => new Promise(() => undefined) });
  await open();
  await press('Sign out');
  expect(onSignOut).toHaveBeenCalled();
  screen.unmount();

  answer({ 'POST /app-session': lost });
  await open();
  expect(screen.queryByText('Apply for Operations access')).toBeNull();
  answer({ 'POST /app-session': () => ({ upgraded: false }), 'GET /applications': () => [started] });
  await press('Try again');
  screen.getByText('Your application');
});

it.each<[string, AppKey, Partial<PartnerApplication>[], string[]]>([
  ['a business after a refusal', 'MERCHANT', [{ status: 'REJECTED' }], ['I own it', 'A registered company']],
  ['no second business', 'MERCHANT', [{ status: 'APPROVED' }], []],
  ['both ways to deliver', 'RIDER', [], ['I deliver goods myself', 'In my own name', 'As a registered business']],
  ['only vehicles beside a rider', 'RIDER', [{ kind: 'RIDER' }], ['In my own name', 'As a registered business']],
  [
    'another fleet once one is in',
    'RIDER',
    [{ kind: 'RIDER' }, { kind: 'DELIVERY_COMPANY', status: 'APPROVED' }],
    ['In my own name', 'As a registered business'],
  ],
  ['nothing more to deliver with', 'RIDER', [{ kind: 'RIDER' }, { kind: 'DELIVERY_COMPANY' }], []],
  ['pickup points', 'PARTNER_ORG_USER', [], ['I own it', 'A registered company']],
  ['no second company with pickup points', 'PARTNER_ORG_USER', [{ kind: 'PUDO_COMPANY', status: 'SUBMITTED' }], []],
  [
    'Operations after a refusal',
    'OPERATOR',
    [{ kind: 'OPERATOR', status: 'REJECTED' }],
    ['Apply for Operations access'],
  ],
  ['nothing in an app that takes nobody in', 'MAREVO_AGENT', [], []],
])('offers %s', async (_, app, list, starts) => {
  answer({
    'POST /app-session': () => ({ upgraded: false }),
    'GET /applications': () => list.map((one, i) => partnerApplication({ applicationId: `application-${i}`, ...one })),
  });
  await open(app);
  const names =
    /^(I own it|A registered company|I deliver goods myself|In my own name|As a registered business|Apply for .*)$/;
  expect(screen.queryAllByRole('button', { name: names })).toHaveLength(starts.length);
  for (const name of starts) screen.getByRole('button', { name });
});

it('lets an invited person in who has begun an application, also when the answer was lost', async () => {
  const invitation = { memberId: 'm1', company: 'Nakasero Parcels Ltd', role: 'WORKER', merchants: [] };
  const draft = partnerApplication({ kind: 'PUDO_COMPANY', data: { registeredName: 'Akello Parcels' } });
  let isIn = false;
  answer({
    'POST /app-session': () => ({ upgraded: isIn, actor: { type: 'PARTNER_ORG_USER' } }),
    'GET /applications': () => [draft],
    'GET /pudo-company-invitations': () => (isIn ? [] : [invitation]),
    'POST /pudo-company-invitations/m1/accept': () => {
      isIn = true;
      lost();
    },
  });
  await open('PARTNER_ORG_USER');
  expect(screen.queryByText('Nakasero Parcels Ltd')).toBeNull();
  await press('View work invitations');
  screen.getByText('Work at assigned pickup points');
  expect(screen.queryByText('Save and continue')).toBeNull();
  await press('Back to application');
  screen.getByText('Save and continue');
  await press('View work invitations');
  await press(/^Accept invitation/);
  expect(onApproved).toHaveBeenCalledTimes(1);
});
