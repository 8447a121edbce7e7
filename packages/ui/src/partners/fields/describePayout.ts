import type { PayoutAccount } from '../../account/onboarding/payoutAccount';

/** The account in one line. */
export function describePayout(account: PayoutAccount): string {
  const { accountType, provider, msisdnMasked, bankName, accountNumberMasked, accountHolderName } = account;
  if (accountType === 'BANK') {
    return `Bank: ${bankName ?? ''} ${accountNumberMasked ?? ''} (${accountHolderName ?? ''})`;
  }
  return `${provider === 'MTN' ? 'MTN Mobile Money' : 'Airtel Money'}: ${msisdnMasked ?? ''}`;
}
