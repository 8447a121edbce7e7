import { readNow } from '@marevo/ui/client';
import type { QueryClient } from '@tanstack/react-query';
import { type Cancellation, requestCancellation } from '../../api/calls/refunds';
import type { OrderLine } from '../../records/orders/orderRecord';
import { lookFirst } from '../../shared/beforeSending';
import { refundDecisionsQuery, refundStatusQuery, requestedCancellations } from './requestedCancellations';

interface Request {
  orderId: string;
  lines: readonly OrderLine[];
  cancellation: Cancellation;
}

/** What tells the refund of a part from the other refunds of its order. */
export function cancelledPart(lines: readonly OrderLine[], { lineId, amount }: { lineId: string; amount: number }) {
  const others = lines.filter((one) => one.order_line_id !== lineId).map((one) => Number(one.line_subtotal));
  return { amount, isOnlyOne: !others.includes(amount), others };
}

/**
 * The write that cancels a part of an order, wherever the customer asks for it: it opens only one refund.
 * `refundDecisionsQuery` shows whether it has arrived.
 */
export function cancellationOf({ orderId, lines, cancellation }: Request, queries: QueryClient) {
  const { orderLineId: lineId, amount } = cancellation;
  const requested = requestedCancellations(orderId);
  const part = cancelledPart(lines, { lineId, amount });

  /** Whether the cancellation was asked for already, and not refused. */
  const stands = async () => {
    const { isDone, refundId } = requested.getView()[lineId] ?? {};
    return (
      isDone === true && !(refundId && (await readNow(queries, refundStatusQuery(refundId))).status === 'REJECTED')
    );
  };

  return {
    name: lineId,
    // Leaves the reason out: a part is cancelled only once, whatever the reason.
    sends: amount,
    send: async () => {
      await lookFirst(() => readNow(queries, refundDecisionsQuery(orderId)));
      if (await lookFirst(stands)) return { refundId: requested.getView()[lineId]?.refundId };
      requested.lines = lines;
      requested.noteSending(lineId, part);
      const waiting = requested.waitingRefundOf(part);
      if (waiting) return { refundId: waiting };
      const answer = await requestCancellation(cancellation);
      return { refundId: answer?.refund_id ?? undefined };
    },
    isDone: () => requested.refundOf(lineId) !== undefined || ('unknown' as const),
    isFinal: true,
    onDone: (answer?: { refundId?: string }) => requested.noteDone(lineId, answer?.refundId),
  };
}
