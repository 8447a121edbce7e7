import { queryOptions } from '@tanstack/react-query';
import { getOrderDetail } from '../../api/calls/orders';
import type { OrderRecord } from '../../records/orders/orderRecord';

const POLL_MS = 30_000;

/** These move on without a tap of the customer, and nothing else tells of it. */
const isFollowed = ({ order, purchased_items }: OrderRecord) =>
  order.commerce_model === 'C2C' ||
  purchased_items?.some(({ health_purchase, farm_goods_purchase }) => health_purchase ?? farm_goods_purchase) === true;

export const orderDetailQuery = (orderId: string) =>
  queryOptions({
    queryKey: ['order-detail', orderId],
    // An empty answer: no such order.
    queryFn: async () => (await getOrderDetail(orderId)) ?? null,
    retry: false,
    refetchInterval: ({ state: { data } }) => data != null && isFollowed(data) && POLL_MS,
  });
