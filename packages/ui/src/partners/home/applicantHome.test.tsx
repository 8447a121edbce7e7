import { render, screen } from '@testing-library/react-native';
import { configureAccountKit } from '../../account/accountKitConfig';
import type { AppKey } from '../../account/appKey';
import { NetworkUnavailableError } from '../../network/networkErrors';
import { press, settle } from '../../testing';
import { PartnerApplicantHome } from '../PartnerApplicantHome';
import { partnerApplication } from '../testing/partnerRecords';

const request = jest.fn();
const onApproved = jest.fn();
const onSignOut = jest.fn();
const started = partnerApplication({ kind: 'OPERATOR' });
const STARTS = { method: 'POST', body: { kind: 'operator', data: {} } };

/** Answers by the end of the path. */
function answer(answers: Record<string, () => unknown>) {
  request.mockImplementation(async (path: string, { method = 'GET' } = {}) => {
    const call = `${method} ${path.replace('/auth/marevo', '').split('?')[0]}`;
    return answers[call]?.();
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
  let list: () => unknown = () => [];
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
