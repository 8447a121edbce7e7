import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { setOnline } from '../../network/networkMonitor';
import type { PayoutApi } from './PayoutApi';
import type { OrderEarning, PayoutSummary } from './PayoutSummary';
import { RequestPayoutCard } from './RequestPayoutCard';

const summary: PayoutSummary = {
  availableBalance: '600',
  minimumPayout: '200',
  withdrawalPolicy: { minimumWithdrawalAmount: '200', processingFee: '50', feeFreeFrom: '500' },
  mobileMoneyDailyLimit: '550',
  today: { payout: null },
  canRequest: true,
  history: [],
};
const order = { orderRef: 'MRV-1', deliveredAt: '2026-03-01', earning: '1', payableAtDelivery: '1', held: '0' };
const policy = {
  current: 'HALF',
  editable: true,
  note: '',
  options: [
    { code: 'HALF', title: 'Half at delivery', description: 'Half is held.' },
    { code: 'LATER', title: 'All after 7 days', description: 'All of it is held.' },
  ],
  statement: [{ ...order, status: 'RELEASED' }],
};

let count = 0;
const apiFor = (answer: PayoutSummary, calls: Partial<PayoutApi> = {}): PayoutApi => ({
  wallet: `card ${count++}`,
  get: jest.fn(async () => answer),
  request: jest.fn(async () => answer),
  ...calls,
});

async function show(api: PayoutApi) {
  render(<RequestPayoutCard api={api} />);
  await act(async () => undefined);
}

const button = (name: string) => screen.getByRole('button', { name });
const press = (name: string) => act(async () => fireEvent.press(button(name)));
const field = () => screen.getByLabelText('How much? (UGX)');

it('says what a withdrawal costs before it is sent', async () => {
  await show(apiFor(summary));
  expect(button('Withdraw money')).toBeDisabled();
  fireEvent.changeText(field(), '480');
  expect(screen.getByTestId('request-payout-breakdown')).toHaveTextContent(
    'Withdrawal amount: UGX 480Fee: UGX 50Total taken from your balance: UGX 530You will receive: UGX 480',
  );
  expect(button('Withdraw UGX 480')).toBeEnabled();
  fireEvent.changeText(field(), '500');
  expect(screen.getByText('Fee: FREE')).toBeOnTheScreen();
  fireEvent.changeText(field(), '12.5');
  expect(screen.queryByTestId('request-payout-breakdown')).toBeNull();
  expect(button('Withdraw money')).toBeDisabled();
});

it('says what a withdrawal leaves behind until tomorrow, while that could be withdrawn, too', async () => {
  const request = jest.fn().mockRejectedValue(new Error('No connection'));
  await show(apiFor({ ...summary, availableBalance: '750' }, { request }));
  const restAt = (amount: string) => {
    fireEvent.changeText(field(), amount);
    return screen.queryByText(/^Stays here/)?.props.children.replace(/\s/g, ' ');
  };
  // The rest has to cover the smallest withdrawal of 200 and its fee of 50.
  expect(['20', '501', '200', '500'].map(restAt)).toEqual([
    undefined,
    undefined,
    'Stays here until tomorrow: UGX 500',
    'Stays here until tomorrow: UGX 250',
  ]);
  // Without an answer, the balance may be without this money already.
  await press('Withdraw UGX 500');
  expect(screen.queryByText(/^Stays here/)).toBeNull();
});

it('shows the newest payouts and one without a day, and the others only when asked to', async () => {
  const paid = { amount: '300', status: 'SUCCESSFUL' };
  const history = [5, 6, undefined, 1, 2, 3, 4].map((day, index) => ({
    ...paid,
    id: `p${index}`,
    account: `No. ${day ?? 0}`,
    requestedAt: day ? `2026-03-0${day}T09:00:00Z` : undefined,
  }));
  await show(apiFor({ ...summary, history }));
  const shown = () => screen.getAllByText(/No\. \d/).map(({ props }) => String(props.children).slice(-1));
  expect(shown()).toEqual(['0', '6', '5', '4', '3']);
  await press('Earlier payouts (2)');
  expect(shown()).toEqual(['0', '6', '5', '4', '3', '2', '1']);
});

it('shows the newest earnings first, however the server sorts them', async () => {
  const statement = Array.from({ length: 9 }, (_, index) => ({
    ...policy.statement[0],
    orderRef: `MRV-${index}`,
    deliveredAt: `2026-03-0${index + 1}`,
  })) as OrderEarning[];
  await show(apiFor({ ...summary, payoutPolicy: { ...policy, statement } }));
  const [first, ...others] = screen.getAllByText(/^Order MRV-/);
  expect(first).toHaveTextContent('Order MRV-8');
  expect(others).toHaveLength(4);
});

it('still holds an unconfirmed amount when the screen is opened again', async () => {
  const request = jest.fn().mockRejectedValueOnce(new Error('No connection')).mockResolvedValue(summary);
  const api = apiFor(summary, { request });
  await show(api);
  fireEvent.changeText(field(), '480');
  await press('Withdraw UGX 480');
  screen.unmount();

  await show(api);
  expect(field()).toHaveProp('editable', false);
  expect(field()).toHaveProp('value', '480');
  expect(screen.getByText('We could not confirm the request. Check your money before trying again.')).toBeOnTheScreen();
  await press('Check my money');
  await press('Withdraw UGX 480');
  expect(request.mock.calls[1]).toEqual(request.mock.calls[0]);
  expect(field()).toHaveProp('value', '');
  expect(screen.getByText('Withdrawal request recorded. Check its status below.')).toBeOnTheScreen();
});

it('follows a payout until it is paid, and looks again when the app comes back to the front', async () => {
  jest.useFakeTimers();
  const listen = jest.spyOn(AppState, 'addEventListener');
  const change = (state: AppStateStatus) =>
    act(async () => {
      AppState.currentState = state;
      for (const [, listener] of listen.mock.calls) listener(state);
    });
  const pass = () => act(() => jest.advanceTimersByTimeAsync(15_000));
  const payout = { id: 'p1', amount: '480', requestedAt: '2026-03-02T07:10:00Z' };
  const get = jest.fn(async () => ({ ...summary, history: [{ ...payout, status: 'SUBMITTED' }] }));
  await show(apiFor(summary, { get }));
  await pass();
  expect(get).toHaveBeenCalledTimes(2);
  await change('background');
  await pass();
  expect(get).toHaveBeenCalledTimes(2);

  get.mockImplementation(async () => ({ ...summary, history: [{ ...payout, status: 'SUCCESSFUL' }] }));
  await change('active');
  expect(screen.getByText('Paid')).toBeOnTheScreen();
  await pass();
  expect(get).toHaveBeenCalledTimes(3);
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('shows why nothing can be withdrawn in place of the amount', async () => {
  await show(apiFor({ ...summary, canRequest: false, blocked: { message: 'Add a number first.' } }));
  expect(screen.getByText('Add a number first.')).toBeOnTheScreen();
  expect(screen.queryByLabelText('How much? (UGX)')).toBeNull();
  expect(button('Withdraw money')).toBeDisabled();
});

const asked = { id: 'p1', amount: '300', requestedAt: '2026-03-02T07:10:00Z', status: 'SUCCESSFUL' };

it.each<[string, Partial<PayoutSummary>]>([
  ['Enter how much you want to withdraw.', {}],
  ['Enter how much you want to withdraw, up to UGX 430.', { availableBalance: '480.50' }],
  ['Enter how much you want to withdraw.', { availableBalance: '249' }],
  ['You have asked for money today. You can ask again tomorrow.', { canRequest: false, today: { payout: asked } }],
  ['You can withdraw once you have UGX 200.', { canRequest: false, availableBalance: '199' }],
  ['Add a number for receiving money first.', { canRequest: false }],
])('says why nothing can be withdrawn yet: %s', async (reason, change) => {
  await show(apiFor({ ...summary, ...change }));
  expect(button('Withdraw money')).toBeDisabled();
  screen.getByText(reason);
});

it.each([
  ['SUBMITTED', '300', 1],
  ['SUCCESSFUL', '300', 1],
  ['SUCCESSFUL', '500', 0],
  ['FAILED', '300', 0],
  ['CANCELLED', '300', 0],
  ['RECONCILIATION_REQUIRED', '300', 0],
])("names the fee that today's request took: %s, UGX %s", async (status, amount, times) => {
  await show(apiFor({ ...summary, canRequest: false, today: { payout: { ...asked, status, amount } } }));
  expect(screen.queryAllByText('Fee: UGX 50')).toHaveLength(times);
});

it('says at the top why the money did not arrive today, until another number is chosen', async () => {
  const failureReason = 'This number is not registered.';
  const payout = { ...asked, account: 'MTN •••• 4567', status: 'FAILED', failureReason };
  for (const [label, times, request] of [
    ['•••• 4567', 1, "Today's request: UGX 300"],
    ['•••• 4999', 0, "Today's request: UGX 300 to MTN •••• 4567"],
  ] as const) {
    await show(apiFor({ ...summary, payoutAccount: { label, rail: 'MTN' }, today: { payout } }));
    expect(screen.queryAllByText(failureReason)).toHaveLength(times);
    screen.getByText(request);
    screen.unmount();
  }
});

it.each([
  ['asked to', () => press('Try again')],
  [
    'the connection is back',
    async () => {
      act(() => setOnline(false));
      await act(async () => setOnline(true));
    },
  ],
])('reads again after a failed first read once %s', async (_, comeBack) => {
  const get = jest.fn().mockRejectedValueOnce(new Error('No connection')).mockResolvedValue(summary);
  await show(apiFor(summary, { get }));
  expect(screen.getByText('Could not load your payouts.')).toBeOnTheScreen();
  await comeBack();
  expect(screen.getByText('UGX 600')).toBeOnTheScreen();
});

it('offers no payout option where none can be saved', async () => {
  await show(apiFor({ ...summary, payoutPolicy: policy }));
  expect(screen.getByRole('radio')).toBeChecked();
});

it('keeps a payout option that could not be saved, and saves it on the next try', async () => {
  const saved = { ...summary, payoutPolicy: { ...policy, current: 'LATER' } };
  const setPolicy = jest.fn().mockRejectedValueOnce(new Error('')).mockResolvedValue(saved);
  await show(apiFor({ ...summary, payoutPolicy: policy }, { setPolicy }));
  expect(button('Save payout option')).toBeDisabled();
  fireEvent.press(screen.getByRole('radio', { name: 'All after 7 days' }));
  await press('Save payout option');
  expect(screen.getByText('Could not save the payout option. Try again.')).toBeOnTheScreen();
  expect(screen.getByText('Not saved yet')).toBeOnTheScreen();
  await press('Save payout option');
  expect(setPolicy.mock.calls).toEqual([['LATER'], ['LATER']]);
  expect(screen.queryByText('Not saved yet')).toBeNull();
  expect(screen.getByRole('radio', { name: 'All after 7 days' })).toBeChecked();
});
