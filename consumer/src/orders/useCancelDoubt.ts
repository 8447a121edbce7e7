import { useQueries, useQuery } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';
import { CLOSED_LINE_STATES, type OrderLine } from '../records/orders/orderRecord';
import { orderDetailQuery } from './detail/orderDetailQuery';
import { cancelledPart } from './lines/cancellationOf';
import { refundDecisionsQuery, refundStatusQuery, requestedCancellations } from './lines/requestedCancellations';
import { cancelDoubt } from './payingDoubt';

/** The same text as `cancelDoubt`, from what this phone knows already: nothing is read here. */
export function useCancelDoubt(orderId: string): string | undefined {
  const requested = requestedCancellations(orderId);
  const parts = useSyncExternalStore(requested.subscribe, requested.getView);
  const { data: record } = useQuery({ ...orderDetailQuery(orderId), enabled: false });
  const refundIds = Object.values(parts).flatMap(({ refundId }) => refundId ?? []);
  const refunds = useQueries({ queries: refundIds.map((id) => ({ ...refundStatusQuery(id), enabled: false })) });
  const isRefused = (refundId?: string) => refunds[refundIds.indexOf(refundId ?? '')]?.data?.status === 'REJECTED';
  // Draws this again once the refunds show what was cancelled on another phone.
  useQuery({ ...refundDecisionsQuery(orderId), enabled: false });
  const lines = record?.lines ?? requested.lines;
  const isAsked = (line: OrderLine) => {
    const { order_line_id: lineId, line_subtotal: price } = line;
    const part = parts[lineId];
    if (part?.isDone) return !isRefused(part.refundId);
    // If several parts have the same price, nobody can tell which one a refund is for: it is enough to know how many.
    const alike = lines.filter(
      ({ order_line_id: id, line_subtotal, line_state }) =>
        line_subtotal === price && !parts[id]?.isDone && !CLOSED_LINE_STATES.has(line_state),
    );
    const waiting = requested.waitingRefundsOf(cancelledPart(lines, { lineId, amount: Number(price) }));
    return waiting.length > alike.indexOf(line);
  };
  return cancelDoubt(lines, isAsked);
}
