import { arrivedAnyway, isDefiniteRefusal, isOutcomeOpen, useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { getOrderReturns, type ReturnedItem } from '../../../api/calls/returns';
import { captureSessionGuard } from '../../../api/clientSession';
import type { ReturnableItem } from '../../../records/orders/returnRecords';
import { returnFailure } from '../returnFailure';

interface ReturnSending {
  orderId: string;
  item: ReturnableItem;
  /** A last look before the request: when it fails, nothing was sent. */
  check?: () => Promise<void>;
  /** Answers the id of the new return, if the server names it. */
  request: () => Promise<string | undefined>;
  /** What belongs to a return that exists now. Answers what the customer should know of it. */
  complete?: (caseId: string | undefined) => Promise<string | undefined>;
  onRefused?: () => unknown;
  onDone: (notice?: string) => void;
}

interface Failure {
  text: string;
  /** The return may have been requested all the same: no second request before that is known. */
  isUnclear: boolean;
}

/** Requests one return, never a second one for the same tap or the same lost answer. */
export function useReturnSending({ orderId, item, check, request, complete, onRefused, onDone }: ReturnSending) {
  const { running, busy, run } = useOneAction();
  const [failure, setFailure] = useState<Failure>();
  // An earlier return of the same item is no sign that this request arrived.
  const [earlier] = useState(item.return?.return_case_id);
  const at: ReturnedItem = { orderId, itemId: item.order_line_item_id };

  const finish = async (caseId: string | undefined) => onDone(await complete?.(caseId));

  const send = () =>
    void run('send', async () => {
      setFailure(undefined);
      let isSent = false;
      try {
        const isSameSession = captureSessionGuard();
        await check?.();
        if (!isSameSession()) throw new Error('Account changed. Open your order again.');
        isSent = true;
        await finish(await request().catch((error) => arrivedAnyway(error, () => newCase(at, earlier), isOutcomeOpen)));
      } catch (error) {
        setFailure({ text: returnFailure(error), isUnclear: isSent && isOutcomeOpen(error) });
        if (isDefiniteRefusal(error)) onRefused?.();
      }
    });

  /** After an unclear outcome: looks whether the request arrived, and else frees the form. */
  const lookAgain = () =>
    void run('look', async () => {
      try {
        const caseId = await newCase(at, earlier);
        if (caseId) await finish(caseId);
        else setFailure({ text: 'This return was not requested yet. You can send it again.', isUnclear: false });
      } catch (error) {
        setFailure({ text: returnFailure(error), isUnclear: true });
      }
    });

  return { sending: running === 'send', looking: running === 'look', busy, failure, send, lookAgain };
}

export type ReturnSendingState = ReturnType<typeof useReturnSending>;

async function newCase({ orderId, itemId }: ReturnedItem, earlier: string | undefined): Promise<string | undefined> {
  const items = await getOrderReturns(orderId);
  const caseId = items.find((item) => item.order_line_item_id === itemId)?.return?.return_case_id;
  return caseId === earlier ? undefined : caseId;
}
