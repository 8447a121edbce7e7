import { typedAmount } from '../../../controls/inputs/typedAmount';
import { hundredths } from '../../../format/hundredths';
import { mayWithdraw, type WalletView } from './PayoutWallet';
import { payoutAmountProblem } from './payoutAmountProblem';
import { withdrawalBreakdown } from './withdrawalBreakdown';

/**
 * What the typed withdrawal leaves behind, if that could be withdrawn, too. It shows a missing zero before that costs
 * the day's only withdrawal.
 */
export function restUntilTomorrow(view: WalletView): number | undefined {
  const { summary, amount, withdrawal } = view;
  // Once an amount was sent, nobody knows whether the balance still contains it.
  if (!summary || withdrawal || !mayWithdraw(view)) return undefined;
  const { totalDeduction } = withdrawalBreakdown(Number(typedAmount(amount)), summary.withdrawalPolicy);
  const rest = (hundredths(summary.availableBalance) - hundredths(totalDeduction)) / 100;
  const problem = payoutAmountProblem(summary.minimumPayout, { ...summary, availableBalance: String(rest) });
  return problem === null ? rest : undefined;
}
