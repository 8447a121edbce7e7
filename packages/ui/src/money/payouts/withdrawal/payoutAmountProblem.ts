import { typedAmount } from '../../../controls/inputs/typedAmount';
import { formatUgx } from '../../../format/formatUgx';
import { hundredths } from '../../../format/hundredths';
import type { PayoutSummary } from '../PayoutSummary';
import { withdrawalBreakdown } from './withdrawalBreakdown';

/** @public */
export const MOBILE_MONEY_LIMIT_TEXT =
  'Mobile-money payouts are limited to UGX 5,000,000 per day. For a larger payout, please contact Customer Support.';

type Limits = Pick<
  PayoutSummary,
  'minimumPayout' | 'withdrawalPolicy' | 'availableBalance' | 'mobileMoneyDailyLimit' | 'mobileMoneyLimitMessage'
>;

/** Why the typed amount can't be withdrawn, or null. An empty field has no problem yet. */
export function payoutAmountProblem(typed: string, summary: Limits): string | null {
  const digits = typedAmount(typed);
  if (digits === '') return null;
  const amount = Number(digits);
  if (!(amount > 0)) return 'Enter the amount as a whole number of shillings.';

  const isAbove = (sum: number | string, limit: number | string) => hundredths(sum) > hundredths(limit);
  const { minimumPayout, availableBalance, mobileMoneyDailyLimit } = summary;
  if (isAbove(minimumPayout, amount)) return `The minimum withdrawal is ${formatUgx(minimumPayout)}.`;

  const { processingFee, totalDeduction } = withdrawalBreakdown(amount, summary.withdrawalPolicy);
  if (isAbove(totalDeduction, availableBalance)) {
    if (processingFee === 0) return `You can request up to ${formatUgx(mostBesideFee(summary) ?? availableBalance)}.`;
    const fee = formatUgx(processingFee);
    return `Your balance must cover the amount plus the ${fee} Transaction Fee (${formatUgx(totalDeduction)} in all).`;
  }
  if (isAbove(amount, mobileMoneyDailyLimit)) return summary.mobileMoneyLimitMessage || MOBILE_MONEY_LIMIT_TEXT;
  return null;
}

/** The most that can be withdrawn if the fee comes out of the balance, too: the user would have to work that out. */
export function mostBesideFee(summary: Limits): number | undefined {
  const { availableBalance, withdrawalPolicy } = summary;
  const { processingFee } = withdrawalBreakdown(Number(availableBalance), withdrawalPolicy);
  const most = Math.floor((hundredths(availableBalance) - hundredths(processingFee)) / 100);
  return processingFee > 0 && payoutAmountProblem(String(most), summary) === null ? most : undefined;
}
