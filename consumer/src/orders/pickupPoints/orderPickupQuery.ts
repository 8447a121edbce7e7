import { queryOptions } from '@tanstack/react-query';
import { getOrderPickup } from '../../api/calls/orders';

export const orderPickupQuery = (orderId: string) =>
  queryOptions({ queryKey: ['order-pickup', orderId], queryFn: () => getOrderPickup(orderId), retry: false });
