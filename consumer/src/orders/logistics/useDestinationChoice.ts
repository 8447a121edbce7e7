import { errorMessage, formatUgx } from '@marevo/ui';
import { arrivedAnyway, isOutcomeOpen, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { chooseDestination } from '../../api/calls/logistics';
import type { DestinationChoice } from '../../records/orders/destinationOptions';
import { useRefreshOrder } from '../lines/useRefreshOrder';
import { destinationKey, destinationOptions } from './useDestinationOptions';

/** What came of the last choice. */
interface Outcome {
  tone: 'success' | 'alert';
  text: string;
}

/** Sends a choice of destination. The options are read again after each: their prices go with the next one. */
export function useDestinationChoice(orderId: string) {
  const queries = useQueryClient();
  const refreshOrder = useRefreshOrder(orderId);
  const { busy, run } = useOneAction();
  const [outcome, setOutcome] = useState<Outcome>();

  const send = async (groupId: string, choice: DestinationChoice): Promise<Outcome> => {
    const hasArrived = async () => {
      const wanted = destinationOptions({ orderId, stationId: '', point: choice.point });
      const groups = await queries.fetchQuery({ ...wanted, staleTime: 0 });
      return groups.some((one) => one.fulfillment_group_id === groupId && one.current === choice.option);
    };
    try {
      const answer = await chooseDestination(orderId, groupId, choice);
      const refund = answer?.refund ? ` ${formatUgx(answer.refund)} will be refunded.` : '';
      return { tone: 'success', text: `Changed.${refund}` };
    } catch (error) {
      try {
        await arrivedAnyway(error, hasArrived, isOutcomeOpen);
        return { tone: 'success', text: 'Changed.' };
      } catch (failure) {
        return { tone: 'alert', text: errorMessage(failure, 'That did not work.') };
      }
    }
  };

  const choose = (groupId: string, choice: DestinationChoice) =>
    void run('choose', async () => {
      setOutcome(undefined);
      const result = await send(groupId, choice);
      setOutcome(result);
      if (result.tone === 'success') {
        refreshOrder();
        // Where the goods wait, and how they get there, is another story now.
        for (const part of ['order-pickup', 'order-logistics', 'order-packages', 'order-structure']) {
          void queries.invalidateQueries({ queryKey: [part, orderId] });
        }
      }
      await queries.invalidateQueries({ queryKey: destinationKey(orderId) });
    });

  return { busy, outcome, choose };
}
