import { shortNetworkName } from '../mobileNetworks';
import type { FinancialAccount } from './FinancialAccount';

type Described = Pick<FinancialAccount, 'accountType' | 'provider' | 'msisdn' | 'bankName' | 'accountNumberMasked'>;

/** One line that names the account, such as "MTN MoMo · 0772 123456". */
export function describeAccount(account: Described): string {
  if (account.accountType === 'BANK') return `${account.bankName || 'Bank'} · ${account.accountNumberMasked ?? ''}`;
  return `${shortNetworkName(account.provider || 'MTN')} · ${account.msisdn ?? ''}`;
}
