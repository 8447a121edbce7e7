import type { OrderState } from '@marevo/ui';
import { useQueries, useQuery, useQueryClient } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';
import { useWhileShown } from '../../navigation/useWhileShown';
import type { OrderLine } from '../../records/orders/orderRecord';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import type { OrderView } from '../detail/orderView';
import { cancellationOf, cancelledPart } from './cancellationOf';
import { isUndecided, refundDecisionsQuery, refundStatusQuery, requestedCancellations } from './requestedCancellations';
import { useRefreshOrder } from './useRefreshOrder';

/** Why a customer cancels a part of an order. */
export const CANCELLATION_REASONS = [
  { value: 'CHANGED_MIND', label: 'I changed my mind' },
  { value: 'ORDERED_BY_MISTAKE', label: 'I ordered this by mistake' },
  { value: 'TAKING_TOO_LONG', label: "It's taking too long" },
  { value: 'OTHER', label: 'Other reason' },
] as const;

export type CancellationReason = (typeof CANCELLATION_REASONS)[number]['value'];

interface OpenForm {
  /** Empty if no form is open. */
  lineId: string;
  reason: CancellationReason;
}

/**
 * The requests to cancel parts of an order, and the refunds that they open, with any other refund that the order may
 * have. One form is open at a time.
 */
export function useCancellations({ orderId, record, mayBeRefunded }: OrderView) {
  const queries = useQueryClient();
  const refresh = useRefreshOrder(orderId);
  const requested = requestedCancellations(orderId);
  const parts = useSyncExternalStore(requested.subscribe, requested.getView);
  const isShown = useWhileShown();
  const query = useQuery({ ...refundDecisionsQuery(orderId), enabled: useWhileShown(mayBeRefunded) });
  const requestedIds = Object.values(parts).flatMap(({ refundId }) => refundId ?? []);
  const listed = query.data?.refunds ?? [];
  const listedIds = mayBeRefunded ? listed.map(({ refund_id }) => refund_id) : [];
  const refundIds = [...new Set([...requestedIds, ...listedIds])];
  const reads = useQueries({ queries: refundIds.map((id) => ({ ...refundStatusQuery(id), enabled: isShown })) });
  const refunds = refundIds.map((id, index) => ({
    id,
    status: reads[index]?.data,
    decided: listed.find(({ refund_id }) => refund_id === id),
  }));

  const { write, running, failureOf, forgetOutcome } = useCustomerWrites({
    record: `cancellations ${orderId}`,
    query,
    failureText: 'Could not request cancellation for that item.',
  });
  const form = useCustomerForm<OpenForm>(`cancel ${orderId}`, { lineId: '', reason: 'CHANGED_MIND' });
  const { lineId: formLineId, reason } = form.values;

  const open = (lineId: string) => {
    forgetOutcome();
    form.change({ lineId });
  };

  const send = ({ order_line_id: orderLineId, line_subtotal }: OrderLine) => {
    const lines = queries.getQueryData(orderDetailQuery(orderId).queryKey)?.lines ?? [];
    const cancellation = { orderLineId, reasonCode: reason, amount: Number(line_subtotal) };
    const request = cancellationOf({ orderId, lines, cancellation }, queries);
    void write({
      ...request,
      // Closes the form, unless the customer has opened that of another part meanwhile.
      form: form.part('lineId'),
      onDone: (answer) => {
        request.onDone(answer);
        refresh();
      },
    });
  };

  /** The refund that a request to cancel a part has opened, if that can be told. */
  const refundIdOf = ({ order_line_id: lineId, line_subtotal }: OrderLine) => {
    const part = parts[lineId];
    if (part?.isDone) return part.refundId;
    return requested.waitingRefundOf(cancelledPart(record.lines, { lineId, amount: Number(line_subtotal) }));
  };

  return {
    reason,
    setReason: (chosen: CancellationReason) => form.change({ reason: chosen }),
    formLineId,
    open,
    close: () => open(''),
    sending: running,
    problemOf: failureOf,
    send,
    /** What became of the request to cancel a part; undefined if there is none. */
    stateOf: (line: OrderLine): CancellationState | undefined => {
      const refundId = refundIdOf(line);
      if (!parts[line.order_line_id]?.isDone && !refundId) return undefined;
      const status = refunds.find(({ id }) => id === refundId)?.status?.status;
      if (status === 'REJECTED') return 'refused';
      return status === 'APPROVED' || status === 'POSTED' ? 'approved' : 'requested';
    },
    /** The user has asked to cancel the part since the app began, and is waiting for the answer. */
    isAnswer: (lineId: string) => parts[lineId]?.isDone === true,
    /** Leaves out refunds of 0: nothing comes back for a part that was cancelled before it was paid. */
    refunds: refunds.filter(({ status }) => Number(status?.amount) !== 0),
    /** Undecided refunds that may be for any part, even for the one that the customer wants to cancel now. */
    unassigned: () => {
      const assigned = record.lines.map(refundIdOf);
      return listed.filter((one) => isUndecided(one) && !assigned.includes(one.refund_id));
    },
  };
}

type CancellationState = 'requested' | 'approved' | 'refused';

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

/** Whether a line may still be cancelled, and its customer has not asked for that yet, or was refused. */
export const isCancellable = ({ line_state, fulfillmentGroup: group }: OrderLine, state?: CancellationState): boolean =>
  (state === undefined || state === 'refused') &&
  !group?.merchant_dispatched_at &&
  showCancellation(line_state, group?.state);
