import { OfflineAuthoritativeActionError } from '../../../network/networkErrors';
import { setOnline } from '../../../network/networkMonitor';
import type { PayoutRequest, PayoutSummary } from '../PayoutSummary';
import { PayoutWallet } from './PayoutWallet';

const payout = (fields: Partial<PayoutRequest> = {}): PayoutRequest => ({
  id: 'new',
  amount: '700.00',
  requestedAt: '2026-03-02T07:10:00Z',
  status: 'SUBMITTED',
  ...fields,
});

const summary = (fields: Partial<PayoutSummary> = {}): PayoutSummary => ({
  availableBalance: '1000',
  minimumPayout: '200',
  mobileMoneyDailyLimit: '5000',
  today: { payout: null },
  canRequest: true,
  history: [payout({ id: 'old' })],
  ...fields,
});

const refusal = (status: number, message = 'Refused.') => Object.assign(new Error(message), { status });
const recorded = (fields?: Partial<PayoutRequest>) => {
  const made = payout(fields);
  return summary({ availableBalance: '300', today: { payout: made }, payout: made });
};

/** A call that waits for its answer. */
function pending<Answer>() {
  let answer: (value: Answer | Promise<never>) => void = () => undefined;
  const promise = new Promise<Answer>((resolve) => {
    answer = resolve;
  });
  return { promise, answer };
}

const get = jest.fn<Promise<PayoutSummary>, []>();
const request = jest.fn<Promise<PayoutSummary>, [string, string]>();
const api = { wallet: 'test', get, request };
const keys = () => request.mock.calls.map(([, key]) => key);

let wallet: PayoutWallet;
let close: () => void;

beforeEach(async () => {
  get.mockReset().mockImplementation(async () => summary());
  request.mockReset();
  wallet = new PayoutWallet();
  close = wallet.subscribe(() => undefined);
  await wallet.read(api);
  wallet.type(' 700 ');
});

/** Waits for the read that follows a failed request. */
const settled = () => new Promise(setImmediate);

async function withdraw(outcome: PayoutSummary | Error | null): Promise<void> {
  request.mockImplementationOnce(async () => {
    if (outcome instanceof Error) throw outcome;
    return outcome as PayoutSummary;
  });
  await wallet.withdraw(api);
  await settled();
}

it('asks once however often it is tapped, and takes over the answer', async () => {
  const call = pending<PayoutSummary>();
  request.mockReturnValue(call.promise);
  const taps = [wallet.withdraw(api), wallet.withdraw(api)];
  wallet.type('900');
  expect(wallet.getView()).toMatchObject({ amount: ' 700 ', withdrawal: { sending: true } });
  call.answer(recorded());
  await Promise.all(taps);
  expect(request.mock.calls).toEqual([['700', expect.stringMatching(/^payout-[0-9a-z]{8,}-[0-9a-z]{8}$/)]]);
  expect(wallet.getView()).toMatchObject({
    amount: '',
    withdrawal: undefined,
    summary: { availableBalance: '300' },
    result: { tone: 'success', text: 'Withdrawal request recorded. Check its status below.' },
  });
});

it.each<[string, Error | null, boolean]>([
  ['a refusal', refusal(422), false],
  ['an expired sign-in', refusal(401), false],
  ['a refusal on the device', new OfflineAuthoritativeActionError(), false],
  ['a time-out of the server', refusal(408), true],
  ['too many requests', refusal(429), true],
  ['a broken server', refusal(503), true],
  ['no answer', new Error('No connection'), true],
  ['an answer that is no summary', null, true],
])('after %s the key is kept only if the money may have moved', async (_, outcome, kept) => {
  await withdraw(outcome);
  const { withdrawal, amount, result } = wallet.getView();
  expect([Boolean(withdrawal), withdrawal?.sending ?? false]).toEqual([kept, false]);
  expect(amount).toBe(' 700 ');
  expect(result?.text).toBe(kept ? undefined : outcome?.message);

  wallet.type('900');
  await withdraw(recorded());
  expect(request.mock.calls.map(([sent]) => sent)).toEqual(['700', kept ? '700' : '900']);
  expect(new Set(keys()).size).toBe(kept ? 1 : 2);
});

it('sends no new withdrawal while offline, and leaves its amount free', async () => {
  setOnline(false);
  await wallet.withdraw(api);
  expect(request).not.toHaveBeenCalled();
  expect(wallet.getView()).toMatchObject({
    withdrawal: undefined,
    result: { text: expect.stringMatching(/^No conn/) },
  });
  setOnline(true);
});

it('keeps an unconfirmed withdrawal when the card closes, and nothing else', async () => {
  const call = pending<PayoutSummary>();
  request.mockReturnValueOnce(call.promise);
  const tap = wallet.withdraw(api);
  close();
  call.answer(Promise.reject(refusal(503)));
  await tap;
  await settled();
  expect(wallet.getView()).toMatchObject({ summary: undefined, withdrawal: { amount: '700', sending: false } });
  expect(get).toHaveBeenCalledTimes(1);

  wallet.subscribe(() => undefined);
  await wallet.read(api);
  await withdraw(recorded());
  expect(keys()[1]).toBe(keys()[0]);
});

it('tells the next card what became of a withdrawal that ended between the two', async () => {
  const call = pending<PayoutSummary>();
  request.mockReturnValueOnce(call.promise);
  const tap = wallet.withdraw(api);
  close();
  call.answer(Promise.reject(refusal(422, 'This number can’t receive money.')));
  await tap;
  const closeNext = wallet.subscribe(() => undefined);
  expect(wallet.getView()).toMatchObject({
    withdrawal: undefined,
    result: { text: 'This number can’t receive money.' },
  });
  closeNext();
  expect(wallet.getView()).toEqual({ amount: '' });
});

it('finds a withdrawal without an answer among the payouts', async () => {
  get.mockResolvedValue(recorded({ status: 'SUCCESSFUL' }));
  await withdraw(new Error('No connection'));
  expect(wallet.getView()).toMatchObject({ withdrawal: undefined, result: { text: 'Withdrawal confirmed as paid.' } });
});

it.each([
  ['an older payout of the same amount', summary()],
  ['a new payout of another amount', recorded({ amount: '800' })],
])('does not take %s for it', async (_, answer) => {
  get.mockResolvedValue(answer);
  await withdraw(new Error('No connection'));
  expect(wallet.getView().withdrawal?.amount).toBe('700');
});

it('stays unconfirmed when the second try is refused before its key was looked up', async () => {
  await withdraw(refusal(503));
  for (const status of [401, 403, 409]) await withdraw(refusal(status));
  expect(wallet.getView().withdrawal).toBeDefined();
  // The balance no longer covers the amount. Only the server can say whether the first try took it.
  get.mockResolvedValue(summary({ availableBalance: '300' }));
  await wallet.read(api);
  await withdraw(refusal(422));
  expect(wallet.getView().withdrawal).toBeUndefined();
  expect(new Set(keys()).size).toBe(1);
});

it('drops a summary that is older than the last withdrawal', async () => {
  const slow = pending<PayoutSummary>();
  get.mockReturnValueOnce(slow.promise);
  const read = wallet.read(api);
  await withdraw(recorded());
  slow.answer(summary());
  await read;
  expect(wallet.getView().summary?.availableBalance).toBe('300');
});

it.each([
  ['SUBMITTED', false],
  ['RECONCILIATION_REQUIRED', true],
])('says what became of a %s withdrawal on the next day, too: %s', async (status, isTold) => {
  await withdraw(recorded({ status }));
  get.mockResolvedValue(recorded({ status }));
  await wallet.read(api);
  expect(wallet.getView().result).toBeDefined();
  get.mockResolvedValue(summary());
  await wallet.read(api);
  expect(wallet.getView().result !== undefined).toBe(isTold);
});

it.each([
  ['SUCCESSFUL', 'Withdrawal confirmed as paid.'],
  ['CANCELLED', 'The withdrawal did not complete. Check your withdrawal history and available balance.'],
  [
    'RECONCILIATION_REQUIRED',
    'Marevo is checking whether the money was sent. Do not request again until this is resolved.',
  ],
])('tells what %s means', async (status, text) => {
  await withdraw(recorded({ status }));
  expect(wallet.getView().result?.text).toBe(text);
});
