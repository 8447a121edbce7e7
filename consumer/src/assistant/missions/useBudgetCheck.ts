/*
 * Asks the server to check a mission's plan against its budget, and shapes the answer as a block
 * like those in the assistant's messages.
 */
import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { getMissionBudgetCheck } from '../../api/calls/missions';
import { serverMessage } from '../../api/serverMessage';
import type { MissionPlan } from '../../records/assistant/mission';
import type { ShopAssistantBlock } from '../../records/assistant/ShopAssistantMessage';

interface Checked {
  plan: MissionPlan | undefined;
  result: ShopAssistantBlock;
}

/** Compares a plan at today's prices with its own budget. The result goes when the plan changes. */
export function useBudgetCheck(missionId: string, plan: MissionPlan | undefined) {
  const {
    busy: isChecking,
    problem,
    run,
  } = useOneAction((failure) => serverMessage(failure, 'Could not check the budget.'));
  const [checked, setChecked] = useState<Checked>();

  const check = () =>
    void run('check', async () => {
      // Goes first, so that a failed check leaves no earlier result on show.
      setChecked(undefined);
      const { lower_cost_alternatives: alternatives, ...found } = await getMissionBudgetCheck(missionId);
      setChecked({ plan, result: { type: 'budget_check', kind: 'ESTIMATE', ...found, alternatives } });
    });

  // Plans are compared as objects. An answer that arrives after the plan was replaced is stored
  // but not returned, even if both plans read the same.
  return { result: checked?.plan === plan ? checked?.result : undefined, problem, isChecking, check };
}
