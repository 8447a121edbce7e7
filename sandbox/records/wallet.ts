import { stateOf } from '../server/World';
import { newId } from './newId';

/** An account that money is paid into. */
export interface FinancialAccount {
  id: string;
  accountType: 'MOBILE_MONEY' | 'BANK';
  provider?: string;
  msisdn?: string;
  bankName?: string;
  accountNumberMasked?: string;
  accountHolderName: string;
  isDefault: boolean;
  verification: { status: 'VERIFIED' | 'UNVERIFIED' | 'NOT_AVAILABLE'; basis: string };
}

export function financialAccount(fields: Partial<FinancialAccount> = {}): FinancialAccount {
  return {
    id: newId('account'),
    accountType: 'MOBILE_MONEY',
    provider: 'MTN',
    msisdn: '•••• 4567',
    accountHolderName: 'Grace Nakato',
    isDefault: true,
    verification: { status: 'VERIFIED', basis: 'The name matches the registered owner of the number.' },
    ...fields,
  };
}

export interface Payout {
  id: string;
  amount: number;
  fee: number;
  rail: string;
  account: string;
  requestedAt: string;
  /** Set if the payout did not arrive: its money is back in the wallet. */
  failureReason?: string;
  /** Nobody knows yet whether it has arrived. */
  isBeingChecked?: boolean;
}

export function payout(fields: Partial<Payout> = {}): Payout {
  return {
    id: newId('payout'),
    amount: 20_000,
    fee: 0,
    rail: 'MTN',
    account: '•••• 4567',
    requestedAt: new Date().toISOString(),
    ...fields,
  };
}

/** What an owner has earned, and what was paid out of it. */
export interface Wallet {
  entity?: 'COMPANY';
  earned: number;
  accounts: FinancialAccount[];
  /** Newest first. */
  payouts: Payout[];
  /** Why nothing can be withdrawn now. */
  blocked?: string;
}

/** By owner: an account or a business. */
export const walletsIn = stateOf(() => new Map<string, Wallet>());

export function wallet(fields: Partial<Wallet> = {}): Wallet {
  return { earned: 0, accounts: [], payouts: [], ...fields };
}
