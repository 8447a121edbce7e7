import { readNow } from '@marevo/ui/client';
import { type QueryClient, queryOptions } from '@tanstack/react-query';
import { getOrderNow, listOrders } from '../../api/calls/orders';
import type { Cancellation } from '../../api/calls/refunds';
import { CLOSED_ORDER_STATES } from '../../records/orders/orderRecord';
import { lookFirst } from '../../shared/beforeSending';
import { customerWork } from '../../shared/customerWork';
import { ordersQuery } from '../ordersQuery';
import { cancellationOf } from './cancellationOf';
import { refundDecisionsQuery } from './requestedCancellations';

/**
 * Cancels a part of an order for a caller that doesn't know the order. If that fails, the error has the text to show.
 */
export async function cancelLine(queries: QueryClient, cancellation: Cancellation): Promise<void> {
  const record = await lookFirst(() => openOrderWith(cancellation.orderLineId));
  if (!record) throw new Error('This item is in none of your open orders. Look at it in "My orders".');
  const { lines, order } = record;
  const work = customerWork(`cancellations ${order.order_id}`);
  const isDone = await work.write({
    ...cancellationOf({ orderId: order.order_id, lines, cancellation }, queries),
    read: () => readNow(queries, refundDecisionsQuery(order.order_id)),
    failureText: FAILED,
  });
  if (!isDone) throw new Error(work.getView().outcome?.error ?? FAILED);
}

const FAILED = 'Could not request the cancellation.';

/** The open order that holds a part; null if none does. */
export const orderWithLineQuery = (lineId: string) =>
  queryOptions({
    // Begins as the key of the list of orders does, to be read again after a payment: then there is money to give back.
    queryKey: [...ordersQuery.queryKey, 'with-line', lineId],
    queryFn: async () => (await openOrderWith(lineId)) ?? null,
    // What was bought stays the same, and to find it takes several calls.
    staleTime: Number.POSITIVE_INFINITY,
    retry: false,
  });

/** Reads the open orders one by one, because the list doesn't tell their parts. */
async function openOrderWith(lineId: string) {
  for (const { order_id, rollup_state, state } of await listOrders()) {
    const record = CLOSED_ORDER_STATES.has(rollup_state ?? state) ? null : await getOrderNow(order_id);
    if (record?.lines.some(({ order_line_id }) => order_line_id === lineId)) return record;
  }
}
