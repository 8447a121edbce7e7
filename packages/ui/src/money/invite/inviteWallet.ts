import { orEmpty } from '../../client/orEmpty';
import { path } from '../../client/path';
import type { FinancialAccount } from '../accounts/FinancialAccount';
import type { FinancialAccountsApi } from '../accounts/FinancialAccountsApi';
import type { PayoutApi } from '../payouts/PayoutApi';
import type { PayoutSummary } from '../payouts/PayoutSummary';
import { readWallet } from '../payouts/usePayoutWallet';
import { answerOf, type InviteRequest } from './inviteCalls';

export interface InviteWalletOptions {
  apiFetch: InviteRequest;
  base: string;
  /** Names whose money this is: a withdrawal without a known outcome is remembered under it. */
  owner: string;
  /**
   * Called after each withdrawal, whatever came of it, and after each read but the first: other figures show the money,
   * too.
   */
  onNews?: () => void;
}

/** The money and the payout account below one invite-and-earn path. */
export function inviteWallet({ apiFetch, base, owner, onNews }: InviteWalletOptions) {
  const post = <Answer>(rest: string, body: object) =>
    answerOf<Answer>(apiFetch(base + rest, { method: 'POST', body }));
  const account = (id: string) => path`/payout-accounts/${id}`;

  let reads = 0;
  const payouts: PayoutApi = {
    wallet: `${owner} ${base}`,
    accountsOf: `${owner} ${base}`,
    get: () => answerOf<PayoutSummary>(apiFetch(`${base}/payouts`)).finally(reads++ > 0 ? onNews : undefined),
    request: (amount, idempotencyKey) =>
      post<PayoutSummary>('/payouts/request', { amount, idempotencyKey }).finally(onNews),
  };
  // Reads the wallet after each change of an account: whether money can be withdrawn depends on where it goes.
  const checkPayouts = () => void readWallet(payouts);
  const accounts: FinancialAccountsApi = {
    owner: `${owner} ${base}`,
    list: () => orEmpty(apiFetch(`${base}/payout-accounts`) as Promise<FinancialAccount[] | null>),
    add: (body) => apiFetch(`${base}/payout-accounts`, { method: 'POST', body }).finally(checkPayouts),
    setDefault: async (id, code) =>
      apiFetch(`${base}${account(id)}/default`, { method: 'POST', body: { code } }).finally(checkPayouts),
    remove: async (id) => apiFetch(base + account(id), { method: 'DELETE' }).finally(checkPayouts),
    requestChangeCode: () => post<{ sentTo: string }>('/payout-accounts/change-code', {}),
  };
  return { accounts, payouts };
}
