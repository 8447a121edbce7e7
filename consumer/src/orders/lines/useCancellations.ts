import { useState, useSyncExternalStore } from 'react';
import type { OrderLine } from '../../records/orders/orderRecord';
import { cancellationWork } from './CancellationWork';
import type { CancellationReason } from './cancellationReasons';
import { useRefreshOrder } from './useRefreshOrder';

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
