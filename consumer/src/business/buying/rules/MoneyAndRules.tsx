/*
 * Puts three cards on one overview and gives both forms the same write state, so a save in one
 * also disables the other. Without overview.canSetRules only the month's budgets appear.
 */
import { type BuyingPartProps, useBuyingWrites } from '../useBuyingWrites';
import { MonthBudgets } from './MonthBudgets';
import { MonthlyLimit } from './MonthlyLimit';
import { SelfLimit } from './SelfLimit';

/** What may be spent, and who must ask for it. */
export function MoneyAndRules(props: BuyingPartProps) {
  const { overview } = props;
  const work = useBuyingWrites(props);
  return (
    <>
      {overview.canSetRules && <SelfLimit overview={overview} work={work} />}
      <MonthBudgets overview={overview} />
      {overview.canSetRules && <MonthlyLimit overview={overview} work={work} />}
    </>
  );
}
