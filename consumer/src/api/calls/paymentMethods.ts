/*
 * Finds out which ways to pay are on offer, and manages two separate sets of the customer's
 * accounts: those to pay with and those that receive money. `getCardBrands` and
 * `getPaymentProviders` each load the available methods themselves, while `waysToPayIn` works on
 * an answer that the caller already has.
 */
import {
  type CardBrand,
  cardBrandsOf,
  type FinancialAccount,
  type FinancialAccountsApi,
  isMobileNetwork,
  type MobileNetwork,
} from '@marevo/ui';
import { orEmpty, path } from '@marevo/ui/client';
import { get, getLive, post, put, remove } from '../call';

interface AvailableMethods {
  providers?: { provider: string }[] | null;
  card_brands?: { brand: string }[] | null;
}

export const getAvailableMethods = () => getLive<AvailableMethods | null>('/consumer/payment-methods/available');

export const getCardBrands = async () => cardBrandsOf(await getAvailableMethods());

/**
 * The set drops repeated providers but keeps the order of the answer, and the filter then drops
 * names that `isMobileNetwork` does not accept. With A, B, A, of which only A is accepted, the
 * result is [A]. A null answer or a missing list gives an empty array.
 */
const providersOf = (available: AvailableMethods | null): MobileNetwork[] =>
  [...new Set((available?.providers ?? []).map(({ provider }) => provider))].filter(isMobileNetwork);

export const getPaymentProviders = async () => providersOf(await getAvailableMethods());

/** The ways to pay, mobile money first. */
export const waysToPayIn = (
  available: AvailableMethods | null,
  { allowCard = false } = {},
): (MobileNetwork | CardBrand)[] => [...providersOf(available), ...(allowCard ? new Set(cardBrandsOf(available)) : [])];

type NewAccount = Parameters<FinancialAccountsApi['add']>[0];
/**
 * `replace` is optional in `FinancialAccountsApi`, so `NonNullable` has to strip undefined before
 * the type of its second parameter can be read.
 */
type NewNumber = Parameters<NonNullable<FinancialAccountsApi['replace']>>[1];

export const listPaymentMethods = () => orEmpty<FinancialAccount>(get('/consumer/payment-methods'));

export const addPaymentMethod = (account: NewAccount) => post('/consumer/payment-methods', account);

export const setDefaultPaymentMethod = async (methodId: string) =>
  post(path`/consumer/payment-methods/${methodId}/default`);

export const removePaymentMethod = async (methodId: string) => remove(path`/consumer/payment-methods/${methodId}`);

export const replacePaymentMethod = async (methodId: string, number: NewNumber) =>
  put(path`/consumer/payment-methods/${methodId}`, number);

/** The accounts that receive the customer's money. */
export const listPayoutAccounts = () => orEmpty<FinancialAccount>(get('/consumer/payout-accounts'));

export const addPayoutAccount = (account: NewAccount) => post('/consumer/payout-accounts', account);

export const setDefaultPayoutAccount = async (accountId: string) =>
  post(path`/consumer/payout-accounts/${accountId}/default`);

export const removePayoutAccount = async (accountId: string) => remove(path`/consumer/payout-accounts/${accountId}`);
