import type { PayoutAccount } from '../../account/onboarding/payoutAccount';
import { networkName } from '../../money/mobileNetworks';

/** The account in one line. */
export function describePayout(account: PayoutAccount): string {
  const { accountType, provider, msisdnMasked, bankName, accountNumberMasked, accountHolderName } = account;
  if (accountType === 'BANK') {
    return `Bank: ${bankName ?? ''} ${accountNumberMasked ?? ''} (${accountHolderName ?? ''})`;
  }
  return `${networkName(provider || 'AIRTEL')}: ${msisdnMasked ?? ''}`;
}
