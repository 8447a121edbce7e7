import { errorMessage, NotSentError, type OrderState } from '@marevo/ui';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';
import { getRefundDecisions, requestCancellation } from '../../api/calls/refunds';
import { captureSessionGuard } from '../../api/clientSession';
import type { OrderLine } from '../../records/orders/orderRecord';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import { requestedCancellations } from './requestedCancellations';
import { useRefreshOrder } from './useRefreshOrder';

/** Why a customer cancels a part of an order. */
export const CANCELLATION_REASONS = [
  { value: 'CHANGED_MIND', label: 'I changed my mind' },
  { value: 'ORDERED_BY_MISTAKE', label: 'I ordered this by mistake' },
  { value: 'TAKING_TOO_LONG', label: "It's taking too long" },
  { value: 'OTHER', label: 'Other reason' },
] as const;

export type CancellationReason = (typeof CANCELLATION_REASONS)[number]['value'];

const NOT_REQUESTED = 'Could not request cancellation for that item.';

interface OpenForm {
  /** Empty: none is open. */
  lineId: string;
  reason: CancellationReason;
}

/** The requests to cancel parts of an order, and the refunds that they open. One form is open at a time. */
export function useCancellations(orderId: string) {
  const queries = useQueryClient();
  const refresh = useRefreshOrder(orderId);
  const requested = requestedCancellations(orderId);
  const { lineIds, refundIds } = useSyncExternalStore(requested.subscribe, requested.getView);
  const query = useQuery({
    queryKey: ['refund-decisions', orderId],
    queryFn: () => getRefundDecisions(orderId),
    enabled: false,
    retry: false,
  });
  const { write, running, failureOf, forgetOutcome } = useCustomerWrites({
    record: `cancellations ${orderId}`,
    query,
    failureText: NOT_REQUESTED,
  });
  const { values, change } = useCustomerForm<OpenForm>(`cancel ${orderId}`, { lineId: '', reason: 'CHANGED_MIND' });
  const { lineId: formLineId, reason } = values;

  const open = (lineId: string) => {
    forgetOutcome();
    change({ lineId });
  };

  const send = ({ order_line_id: lineId, line_subtotal }: OrderLine) => {
    const amount = Number(line_subtotal);
    const lines = queries.getQueryData(orderDetailQuery(orderId).queryKey)?.lines ?? [];
    const others = lines.filter(({ order_line_id }) => order_line_id !== lineId);
    const part = { lineId, amount, otherAmounts: others.map((other) => Number(other.line_subtotal)) };
    void write({
      name: lineId,
      // A part is cancelled once, whatever the reason.
      sends: amount,
      send: async () => {
        const isSameSession = captureSessionGuard();
        const { refunds } = await getRefundDecisions(orderId).catch((error) => {
          throw new NotSentError(errorMessage(error, NOT_REQUESTED));
        });
        if (!isSameSession()) throw new NotSentError('Account changed. Open your order again.');
        requested.noteBefore(lineId, refunds);
        const answer = await requestCancellation({ orderLineId: lineId, reasonCode: reason, amount });
        return { refundId: answer?.refund_id };
      },
      isDone: ({ refunds }) => requested.refundOf(part, refunds ?? []) !== undefined || undefined,
      isFinal: true,
      onDone: (answer) => {
        const { refunds = [] } = queries.getQueryData<typeof query.data>(['refund-decisions', orderId]) ?? {};
        requested.noteDone(lineId, answer ? answer.refundId : requested.refundOf(part, refunds));
        change({ lineId: '' });
        refresh();
      },
    });
  };

  return {
    reason,
    setReason: (chosen: CancellationReason) => change({ reason: chosen }),
    formLineId,
    open,
    close: () => open(''),
    sending: running,
    problemOf: failureOf,
    send,
    requested: lineIds,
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
