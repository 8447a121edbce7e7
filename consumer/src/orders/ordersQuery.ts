import { type Query, queryOptions, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { listOrders } from '../api/calls/orders';
import { type OrderRecord, shownState } from '../records/orders/orderRecord';
import { collectionsQuery } from './parcels/collectionsQuery';

export const ordersQuery = queryOptions({ queryKey: ['orders'], queryFn: listOrders, retry: false });

/** Begins the keys of the PINs that this phone keeps, followed by the id of the order. */
export const DELIVERY_PINS = ['delivery-pin'];

/**
 * Whether a read belongs to the order whose page is shown: its key holds the id of the order, or it reads a refund,
 * which has an id of its own.
 */
export const isReadFor =
  (orderId: string | undefined) =>
  (query: Query): boolean =>
    query.queryKey.includes(orderId) || (query.queryKey[0] === 'refund-status' && query.isActive());

/**
 * Reads everything about an order again once the order, its payment or a line has another state, a line has another
 * price, or the order comes another way.
 */
export function useKeepDetailsFresh(record: OrderRecord | null | undefined): void {
  const queries = useQueryClient();
  const orderId = record?.order.order_id;
  const lines = record?.lines?.map(({ line_state, line_subtotal }) => `${line_state} ${line_subtotal}`) ?? [];
  const way = [record?.order.fulfillment_type, record?.delivery?.total];
  const states = record && [shownState(record), record.payment?.state, ...way, ...lines].join();
  const last = useRef(states);
  useEffect(() => {
    if (last.current && states && states !== last.current) {
      const isOfOrder = isReadFor(orderId);
      void queries.invalidateQueries({ predicate: (one) => isOfOrder(one) && one.queryKey[0] !== 'order-detail' });
      void queries.invalidateQueries({ queryKey: collectionsQuery.queryKey });
    }
    last.current = states;
  }, [queries, orderId, states]);
}

/**
 * Reads the list again if it says something else of an order than the order itself, because Home counts by the list.
 */
export function useKeepListFresh(record: OrderRecord | null | undefined): void {
  const queries = useQueryClient();
  const orderId = record?.order.order_id;
  const state = record && shownState(record);
  useEffect(() => {
    const list = queries.getQueryData(ordersQuery.queryKey);
    const listed = Array.isArray(list) && list.find(({ order_id }) => order_id === orderId);
    if (!listed || (listed.rollup_state ?? listed.state) === state) return;
    void queries.invalidateQueries({ queryKey: ordersQuery.queryKey });
  }, [queries, orderId, state]);
}
