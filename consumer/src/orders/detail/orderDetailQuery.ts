import { queryOptions } from '@tanstack/react-query';
import { getOrderDetail } from '../../api/calls/orders';
import type { OrderRecord } from '../../records/orders/orderRecord';
import { requestedCancellations } from '../lines/requestedCancellations';

const POLL_MS = 30_000;

/** Whether an order is read again and again: it changes without a tap of the customer, and nothing else tells of it. */
const isFollowed = ({ order, purchased_items }: OrderRecord) =>
  order.commerce_model === 'C2C' ||
  purchased_items?.some(({ health_purchase, farm_goods_purchase }) => health_purchase ?? farm_goods_purchase) === true;

export const orderDetailQuery = (orderId: string) =>
  queryOptions({
    queryKey: ['order-detail', orderId],
    queryFn: async () => {
      const requested = requestedCancellations(orderId);
      const record = await getOrderDetail(orderId);
      if (record) requested.lines = record.lines;
      // An empty answer: no such order.
      return record ?? null;
    },
    retry: false,
    refetchInterval: ({ state: { data } }) => data != null && isFollowed(data) && POLL_MS,
  });
