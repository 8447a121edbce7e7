import { errorMessage } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useRef, useState } from 'react';
import { getRefundDecisions, requestCancellation } from '../../api/calls/refunds';
import type { OrderLine } from '../../records/orders/orderRecord';
import type { CancellationReason } from './cancellationReasons';
import { checkedWrite } from './checkedWrite';
import { useRefreshOrder } from './useRefreshOrder';

type Cancellation = Awaited<ReturnType<typeof requestCancellation>>;
type Send = ReturnType<typeof checkedWrite<Cancellation>>;

/** The requests to cancel parts of an order, and the refunds that they open. One form is open at a time. */
export function useCancellations(orderId: string) {
  const refresh = useRefreshOrder(orderId);
  const { running, run } = useOneAction();
  const [reason, setReason] = useState<CancellationReason>('CHANGED_MIND');
  const [form, setForm] = useState<{ lineId: string; problem?: string }>();
  const [requested, setRequested] = useState<ReadonlySet<string>>(new Set());
  const [refundIds, setRefundIds] = useState<readonly string[]>([]);
  const sends = useRef(new Map<string, Send>());
  const ownRefunds = useRef(new Set<string>());

  const open = (lineId: string) => {
    if (!sends.current.has(lineId)) sends.current.set(lineId, sendOnce(orderId, ownRefunds.current));
    setForm({ lineId });
  };

  const send = ({ order_line_id: lineId, line_subtotal }: OrderLine) =>
    void run(lineId, async () => {
      setForm({ lineId });
      const cancellation = { orderLineId: lineId, reasonCode: reason, amount: Number(line_subtotal) };
      try {
        const refundId = (await sends.current.get(lineId)?.(() => requestCancellation(cancellation)))?.refund_id;
        if (refundId) {
          ownRefunds.current.add(refundId);
          setRefundIds([...ownRefunds.current]);
        }
      } catch (error) {
        const problem = errorMessage(error, 'Could not request cancellation for that item.');
        setForm((now) => (now?.lineId === lineId ? { lineId, problem } : now));
        return;
      }
      setForm((now) => (now?.lineId === lineId ? undefined : now));
      setRequested((others) => new Set([...others, lineId]));
      refresh();
    });

  return {
    reason,
    setReason,
    form,
    open,
    close: () => setForm(undefined),
    sending: running,
    send,
    requested,
    refundIds,
  };
}

/** A request whose answer was lost shows as a refund that the order did not have when the form was opened. */
function sendOnce(orderId: string, ownRefunds: ReadonlySet<string>): Send {
  const read = async () => (await getRefundDecisions(orderId)).refunds.map(({ refund_id }) => refund_id);
  const before = read().catch(() => undefined);
  return checkedWrite<Cancellation>(async () => {
    const known = await before;
    const added = known && (await read()).find((id) => !known.includes(id) && !ownRefunds.has(id));
    return added ? { refund_id: added } : undefined;
  });
}
