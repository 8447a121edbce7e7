/*
 * Reads an order's tracking, cached per order id; a failed read is not repeated.
 */
import { queryOptions } from '@tanstack/react-query';
import { getOrderTracking } from '../api/calls/orderPayment';

export const orderTrackingQuery = (orderId: string) =>
  queryOptions({ queryKey: ['order-tracking', orderId], queryFn: () => getOrderTracking(orderId), retry: false });
