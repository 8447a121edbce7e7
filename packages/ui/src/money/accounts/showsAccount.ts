import { isNumberOf } from '../isNumberOf';
import type { FinancialAccount } from './FinancialAccount';
import type { NewAccountBody } from './FinancialAccountsApi';

/**
 * Returns a function that tells whether a later list shows this very account, which the first one did not. Without a
 * first list, nobody can know.
 */
export function showsAccount(before: FinancialAccount[] | undefined, body: NewAccountBody) {
  const held = before?.filter((account) => isAccount(account, body)).map(({ id }) => id);
  return (now: FinancialAccount[]): boolean | 'unknown' =>
    held ? now.some((account) => isAccount(account, body) && !held.includes(account.id)) : 'unknown';
}

function isAccount(account: FinancialAccount, body: NewAccountBody): boolean {
  if (account.accountType !== body.accountType) return false;
  if (body.accountType === 'BANK') return isNumberOf(account.accountNumberMasked, body.accountNumber);
  return (account.provider || 'MTN') === body.provider && isNumberOf(account.msisdn, body.msisdn);
}
