import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { getMissionBudgetCheck } from '../../api/calls/missions';
import { serverMessage } from '../../api/serverMessage';
import type { ShopAssistantBlock } from '../../records/assistant/ShopAssistantMessage';

/** Compares a plan at today's prices with its own budget. */
export function useBudgetCheck(missionId: string) {
  const { busy: isChecking, run } = useOneAction();
  const [result, setResult] = useState<ShopAssistantBlock>();
  const [problem, setProblem] = useState<string>();

  const check = () =>
    void run('check', async () => {
      setResult(undefined);
      try {
        const { lower_cost_alternatives: alternatives, ...found } = await getMissionBudgetCheck(missionId);
        setResult({ type: 'budget_check', kind: 'ESTIMATE', ...found, alternatives });
        setProblem(undefined);
      } catch (error) {
        setProblem(serverMessage(error, 'Could not check the budget.'));
      }
    });

  return { result, problem, isChecking, check };
}
