import type { OrderState } from '@marevo/ui';
import { useState, useSyncExternalStore } from 'react';
import type { OrderLine } from '../../records/orders/orderRecord';
import { cancellationWork } from './CancellationWork';
import { useRefreshOrder } from './useRefreshOrder';

/** Why a customer cancels a part of an order. */
export const CANCELLATION_REASONS = [
  { value: 'CHANGED_MIND', label: 'I changed my mind' },
  { value: 'ORDERED_BY_MISTAKE', label: 'I ordered this by mistake' },
  { value: 'TAKING_TOO_LONG', label: "It's taking too long" },
  { value: 'OTHER', label: 'Other reason' },
] as const;

export type CancellationReason = (typeof CANCELLATION_REASONS)[number]['value'];

/** The requests to cancel parts of an order, and the refunds that they open. One form is open at a time. */
export function useCancellations(orderId: string) {
  const refresh = useRefreshOrder(orderId);
  const work = cancellationWork(orderId);
  const { sending, failure, requested, refundIds } = useSyncExternalStore(work.subscribe, work.getView);
  const [reason, setReason] = useState<CancellationReason>('CHANGED_MIND');
  const [opened, setOpened] = useState<string>();
  // Whoever comes back to the page sees what became of a request.
  const formLineId = opened ?? sending ?? failure?.lineId;

  const send = async ({ order_line_id: orderLineId, line_subtotal }: OrderLine) => {
    const isDone = await work.request({ orderLineId, reasonCode: reason, amount: Number(line_subtotal) });
    if (isDone) {
      setOpened((now) => (now === orderLineId ? undefined : now));
      refresh();
    }
  };

  return {
    reason,
    setReason,
    formLineId,
    open: (lineId: string) => {
      work.forgetFailure();
      setOpened(lineId);
    },
    close: () => {
      work.forgetFailure();
      setOpened(undefined);
    },
    sending,
    problemOf: (lineId: string) => (failure?.lineId === lineId ? failure.text : undefined),
    send: (line: OrderLine) => void send(line),
    requested,
    refundIds,
  };
}

const CANCELLABLE_LINE_STATES: ReadonlySet<string> = new Set([
  'NEW',
  'MERCHANT_NOTIFIED',
  'MERCHANT_ACCEPTED',
  'PREPARING',
  'READY',
  'READY_FOR_PICKUP',
  'AWAITING_RIDER_ASSIGNMENT',
  'RIDER_ASSIGNED',
] satisfies OrderState[]);

const CANCELLABLE_GROUP_STATES: ReadonlySet<string> = new Set([
  'UNASSIGNED',
  'AWAITING_RIDER_ASSIGNMENT',
  'RIDER_ASSIGNED',
  'READY_FOR_PICKUP',
]);

/** Whether a line of an order may still be cancelled, by its own state and that of the group that carries it. */
export const showCancellation = (lineState: string, groupState?: string | null): boolean =>
  CANCELLABLE_LINE_STATES.has(lineState) && (!groupState || CANCELLABLE_GROUP_STATES.has(groupState));
