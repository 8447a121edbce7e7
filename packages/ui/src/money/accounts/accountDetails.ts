import type { NewAccountBody } from './FinancialAccountsApi';

/** A new account as it is typed. */
export interface AccountDetails {
  /** A bank account is meant, and not a mobile-money number. */
  bank: boolean;
  network: string;
  msisdn: string;
  bankName: string;
  bankCode: string;
  accountHolderName: string;
  accountNumber: string;
  accountNumberConfirmation: string;
}

export const NO_DETAILS: AccountDetails = {
  bank: false,
  network: 'MTN',
  msisdn: '',
  bankName: '',
  bankCode: '',
  accountHolderName: '',
  accountNumber: '',
  accountNumberConfirmation: '',
};

const MIN_PHONE_LENGTH = 10;
/** A SWIFT code of a bank in Uganda: 8 or 11 characters. */
const BANK_CODE = /^[A-Z]{4}UG[A-Z0-9]{2}([A-Z0-9]{3})?$/;
const ACCOUNT_NUMBER = /^\d{5,34}$/;

export const isPhoneNumber = (text: string) => text.trim().length >= MIN_PHONE_LENGTH;

export function accountBody(details: AccountDetails): NewAccountBody {
  if (!details.bank) {
    return { accountType: 'MOBILE_MONEY', provider: details.network, msisdn: details.msisdn.trim() };
  }
  return {
    accountType: 'BANK',
    bankName: details.bankName.trim(),
    bankCode: details.bankCode.trim().toUpperCase(),
    accountHolderName: details.accountHolderName.trim(),
    accountNumber: details.accountNumber.trim(),
    accountNumberConfirmation: details.accountNumberConfirmation.trim(),
  };
}

export function areDetailsComplete(details: AccountDetails, providers: readonly string[]): boolean {
  const body = accountBody(details);
  if (body.accountType === 'MOBILE_MONEY') return providers.includes(body.provider) && isPhoneNumber(body.msisdn);
  return (
    body.bankName !== '' &&
    body.accountHolderName !== '' &&
    BANK_CODE.test(body.bankCode) &&
    ACCOUNT_NUMBER.test(body.accountNumber) &&
    body.accountNumberConfirmation === body.accountNumber
  );
}

export const isChangeCode = (text: string) => /^\d{6}$/.test(text.trim());
