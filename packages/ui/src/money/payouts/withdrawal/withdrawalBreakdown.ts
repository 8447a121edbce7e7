import { hundredths } from '../../../format/hundredths';
import type { WithdrawalPolicy } from '../PayoutSummary';

type FeeRule = Pick<WithdrawalPolicy, 'processingFee' | 'feeFreeFrom'>;

/** What a withdrawal takes from the balance, and what arrives. Small withdrawals cost a fee. */
export function withdrawalBreakdown(requestedAmount: number, policy?: FeeRule | null) {
  const pays = policy && hundredths(requestedAmount) < hundredths(policy.feeFreeFrom);
  const fee = pays ? hundredths(policy.processingFee) : 0;
  return {
    requestedAmount,
    processingFee: fee / 100,
    totalDeduction: (hundredths(requestedAmount) + fee) / 100,
    netPayoutAmount: requestedAmount,
  };
}
