/** A saved account that the user pays with, or that Marevo pays money into. */
export interface FinancialAccount {
  id: string;
  accountType: 'MOBILE_MONEY' | 'BANK';
  /** "MTN" or "AIRTEL"; mobile money only, as is `msisdn`. */
  provider?: string | null;
  msisdn?: string | null;
  bankName?: string | null;
  /** Most digits are hidden. */
  accountNumberMasked?: string | null;
  accountHolderName?: string | null;
  isDefault: boolean;
  /** How the account was checked, or why it wasn't. */
  verification?: { status: string; basis?: string | null } | null;
}
