import { share } from '@marevo/device';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { setOnline } from '../../network/networkMonitor';
import type { PayoutSummary } from '../payouts/PayoutSummary';
import type { BdpDashboard } from './BdpDashboard';
import { BdpInviteEarnCard } from './BdpInviteEarnCard';

const BASE = '/invite-earn/bdp';
const dashboard: BdpDashboard = {
  programme: { active: true },
  bdp: { universalInvite: { code: 'NAKATO24', link: 'https://marevo.test/NAKATO24' }, channels: [] },
  payouts: { availableBalance: '66000' },
  earnings: { referrals: [] },
  notices: [],
};
const payouts: PayoutSummary = {
  availableBalance: '66000',
  minimumPayout: '5000',
  mobileMoneyDailyLimit: '5000000',
  today: { payout: null },
  canRequest: true,
  history: [],
};

/** What the server holds, by "METHOD path"; an error is a refusal or a lost answer. */
let server: Record<string, unknown>;
const apiFetch = jest.fn(async (path: string, options: { method?: string; body?: object } = {}) => {
  const answer = server[`${options.method ?? 'GET'} ${path.slice(BASE.length)}`];
  if (answer instanceof Error) throw answer;
  return typeof answer === 'function' ? answer() : answer;
});
const calls = (call: string) =>
  apiFetch.mock.calls.filter(([path, options]) => `${options?.method ?? 'GET'} ${path.slice(BASE.length)}` === call);

beforeEach(() => {
  apiFetch.mockClear();
  server = {
    'GET ': { bdp: null },
    'GET /dashboard': dashboard,
    'GET /payouts': payouts,
    'GET /payout-accounts': [],
  };
});

let owners = 0;
async function show(props: Partial<ComponentProps<typeof BdpInviteEarnCard>> = {}) {
  render(<BdpInviteEarnCard apiFetch={apiFetch} base={BASE} owner={`person ${owners++}`} {...props} />);
  await act(async () => undefined);
}

const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

async function fillIn() {
  await show();
  type('Full name', 'Ruth Akello ');
  type('Phone number', '0772 123456');
}

const lost = new Error('Network request failed');
const PENDING = /^Your application is with Marevo for review/;

it('shows the dashboard when an application is approved at once', async () => {
  await fillIn();
  server['POST /apply'] = { bdp: { status: 'ACTIVE' } };
  await press('Apply');
  expect(screen.getByText('NAKATO24')).toBeOnTheScreen();
  expect(calls('POST /apply')).toEqual([
    [`${BASE}/apply`, { method: 'POST', body: { fullName: 'Ruth Akello ', phoneNumber: '0772 123456' } }],
  ]);
});

it('keeps what was typed when an application is refused', async () => {
  await fillIn();
  server['POST /apply'] = Object.assign(new Error('Type your whole name.'), { status: 400 });
  await press('Apply');
  expect(screen.getByText('Type your whole name.')).toBeOnTheScreen();
  expect(screen.getByLabelText('Full name')).toHaveProp('value', 'Ruth Akello ');
});

it.each([
  ['the same', '0772 123456', null],
  ['a corrected number', '0772 123457', /^Your first try went through/],
])('looks for an application without an answer before it sends %s', async (_, number, notice) => {
  await fillIn();
  server['POST /apply'] = lost;
  server['GET '] = lost;
  await press('Apply');
  expect(screen.getByText(/may have gone through/)).toBeOnTheScreen();
  await press('Apply');
  type('Phone number', number);
  server['GET '] = { bdp: { status: 'PENDING_REVIEW' } };
  await press('Apply');
  expect(screen.getByText(PENDING)).toBeOnTheScreen();
  expect(notice ? screen.queryByText(notice) : null).toEqual(notice && expect.anything());
  expect(calls('POST /apply')).toHaveLength(1);
});

it('offers an agent a new try, also when only the dashboard failed', async () => {
  server['GET '] = lost;
  await show({ agentMode: true });
  expect(screen.getByText('Could not load Invite & Earn.')).toBeOnTheScreen();
  server['GET '] = { bdp: null };
  await press('Try again');
  expect(screen.getByText('Your invitations are not ready. Try again.')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Apply' })).toBeNull();
  server['GET '] = { bdp: { status: 'ACTIVE' } };
  server['GET /dashboard'] = null;
  await press('Try again');
  expect(screen.getByText('No answer from Marevo. Check your connection and try again.')).toBeOnTheScreen();
  server['GET /dashboard'] = dashboard;
  await press('Try again');
  expect(screen.getByText('NAKATO24')).toBeOnTheScreen();
});

it('shares the link, and says when that failed', async () => {
  server['GET '] = { bdp: { status: 'ACTIVE' } };
  const onOpenMoney = jest.fn();
  await show({ agentMode: true, onOpenMoney });
  jest.mocked(share.text).mockRejectedValueOnce(new Error('No app'));
  await press('Share my link');
  expect(screen.getByText('Could not share. Try again.')).toBeOnTheScreen();
  await press('Share my link');
  expect(screen.queryByText('Could not share. Try again.')).toBeNull();
  expect(share.text).toHaveBeenLastCalledWith({
    message: 'Join Marevo with my code NAKATO24: https://marevo.test/NAKATO24',
  });
  await press('My money');
  expect(onOpenMoney).toHaveBeenCalled();
  expect(calls('GET /payouts')).toHaveLength(0);
});

const listen = jest.spyOn(AppState, 'addEventListener');
const changeApp = (state: AppStateStatus) =>
  act(async () => {
    AppState.currentState = state;
    for (const [, onChange] of listen.mock.calls) onChange(state);
  });

it.each([
  ['no connection', {}, () => act(async () => setOnline(false)), () => act(async () => setOnline(true))],
  ['another app', {}, () => changeApp('background'), () => changeApp('active')],
  ['another app on "Money"', { moneyOnly: true }, () => changeApp('background'), () => changeApp('active')],
])('reads once who has joined after %s, and keeps its figures meanwhile', async (_, props, leave, comeBack) => {
  server['GET '] = { bdp: { status: 'ACTIVE' } };
  await show({ agentMode: true, onOpenMoney: jest.fn(), ...props });
  await leave();
  let answer = (_: unknown): void => undefined;
  server['GET /dashboard'] = () => new Promise((resolve) => (answer = resolve));
  await comeBack();
  expect(screen.getAllByText('UGX 66,000')).not.toHaveLength(0);
  await act(async () => answer({ ...dashboard, payouts: { availableBalance: '70000' } }));
  expect(screen.getAllByText('UGX 70,000')).not.toHaveLength(0);
  expect(calls('GET /dashboard')).toHaveLength(2);
});

/** Adds the first account, after which the wallet is read with the answer `next`. */
async function addFirstAccount(next: PayoutSummary | Error) {
  server['GET '] = { bdp: { status: 'ACTIVE' } };
  server['GET /payouts'] = { ...payouts, canRequest: false, blocked: { message: 'Add the number first.' } };
  await show({ agentMode: true, moneyOnly: true });
  server['POST /payout-accounts/change-code'] = { sentTo: 'g•••@example.com' };
  server['POST /payout-accounts'] = () => {
    server['GET /payouts'] = next;
  };
  type('Phone number', '0772123456');
  await press('Send code to my email');
  type('Code from your email', '123456');
  await press('Add payout account');
}

it('withdraws nothing to the old account while another one is taking its place', async () => {
  await addFirstAccount(payouts);
  type('Phone number', '0752999888');
  await press('Send code to my email');
  type('Code from your email', '123456');
  let answer = (_: unknown): void => undefined;
  server['POST /payout-accounts'] = () => new Promise((resolve) => (answer = resolve));
  await press('Add payout account');
  type('How much? (UGX)', '60000');
  const withdraw = () => screen.getByRole('button', { name: 'Withdraw UGX 60,000' });
  expect(withdraw()).toBeDisabled();
  screen.getByText('Your new payout account is being saved. Then you can withdraw.');
  await act(async () => answer({}));
  expect(withdraw()).toBeEnabled();
});

it('keeps all figures of the money in step', async () => {
  await addFirstAccount(payouts);
  expect(screen.queryByText('Add the number first.')).toBeNull();

  const left = '6000';
  server['POST /payouts/request'] = () => {
    server['GET /dashboard'] = { ...dashboard, payouts: { availableBalance: left } };
    return { ...payouts, availableBalance: left };
  };
  type('How much? (UGX)', '60000');
  await press('Withdraw UGX 60,000');
  expect(screen.getAllByText('UGX 6,000')).toHaveLength(2);
  expect(screen.queryByText('UGX 66,000')).toBeNull();
});

it('lets money be withdrawn to the first account soon after it was added, though one read has failed', async () => {
  jest.useFakeTimers();
  await addFirstAccount(new Error('Busy.'));
  server['GET /payouts'] = payouts;
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  type('How much? (UGX)', '20000');
  expect(screen.getByRole('button', { name: 'Withdraw UGX 20,000' })).toBeEnabled();
  jest.useRealTimers();
});

it('reads all figures again whenever the wallet is, and once when it opens', async () => {
  jest.useFakeTimers();
  const later = () => act(() => jest.advanceTimersByTimeAsync(15_000));
  const holds = (availableBalance: string, status: string) => {
    const sent = { id: 'p1', amount: '60000', requestedAt: '2026-05-05T10:00:00Z', status };
    server['GET /payouts'] = { ...payouts, availableBalance, history: [sent] };
    server['GET /dashboard'] = { ...dashboard, payouts: { availableBalance } };
  };
  server['GET '] = { bdp: { status: 'ACTIVE' } };
  holds('6000', 'SUBMITTED');
  server['GET /dashboard'] = new Error('Busy.');
  await show({ agentMode: true, moneyOnly: true });
  expect(screen.getByText('Busy.')).toBeOnTheScreen();
  expect(calls('GET /dashboard')).toHaveLength(1);

  for (const [balance, status, shown] of [
    ['6000', 'SUBMITTED', 'UGX 6,000'],
    ['66000', 'FAILED', 'UGX 66,000'],
  ] as const) {
    holds(balance, status);
    await later();
    expect(screen.getAllByText(shown)).toHaveLength(2);
    expect(screen.queryByText('Busy.')).toBeNull();
  }
  jest.useRealTimers();
});

it('lets an agent withdraw before the figures are there', async () => {
  server = { ...server, 'GET ': { bdp: { status: 'ACTIVE' } }, 'GET /dashboard': () => new Promise(() => undefined) };
  await show({ agentMode: true, moneyOnly: true });
  screen.getByLabelText('Loading your earnings');
  screen.getByRole('button', { name: 'Withdraw money' });
});
