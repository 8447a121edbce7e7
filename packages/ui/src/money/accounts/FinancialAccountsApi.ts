import type { FinancialAccount } from './FinancialAccount';

export interface MobileMoneyBody {
  accountType: 'MOBILE_MONEY';
  provider: string;
  msisdn: string;
}

interface BankBody {
  accountType: 'BANK';
  bankName: string;
  bankCode: string;
  accountHolderName: string;
  accountNumber: string;
  accountNumberConfirmation: string;
}

export type NewAccountBody = (MobileMoneyBody | BankBody) & { code?: string };

/** The calls for one list of accounts, given by the screen that shows it. */
export interface FinancialAccountsApi {
  /** Names whose accounts these are: what is being sent, and not saved yet, is remembered under it. */
  owner: string;
  list: () => Promise<FinancialAccount[]>;
  add: (body: NewAccountBody) => Promise<unknown>;
  setDefault: (id: string, code?: string) => Promise<unknown>;
  remove: (id: string) => Promise<unknown>;
  /**
   * Sends a code to the user's e-mail address. If this call is given, a payout account changes only with such a code.
   */
  requestChangeCode?: () => Promise<{ sentTo: string }>;
  /** Changes the number of an account that the user pays with. */
  replace?: (id: string, body: MobileMoneyBody) => Promise<unknown>;
}
