import { describeAccount } from './describeAccount';
import type { FinancialAccount } from './FinancialAccount';

/** Whether a later list has an account that was not there, or not with this number. Nothing is known without a first list. */
export const changedAccount = (before?: FinancialAccount[]) => {
  const seen = before?.map((account) => account.id + describeAccount(account));
  return (now: FinancialAccount[]) =>
    seen !== undefined && now.some((account) => !seen.includes(account.id + describeAccount(account)));
};
