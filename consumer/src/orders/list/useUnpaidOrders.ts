import { useQueries } from '@tanstack/react-query';
import { useEffect, useSyncExternalStore } from 'react';
import type { OrderSummary } from '../../api/calls/orders';
import { keptOrders } from '../../cart/OrderWork';
import { useOrderWork } from '../../cart/useOrderWork';
import { orderPaymentQuery } from '../../payments/orderPaymentQuery';
import { isPaymentOver } from '../../payments/orderPaymentStates';
import { CLOSED_ORDER_STATES } from '../../records/orders/orderRecord';

const NONE: readonly OrderSummary[] = [];

/** The orders that were placed on this phone and left before they were paid, by id. The list itself doesn't tell. */
export function useUnpaidOrders(orders: readonly OrderSummary[] = NONE): string[] {
  const { work } = useOrderWork();
  const view = useSyncExternalStore(work.subscribe, work.getView);
  const ids = keptOrders(view).flatMap(({ orderId, isSettled }) => (isSettled ? [] : orderId));
  const payments = useQueries({ queries: ids.map(orderPaymentQuery) });
  const isClosed = (id: string) =>
    orders.some(
      ({ order_id, state, rollup_state }) => order_id === id && CLOSED_ORDER_STATES.has(rollup_state ?? state),
    );
  const isOver = (id: string, place: number) => {
    const payment = payments[place]?.data;
    return isClosed(id) || (payment !== undefined && isPaymentOver(payment));
  };

  const over = ids.filter(isOver).join(' ');
  useEffect(() => {
    for (const id of over.split(' ')) work.note(id, { isSettled: true });
  }, [over, work]);
  return ids.filter((id, place) => payments[place]?.data && !isOver(id, place));
}
