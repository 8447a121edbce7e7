import { type Query, queryOptions, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { listOrders } from '../api/calls/orders';
import { type OrderRecord, shownState } from '../records/orders/orderRecord';
import { collectionsQuery } from './parcels/collectionsQuery';

export const ordersQuery = queryOptions({ queryKey: ['orders'], queryFn: listOrders, retry: false });

/** For the PINs that this phone keeps, each below the id of its order. */
export const DELIVERY_PINS = ['delivery-pin'];

/** What is read for the order whose page is shown: all under its id, and its refunds, each under an id of its own. */
export const isReadFor =
  (orderId: string | undefined) =>
  (query: Query): boolean =>
    query.queryKey.includes(orderId) || (query.queryKey[0] === 'refund-status' && query.isActive());

/**
 * Has all that is read for an order read again, once the order, its payment or a line has another state, a line another
 * price, or it comes another way.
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

/** Has the list read again where it says something else of an order than the order itself: Home counts by it. */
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
