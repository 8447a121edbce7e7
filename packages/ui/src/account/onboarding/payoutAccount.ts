/** Where a partner is paid. The device sees only masked numbers. */
export interface PayoutAccount {
  id: string;
  accountType: 'MOBILE_MONEY' | 'BANK';
  /** "MTN" or "AIRTEL". */
  provider?: string | null;
  msisdnMasked?: string | null;
  bankName?: string | null;
  accountNumberMasked?: string | null;
  accountHolderName?: string | null;
}

export type NewPayoutAccount =
  | {
      accountType: 'BANK';
      bankName: string;
      /** The SWIFT/BIC. */
      bankCode: string;
      accountNumberConfirmation: string;
      accountNumber: string;
      accountHolderName: string;
    }
  | { accountType: 'MOBILE_MONEY'; provider: string; msisdn: string; accountHolderName: string };
