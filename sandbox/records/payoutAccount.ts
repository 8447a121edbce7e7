import { newId } from './newId';

/** An account that money is paid into, as devices see it: its number is masked. */
export interface PayoutAccount {
  id: string;
  accountType: 'MOBILE_MONEY' | 'BANK';
  provider?: string;
  msisdnMasked?: string;
  bankName?: string;
  accountNumberMasked?: string;
  accountHolderName: string;
}

export function payoutAccount(fields: Partial<PayoutAccount> = {}): PayoutAccount {
  return {
    id: newId('payout'),
    accountType: 'MOBILE_MONEY',
    provider: 'MTN',
    msisdnMasked: '•••• 4567',
    accountHolderName: 'Grace Nakato',
    ...fields,
  };
}
