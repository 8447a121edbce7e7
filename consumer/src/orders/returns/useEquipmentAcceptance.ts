import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { acceptEquipment } from '../../api/calls/returns';
import { returnFailure } from './returnFailure';

/** The customer confirms that equipment was inspected: one item at a time in an order. */
export function useEquipmentAcceptance(orderId: string, refresh: () => Promise<unknown>) {
  const { running, busy, run } = useOneAction();
  const [problem, setProblem] = useState<string>();
  const accept = (itemId: string) =>
    void run(itemId, async () => {
      setProblem(undefined);
      try {
        await acceptEquipment({ orderId, itemId });
      } catch (error) {
        setProblem(returnFailure(error));
      }
      // An acceptance whose answer was lost shows itself.
      await refresh();
    });
  return { running, busy, problem, accept };
}

export type EquipmentAcceptanceState = ReturnType<typeof useEquipmentAcceptance>;
