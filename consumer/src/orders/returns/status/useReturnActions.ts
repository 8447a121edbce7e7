import { useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { cancelReturn, choosePayout, getCollectionPin } from '../../../api/calls/returns';
import type { ReturnCase } from '../../../records/orders/returnRecords';
import { returnFailure } from '../returnFailure';
import { isOffered, type ReturnAction } from './returnActions';

/** One action of a return at a time. Whatever comes of it, the return is read again before the next. */
export function useReturnActions(returned: ReturnCase, onChanged: () => Promise<unknown>) {
  const caseId = returned.return_case_id;
  const { running, busy, run } = useOneAction();
  const [pin, setPin] = useState<string>();
  const [failure, setFailure] = useState<{ action: ReturnAction; text: string }>();

  const act = (action: ReturnAction, work: () => Promise<unknown>) => () =>
    void run(action, async () => {
      setFailure(undefined);
      try {
        await work();
      } catch (error) {
        setFailure({ action, text: returnFailure(error) });
      }
      await onChanged();
    });

  return {
    running,
    busy,
    /** For the staff where the customer collects an item that comes back. */
    pin,
    // An action that is not offered any more has gone through after all.
    problem: failure && isOffered(failure.action, returned) ? failure.text : undefined,
    sendRefund: act('payout', () => choosePayout(caseId)),
    getPin: act('collectionPin', async () => {
      const answer = await getCollectionPin(caseId);
      if (answer?.pin) setPin(answer.pin);
    }),
    cancel: act('cancel', () => cancelReturn(caseId)),
  };
}

export type ReturnActionsState = ReturnType<typeof useReturnActions>;
