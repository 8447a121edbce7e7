import { useState } from 'react';
import { cancelReturn, choosePayout, getCollectionPin } from '../../../api/calls/returns';
import type { ReturnableItem, ReturnCase } from '../../../records/orders/returnRecords';
import { useCustomerWrites } from '../../../shared/useCustomerWrites';
import { isOffered, type ReturnAction } from './returnActions';
import { useShownReturns } from './returnPhotos';
import type { StatusProps } from './StatusProps';

/** What the customer does about a return, one thing at a time. */
export function useReturnActions({ orderId, r: { return_case_id: caseId }, onCancelled }: StatusProps) {
  const { write, running, busy, failureOf } = useCustomerWrites({
    record: `return ${caseId}`,
    query: useShownReturns(orderId),
    failureText: 'That did not work. Try again.',
  });
  const [pin, setPin] = useState<string>();
  const [isRefundSent, setRefundSent] = useState(false);

  const act =
    (
      name: ReturnAction,
      send: () => Promise<unknown>,
      isDone: (now?: ReturnCase) => boolean | 'unknown',
      onDone?: () => void,
    ) =>
    () =>
      void write({
        name,
        sends: name,
        send,
        isDone: (items) => isDone(returnIn(items, caseId)),
        // A PIN can be asked for again. All else happens once.
        isAwaited: name === 'collectionPin' ? undefined : (items) => isStillOffered(name, returnIn(items, caseId)),
        onDone,
      });

  return {
    running,
    busy,
    /** The PIN for the staff, when the customer collects an item that comes back. */
    pin,
    problem: failureOf(),
    /** The customer has just asked for the money, and wants to see where it is. */
    isRefundSent,
    sendRefund: act(
      'payout',
      () => choosePayout(caseId),
      (now) => (now !== undefined && !isOffered('payout', now)) || 'unknown',
      () => setRefundSent(true),
    ),
    getPin: act(
      'collectionPin',
      async () => setPin((await getCollectionPin(caseId))?.pin),
      // Nothing shows a lost PIN, but each try gives one.
      () => false,
    ),
    cancel: act(
      'cancel',
      () => cancelReturn(caseId),
      (now) => now === undefined || now.state === 'RETURN_CANCELLED',
      onCancelled,
    ),
  };
}

const isStillOffered = (name: ReturnAction, now?: ReturnCase) => now !== undefined && isOffered(name, now);

const returnIn = (items: readonly ReturnableItem[], caseId: string) =>
  items.find((item) => item.return?.return_case_id === caseId)?.return ?? undefined;

export type ReturnActionsState = ReturnType<typeof useReturnActions>;
