import type { NewAccountBody } from './FinancialAccountsApi';

/** A new account as it is typed. */
export interface AccountDetails {
  /** True for a bank account, false for a mobile-money number. */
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

/** Whether anything was typed. The kind of account alone does not count: the user chooses it again with one tap. */
export const isAnyTyped = (details: AccountDetails) =>
  Object.values({ ...details, bank: false, network: '' }).some(Boolean);

const MIN_PHONE_LENGTH = 10;
/** A SWIFT code of a bank in Uganda: 8 or 11 characters. */
const BANK_CODE = /^[A-Z]{4}UG[A-Z0-9]{2}([A-Z0-9]{3})?$/;
const ACCOUNT_NUMBER = /^\d{5,34}$/;

/** Banks print codes and numbers in groups. */
const withoutSpaces = (text: string) => text.replace(/\s/g, '');

export const isPhoneNumber = (text: string) => withoutSpaces(text).length >= MIN_PHONE_LENGTH;

export function accountBody(details: AccountDetails): NewAccountBody {
  if (!details.bank) {
    return { accountType: 'MOBILE_MONEY', provider: details.network, msisdn: details.msisdn.trim() };
  }
  return {
    accountType: 'BANK',
    bankName: details.bankName.trim(),
    bankCode: withoutSpaces(details.bankCode).toUpperCase(),
    accountHolderName: details.accountHolderName.trim(),
    accountNumber: withoutSpaces(details.accountNumber),
    accountNumberConfirmation: withoutSpaces(details.accountNumberConfirmation),
  };
}

type Problems = Partial<Record<keyof AccountDetails, string | false>>;

/** What each field still needs. */
export function missingIn(details: AccountDetails): Problems {
  const body = accountBody(details);
  if (body.accountType === 'MOBILE_MONEY') {
    return { msisdn: !isPhoneNumber(body.msisdn) && 'Type the whole number, for example 0701 234 567.' };
  }
  const { bankName, bankCode, accountHolderName, accountNumber, accountNumberConfirmation } = body;
  return {
    bankName: bankName === '' && 'Type the name of the bank.',
    bankCode: !BANK_CODE.test(bankCode) && 'Check the code: 8 or 11 characters, with UG as the fifth and sixth.',
    accountHolderName: accountHolderName === '' && 'Type the name on the account.',
    accountNumber: !ACCOUNT_NUMBER.test(accountNumber) && 'An account number has 5 to 34 digits, and nothing else.',
    accountNumberConfirmation: accountNumberConfirmation !== accountNumber && 'This is not the same number as above.',
  };
}

export const areDetailsComplete = (details: AccountDetails, providers: readonly string[]): boolean =>
  (details.bank || providers.includes(details.network)) && !Object.values(missingIn(details)).some(Boolean);

export const isChangeCode = (text: string) => /^\d{6}$/.test(text.trim());
